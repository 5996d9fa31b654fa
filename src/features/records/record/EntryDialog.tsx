/*
 * Opens one entry of a patient's record in a full-screen dialog, with title and content chosen by
 * the entry's resource type. EntryDialog looks after the modal and the case that nothing is
 * chosen; Entry picks the matching detail view and hands it the save function of its kind. The
 * title and the content are chosen in two separate places, which have to agree: in both, whatever
 * is neither an Encounter nor a ServiceRequest counts as a treatment.
 */
import type { Organization, ServiceRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Consultation } from "#/components/clinical/clinicalCards";
import { detailWidth } from "#/components/foundation/detailWidth";
import { space } from "#/components/foundation/spacing";
import { Modal } from "#/components/overlays/Modal";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";
import type { PatientRecordData } from "#/fhir/patientRecord";
import type { ReviewOperations } from "../consultations/ConsultationReview";
import { RecordConsultationDetail } from "../consultations/RecordConsultationDetail";
import type { SaveOrder } from "../orders/orderActions";
import { RecordTestDetail } from "../tests/RecordTestDetail";
import { FollowedTreatment } from "../treatments/FollowedTreatment";
import { RECORD_SECTIONS, type RecordEntry } from "./recordSections";

interface EntryProps {
  entry: RecordEntry;
  data: PatientRecordData;
  review: ReviewOperations;
  providers?: readonly Organization[];
  onSaveTest?: SaveOrder<ServiceRequest>;
  onSaveTreatment?: SaveOrder<TreatmentOrder>;
}

/**
 * Here the entry may be missing, unlike in EntryProps, so the dialog can stay mounted before
 * anything is chosen. Title and body are then left out.
 */
interface EntryDialogProps extends Omit<EntryProps, "entry"> {
  entry?: RecordEntry;
  show: boolean;
  setShow: (show: boolean) => void;
}

/**
 * The title reuses the label of the section's tab: an Encounter gets that of the consultations, a
 * ServiceRequest that of the tests, and a MedicationRequest, for one, that of the treatments.
 */
function sectionOf({ resourceType }: RecordEntry) {
  if (resourceType === "Encounter") return RECORD_SECTIONS.consultations;
  return resourceType === "ServiceRequest" ? RECORD_SECTIONS.tests : RECORD_SECTIONS.treatments;
}

/** One consultation, treatment or test of a record, over the record. */
export function EntryDialog({ entry, show, setShow, ...rest }: EntryDialogProps) {
  // The key on Entry makes React mount it anew when another entry is chosen; without it, state
  // from one entry could carry over to the next of the same type.
  const { t } = useTranslation();
  return (
    <Modal
      fullScreen
      size="lg"
      show={show}
      setShow={setShow}
      title={entry && t(sectionOf(entry).tab)}
      bodyStyle={detailWidth}
    >
      {entry && <Entry key={entry.id} {...rest} entry={entry} />}
    </Modal>
  );
}

/**
 * Switching on `resourceType` also narrows the union, so each detail view gets an entry of its own
 * type without a cast.
 */
function Entry({ entry, data, review, providers, onSaveTest, onSaveTreatment }: EntryProps) {
  switch (entry.resourceType) {
    // The detail view takes the whole record with the chosen consultation added. `consultation`
    // follows the spread so that it wins over a field of that name in `data`.
    case "Encounter":
      return (
        <View style={styles.consultation}>
          <Consultation item={entry} />
          <RecordConsultationDetail {...review} data={{ ...data, consultation: entry }} />
        </View>
      );
    // Tests and treatments are saved by separate functions, because each is typed for its own sort
    // of order. Both are optional and are passed on even when undefined.
    case "ServiceRequest":
      return <RecordTestDetail item={entry} providers={providers} setItem={onSaveTest} />;
    default:
      return <FollowedTreatment treatment={entry} providers={providers} setTreatment={onSaveTreatment} />;
  }
}

const styles = StyleSheet.create({ consultation: { gap: space.md } });
