/*
 * Puts the log of doses above the usual detail of a treatment. Both conditions must hold for the
 * log to appear: the app is configured for patients, and the treatment is a medicine in current
 * use. The detail below is shown in either case, with the props passed on untouched.
 */
import type { MedicationRequest } from "fhir/r4";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { medicationsOf } from "#/fhir/orderNames";
import { isForbidden } from "#/fhir/orderWorkflow";
import type { Treatment } from "#/services/recordsService";
import { IntakeFollowUp } from "./IntakeFollowUp";
import { RecordTreatmentDetail } from "./RecordTreatmentDetail";

/** Somebody takes the medicine at present, whatever its workflow says. */
const isTaken = (treatment?: Treatment): treatment is MedicationRequest & { id: string } =>
  treatment?.resourceType === "MedicationRequest" &&
  treatment.status === "active" &&
  !isForbidden(treatment) &&
  !!treatment.id;

/** A treatment, for its patient with the log of the doses while it goes on. */
export function FollowedTreatment(props: ComponentProps<typeof RecordTreatmentDetail>) {
  const { treatment } = props;
  const medicationsText = useLocalized(medicationsOf);
  // The check of the treatment comes second and also narrows its type, which is what makes
  // `treatment.id` a plain string for `IntakeFollowUp`.
  const isPatient = useConfig().type === "patient";
  return (
    <View style={styles.column}>
      {isPatient && isTaken(treatment) && (
        <IntakeFollowUp treatmentId={treatment.id} medicine={medicationsText(treatment)} />
      )}
      <RecordTreatmentDetail {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: space.xl } });
