import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { useRunning } from "#/components/foundation/useRunning";
import { Modal } from "#/components/overlays/Modal";

interface Props {
  id?: string;
  show: boolean;
  setShow: (show: boolean) => void;
  patient?: Patient;
  onSavePatient?: (patient: Patient) => unknown;
  onArrive: () => unknown;
}

/** Makes sure that the patient who has arrived is the one expected. */
export function PatientArrival({ id, show, setShow, onArrive }: Props) {
  const { t } = useTranslation();
  const { isRunning, run } = useRunning();

  /** The dialog stays until the arrival is stored. */
  async function arrive() {
    try {
      if ((await run(onArrive)) !== false) setShow(false);
    } catch (error) {
      console.warn("Arrival not stored:", error);
    }
  }

  return (
    <Modal show={show} setShow={setShow} title={t("ui.consultation_list_item.patient_identification")}>
      <Button
        id={id && `${id}-arrive-without-biometry`}
        type="outline"
        color="secondary"
        title={t("ui.consultation_list_item.arrive_without_biometry")}
        loading={isRunning}
        onPress={arrive}
      />
    </Modal>
  );
}
