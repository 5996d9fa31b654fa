/*
 * Lists the patient's medical history as a column of blocks, one for each kind of record.
 * medicalHistory sorts the known data into the groups, and the blocks that can be edited share one
 * set of props with the host's item handlers. Those whose entries also touch the consultation get
 * host.onSave as well. Reported medicines and test results get only the look, without the handlers
 * or the editable flag.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { AllergyBlock } from "#/components/clinical/AllergyBlock";
import { ConditionBlock } from "#/components/clinical/ConditionBlock";
import { FamilyMemberHistoryBlock } from "#/components/clinical/FamilyMemberHistoryBlock";
import { ImmunizationBlock } from "#/components/clinical/ImmunizationBlock";
import { ObservationBlock } from "#/components/clinical/ObservationBlock";
import { ProcedureBlock } from "#/components/clinical/ProcedureBlock";
import { TestResultBlock } from "#/components/clinical/results/TestResultBlock";
import type { KnownConsultation } from "#/fhir/consultationNotes";
import { medicalHistory } from "#/fhir/medicalHistory";
import { MedicationRequestBlock } from "../medications/MedicationRequestBlock";
import { sectionId } from "./sectionId";
import { SECTION_LOOK } from "./sectionLook";
import { isSectionHidden } from "./specialty";
import type { useConsultationHost } from "./useConsultationHost";

interface Props {
  data: KnownConsultation;
  host: ReturnType<typeof useConsultationHost>;
  /**
   * Drawn above the first block.
   */
  addon?: ReactNode;
}

/** What is known of the patient, for a doctor to look through and complete. */
export function MedicalHistory({ data, host, addon }: Props) {
  const { t } = useTranslation();
  // Illnesses and symptoms are both conditions and use the same block; the type given to each
  // block, "problem-list-item" or "symptom", keeps them apart. Reported medicines are a group of
  // their own beside the medication requests, and their block disappears when there are none.
  const history = medicalHistory(data);
  // Later entries win: the look and the flags stand over anything of the same name in host.items,
  // and each block's own id, title and data come after this spread. A handler added to host.items
  // therefore reaches all the editable blocks at once. subject is the consultation's patient, so
  // that new entries can refer to the same one.
  const block = {
    ...host.items,
    ...SECTION_LOOK,
    compact: true,
    editable: true,
    autoSave: true,
    subject: data.consultation.subject,
  } as const;

  // Immunizations depend on isSectionHidden and may be left out; the other editable blocks are
  // drawn even when their group is empty, so that a first entry can be added.
  return (
    <>
      {addon}
      <ConditionBlock
        {...block}
        id={sectionId("pastillnesses")}
        titleText={t("feature_consultation.ehr_consultation_detail.past_illnesses")}
        type="problem-list-item"
        conditions={history.illnesses}
        setConsultation={host.onSave}
      />
      <ProcedureBlock
        {...block}
        id={sectionId("surgeries")}
        titleText={t("feature_consultation.ehr_consultation_detail.surgeries")}
        procedures={history.procedures}
      />
      <MedicationRequestBlock
        {...block}
        diagnosis
        id={sectionId("currentmedications")}
        titleText={t("feature_consultation.ehr_consultation_detail.current_medications")}
        medicationRequests={history.medicationRequests}
      />
      {history.reportedMedicines.length > 0 && (
        <MedicationRequestBlock
          {...SECTION_LOOK}
          compact
          id={sectionId("reportedmedicines")}
          titleText={t("feature_consultation.ehr_consultation_detail.reported_medicines")}
          medicationRequests={history.reportedMedicines}
        />
      )}
      {!isSectionHidden("immunizations") && (
        <ImmunizationBlock {...block} id={sectionId("immunizations")} immunizations={history.immunizations} />
      )}
      <AllergyBlock {...block} id={sectionId("allergies")} allergies={history.allergies} />
      <FamilyMemberHistoryBlock
        {...block}
        id={sectionId("familymemberhistoryblock")}
        familyMemberHistory={history.familyHistory}
      />
      <TestResultBlock {...SECTION_LOOK} id={sectionId("testresultblock")} tests={history.tests} />
      <ConditionBlock
        {...block}
        id={sectionId("symptoms")}
        titleText={t("feature_consultation.ehr_consultation_detail.symptoms")}
        type="symptom"
        conditions={history.symptoms}
        setConsultation={host.onSave}
      />
      <ObservationBlock
        {...block}
        id={sectionId("observations")}
        observations={history.observations}
        setConsultation={host.onSave}
      />
    </>
  );
}
