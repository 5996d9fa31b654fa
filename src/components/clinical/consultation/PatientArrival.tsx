/*
 * Identifies an arriving patient in a dialog and then reports the arrival. A patient with a stored
 * face template is compared with it; otherwise a face is enrolled, and its picture may be saved
 * with the patient. The outlined button goes on without either. All three ways end in arrive,
 * which closes the dialog only after everything was stored.
 */
import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { useRunning } from "#/components/foundation/useRunning";
import { Modal } from "#/components/overlays/Modal";
import { faceTemplate, withBiometricPhoto } from "#/components/patients/biometricPhoto";
import { BiometryErrorBoundary } from "#/components/patients/biometry/BiometryErrorBoundary";
import { BiometryFaceEnroll } from "#/components/patients/biometry/BiometryFaceEnroll";
import { BiometryFaceVerify } from "#/components/patients/biometry/BiometryFaceVerify";

interface Props {
  id?: string;
  show: boolean;
  setShow: (show: boolean) => void;
  patient?: Patient;
  onSavePatient?: (patient: Patient) => unknown;
  onArrive: () => unknown;
}

/** Makes sure that the patient who has arrived is the one expected. */
export function PatientArrival({ id, show, setShow, patient, onSavePatient, onArrive }: Props) {
  const { t } = useTranslation();
  const { isRunning, run } = useRunning();

  // Without a patient there is no template either, so enrolment is offered, but its picture isn't
  // kept, as there is nobody to add it to.
  const template = patient && faceTemplate(patient);

  /** The dialog stays until all is stored; false lets the face be confirmed once more. */
  async function arrive(pictured?: Patient) {
    // The picture is stored before the arrival, and if that fails onArrive isn't called, so the
    // consultation keeps its status. Without a picture the first condition is true at once and
    // only the arrival is stored.
    const isStored = await run(
      async () => (!pictured || (await succeeds(() => onSavePatient?.(pictured)))) && succeeds(onArrive),
    );
    if (isStored) setShow(false);
    // Turned into a plain boolean for the face components, since run may give back something other
    // than true or false.
    return !!isStored;
  }

  function compare(matched: boolean) {
    if (matched) return arrive();
    Toast.show({ type: "error", text1: t("ui.patient_add.external.face_mismatch") });
    // A mismatch stores nothing and leaves the dialog open, so the face can be tried again.
    return false;
  }

  return (
    <Modal
      show={show}
      setShow={setShow}
      isSaving={isRunning}
      title={t("ui.consultation_list_item.patient_identification")}
      style={styles.card}
    >
      <View style={styles.steps}>
        <BiometryErrorBoundary>
          {template ? (
            <BiometryFaceVerify
              proceed={false}
              template={template}
              onConfirm={({ matched }) => compare(matched)}
            />
          ) : (
            <BiometryFaceEnroll
              // Without a picture the stored one stays.
              onConfirm={(enrolment) =>
                arrive(patient && enrolment.cropped ? withBiometricPhoto(patient, enrolment) : undefined)
              }
            />
          )}
        </BiometryErrorBoundary>
        <Button
          id={id && `${id}-arrive-without-biometry`}
          type="outline"
          color="secondary"
          title={t("ui.consultation_list_item.arrive_without_biometry")}
          loading={isRunning}
          onPress={() => arrive()}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  // As high as its few buttons.
  card: { minHeight: 0 },
  steps: { gap: space.md },
});
