/*
 * Offers a button that opens a small modal with a single text field for a new option. The entered
 * text is turned into a coding by labelCoding and handed to the caller, whose answer decides
 * whether the modal closes.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useState } from "react";
import { useForm, useFormState } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { z } from "zod";
import { Button } from "#/components/foundation/Button";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { TextInput } from "#/components/foundation/TextInput";
import { FormField } from "#/components/inputs/FormField";
import { Modal } from "#/components/overlays/Modal";
import { labelCoding } from "./labelCoding";

/**
 * Follows whatever labelCoding returns, so the two can't drift apart.
 */
export type AddedOption = ReturnType<typeof labelCoding>;

interface SelectAddProps {
  /** `false` tells that the option couldn't be added. */
  onSave: (option: AddedOption) => unknown;
}

/** Lets the user add an option that a picker lacks. */
export function SelectAdd({ onSave }: SelectAddProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  // Only an answer of exactly false keeps the modal open; undefined counts as success. If onSave
  // throws, close is never reached, so the modal stays open and the error passes on to whoever
  // called save.
  async function save(option: AddedOption) {
    const answer = await onSave(option);
    if (answer !== false) close();
    return answer;
  }

  return (
    <>
      <Button
        id="ui-selectadd-btn"
        type="outline"
        color="secondary"
        icon="add-circle"
        title={t("add")}
        onPress={() => setIsOpen(true)}
      />
      <Modal size="sm" title={t("ui.select_add.title")} show={isOpen} setShow={setIsOpen}>
        <AddForm onCancel={close} onSave={save} />
      </Modal>
    </>
  );
}

/**
 * Trims before it measures: "  " becomes empty and fails, while " a " passes.
 */
const schema = z.object({ display: z.string().trim().min(1) });

function AddForm({ onCancel, onSave }: SelectAddProps & { onCancel: () => void }) {
  const { t } = useTranslation();
  // Checking at each change lets isValid follow the typing. The default of "" is also what isDirty
  // compares with, so typing a letter and deleting it again makes the form count as untouched.
  const { control, getValues } = useForm({
    defaultValues: { display: "" },
    resolver: zodResolver(schema),
    mode: "onChange",
  });
  const { isValid, isDirty } = useFormState({ control });
  // Without this the form would offer to save an untouched or blank entry.
  const canLeave = isValid && isDirty;

  return (
    <Form id="ui-selectadd-form">
      <FormField
        control={control}
        name="display"
        input={TextInput}
        id="ui-selectadd-display"
        label={t("ui.select_add.display.label")}
        placeholder={t("ui.select_add.display.placeholder")}
        inputProps={{ autoFocus: true }}
      />
      <CancelSaveDelete
        id="ui-selectadd-cancelsave"
        onCancel={canLeave ? onCancel : undefined}
        onSave={canLeave ? () => onSave(labelCoding(getValues("display"))) : undefined}
      />
    </Form>
  );
}
