/*
 * Lays out a patient's record as compact clinical blocks in two columns. Most lists pass straight
 * from the record data to their block; illnesses and medicines are first picked out by helpers
 * from the FHIR modules. The data may be partial, and a missing list reaches its block as
 * undefined. The component holds no state, so what it shows follows from the data of each render.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { AllergyBlock } from "#/components/clinical/AllergyBlock";
import { ConditionBlock } from "#/components/clinical/ConditionBlock";
import { FamilyMemberHistoryBlock } from "#/components/clinical/FamilyMemberHistoryBlock";
import { ImmunizationBlock } from "#/components/clinical/ImmunizationBlock";
import { MedicationRequestBlock } from "#/components/clinical/medications/MedicationRequestBlock";
import { ObservationBlock } from "#/components/clinical/ObservationBlock";
import { ProcedureBlock } from "#/components/clinical/ProcedureBlock";
import { Columns } from "#/components/foundation/Columns";
import { space } from "#/components/foundation/spacing";
import { illnessesOf } from "#/fhir/conditionKinds";
import { isTaken } from "#/fhir/orderWorkflow";
import type { PatientRecordData } from "#/fhir/patientRecord";
import { reportedMedicines } from "#/fhir/reportedMedicines";

/**
 * Shared by all blocks to keep them alike. "as const" keeps "sm" a literal type instead of a plain
 * string. It is spread first in each block, so a prop written after it would win.
 */
const LOOK = { compact: true, size: "sm", borderless: true } as const;

/** A patient's medical history at a glance, newest first and each kind of entry once. */
export function Summary({ data }: { data: Partial<PatientRecordData> }) {
  const { t } = useTranslation();
  // Current medicines come from two sources, the ordered ones and those that reportedMedicines
  // finds in the data. They are joined before the filter, so isTaken decides about both alike:
  // with two orders and one reported medicine it is asked three times. The orders need the empty
  // list as a fallback because spreading undefined into an array throws. ConditionBlock appears
  // twice, and its type and list tell illnesses from symptoms.
  return (
    <Columns gap={space.md}>
      <View style={styles.blocks}>
        <ConditionBlock
          {...LOOK}
          id="record-summary-pastillnesses"
          type="problem-list-item"
          titleText={t("feature_record.summary.past_illnesses")}
          conditions={illnessesOf(data)}
        />
        <ProcedureBlock
          {...LOOK}
          id="record-summary-surgeries"
          titleText={t("feature_record.summary.surgeries")}
          procedures={data.procedures}
        />
        <MedicationRequestBlock
          {...LOOK}
          diagnosis
          id="record-summary-medications"
          titleText={t("feature_record.summary.current_medications")}
          medicationRequests={[...(data.medicationRequests ?? []), ...reportedMedicines(data)].filter(
            isTaken,
          )}
        />
        <ImmunizationBlock {...LOOK} id="record-summary-immunizations" immunizations={data.immunizations} />
      </View>
      <View style={styles.blocks}>
        <AllergyBlock {...LOOK} id="record-summary-allergies" allergies={data.allergies} />
        <FamilyMemberHistoryBlock
          {...LOOK}
          id="record-summary-family"
          familyMemberHistory={data.familyHistory}
        />
        <ConditionBlock
          {...LOOK}
          id="record-summary-symptoms"
          type="symptom"
          titleText={t("feature_record.summary.symptoms")}
          conditions={data.symptoms}
        />
        <ObservationBlock {...LOOK} id="record-summary-observations" observations={data.observations} />
      </View>
    </Columns>
  );
}

/**
 * The same gap as between the columns, so the blocks are evenly spaced both ways.
 */
const styles = StyleSheet.create({ blocks: { gap: space.md } });
