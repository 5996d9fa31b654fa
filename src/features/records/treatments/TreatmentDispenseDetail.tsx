/*
 * Shows one dispense in full: first who handed it out, then a body that depends on the kind of
 * resource. A medication dispense gets its name, quantity and a table of dosages. An invoice gets
 * three tables, for the parts of a pair of glasses, filled from its line items. Everything is
 * derived from the `dispense` prop, and nothing is changed.
 */
import type { Invoice, MedicationDispense } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { dispensedText } from "#/components/billing/dispense/dispenseItems";
import { Doctor } from "#/components/cards/Doctor";
import { FurtherFacts } from "#/components/clinical/FurtherFacts";
import { Captioned } from "#/components/foundation/Captioned";
import { Facts, Ranked } from "#/components/foundation/Facts";
import { withUnits } from "#/components/foundation/lineBreaks";
import { space } from "#/components/foundation/spacing";
import { Text } from "#/components/foundation/Text";
import { Table } from "#/components/lists/Table";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { inOrder } from "#/fhir/dosage";
import { medicineOf } from "#/fhir/medicines";
import { formatQuantity } from "#/fhir/numbers";
import { formatDosageInstructionInstructions, formatDosageInstructionPosology } from "#/fhir/posology";
import { DetailSection } from "../DetailSection";
import { type Dispense, linesOf, performerOf } from "./dispenses";

/** One dispense, to read. */
export function TreatmentDispenseDetail({ dispense }: { dispense: Dispense }) {
  const { t } = useTranslation();
  return (
    <View style={styles.blocks}>
      <Captioned label={t("feature_record.treatment_dispense_detail.performer")}>
        <Doctor {...performerOf(dispense)} />
      </Captioned>
      {dispense.resourceType === "MedicationDispense" ? (
        <Medicine dispense={dispense} />
      ) : (
        <Glasses dispense={dispense} />
      )}
    </View>
  );
}

/**
 * Each dosage instruction becomes one table row, in the order that `inOrder` gives. The field keys
 * of the table must match the property names of these rows.
 */
function Medicine({ dispense }: { dispense: MedicationDispense }) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  const itemsText = useLocalized(dispensedText);
  const quantityText = useLocalized(formatQuantity);
  const posologyText = useLocalized(formatDosageInstructionPosology);
  const rows = inOrder(dispense.dosageInstruction).map((dosage) => ({
    posology: withUnits(posologyText(dosage)),
    instructions: formatDosageInstructionInstructions(dosage),
  }));
  // The name of the medicine comes first; the text of the dispensed items stands in when that name
  // is empty. The cards' search texts in `TreatmentDispenseList` prefer them the other way round.
  return (
    <>
      <Facts>
        <Ranked as="title">
          <Text
            label={t("feature_record.treatment_dispense_detail.medication")}
            value={labelOf(medicineOf(dispense)) || itemsText(dispense)}
          />
        </Ranked>
        <Text
          label={t("feature_record.treatment_dispense_detail.quantity")}
          value={quantityText(dispense.quantity)}
        />
      </Facts>
      <FurtherFacts record={dispense} />
      <Table
        scrollEnabled={false}
        data={rows}
        fields={[
          { key: "posology", label: t("posology"), numberOfLines: 0 },
          { key: "instructions", label: t("instructions"), numberOfLines: 0 },
        ]}
      />
    </>
  );
}

/** What glasses consist of, and the name of each part's first column. */
const PARTS = [
  { part: "frame", title: "feature_record.treatment_dispense_detail.frame", column: "reference" },
  { part: "product", title: "feature_record.treatment_dispense_detail.product", column: "type" },
  { part: "treatment", title: "feature_record.treatment_dispense_detail.treatment", column: "description" },
] as const;

/**
 * Walks through `PARTS` and lets `linesOf` pick the invoice lines of each part. A part without
 * lines keeps its section, with a table of no rows.
 */
function Glasses({ dispense }: { dispense: Invoice }) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  // `column` serves as the property name in the rows, as the field key and as the translation key,
  // so the three stay in step. For the frame, a row is `{ reference: ..., price: ... }`. The price
  // is that of the first price component alone: with components of 120 and 20, the table shows
  // 120. A line without components has an undefined price.
  return PARTS.map(({ part, title, column }) => (
    <DetailSection key={part} title={t(title)}>
      <Table
        scrollEnabled={false}
        data={linesOf(dispense, part).map(({ chargeItemCodeableConcept, priceComponent }) => ({
          [column]: labelOf(chargeItemCodeableConcept),
          price: priceComponent?.[0]?.amount?.value,
        }))}
        fields={[
          { key: column, label: t(column) },
          { key: "price", label: t("price"), right: true },
        ]}
      />
    </DetailSection>
  ));
}

const styles = StyleSheet.create({ blocks: { gap: space.xl } });
