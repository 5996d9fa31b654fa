/*
 * Chooses between three views of an insurer's payment: a picker that adds one, a read-only card
 * and an editor. The choice depends on whether there is an item, whether editing is allowed and
 * whether a setter was given. Adding, saving and deleting all go through that setter as functions
 * on the host's list, so no payment is kept in state here.
 */
import type { PaymentReconciliation } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Payment } from "#/components/billing/Payment";
import { PaymentEditor, usePaymentTypes } from "#/components/billing/PaymentEditor";
import { newPayment } from "#/components/billing/paymentEntries";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { AddPicker } from "#/components/pickers/AddPicker";

/**
 * Takes an update function, so that a change applies to the list as it is when the host runs it.
 */
type ListSetter = (update: (payments: PaymentReconciliation[]) => PaymentReconciliation[]) => void;

type PaymentCardProps = ResourceCardProps<PaymentReconciliation> & {
  editable?: boolean;
  /** Changes the host's list, which the host stores. */
  setData?: ListSetter;
};

const ID = "featureclaim-claimdetail-paymentcard";

/** What an insurer paid for a claim: to be read, corrected or, without a payment, added. */
export function PaymentCard({ editable = false, setData, ...card }: PaymentCardProps) {
  // Without an item, `editable` plays no part: a setter alone brings up the picker, and without
  // one nothing is rendered. An existing payment needs both to be editable. The hooks sit in the
  // child components, so these early returns don't change the order of hooks.
  if (!card.item) return setData ? <NewPayment setData={setData} /> : null;
  if (!editable || !setData) return <Payment {...card} />;
  return <EditablePayment item={card.item} index={card.index ?? 0} setData={setData} />;
}

function NewPayment({ setData }: { setData: ListSetter }) {
  const { t } = useTranslation();
  const types = usePaymentTypes();
  // Picking a type is enough to append a payment; there is no separate confirmation. It starts
  // with an amount of 0 and takes the place after the present ones: with two payments in the list
  // it gets place 3.
  const add = (type: string) =>
    setData((payments) => [
      ...payments,
      newPayment({ type, typeLabel: types[type], amount: 0, invoiceNumber: "", place: payments.length + 1 }),
    ]);
  return (
    <AddPicker
      id={ID}
      options={types}
      placeholder={t("feature_claim.claim_detail.payment_card.type.placeholder")}
      onChange={add}
    />
  );
}

interface EditablePaymentProps {
  item: PaymentReconciliation;
  index: number;
  setData: ListSetter;
}

function EditablePayment({ item, index, setData }: EditablePaymentProps) {
  const { t } = useTranslation();
  // Saving and deleting find the payment by its position in the list. With index 0, saving turns
  // [a, b] into [saved, b] and deleting leaves [b].
  return (
    <PaymentEditor
      id={ID}
      index={index}
      payment={item}
      onSave={(saved) =>
        setData((payments) => payments.map((other, place) => (place === index ? saved : other)))
      }
      onDelete={() => setData((payments) => payments.filter((_, place) => place !== index))}
      texts={{
        type: {
          label: t("feature_claim.claim_detail.payment_add.type.label"),
          placeholder: t("feature_claim.claim_detail.payment_add.type.placeholder"),
        },
        reference: {
          label: t("feature_claim.claim_detail.payment_add.reference.label"),
          placeholder: t("feature_claim.claim_detail.payment_add.reference.placeholder"),
        },
        date: {
          label: t("feature_claim.claim_detail.payment_add.date.label"),
          placeholder: t("feature_claim.claim_detail.payment_add.date.placeholder"),
        },
        amount: {
          label: t("feature_claim.claim_detail.payment_add.amount.label"),
          placeholder: t("feature_claim.claim_detail.payment_add.amount.placeholder"),
        },
      }}
    />
  );
}
