/*
 * Shows whom an invoice concerns and which records it bills, and offers ways to add or remove
 * records while the invoice's references may be edited. Patient, records and amounts are read from
 * the invoice on each render; the one piece of state kept here is whether the editor for adding is
 * shown. Additions leave through `onUpdate` and removals through `onRemove`, so the new content
 * appears once the parent passes a changed invoice back in.
 */
import type * as Fhir from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { RecordedCare } from "#/components/billing/billableCare";
import { billedAmounts, billedRecords } from "#/components/billing/billedLines";
import { editableParts } from "#/components/billing/invoiceSteps";
import type { Resolved } from "#/components/cards/resolved";
import { AddButton } from "#/components/foundation/AddButton";
import { Captioned, Parties } from "#/components/foundation/Captioned";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Coverage } from "#/components/insurance/Coverage";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { BillableReferenceCard } from "./BillableReferenceCard";
import { EHRInvoiceAdd } from "./EHRInvoiceAdd";

interface InvoiceGeneralInfoProps {
  invoice: Fhir.Invoice;
  /**
   * Without a coverage its whole captioned block is left out, whereas the patient's block is drawn
   * even when no patient is found.
   */
  coverage?: Fhir.Coverage;
  /** What else the patient could be billed for. */
  care: RecordedCare;
  /**
   * Handed to the editor as its `onSave`, so it receives a whole invoice, unlike `onRemove`, which
   * gets just a reference.
   */
  onUpdate: (invoice: Fhir.Invoice) => unknown;
  /** Takes a record off the invoice. */
  onRemove: (reference: string) => unknown;
}

const ID = "featureinvoice-ehrinvoicedetail-generalinfo";

/** Who is billed, and for what. */
export function InvoiceGeneralInfo({ invoice, coverage, care, onUpdate, onRemove }: InvoiceGeneralInfoProps) {
  const { t } = useTranslation();
  const [isEditorShown, setIsEditorShown] = useState(false);
  // The subject may carry its patient as `resource`. Without a subject or an embedded patient this
  // is undefined, which the optional chaining passes on to PatientIdentity.
  const patient = (invoice.subject as Resolved<Fhir.Patient> | undefined)?.resource;
  const records = billedRecords(invoice);
  // Matched to `records` by index, so both need the same order. Records without a resource are
  // therefore skipped while drawing, not filtered out beforehand: if the second of three is
  // unresolved, the third card still gets index 2 and `amounts[2]`.
  const amounts = billedAmounts(invoice);
  // Governs both the add button and deletion. Deletion also needs more than one record, and that
  // count includes unresolved ones: one shown card next to one unresolved record can still be
  // deleted.
  const isEditable = editableParts(invoice).references;

  return (
    <View style={styles.sections}>
      <Parties>
        <Captioned
          id={`${ID}-patient-section`}
          label={t("feature_invoice.ehr_invoice_detail.general_info.patient")}
        >
          <PatientIdentity missing id={`${ID}-patient`} item={patient} />
        </Captioned>
        {coverage && (
          <Captioned
            id={`${ID}-coverage-section`}
            label={t("feature_invoice.ehr_invoice_detail.general_info.coverage")}
          >
            <Coverage id={`${ID}-coverage`} item={coverage} />
          </Captioned>
        )}
      </Parties>
      {records.some(({ resource }) => resource) && (
        <Section
          borderless
          size="sm"
          id={`${ID}-billablereference`}
          titleText={t("feature_invoice.ehr_invoice_detail.general_info.billable_reference")}
          addon={
            isEditable && (
              <AddButton id={`${ID}-billablereference-add`} onPress={() => setIsEditorShown(true)} />
            )
          }
        >
          {records.map(
            ({ reference, resource }, index) =>
              resource && (
                <BillableReferenceCard
                  key={reference}
                  id={`${ID}-billablereference-${index}`}
                  index={index}
                  item={resource}
                  invoice={invoice}
                  amount={amounts[index]}
                  // An invoice bills something; the last record gives way only to another one.
                  onDelete={isEditable && records.length > 1 ? () => onRemove(reference) : undefined}
                />
              ),
          )}
        </Section>
      )}
      <EHRInvoiceAdd
        {...care}
        item={invoice}
        show={isEditorShown}
        setShow={setIsEditorShown}
        onSave={onUpdate}
      />
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: space.lg } });
