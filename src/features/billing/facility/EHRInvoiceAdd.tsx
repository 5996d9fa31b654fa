/*
 * Lets the user choose which recorded care an invoice bills, for a new invoice as well as a stored
 * one. The outer component is only the dialog; the choice itself, a patient id and a list of
 * references, is the state of `Choice`. It starts from what the invoice already bills, changes
 * with the switches on the cards, and on saving is written into an invoice that goes to `onSave`.
 * The dialog closes only once that has succeeded.
 */
import type { Invoice, Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { billableCare, canSaveInvoice, type RecordedCare } from "#/components/billing/billableCare";
import { billedReferences, newInvoice, withBilled } from "#/components/billing/invoiceReferences";
import type { Resolved } from "#/components/cards/resolved";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { Typography } from "#/components/foundation/Typography";
import { Modal } from "#/components/overlays/Modal";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { PatientSelect } from "#/components/patients/PatientSelect";
import { useConfig } from "#/core/hooks/useConfig";
import { changedSince } from "#/fhir/changedSince";
import { compareObjects } from "#/fhir/compare";
import { ownEntry } from "#/fhir/ownEntry";
import { parseReference } from "#/fhir/references";
import { BillableReferenceCard } from "./BillableReferenceCard";

interface ChoiceProps extends RecordedCare {
  /** The invoice whose records are chosen anew; absent to create one. */
  item?: Invoice;
  /** Patients by id, for an invoice that came without its patient. */
  patientOptions?: Readonly<Record<string, Patient>>;
  /** Answers nothing when the invoice could not be stored; the dialog then stays as it is. */
  onSave: (invoice: Invoice) => unknown;
}

interface EHRInvoiceAddProps extends ChoiceProps {
  show: boolean;
  setShow: (show: boolean) => void;
}

const ID = "featureinvoice-ehrinvoiceadd";

/** Chooses the care that an invoice bills. */
export function EHRInvoiceAdd({ show, setShow, ...choice }: EHRInvoiceAddProps) {
  const { t } = useTranslation();
  return (
    <Modal
      fullScreen
      cancelConfirmation
      show={show}
      setShow={setShow}
      title={t(
        choice.item?.id
          ? "feature_invoice.ehr_invoice_add.title.edit"
          : "feature_invoice.ehr_invoice_add.title.add",
      )}
    >
      <Choice {...choice} onClose={() => setShow(false)} />
    </Modal>
  );
}

function Choice({ item, patientOptions, onSave, onClose, ...care }: ChoiceProps & { onClose: () => void }) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  // Worked out on each render, so it follows `item` when a newer version of the invoice comes in.
  // Entries without a reference are dropped, as there is nothing to match a card with.
  const stored = {
    patient: parseReference(item?.subject)[1],
    billableReferences: billedReferences(item).flatMap(({ reference }) => reference ?? []),
  };
  // Keeps the value of the first render. Unlike `stored` it doesn't move with `item`, so it shows
  // what the user began with.
  const [initial] = useState(stored);
  const [choice, setChoice] = useState(initial);
  const { patient, billableReferences } = choice;
  // An item without an id is a draft: its records are chosen from the start, but the patient can
  // still be changed, and saving creates a new invoice.
  const isEdit = !!item?.id;
  // Whether anything changed is judged by content against the start.
  const canSave = canSaveInvoice(choice, { dirty: !compareObjects(choice, initial), isEdit });
  // Spread into an array of pairs, reference first and record second, because the number of
  // candidates matters below as well as each of them.
  const candidates = [...billableCare(patient, care, item)];

  // Builds on the latest state rather than the rendered one, so two switches flipped in quick
  // succession don't undo each other.
  const list = (reference: string, isListed: boolean) =>
    setChoice((latest) => {
      // Taken out first in either case, so a reference can't be listed twice. With A and B listed,
      // switching A off leaves B, and switching it on again gives B, A.
      const others = latest.billableReferences.filter((other) => other !== reference);
      return { ...latest, billableReferences: isListed ? [...others, reference] : others };
    });

  async function save() {
    // A stored invoice is the base of its own edit. A draft only lends its billed references to a
    // new invoice, which is made for the patient chosen now.
    const before = item?.id ? item : newInvoice(patient, billedReferences(item));
    // Three states go in: the one at the start, the user's choice and what the invoice bills by
    // now. The last can differ from the first if `item` was updated while the dialog was open.
    const invoice = withBilled(before, changedSince(initial, choice, stored).billableReferences);
    // Stops before the message and the closing, so that after a failure the choice is still there
    // for another try.
    if (!(await succeeds(() => onSave(invoice)))) return;
    // Only a new invoice is announced; an edit just closes the dialog.
    if (!isEdit) Toast.show({ type: "success", text1: t("feature_invoice.ehr_invoice_add.success") });
    onClose();
  }

  // The patient of a stored invoice is only shown, from its subject or else from `patientOptions`.
  // For a new one, picking a patient empties the list, since records of one patient must not end
  // up on another's invoice. A patient without billable care gets a plain note, while care of
  // which nothing is chosen gets an error. Without a handler for saving, `CancelSaveDelete` is
  // told that the choice can't be saved yet.
  return (
    <Form id={`${ID}-form`}>
      <Section
        borderless
        size="sm"
        id={`${ID}-patient-section`}
        titleText={t("feature_invoice.ehr_invoice_add.patient.title")}
      >
        {isEdit ? (
          <PatientIdentity
            missing
            id={`${ID}-patient`}
            item={(item?.subject as Resolved<Patient>)?.resource ?? ownEntry(patientOptions ?? {}, patient)}
          />
        ) : (
          <PatientSelect
            addable
            value={patient}
            onChange={(id) => setChoice({ patient: id, billableReferences: [] })}
          />
        )}
      </Section>
      {patient !== "" && (
        <Section
          borderless
          size="sm"
          id={`${ID}-billablereferences`}
          titleText={t("feature_invoice.ehr_invoice_add.billable_references.title")}
        >
          {candidates.length === 0 && (
            <Typography size="sm" style={{ color: theme.grey5 }}>
              {t("feature_invoice.ehr_invoice_add.billable_references.none")}
            </Typography>
          )}
          {candidates.length > 0 && billableReferences.length === 0 && (
            <Typography color="error" style={{ marginBottom: space.md }}>
              {t("feature_invoice.ehr_invoice_add.billable_references.error")}
            </Typography>
          )}
          {candidates.map(([reference, resource], index) => (
            <BillableReferenceCard
              key={reference}
              id={`${ID}-billablereference-${index}`}
              index={index}
              item={resource}
              invoice={item}
              choice={{
                listed: billableReferences.includes(reference),
                // The card reports only on or off; which record it stands for is added here.
                onChange: (isListed) => list(reference, isListed),
              }}
            />
          ))}
        </Section>
      )}
      <CancelSaveDelete
        id={`${ID}-cancelsavedelete`}
        onCancel={onClose}
        onSave={canSave ? save : undefined}
      />
    </Form>
  );
}
