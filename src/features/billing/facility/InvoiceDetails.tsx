import type { Coverage, InvoiceLineItem, Medication } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { type InvoiceLineTypeCode, invoiceLineTypes } from "#/components/billing/invoiceLineTypes";
import { isManualLine, type LineEntries, lineTypesFor, newLine } from "#/components/billing/lineEntries";
import type { useEntryList } from "#/components/billing/useEntryList";
import { AddButton } from "#/components/foundation/AddButton";
import { Button } from "#/components/foundation/Button";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { AddPicker } from "#/components/pickers/AddPicker";
import { useQuery } from "#/core/hooks/useQuery";
import { InvoiceCard } from "./InvoiceCard";
import { InvoiceForm } from "./InvoiceForm";
import { LineSummary } from "./LineSummary";

interface InvoiceDetailsProps {
  lines: ReturnType<typeof useEntryList<InvoiceLineItem, LineEntries>>;
  editable: boolean;
  coverage?: Coverage;
  /** What the invoice bills decides which types of lines can be added. */
  billableReferences: readonly string[];
}

const ID = "featureinvoice-ehrinvoicedetail-invoicedetails";

/** The lines of a facility's invoice. */
export function InvoiceDetails({ lines, editable, coverage, billableReferences }: InvoiceDetailsProps) {
  const { t } = useTranslation();
  const [isFormShown, setIsFormShown] = useState(false);
  const [edited, setEdited] = useState<string>();
  const { data: medications } = useQuery(async (fhirSync) =>
    editable ? fhirSync.searchResources<Medication>("Medication") : [],
  );
  const types = lineTypesFor(billableReferences);

  function openForm(key?: string) {
    setEdited(key);
    setIsFormShown(true);
  }

  return (
    <>
      <Section
        borderless
        size="sm"
        subtitleText={t("feature_claim.claim_invoice_detail.invoice.subtitle")}
        placeholder={{ icons: ["billing"], text: "feature_claim.claim_invoice_detail.invoice.no_item" }}
        bodyStyle={styles.lines}
      >
        {lines.entries.map((line, index) => {
          const id = `${ID}-item-${index}`;
          const { key, entry, actions } = line;
          if (editable && !isManualLine(entry)) {
            return <InvoiceCard key={key} {...{ id, line, index, coverage, medications }} />;
          }
          const buttons = editable && (
            <View style={styles.actions}>
              <Button
                id={`${id}-edit`}
                type="clear"
                color="secondary"
                icon="edit"
                onPress={() => openForm(key)}
              />
              <Button
                id={`${id}-delete`}
                type="clear"
                color="warning"
                icon="delete"
                onPress={actions.onDelete}
              />
            </View>
          );
          return <LineSummary key={key} {...{ id, index }} line={entry} addon={buttons} />;
        })}
      </Section>
      {editable && (
        <View style={styles.additions}>
          {types.length > 0 && (
            <AddPicker
              id="featureclaim-claiminvoicedetail-type"
              options={Object.fromEntries(types.map((type) => [type, t(invoiceLineTypes[type].label)]))}
              placeholder={t("feature_claim.claim_invoice_detail.type.placeholder")}
              onChange={(type) => lines.add(newLine(type as InvoiceLineTypeCode))}
            />
          )}
          <AddButton
            id={`${ID}-manual`}
            title={t("feature_claim.claim_invoice_detail.new_item")}
            onPress={() => openForm()}
          />
        </View>
      )}
      <InvoiceForm
        show={isFormShown}
        setShow={setIsFormShown}
        item={lines.entries.find(({ key }) => key === edited)?.entry}
        onSave={(line) => (edited ? lines.replaceEntry(edited, line) : lines.append(line))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  lines: { gap: space.md },
  additions: { flexDirection: "row", flexWrap: "wrap", gap: space.md, marginTop: space.md },
  actions: { flexDirection: "row" },
});
