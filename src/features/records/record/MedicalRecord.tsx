/*
 * Shows one patient's record as a set of tabs, with a dialog for a single entry and a form for a
 * new coverage beside them. Nothing is drawn until both the patient and the record's data are
 * there. The data goes to the tabs either whole or narrowed by the filters in recordSections, and
 * an entry pressed in a list, or named by a link, goes through useOpenedEntry into the dialog.
 * Saves come from the host; those for tests and treatments are wrapped so that the dialog follows
 * what was stored.
 */
import type { Coverage, Organization, Patient, ServiceRequest } from "fhir/r4";
import { useState } from "react";
import type { HostAnswer } from "#/components/foundation/succeeds";
import { Demographics } from "#/components/patients/Demographics";
import { Tabs } from "#/components/tabs/Tabs";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";
import type { PatientRecordData } from "#/fhir/patientRecord";
import type { ReviewOperations } from "../consultations/ConsultationReview";
import { RecordConsultationList } from "../consultations/RecordConsultationList";
import { CoverageList } from "../coverage/CoverageList";
import { PatientCoverageAdd } from "../coverage/PatientCoverageAdd";
import { Summary } from "../history/Summary";
import type { SaveOrder } from "../orders/orderActions";
import { TestList } from "../tests/TestList";
import { TreatmentList } from "../treatments/TreatmentList";
import { RecordVitalSignList } from "../vitalSigns/RecordVitalSignList";
import { EntryDialog } from "./EntryDialog";
import { RecordPart } from "./RecordPart";
import {
  completedTests,
  completedTreatments,
  finishedConsultations,
  isRecordSection,
  RECORD_SECTIONS,
  type RecordEntry,
} from "./recordSections";
import { useOpenedEntry } from "./useOpenedEntry";

/**
 * ReviewOperations brings onAddReview and onCheckReviewed, which go both to the consultation list
 * and to the dialog.
 */
export interface MedicalRecordProps extends ReviewOperations {
  /**
   * Item and data may be missing while the host is still reading; the record then renders as null.
   */
  item?: Patient;
  data?: PatientRecordData;
  /** The surroundings scroll the record as a whole. */
  inModal?: boolean;
  /** Reads an entry in full. */
  onRead?: <Entry extends RecordEntry | Coverage>(entry: Entry) => Promise<Entry | undefined>;
  /**
   * The host gets the patient as edited and as it was before, so that it can hand both to its
   * update.
   */
  onSaveDemographics: (patient: Patient, before: Patient) => HostAnswer<Patient>;
  onSaveCoverage?: (coverage: Coverage) => HostAnswer<Coverage>;
  onSaveTest?: SaveOrder<ServiceRequest>;
  onSaveTreatment?: SaveOrder<TreatmentOrder>;
  /** The form for a coverage opens. */
  onAddCoverage?: () => void;
  insurerOptions?: Record<string, Organization>;
  /** Among whom the patient may choose for a test or treatment. */
  providers?: readonly Organization[];
  /** Of the link that the record was opened by. */
  initialSection?: string;
  /**
   * Works only together with a known initialSection: the id is looked up among the entries of that
   * section alone.
   */
  initialItemId?: string;
}

/** A patient's whole record. */
export function MedicalRecord({ item, data, ...host }: MedicalRecordProps) {
  // The check stands outside Record because hooks can't be called conditionally. Record may thus
  // rely on patient and data from its first render, and its state (open dialog, coverage form) is
  // lost if either goes missing later.
  return item && data ? <Record {...host} patient={item} data={data} /> : null;
}

/**
 * Item comes in again as the required patient, and data turns from optional to required.
 */
type RecordProps = Omit<MedicalRecordProps, "item"> & { patient: Patient; data: PatientRecordData };

function Record({ patient, data, inModal = false, ...host }: RecordProps) {
  const { isLarge } = useWindowSize();
  // Host keeps all other props too, so the saves and insurerOptions are read from it further down.
  const { onRead, providers, initialSection, initialItemId, onAddReview, onCheckReviewed } = host;
  const [isAddingCoverage, setIsAddingCoverage] = useState(false);
  // A link opens its entry once the data holds it, and not a second time when the data changes
  // after a save.
  const opened = useOpenedEntry(data, onRead, { section: initialSection, itemId: initialItemId });
  // Props shared by the consultation, treatment and test lists. They scroll by themselves only in
  // a large window outside a modal; inside one, the Tabs get scrollEnabled instead, so the two
  // never scroll at once.
  const list = { onRead, onDetail: opened.open, scrollEnabled: isLarge && !inModal };
  const review = { onAddReview, onCheckReviewed };
  // Stays undefined if the host gave no save, so the list and the dialog can tell that there is
  // none. Otherwise the stored test replaces the one in the dialog, provided that the ids still
  // match.
  const saveTest = host.onSaveTest && opened.following(host.onSaveTest);
  const saveTreatment = host.onSaveTreatment && opened.following(host.onSaveTreatment);

  // The host is told first, so it can fetch what the form needs, such as the insurers, as the form
  // opens.
  function addCoverage() {
    host.onAddCoverage?.();
    setIsAddingCoverage(true);
  }

  // The section of the link picks the first tab: "tests" gives the tab of RECORD_SECTIONS.tests,
  // while an unknown or absent name gives undefined and leaves the choice to Tabs.
  return (
    <>
      <Tabs
        id="record-medicalrecord"
        activeTab={isRecordSection(initialSection) ? RECORD_SECTIONS[initialSection].tab : undefined}
        horizontalScroll={false}
        scrollEnabled={inModal}
        items={{
          "feature_record.medical_record.demographics": (
            <RecordPart>
              <Demographics patient={patient} onSave={host.onSaveDemographics} />
            </RecordPart>
          ),
          "feature_record.medical_record.coverage": (
            <CoverageList
              data={data.coverages}
              onAdd={addCoverage}
              onRead={onRead}
              scrollEnabled={list.scrollEnabled}
            />
          ),
          "feature_record.medical_record.medical_history": (
            <RecordPart>
              <Summary data={data} />
            </RecordPart>
          ),
          "feature_record.medical_record.vital_signs": (
            <RecordPart>
              <RecordVitalSignList data={data.vitalSigns} />
            </RecordPart>
          ),
          [RECORD_SECTIONS.consultations.tab]: (
            <RecordConsultationList
              {...list}
              {...review}
              data={finishedConsultations(data)}
              patientData={data}
            />
          ),
          [RECORD_SECTIONS.treatments.tab]: (
            <TreatmentList
              {...list}
              data={completedTreatments(data)}
              providers={providers}
              onSave={saveTreatment}
            />
          ),
          [RECORD_SECTIONS.tests.tab]: (
            <TestList {...list} data={completedTests(data)} providers={providers} onSave={saveTest} />
          ),
        }}
      />
      <PatientCoverageAdd
        show={isAddingCoverage}
        setShow={setIsAddingCoverage}
        patient={patient}
        insurerOptions={host.insurerOptions}
        onSave={host.onSaveCoverage}
      />
      <EntryDialog
        {...opened.dialog}
        data={data}
        review={review}
        providers={providers}
        onSaveTest={saveTest}
        onSaveTreatment={saveTreatment}
      />
    </>
  );
}
