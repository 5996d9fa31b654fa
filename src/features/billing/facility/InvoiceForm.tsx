/*
 * Opens a modal form to enter or edit a line by hand. The line is turned into form values by
 * manualEntries, and on save manualLine turns the values back into a line. The form closes after a
 * successful save and otherwise stays open with what was typed. Description, price and quantity
 * appear once a type is chosen.
 */
import type { InvoiceLineItem } from "fhir/r4";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { ENCOUNTER_KINDS } from "#/components/billing/claims/claimLineForm";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { MoneyInput } from "#/components/inputs/MoneyInput";
import { NumberInput } from "#/components/inputs/NumberInput";
import { Modal } from "#/components/overlays/Modal";
import { Select } from "#/components/pickers/Select";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { MANUAL_TYPES, manualEntries, manualLine } from "./manualLine";

interface InvoiceFormProps {
  /**
   * The caller owns this flag; the form asks for closing through setShow and doesn't hide itself.
   */
  show: boolean;
  setShow: (show: boolean) => void;
  /** The line to edit; absent to add one. */
  item?: InvoiceLineItem;
  /** Answers nothing when the line could not be stored; the form then stays as it is. */
  onSave: (line: InvoiceLineItem) => unknown;
}

/** A line that is entered by hand. */
export function InvoiceForm({ show, setShow, item, onSave }: InvoiceFormProps) {
  const { t } = useTranslation();
  // The title is the name of the line being edited. Without an item, or with a concept that gives
  // no label, the text for a new item is used.
  const labelOf = useLocalized(codeableConceptDisplay);
  return (
    <Modal
      show={show}
      setShow={setShow}
      title={labelOf(item?.chargeItemCodeableConcept) || t("feature_claim.claim_invoice_detail.new_item")}
    >
      <Fields item={item} onSave={onSave} onClose={() => setShow(false)} />
    </Modal>
  );
}

/**
 * Fields isn't told about the modal; it gets a single onClose, which both Cancel and a successful
 * save call.
 */
type FieldsProps = Pick<InvoiceFormProps, "item" | "onSave"> & { onClose: () => void };

function Fields({ item, onSave, onClose }: FieldsProps) {
  const { t } = useTranslation();
  // useForm takes its default values when Fields mounts. A different item passed to a mounted form
  // would not refill the fields by itself.
  const { control, handleSubmit } = useForm({ defaultValues: manualEntries(item) });
  // Follows the type field as it changes, and an empty string means that nothing is chosen yet.
  const hasType = useFormValue(control, "type") !== "";
  // handleSubmit runs its callback after validation has passed. The old item goes into manualLine
  // along with the values, because the form has no field for tax: a line of 500 with 90 tax keeps
  // both when its quantity goes from 1 to 3.
  const save = handleSubmit(async (values) => {
    // The wait matters: closing before the answer is known would throw away the typed values of a
    // save that fails.
    if (await succeeds(() => onSave(manualLine(values, item)))) onClose();
  });

  // Cancel closes without calling onSave, so the stored line stays as it was.
  return (
    <Form id="featureclaim-claiminvoicedetail-form">
      <FormField
        control={control}
        name="type"
        input={Select}
        bordered
        options={MANUAL_TYPES}
        label={t("feature_claim.claim_invoice_detail.type.label")}
        placeholder={t("feature_claim.claim_invoice_detail.type.placeholder")}
      />
      {hasType && (
        <>
          <FormField
            control={control}
            name="description"
            input={Select}
            bordered
            options={ENCOUNTER_KINDS}
            label={t("feature_claim.claim_invoice_detail.description.label")}
            placeholder={t("feature_claim.claim_invoice_detail.description.placeholder")}
          />
          <FieldRow>
            <FormField
              control={control}
              name="price"
              input={MoneyInput}
              bordered
              label={t("feature_claim.claim_invoice_detail.price.label")}
              placeholder={t("feature_claim.claim_invoice_detail.price.placeholder")}
            />
            <FormField
              control={control}
              name="quantity"
              input={NumberInput}
              bordered
              label={t("feature_claim.claim_invoice_detail.quantity.label")}
              placeholder={t("feature_claim.claim_invoice_detail.quantity.placeholder")}
            />
          </FieldRow>
        </>
      )}
      <CancelSaveDelete
        id="featureclaim-claiminvoicedetail-cancelsavedelete"
        onCancel={onClose}
        onSave={save}
      />
    </Form>
  );
}
