/*
 * Renders the prescribed content of a treatment, choosing the component by its resource type.
 */
import { StyleSheet, View } from "react-native";
import { MedicationRequestForm } from "#/components/clinical/medications/MedicationRequestForm";
import { VisionPrescriptionBlock } from "#/components/clinical/vision/VisionPrescriptionBlock";
import { space } from "#/components/foundation/spacing";
import { prescriptionsOf } from "#/fhir/medicines";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";

/** What was prescribed: the medicines, of which the first holds the others, or the lenses. */
export function PrescriptionContent({ treatment }: { treatment: TreatmentOrder }) {
  // Returning here leaves only medication requests for `prescriptionsOf` below.
  if (treatment.resourceType === "VisionPrescription")
    return <VisionPrescriptionBlock.Item visionPrescription={treatment} />;

  // One treatment can hold several medicines, each with a form of its own. A request without an id
  // is keyed by its position in the list.
  return (
    <View style={styles.medicines}>
      {prescriptionsOf(treatment).map((request, index) => (
        <MedicationRequestForm key={request.id ?? index} medicationRequest={request} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ medicines: { gap: space.md } });
