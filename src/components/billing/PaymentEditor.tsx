/*
 * Lets the user correct or delete a payment that was received. The fields work on a draft made
 * from the payment; each change is merged into that draft, and the payment itself is left to the
 * owner until saving. Saving builds a payment from the original and the draft and passes it to
 * onSave. The buttons in the card's header and the fields in its body are linked by a shared
 * submission ref.
 */
import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { Badge } from "#/components/foundation/Badge";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { SubmissionContext } from "#/components/foundation/submission";
import { TextInput } from "#/components/foundation/TextInput";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import { MoneyInput } from "#/components/inputs/MoneyInput";
import { DateInput } from "#/components/pickers/DateInput";
import { Select } from "#/components/pickers/Select";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import { type InvoicePayment, PAYMENT_TYPES, paymentEntries, withPaymentEntries } from "./paymentEntries";

interface FieldTexts {
  label: string;
  placeholder: string;
}

interface PaymentEditorProps {
  id: string;
  payment: InvoicePayment;
  index: number;
  /**
   * Each entry is spread into its field, which gets both label and placeholder from it.
   */
  texts: Record<"type" | "reference" | "date" | "amount", FieldTexts>;
  onSave: (payment: InvoicePayment) => unknown;
  onDelete: () => void;
}

/** The means of payment as the user reads them. */
export const usePaymentTypes = (): Record<string, string> => {
  const { t } = useTranslation();
  // Keeps the codes as keys and swaps the labels for translated ones, which is the shape the
  // select takes as its options.
  return Object.fromEntries(Object.entries(PAYMENT_TYPES).map(([code, label]) => [code, t(label)]));
};

/** A payment that was received, to be corrected. */
export function PaymentEditor({ id, payment, index, texts, onSave, onDelete }: PaymentEditorProps) {
  // The same ref goes to the buttons and, through the context, to the fields. It has to be one
  // object that lasts across renders, or the two sides would lose each other.
  const submission = useRef<() => void>(undefined);
  const types = usePaymentTypes();
  // Two separate flags: isEdited decides whether a reset is offered, and isUnsaved whether saving
  // is.
  const { draft, isEdited, isUnsaved, change, reset } = useEntryDraft(payment, paymentEntries);
  // Saving needs an amount, a date and no number that is still unclear. Type and reference may
  // stay empty. With the date cleared, for example, onSave is undefined even though the draft has
  // changed.
  const isWhole = draft.amount && draft.date && !holdsUnclear(draft);
  // Starts from the original payment rather than from the draft alone, and adds the label of the
  // chosen type in the user's current language. A code that isn't among the types gives undefined
  // as its label.
  const save = () => onSave(withPaymentEntries(payment, draft, types[draft.type]));

  return (
    <Card
      id={id}
      title={<Badge id={`${id}-badge`} type="outline" value={`#${index + 1}`} containerStyle={START} />}
      addon={
        <CancelSaveDelete
          icons
          submission={submission}
          id={`${id}-cancelsavedelete`}
          onCancel={isEdited ? reset : undefined}
          onSave={isUnsaved && isWhole ? save : undefined}
          onDelete={onDelete}
        />
      }
      bodyStyle={BODY}
    >
      <SubmissionContext value={submission}>
        <FieldRow>
          <Select
            bordered
            id={`${id}-type`}
            {...texts.type}
            options={types}
            value={draft.type}
            onChange={(type) => change({ type })}
          />
          <TextInput
            bordered
            id={`${id}-reference`}
            {...texts.reference}
            value={draft.reference}
            onChange={(reference) => change({ reference })}
          />
        </FieldRow>
        <FieldRow>
          <DateInput
            bordered
            id={`${id}-date`}
            {...texts.date}
            value={draft.date}
            onChange={(date) => change({ date })}
          />
          <MoneyInput
            bordered
            id={`${id}-amount`}
            {...texts.amount}
            value={draft.amount}
            onChange={(amount) => change({ amount })}
          />
        </FieldRow>
      </SubmissionContext>
    </Card>
  );
}

/**
 * Keeps the badge as wide as its text instead of stretching it across the title.
 */
const START = { alignSelf: "flex-start" } as const;
const BODY = { gap: space.md };
