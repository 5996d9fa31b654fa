import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import { space } from "#/components/foundation/spacing";
import { faceTemplate, withBiometricPhoto } from "./biometricPhoto";
import { BiometryErrorBoundary } from "./biometry/BiometryErrorBoundary";
import { BiometryFaceEnroll } from "./biometry/BiometryFaceEnroll";
import { BiometryFaceVerify } from "./biometry/BiometryFaceVerify";
import { BiometryFingerprintVerify } from "./biometry/BiometryFingerprint";
import { PatientIdentity } from "./PatientIdentity";

interface IdentityCheckProps {
  /** Another patient needs a check of their own: give it a `key`. */
  patient: Patient;
  /** Gets the patient once it is certain that they are there, with a new picture where they had none. */
  onConfirm: (patient: Patient) => Promise<unknown>;
}

/** Makes sure that the person at the counter is the one whose record was found. */
export function IdentityCheck({ patient, onConfirm }: IdentityCheckProps) {
  const { t } = useTranslation();
  const template = faceTemplate(patient);

  async function report(matched: boolean, mismatch: string) {
    if (matched) return onConfirm(patient);
    Toast.show({ type: "error", text1: mismatch });
    return false;
  }

  return (
    <PatientIdentity id="ui-patientadd-external-patient" index={0} item={patient}>
      <View style={styles.checks}>
        <BiometryErrorBoundary>
          {template ? (
            <BiometryFaceVerify
              proceed={false}
              template={template}
              onConfirm={({ matched }) => report(matched, t("ui.patient_add.external.face_mismatch"))}
            />
          ) : (
            <BiometryFaceEnroll
              onConfirm={(enrolment) =>
                onConfirm(enrolment.cropped ? withBiometricPhoto(patient, enrolment) : patient)
              }
            />
          )}
        </BiometryErrorBoundary>
        <BiometryFingerprintVerify
          onConfirm={({ matched }) => report(matched, t("ui.patient_add.external.fingerprint_mismatch"))}
        />
      </View>
    </PatientIdentity>
  );
}

// Each check keeps its own way to go on close to it.
const styles = StyleSheet.create({ checks: { gap: space.xl } });
