/*
 * Lists the lines of an invoice and, while it is editable, lets the user change, remove and add
 * them. Lines that weren't entered by hand are edited in place in a card; manual lines are shown
 * as a summary and edited in a form. New lines come in two ways: the picker begins one in the
 * working list, to be completed in its card, while the form stores a finished one through
 * onAppend. Changes to lines already listed go through replace and remove, which work by position.
 */
import type { Coverage, InvoiceLineItem, Medication } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { type InvoiceLineTypeCode, invoiceLineTypes } from "#/components/billing/invoiceLineTypes";
import { isManualLine, lineTypesFor, newLine } from "#/components/billing/lineEntries";
import { AddButton } from "#/components/foundation/AddButton";
import { Button } from "#/components/foundation/Button";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { useEditedList } from "#/components/foundation/useEditedList";
import type { RecordList } from "#/components/foundation/useRecordList";
import { AddPicker } from "#/components/pickers/AddPicker";
import { useQuery } from "#/core/hooks/useQuery";
import { InvoiceCard } from "./InvoiceCard";
import { InvoiceForm } from "./InvoiceForm";
import { LineSummary } from "./LineSummary";

interface InvoiceDetailsProps {
  /**
   * Holds the list as it is being worked on, including lines that were begun but not saved.
   */
  lines: RecordList<InvoiceLineItem>;
  /** Stores one more line at once. */
  onAppend: (line: InvoiceLineItem) => unknown;
  /**
   * When false, every line is a plain summary and the picker and the add button are gone.
   */
  editable: boolean;
  coverage?: Coverage;
  /** What the invoice bills decides which types of lines can be added. */
  billableReferences: readonly string[];
}

const ID = "featureinvoice-ehrinvoicedetail-invoicedetails";

/** The lines of a facility's invoice. */
export function InvoiceDetails({
  lines,
  onAppend,
  editable,
  coverage,
  billableReferences,
}: InvoiceDetailsProps) {
  const { t } = useTranslation();
  const [isFormShown, setIsFormShown] = useState(false);
  // Remembers a key and not an index, because positions shift when a line above is removed while
  // the key stays with its line.
  const [editedKey, setEditedKey] = useState<string>();
  // Medications serve the cards alone, so an invoice that can't be edited gets an empty list
  // without a search.
  const { data: medications } = useQuery(async (fhirSync) =>
    editable ? fhirSync.searchResources<Medication>("Medication") : [],
  );
  const { list, keys, replace, remove } = useEditedList({ list: lines.list, setList: lines.save });
  // Looked up anew on each render. Without a match this is -1: the form then gets no item, and
  // saving appends instead of replacing.
  const edited = keys.indexOf(editedKey ?? "");
  // The types depend on what the invoice bills. If there are none the picker is left out, and
  // lines can still be added by hand.
  const types = lineTypesFor(billableReferences);

  // Called without a key for a new line, which also clears the key of a line edited earlier;
  // otherwise the form would open on that one again.
  function openForm(key?: string) {
    setEditedKey(key);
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
        {list.map((line, index) => {
          // The id follows the position and is renumbered after a removal. The key belongs to the
          // line, so React keeps each card, and what was typed in it, with the right line.
          const [id, key] = [`${ID}-item-${index}`, keys[index]];
          const onDelete = () => remove(index);
          // A manual line skips this branch even when editable, since its fields are in the form.
          if (editable && !isManualLine(line)) {
            return (
              <InvoiceCard
                key={key}
                {...{ id, line, index, coverage, medications, onDelete }}
                onSave={(saved) => replace(index, saved)}
              />
            );
          }
          // False when the invoice isn't editable, so the summary below is drawn without buttons.
          const buttons = editable && (
            <View style={styles.actions}>
              <Button
                id={`${id}-edit`}
                type="clear"
                color="secondary"
                icon="edit"
                onPress={() => openForm(key)}
              />
              <Button id={`${id}-delete`} type="clear" color="warning" icon="delete" onPress={onDelete} />
            </View>
          );
          return <LineSummary key={key} {...{ id, index, line }} addon={buttons} />;
        })}
      </Section>
      {editable && (
        <View style={styles.additions}>
          {types.length > 0 && (
            <AddPicker
              id="featureclaim-claiminvoicedetail-type"
              options={Object.fromEntries(types.map((type) => [type, t(invoiceLineTypes[type].label)]))}
              placeholder={t("feature_claim.claim_invoice_detail.type.placeholder")}
              onChange={(type) => lines.begin(newLine(type as InvoiceLineTypeCode))}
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
        item={list[edited]}
        onSave={(line) => (edited < 0 ? onAppend(line) : replace(edited, line))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  lines: { gap: space.md },
  additions: { flexDirection: "row", flexWrap: "wrap", gap: space.md, marginTop: space.md },
  actions: { flexDirection: "row" },
});
