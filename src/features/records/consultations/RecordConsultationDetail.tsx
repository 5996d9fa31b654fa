/*
 * Stacks the offer to review a consultation above its body.
 */
import { StyleSheet, View } from "react-native";
import { ConsultationBody } from "#/components/clinical/consultation/ConsultationBody";
import { space } from "#/components/foundation/spacing";
import type { ConsultationData } from "#/fhir/consultationNotes";
import { ConsultationReview, type ReviewOperations } from "./ConsultationReview";

interface RecordConsultationDetailProps extends ReviewOperations {
  /** The patient's record with the consultation added. */
  data: ConsultationData;
}

/** A consultation to read, and to review. */
export function RecordConsultationDetail({ data, ...review }: RecordConsultationDetailProps) {
  // Without an id there is nothing to attach a review to, so the offer is left out. The id is also
  // the key: another consultation starts with fresh state, not with the "was added" of the one
  // before.
  const { id } = data.consultation ?? {};
  return (
    <View style={styles.detail}>
      {id && <ConsultationReview key={id} {...review} consultationId={id} />}
      <ConsultationBody medicalRecord data={data} />
    </View>
  );
}

const styles = StyleSheet.create({ detail: { gap: space.xl } });
