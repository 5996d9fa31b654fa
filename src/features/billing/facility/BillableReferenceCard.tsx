/*
 * Draws a billable record of care with the card that suits its resource type. Whatever the type,
 * the card gets the same control beside it, either a button to delete the record or a switch to
 * put it on the bill. `EHRInvoiceAdd` uses the switch to let the user choose what an invoice
 * bills.
 */
import type { Invoice } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { MedicationDispense } from "#/components/billing/dispense/MedicationDispense";
import { VisionDispense } from "#/components/billing/dispense/VisionDispense";
import { invoiceMoney } from "#/components/billing/invoiceAmounts";
import type { BillableReference } from "#/components/billing/invoiceReferences";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Consultation } from "#/components/clinical/clinicalCards";
import { Button } from "#/components/foundation/Button";
import { Switch } from "#/components/inputs/Switch";
import { Test } from "#/components/orders/Test";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatMoney } from "#/fhir/money";

/**
 * The record comes in as `item`, so the common `value` is taken out of the props.
 */
type BillableReferenceCardProps = Omit<ResourceCardProps<BillableReference>, "value"> & {
  item: BillableReference;
  /** What bills it. */
  invoice?: Invoice;
  /** What is asked for it. */
  amount?: number;
  /** Offers to choose it. */
  choice?: { listed: boolean; onChange: (listed: boolean) => void };
  /**
   * Takes precedence over `choice`: a card has the button or the switch, not both.
   */
  onDelete?: () => unknown;
};

/** A record of care that can be billed. */
export function BillableReferenceCard({
  item,
  invoice,
  amount,
  choice,
  onDelete,
  ...card
}: BillableReferenceCardProps) {
  const { t } = useTranslation();
  const moneyText = useLocalized(formatMoney);
  // With neither `onDelete` nor `choice` this stays undefined, and the card is for reading only.
  const addon = onDelete ? (
    <Button id={`${card.id}-delete`} type="clear" color="warning" icon="delete" onPress={onDelete} />
  ) : (
    choice && (
      <Switch
        id={`${card.id}-listed`}
        aria-label={t("to_bill")}
        checked={choice.listed}
        onChange={choice.onChange}
      />
    )
  );

  // There is no default, so a type added to `BillableReference` needs a case here, or nothing is
  // drawn for it.
  switch (item.resourceType) {
    case "Encounter":
      return <Consultation {...card} item={item} addon={addon} />;
    case "MedicationDispense":
      return <MedicationDispense {...card} item={item} addon={addon} />;
    case "ServiceRequest":
      return <Test {...card} item={item} addon={addon} />;
    case "VisionPrescription":
      // This card takes the invoice as its item and the prescription as the request behind it. The
      // amount is compared with undefined because 0 is an amount too and must be written out as
      // money.
      return (
        <VisionDispense
          {...card}
          item={invoice}
          request={item}
          total={amount === undefined ? "" : moneyText(invoiceMoney(invoice, amount))}
          addon={addon}
        />
      );
  }
}
