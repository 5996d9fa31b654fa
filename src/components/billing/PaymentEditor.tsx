import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { Badge } from "#/components/foundation/Badge";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { SubmissionContext } from "#/components/foundation/submission";
import { TextInput } from "#/components/foundation/TextInput";
import { MoneyInput } from "#/components/inputs/MoneyInput";
import { DateInput } from "#/components/pickers/DateInput";
import { Select } from "#/components/pickers/Select";
import { type InvoicePayment, PAYMENT_TYPES, type PaymentEntries } from "./paymentEntries";
import type { EditedEntry } from "./useEntryList";

interface FieldTexts {
  label: string;
  placeholder: string;
}

interface PaymentEditorProps {
  id: string;
  payment: Pick<EditedEntry<InvoicePayment, PaymentEntries>, "fields" | "change" | "actions">;
  index: number;
  texts: Record<"type" | "reference" | "date" | "amount", FieldTexts>;
}

/** The means of payment as the user reads them. */
export const usePaymentTypes = (): Record<string, string> => {
  const { t } = useTranslation();
  return Object.fromEntries(Object.entries(PAYMENT_TYPES).map(([code, label]) => [code, t(label)]));
};

/** A payment that was received, to be corrected. */
export function PaymentEditor({ id, payment, index, texts }: PaymentEditorProps) {
  const submission = useRef<() => void>(undefined);
  const types = usePaymentTypes();
  const { fields, change, actions } = payment;
  const save = fields.amount && fields.date ? actions.onSave : undefined;

  return (
    <Card
      id={id}
      title={<Badge id={`${id}-badge`} type="outline" value={`#${index + 1}`} containerStyle={START} />}
      addon={
        <CancelSaveDelete
          icons
          submission={submission}
          id={`${id}-cancelsavedelete`}
          {...actions}
          onSave={save}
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
            value={fields.type}
            onChange={(type) => change({ type })}
          />
          <TextInput
            bordered
            id={`${id}-reference`}
            {...texts.reference}
            value={fields.reference}
            onChange={(reference) => change({ reference })}
          />
        </FieldRow>
        <FieldRow>
          <DateInput
            bordered
            id={`${id}-date`}
            {...texts.date}
            value={fields.date}
            onChange={(date) => change({ date })}
          />
          <MoneyInput
            bordered
            id={`${id}-amount`}
            {...texts.amount}
            value={fields.amount}
            onChange={(amount) => change({ amount })}
          />
        </FieldRow>
      </SubmissionContext>
    </Card>
  );
}

const START = { alignSelf: "flex-start" } as const;
const BODY = { gap: space.md };
