import type { Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { answerOf } from "#/components/foundation/succeeds";
import { Modal } from "#/components/overlays/Modal";
import { PatientAddNew } from "#/components/patients/PatientAddNew";
import { isAdultBirthDate } from "#/fhir/adulthood";
import { AccessRequest } from "./AccessRequest";

interface NewDependentProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Gives the new record's id, or nothing after a failure. */
  create: (patient: Patient) => Promise<string | undefined>;
  /** Opens the record of a minor. */
  onOpen: (recordId: string) => void;
}

/** An adult whose record waits for a guardianship request, and its id once it was created. */
interface PendingGuardianship {
  patient: Patient;
  id?: string;
}

const phoneOf = ({ telecom }: Patient) =>
  telecom?.find(({ system }) => system === "phone")?.value || undefined;

/** Adds a record for a dependent. That of a minor opens at once; an adult's needs the adult or a facility. */
export function NewDependent({ show, setShow, create, onOpen }: NewDependentProps) {
  const { t } = useTranslation();
  const [pending, setPending] = useState<PendingGuardianship>();

  async function save(patient: Patient) {
    if (isAdultBirthDate(patient.birthDate)) {
      setPending({ patient });
      return "pending";
    }
    const id = await answerOf(() => create(patient));
    if (!id) return false;
    onOpen(id);
  }

  /** A request that is made again is about the same record. */
  async function createOnce({ patient, id: known }: PendingGuardianship) {
    const id = known ?? (await create(patient));
    setPending({ patient, id });
    return id;
  }

  return (
    <>
      <Modal fullScreen show={show} setShow={setShow} title={t("app_patient.records.add")}>
        <PatientAddNew setShow={setShow} onSave={save} />
      </Modal>
      {pending && (
        <AccessRequest
          phoneNumber={phoneOf(pending.patient)}
          findRecord={() => createOnce(pending)}
          onClose={() => setPending(undefined)}
        />
      )}
    </>
  );
}
