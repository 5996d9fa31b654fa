/*
 * Draws the form for correcting one payment, with fields for type, reference, date and amount. It
 * holds no state of its own: the entry passed in brings the current fields, a `change` function
 * and the actions for its buttons. Each input reports its new value through `change`, and the card
 * shows it when the entry comes back with new fields.
 */
import { useTranslation } from "react-i18next";
import { type InvoicePayment, PAYMENT_TYPES, type PaymentEntries } from "#/components/billing/paymentEntries";
import type { EditedEntry } from "#/components/billing/useEntryList";
import { Badge } from "#/components/foundation/Badge";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { TextInput } from "#/components/foundation/TextInput";
import { MoneyInput } from "#/components/inputs/MoneyInput";
import { DateInput } from "#/components/pickers/DateInput";
import { Select } from "#/components/pickers/Select";

interface PaymentCardProps {
  /**
   * Bundles the values being typed with the functions that act on them, so the card needs no
   * separate callbacks.
   */
  payment: EditedEntry<InvoicePayment, PaymentEntries>;
  /**
   * Counted from zero; the badge adds one, so index 0 reads "#1".
   */
  index: number;
}

const ID = "featureinvoice-ehrinvoicedetail-paymentcard";

/** The means of payment as the user reads them. */
export const usePaymentTypes = (): Record<string, string> => {
  // Translates the label of each payment type and keeps its code as the key. The result can serve
  // directly as the options of a Select, whose chosen value is then the code. Being a hook, it
  // must be called at the top level of a component.
  const { t } = useTranslation();
  return Object.fromEntries(Object.entries(PAYMENT_TYPES).map(([code, label]) => [code, t(label)]));
};

/** A payment that a facility has received, to be corrected. */
export function PaymentCard({ payment, index }: PaymentCardProps) {
  const { t } = useTranslation();
  const types = usePaymentTypes();
  // `change` is called with just the field that was edited, such as `{ type }`, so it relies on
  // the entry to keep the other fields.
  const { fields, change, actions } = payment;
  // Taken out so that it can be withheld. The explicit `onSave` below stands after `{...actions}`
  // and so replaces the one in there; in the other order the spread would bring it back. It is
  // undefined until amount and date are both filled in, while type and reference may stay empty.
  const { onSave } = actions;

  return (
    <Card
      id={ID}
      title={<Badge id={`${ID}-badge`} type="outline" value={`#${index + 1}`} containerStyle={START} />}
      addon={
        <CancelSaveDelete
          icons
          id={`${ID}-cancelsavedelete`}
          {...actions}
          onSave={fields.amount && fields.date ? onSave : undefined}
        />
      }
      bodyStyle={BODY}
    >
      <FieldRow>
        <Select
          bordered
          id={`${ID}-type`}
          label={t("feature_invoice.ehr_invoice_detail.payment_add.type.label")}
          placeholder={t("feature_invoice.ehr_invoice_detail.payment_add.type.placeholder")}
          options={types}
          value={fields.type}
          onChange={(type) => change({ type })}
        />
        <TextInput
          bordered
          id={`${ID}-reference`}
          label={t("feature_invoice.ehr_invoice_detail.payment_add.reference.label")}
          placeholder={t("feature_invoice.ehr_invoice_detail.payment_add.reference.placeholder")}
          value={fields.reference}
          onChange={(reference) => change({ reference })}
        />
      </FieldRow>
      <FieldRow>
        <DateInput
          bordered
          id={`${ID}-date`}
          label={t("feature_invoice.ehr_invoice_detail.payment_add.date.label")}
          placeholder={t("feature_invoice.ehr_invoice_detail.payment_add.date.placeholder")}
          value={fields.date}
          onChange={(date) => change({ date })}
        />
        <MoneyInput
          bordered
          id={`${ID}-amount`}
          label={t("feature_invoice.ehr_invoice_detail.payment_add.amount.label")}
          placeholder={t("feature_invoice.ehr_invoice_detail.payment_add.amount.placeholder")}
          value={fields.amount}
          onChange={(amount) => change({ amount })}
        />
      </FieldRow>
    </Card>
  );
}

/**
 * `as const` keeps the literal type "flex-start"; widened to string, it would no longer fit React
 * Native's style type.
 */
const START = { alignSelf: "flex-start" } as const;
/**
 * Created once at module level, so the card gets the same style object on each render.
 */
const BODY = { gap: space.md };
