/*
 * Edits a list of names that its host owns. Nothing is stored here: typing, deleting and adding
 * each hand `onChange` a whole new list, and the entries change once the host passes it back as
 * `value`.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { AddButton } from "./AddButton";
import { Button } from "./Button";
import { Section } from "./Section";
import { space } from "./spacing";
import { TextInput } from "./TextInput";
import { Typography } from "./Typography";

/**
 * An entry has no identity but its place. Deleting the second of `A`, `B`, `C` gives `A`, `C`, and
 * the second input then shows `C`.
 */
interface AliasInputProps {
  id?: string;
  /** Root of the entries' field names. */
  name?: string;
  /**
   * An empty label counts as none and gives way to the translated title.
   */
  label?: string;
  /**
   * Without a list there are no entries, just the button that adds the first one as an empty text.
   */
  value?: string[];
  /**
   * Gets a copy each time; the list in `value` is never changed in place.
   */
  onChange: (aliases: string[]) => void;
  placeholder?: string;
  /**
   * Concerns the list as a whole, so it stands below the last entry.
   */
  error?: string;
}

/** Other names of an organisation, each in an entry of its own. */
export function AliasInput({ id, name, label, value = [], onChange, placeholder, error }: AliasInputProps) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  return (
    <Section
      id={id}
      borderless
      size="xs"
      titleText={label || t("ui.alias.title")}
      // It stands among fields, as one of their labels.
      titleProps={{ textStyle: { color: getColor("black", "white") } }}
      bodyStyle={styles.entries}
    >
      {value.map((alias, index) => (
        <TextInput
          // biome-ignore lint/suspicious/noArrayIndexKey: an alias is known by its place alone
          key={index}
          normal
          id={`ui-alias-${index}`}
          name={`${name}[${index}]`}
          placeholder={placeholder || t("ui.alias.placeholder")}
          value={alias}
          onChange={(text) => onChange(value.map((other, place) => (place === index ? text : other)))}
          append={
            <Button
              id={`ui-alias-${index}-delete`}
              type="clear"
              color="warning"
              icon="delete"
              onPress={() => onChange(value.filter((_, place) => place !== index))}
            />
          }
        />
      ))}
      {error ? (
        <Typography family="ITALIC" color="error">
          {error}
        </Typography>
      ) : null}
      <AddButton id="ui-alias-add" onPress={() => onChange([...value, ""])} />
    </Section>
  );
}

const styles = StyleSheet.create({ entries: { gap: space.md } });
