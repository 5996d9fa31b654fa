/*
 * A modal form that turns an invoice line into form entries, lets them be edited and merges them
 * back into a line on saving. The dialog's parts share one form control: the fields write to it,
 * and two small components read the price and deductible from it to show the derived amount and to
 * decide whether saving is possible. Storing the line is left to the caller, who also owns whether
 * the dialog is open.
 */
import type { InvoiceLineItem } from "fhir/r4";
import type { ReactNode } from "react";
import { type Control, useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import {
  type ClaimLineEntries,
  claimLineEntries,
  ENCOUNTER_KINDS,
  exceedsPrice,
  nonDeductible,
  withClaimLineEntries,
} from "#/components/billing/claims/claimLineForm";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { FieldError } from "#/components/foundation/FieldError";
import { Form } from "#/components/foundation/Form";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { MoneyInput } from "#/components/inputs/MoneyInput";
import { Modal } from "#/components/overlays/Modal";
import { Select } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";

interface InvoiceFormProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** The line to edit; absent to add one. */
  item?: InvoiceLineItem;
  /**
   * Shown above the fields, inside the form.
   */
  prepend?: ReactNode;
  onSave: (line: InvoiceLineItem) => void;
}

const ID = "featureclaim-claiminvoicedetail";

/** A claimed line to be entered. What is typed stays when the dialog is closed, but not when it is cancelled. */
export function InvoiceForm({ show, setShow, item, prepend, onSave }: InvoiceFormProps) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  // Computed on each render and passed as `values`, by which react-hook-form takes over a line
  // that changes from outside, such as after a save.
  const stored = claimLineEntries(item);
  const { control, handleSubmit, reset } = useForm({ values: stored });
  const concept = item?.chargeItemCodeableConcept;
  // Keeps the line's own description selectable even if it isn't one of the offered kinds. The
  // kinds are spread after it, so for a shared key their label is used.
  const ownDescription = stored.description && { [stored.description]: labelOf(concept) };

  // Serves both cancelling and saving. Without the reset, a line just added would still fill the
  // form when the next one is entered. `setShow`, given directly to the modal, skips it, which is
  // why merely closing keeps the entries.
  function close() {
    reset(stored);
    setShow(false);
  }

  // `handleSubmit` calls this only with entries that pass validation. The line is handed over
  // before the form is reset, and passing `item` along lets the entries be applied to the existing
  // line.
  const save = handleSubmit((entries) => {
    onSave(withClaimLineEntries(entries, item));
    close();
  });

  return (
    <Modal
      show={show}
      setShow={setShow}
      title={labelOf(concept) || t("feature_claim.claim_invoice_detail.new_item")}
    >
      <Form id={`${ID}-form`}>
        {prepend}
        <FormField
          control={control}
          name="description"
          input={Select}
          bordered
          id={`${ID}-description`}
          options={{ ...ownDescription, ...ENCOUNTER_KINDS }}
          label={t("feature_claim.claim_invoice_detail.description.label")}
          placeholder={t("feature_claim.claim_invoice_detail.description.placeholder")}
        />
        <FormField
          control={control}
          name="price"
          input={MoneyInput}
          bordered
          id={`${ID}-price`}
          label={t("feature_claim.claim_invoice_detail.price.label")}
          placeholder={t("feature_claim.claim_invoice_detail.price.placeholder")}
        />
        <FormField
          control={control}
          name="deductible"
          input={MoneyInput}
          bordered
          id={`${ID}-deductible`}
          label={t("feature_claim.claim_invoice_detail.deductible.label")}
          placeholder={t("feature_claim.claim_invoice_detail.deductible.placeholder")}
        />
        <NonDeductible control={control} />
        <FormField
          control={control}
          name="comment"
          input={TextAreaInput}
          bordered
          id={`${ID}-comment`}
          label={t("feature_claim.claim_invoice_detail.comment.label")}
          placeholder={t("feature_claim.claim_invoice_detail.comment.placeholder")}
        />
        <Buttons control={control} isNew={!item} onCancel={close} onSave={save} />
      </Form>
    </Modal>
  );
}

type LineControl = Control<ClaimLineEntries, unknown, ClaimLineEntries>;

/**
 * Shared by the derived field and the buttons, so that the message and the blocking of the save
 * are judged on the same two amounts.
 */
const useAmounts = (control: LineControl) => ({
  price: useFormValue(control, "price"),
  deductible: useFormValue(control, "deductible"),
});

/** Follows from the other two amounts. */
function NonDeductible({ control }: { control: LineControl }) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const amounts = useAmounts(control);
  // This input isn't bound to the form: its value is worked out anew from the amounts and isn't
  // among the submitted entries.
  return (
    <>
      <MoneyInput
        bordered
        id={`${ID}-nondeductible`}
        label={t("feature_claim.claim_invoice_detail.non_deductible.label")}
        placeholder={t("feature_claim.claim_invoice_detail.non_deductible.placeholder")}
        value={nonDeductible(amounts)}
        inputProps={{ editable: false }}
      />
      <FieldError
        error={exceedsPrice(amounts) && t("feature_claim.claim_invoice_detail.deductible.exceeds_price")}
        style={{ color: theme.error }}
      />
    </>
  );
}

interface ButtonsProps {
  control: LineControl;
  isNew: boolean;
  onCancel: () => void;
  /**
   * A promise because `handleSubmit` validates asynchronously.
   */
  onSave: () => Promise<void>;
}

function Buttons({ control, isNew, onCancel, onSave }: ButtonsProps) {
  const amounts = useAmounts(control);
  // Compares with undefined, so a price of 0 counts as entered.
  const hasPrice = amounts.price?.value !== undefined;
  // Saving is withheld by passing no handler. A new line may be saved without a price, an existing
  // one may not, and neither while the deductible exceeds the price. With a price of 50 and a
  // deductible of 60, the message appears above and there is no save handler.
  return (
    <CancelSaveDelete
      id={`${ID}-cancelsavedelete`}
      onCancel={onCancel}
      onSave={(isNew || hasPrice) && !exceedsPrice(amounts) ? onSave : undefined}
    />
  );
}
