/*
 * Edits one line of a draft invoice in a card with fields for what is billed, the price and the
 * quantity. Typing changes a local draft, and the line that would be saved is worked out from the
 * stored line and that draft on each render. This edited line is what Save hands to the caller and
 * what the insurance shares are computed from. Nothing leaves the card before Save or Delete is
 * pressed.
 */
import type { Coverage, InvoiceLineItem, Medication } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { invoiceLineTypes } from "#/components/billing/invoiceLineTypes";
import { lineEntries, lineTypeOf, withLineEntries } from "#/components/billing/lineEntries";
import { lineShares } from "#/components/billing/lineMoney";
import { CodedField } from "#/components/clinical/block/CodedField";
import { Badge } from "#/components/foundation/Badge";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { Divider } from "#/components/foundation/Divider";
import { FactColumns } from "#/components/foundation/FactColumns";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import { MoneyInput } from "#/components/inputs/MoneyInput";
import { NumberInput } from "#/components/inputs/NumberInput";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatMoney } from "#/fhir/money";
import type { ConceptMaker } from "#/fhir/pickedCodings";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import { useLineCodes } from "./useLineCodes";

interface InvoiceCardProps {
  id: string;
  line: InvoiceLineItem;
  /**
   * Counts from 0; the badge shows it plus one, so index 0 reads #1.
   */
  index: number;
  /** Shows what the insurance takes over. */
  coverage?: Coverage;
  medications?: readonly Medication[];
  /**
   * Gets the whole line, with the draft already written into it.
   */
  onSave: (line: InvoiceLineItem) => unknown;
  onDelete: () => void;
}

/** One line of a draft. */
export function InvoiceCard({ id, line, index, coverage, medications, onSave, onDelete }: InvoiceCardProps) {
  const { t } = useTranslation();
  // The draft starts from the entries read out of the stored line. change takes just the fields
  // that differ, and reset is what Cancel calls.
  const { draft, isEdited, isUnsaved, change, reset } = useEntryDraft(line, lineEntries);
  // Built on the stored line, so that parts the card has no field for have a line to come from.
  const edited = withLineEntries(line, draft);
  // Read from the stored line, not from the draft, so typing doesn't switch the label or the codes
  // on offer. It can be undefined, and the field then has no label.
  const type = lineTypeOf(line);
  const codes = useLineCodes(type, medications);

  // Cancel is offered once something was edited, and Save while something is unsaved and no number
  // is unclear: a price such as "12500 frs" leaves the card without a save handler. Delete stays
  // available throughout. For a picked entry, billedConcept makes one coding, leaves out an empty
  // display, and gives an empty concept when there is no code.
  return (
    <Card
      id={id}
      title={<Badge type="outline" value={`#${index + 1}`} containerStyle={START} />}
      addon={
        <CancelSaveDelete
          icons
          id={`${id}-cancelsavedelete`}
          onCancel={isEdited ? reset : undefined}
          onSave={isUnsaved && !holdsUnclear(draft) ? () => onSave(edited) : undefined}
          onDelete={onDelete}
        />
      }
      bodyStyle={BODY}
    >
      <CodedField
        editable
        stored={line.chargeItemCodeableConcept}
        value={draft.concept}
        onChange={(concept) => change({ concept })}
        codes={codes}
        make={billedConcept}
        id="featureclaim-claiminvoicedetail-description"
        name="description"
        label={type && t(invoiceLineTypes[type].label)}
        placeholder={t("feature_claim.claim_invoice_detail.description.placeholder")}
      />
      <FieldRow>
        <MoneyInput
          bordered
          id="featureclaim-claiminvoicedetail-price"
          name="price"
          label={t("feature_claim.claim_invoice_detail.price.label")}
          placeholder={t("feature_claim.claim_invoice_detail.price.placeholder")}
          value={draft.price}
          onChange={(price) => change({ price })}
        />
        <NumberInput
          bordered
          id="featureclaim-claiminvoicedetail-quantity"
          name="quantity"
          label={t("feature_claim.claim_invoice_detail.quantity.label")}
          placeholder={t("feature_claim.claim_invoice_detail.quantity.placeholder")}
          value={draft.quantity}
          onChange={(quantity) => change({ quantity })}
        />
      </FieldRow>
      {coverage && <Shares line={edited} />}
    </Card>
  );
}

/**
 * Receives the edited line, so both amounts follow the price and quantity while they are typed,
 * before anything is saved.
 */
function Shares({ line }: { line: InvoiceLineItem }) {
  const { t } = useTranslation();
  const moneyText = useLocalized(formatMoney);
  // A line may have no deductible share; it is then shown as a value of 0 so that the row doesn't
  // go missing.
  const { deductible, nonDeductible } = lineShares(line);
  return (
    <>
      <Divider />
      <FactColumns
        alignsValues
        facts={[
          { label: t("total_deductible"), value: moneyText(deductible ?? { value: 0 }) },
          { label: t("total_non_deductible"), value: moneyText(nonDeductible) },
        ]}
      />
    </>
  );
}

/** A line names what it bills by code and label alone. */
const billedConcept: ConceptMaker = (_contains, code, display) =>
  code ? { coding: [{ code, ...(display && { display }) }] } : {};

/**
 * Kept outside the component, so each render passes the same style objects.
 */
const START = { alignSelf: "flex-start" } as const;
const BODY = { gap: space.md };
