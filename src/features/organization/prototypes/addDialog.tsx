/*
 * Turns an outline of texts and fields into a dialog component. The outline is fixed when
 * addDialog is called, while show and setShow come with each render. Call addDialog once at module
 * level: a call during rendering would make a new component type each time, and React would drop
 * the entries with the old one.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Form } from "#/components/foundation/Form";
import { space } from "#/components/foundation/spacing";
import { Modal } from "#/components/overlays/Modal";
import { type DialogField, DialogFieldInput, type Entry } from "./DialogFieldInput";

interface AddDialogOutline {
  /** Root of the ids of form and buttons. */
  id: string;
  /** Root of the buttons' ids where it is another one. */
  buttonsId?: string;
  /** Translation keys. */
  title: string;
  cancel: string;
  save: string;
  /** Dialogs take the whole screen by default. */
  size?: "standard";
  fields: readonly DialogField[];
}

interface AddDialogProps {
  show: boolean;
  setShow: (show: boolean) => void;
}

/** A dialog in outline: it keeps its entries while its page is shown, and stores nothing. */
export const addDialog = (outline: AddDialogOutline) => (props: AddDialogProps) => (
  <AddDialog {...outline} {...props} />
);

function AddDialog(props: AddDialogOutline & AddDialogProps) {
  // Without a buttonsId the buttons use id as their root.
  const { id, buttonsId = id, title, cancel, save, size, fields, show, setShow } = props;
  const { t } = useTranslation();
  // Holds changed fields only, by field id; an untouched one is undefined and shows its start
  // value. The state sits outside the Modal, so hiding the dialog keeps it and unmounting
  // AddDialog loses it.
  const [entries, setEntries] = useState<Readonly<Record<string, Entry>>>({});
  // Cancel and save both end here, so cancelling doesn't reset the entries.
  const close = () => setShow(false);
  return (
    <Modal fullScreen={size !== "standard"} show={show} setShow={setShow} title={t(title)}>
      <Form id={`${id}-form`}>
        {fields.map((field) => (
          <DialogFieldInput
            key={field.id}
            id={`${id}-${field.id}`}
            field={field}
            entry={entries[field.id]}
            onChange={(entry) => setEntries((latest) => ({ ...latest, [field.id]: entry }))}
          />
        ))}
        <View style={styles.buttons}>
          <Button
            id={`${buttonsId}-cancel`}
            type="outline"
            color="warning"
            title={t(cancel)}
            onPress={close}
            containerStyle={styles.button}
          />
          <Button
            id={`${buttonsId}-save`}
            type="outline"
            color="secondary"
            title={t(save)}
            onPress={close}
            containerStyle={styles.button}
          />
        </View>
      </Form>
    </Modal>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: space.md },
  button: { flex: 1 },
});
