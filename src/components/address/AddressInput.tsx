/*
 * Edits a list of addresses in one card each and adds new ones through a picker below them.
 * `useEditedList` holds the list; a card's save or delete goes to it by position, and from there
 * to `setAddress` and `handleSubmit`.
 */
import type { Address } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { useEditedList } from "#/components/foundation/useEditedList";
import { AddPicker } from "#/components/pickers/AddPicker";
import { AddressCardInput } from "./AddressCardInput";
import { addressUseOptions } from "./addressUses";

type AddressInputProps = SectionProps & {
  address?: Address[];
  /** Without it the component edits a copy of its own. */
  setAddress?: (addresses: Address[]) => unknown;
  /** Called after each change of the list. */
  handleSubmit?: () => unknown;
};

/** Edits a list of addresses. */
export function AddressInput({
  address,
  setAddress,
  handleSubmit,
  id,
  bodyStyle,
  titleText,
  ...rest
}: AddressInputProps) {
  const { t } = useTranslation();
  const editor = useEditedList({ list: address, setList: setAddress, handleSubmit });
  const addresses = editor.list;

  // Keys come from the editor because positions shift: with the index as key, deleting the first
  // of two addresses would leave the second one in the first card's state. A picked kind is added
  // as nothing but `type`, which is how `draftOf` recognises a new address.
  return (
    <Section
      {...rest}
      id={id}
      size="sm"
      icon="address-active"
      titleText={t("ui.address_input.title") || titleText}
      bodyStyle={[styles.rows, bodyStyle]}
    >
      {addresses.map((entry, index) => (
        <AddressCardInput
          key={editor.keys[index]}
          id={id}
          index={index}
          address={entry}
          onSave={(saved) => editor.replace(index, saved)}
          onDelete={() => editor.remove(index)}
        />
      ))}
      <AddPicker
        id="ui-addressinput-temp"
        options={addressUseOptions(t)}
        placeholder={t("ui.address_input.temp")}
        onChange={(type) => editor.add({ type: type as Address["type"] })}
      />
    </Section>
  );
}

const styles = StyleSheet.create({ rows: { gap: space.md } });
