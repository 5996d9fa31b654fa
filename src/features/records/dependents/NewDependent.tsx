import type { Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { Modal } from "#/components/overlays/Modal";
import { PatientAddNew } from "#/components/patients/PatientAddNew";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { guardianshipErrorKey, isAdultBirthDate } from "#/services/guardianship";
import { type GuardianshipRequest, recordsService } from "#/services/recordsService";
import { sharingService } from "#/services/sharingService";
import { GuardianshipRequestModal } from "./GuardianshipRequestModal";
import { relatedFacilities } from "./guardianshipRequest";

interface NewDependentProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Gives the new record's id, or nothing after a failure. */
  create: (patient: Patient) => Promise<string | undefined>;
  /** Opens the record of a minor. */
  onOpen: (recordId: string) => void;
  /** Access to an adult's record was asked for. */
  onRequested: () => unknown;
}

/** An adult whose record waits for a guardianship request, and its id once it was created. */
interface PendingGuardianship {
  patient: Patient;
  id?: string;
}

const phoneOf = ({ telecom }: Patient) =>
  telecom?.find(({ system }) => system === "phone")?.value || undefined;

/** Adds a record for a dependent. That of a minor opens at once; an adult's needs the adult or a facility. */
export function NewDependent({ show, setShow, create, onOpen, onRequested }: NewDependentProps) {
  const { t } = useTranslation();
  const client = useClient();
  const [pending, setPending] = useState<PendingGuardianship>();
  const isPending = pending !== undefined;
  const sharing = useQuery(
    async (service) => (isPending ? sharingService.read(service)() : undefined),
    [isPending],
  );

  async function save(patient: Patient) {
    if (isAdultBirthDate(patient.birthDate)) {
      setPending({ patient });
      return "pending";
    }
    const id = await create(patient);
    if (!id) return false;
    onOpen(id);
  }

  async function request(guardianship: GuardianshipRequest) {
    if (!pending) return;
    const id = pending.id ?? (await create(pending.patient));
    // The user has been told why, and can try again with what was entered.
    if (!id) throw new Error("Record not created");
    try {
      await recordsService.requestGuardianship(client)(id, guardianship);
    } catch (error) {
      // The next attempt is about the same record.
      setPending({ ...pending, id });
      const reason = error instanceof Error ? error.message : undefined;
      Toast.show({ type: "error", text1: t(guardianshipErrorKey(reason)) });
      throw error;
    }
    await onRequested();
  }

  return (
    <>
      <Modal fullScreen show={show} setShow={setShow} title={t("app_patient.records.add")}>
        <PatientAddNew setShow={setShow} onSave={save} />
      </Modal>
      {pending && (
        <GuardianshipRequestModal
          show
          setShow={() => setPending(undefined)}
          phoneNumber={phoneOf(pending.patient)}
          facilities={relatedFacilities(sharing.data?.facilities)}
          facilitiesLoading={sharing.loading}
          onSubmit={request}
        />
      )}
    </>
  );
}
