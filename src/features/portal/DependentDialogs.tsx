import type { Patient } from "fhir/r4";
import Toast from "react-native-toast-message";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { DependentAdd } from "#/features/records/dependents/DependentAdd";
import { relatedFacilities } from "#/features/records/dependents/guardianshipRequest";
import { i18n } from "#/i18n/i18n";
import { fetch } from "#/services/fetch";
import { guardianshipErrorKey } from "#/services/guardianship";
import { type GuardianshipRequest, recordsService } from "#/services/recordsService";
import { sharingService } from "#/services/sharingService";
import { DependentUnlock } from "./DependentUnlock";

export interface DependentDialogsProps {
  isAdding: boolean;
  setIsAdding: (isAdding: boolean) => void;
  /** Whose record is being opened with a code. */
  unlockedId?: string;
  startUnlock: (patientId: string) => void;
  endUnlock: () => void;
}

/** What the user's menu asks for: a new dependent, or access to the record of one. */
export function DependentDialogs({
  isAdding,
  setIsAdding,
  unlockedId,
  startUnlock,
  endUnlock,
}: DependentDialogsProps) {
  const client = useClient();
  const { isLocked } = useAppLayout();
  const { data: sharing, loading } = useQuery(
    async (fhirSync) => (isAdding ? fetch(() => sharingService.read(fhirSync)()) : undefined),
    [isAdding],
  );

  async function add(patient: Patient, request?: GuardianshipRequest) {
    // What was wrong with the last attempt would seem to be said of this one.
    Toast.hide();
    const answer = await fetch(() => recordsService.create(client)(patient));
    const id = answer?.record?.id;
    if (!id) return false;
    const isRequested = request && (await requestAccess(id, request));
    // The profile lists the dependents.
    await fetch(() => client.updateProfile(answer.user));
    if (isRequested && "phoneNumber" in request) startUnlock(id);
    return true;
  }

  /** After a failure the record stays, and its page offers to ask again. */
  async function requestAccess(id: string, request: GuardianshipRequest) {
    try {
      await recordsService.requestGuardianship(client)(id, request);
      return true;
    } catch (error) {
      const code = error instanceof Error ? error.message : undefined;
      Toast.show({ type: "error", text1: i18n.t(guardianshipErrorKey(code)) });
      return false;
    }
  }

  return (
    <>
      <DependentAdd
        show={isAdding && !isLocked}
        setShow={setIsAdding}
        facilities={relatedFacilities(sharing?.facilities)}
        facilitiesLoading={loading}
        onSave={add}
      />
      <DependentUnlock key={unlockedId} patientId={isLocked ? undefined : unlockedId} onClose={endUnlock} />
    </>
  );
}
