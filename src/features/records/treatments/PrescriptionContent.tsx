import { StyleSheet, View } from "react-native";
import { MedicationRequestForm } from "#/components/clinical/medications/MedicationRequestForm";
import { VisionPrescriptionBlock } from "#/components/clinical/vision/VisionPrescriptionBlock";
import { space } from "#/components/foundation/spacing";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";

/** What was prescribed: the medicines, of which the first holds the others, or the lenses. */
export function PrescriptionContent({ treatment }: { treatment: TreatmentOrder }) {
  if (treatment.resourceType === "VisionPrescription")
    return <VisionPrescriptionBlock.Item visionPrescription={treatment} />;

  const others = (treatment.contained ?? []).filter(
    (resource) => resource.resourceType === "MedicationRequest",
  );
  return (
    <View style={styles.medicines}>
      {[treatment, ...others].map((request, index) => (
        <MedicationRequestForm key={request.id ?? index} medicationRequest={request} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ medicines: { gap: space.md } });
