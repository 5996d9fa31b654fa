import type { Patient } from "fhir/r4";
import Toast from "react-native-toast-message";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useQuery } from "#/core/hooks/useQuery";
import { DependentAdd } from "#/features/records/dependents/DependentAdd";
import { relatedFacilities } from "#/features/records/dependents/guardianshipRequest";
import { useDependentRecords } from "#/features/records/dependents/useDependentRecords";
import { fetch } from "#/services/fetch";
import type { GuardianshipRequest } from "#/services/recordsService";
import { sharingService } from "#/services/sharingService";
import { DependentUnlock } from "./DependentUnlock";

export interface DependentDialogsProps {
  isAdding: boolean;
  setIsAdding: (isAdding: boolean) => void;
  /** Whose record is being opened with a code. */
  unlockedId?: string;
  endUnlock: () => void;
}

/** What the user's menu asks for: a new dependent, or access to the record of one. */
export function DependentDialogs({ isAdding, setIsAdding, unlockedId, endUnlock }: DependentDialogsProps) {
  const { isLocked } = useAppLayout();
  const { create, requestAccess } = useDependentRecords();
  const { data: sharing, loading } = useQuery(
    async (fhirSync) => (isAdding ? fetch(() => sharingService.read(fhirSync)()) : undefined),
    [isAdding],
  );

  async function add(patient: Patient, request?: GuardianshipRequest) {
    // What was wrong with the last attempt would seem to be said of this one.
    Toast.hide();
    const id = await create(patient);
    if (!id) return false;
    if (request) await requestAccess(id, request);
    return true;
  }

  return (
    <>
      <DependentAdd
        show={isAdding && !isLocked}
        setShow={setIsAdding}
        facilities={relatedFacilities(sharing ? sharing.facilities : undefined)}
        facilitiesLoading={loading}
        onSave={add}
      />
      <DependentUnlock key={unlockedId} patientId={isLocked ? undefined : unlockedId} onClose={endUnlock} />
    </>
  );
}
