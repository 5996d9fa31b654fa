/*
 * Shows prefix, suffix, given and family name as four text fields, with the first two side by
 * side. A table gives each part its reader and translation keys, and one component draws any of
 * them. Each field reads the name once and then keeps its text to itself.
 */
import type { HumanName } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View, type ViewProps } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { TextInput } from "#/components/foundation/TextInput";
import { FhirHumanName } from "#/fhir/humanName";

type NameInputProps = Omit<ViewProps, "id"> & { id?: string; name?: HumanName[] };

/**
 * The keys also serve as the field names and as the ends of the ids. Each reader gets the whole
 * list of names and is called without its object, so it must not depend on "this".
 */
const PARTS = {
  prefix: {
    read: FhirHumanName.prefix,
    label: "ui.name_input.prefix.label",
    placeholder: "ui.name_input.prefix.placeholder",
  },
  suffix: {
    read: FhirHumanName.suffix,
    label: "ui.name_input.suffix.label",
    placeholder: "ui.name_input.suffix.placeholder",
  },
  given: {
    read: FhirHumanName.firstName,
    label: "ui.name_input.given.label",
    placeholder: "ui.name_input.given.placeholder",
  },
  family: {
    read: FhirHumanName.lastName,
    label: "ui.name_input.family.label",
    placeholder: "ui.name_input.family.placeholder",
  },
};

/**
 * Follows the table, but a part added there appears only once NameInput draws a PartInput for it.
 */
type Part = keyof typeof PARTS;

/** The parts of a name in fields of their own, whose edits stay in them. */
export function NameInput({ id = "", name, style, ...rest }: NameInputProps) {
  return (
    <View {...rest} {...elementId(`${id}ui-nameinput-container`)} style={[styles.container, style]}>
      <View style={styles.row}>
        <View style={styles.half}>
          <PartInput part="prefix" id={id} name={name} />
        </View>
        <View style={styles.half}>
          <PartInput part="suffix" id={id} name={name} />
        </View>
      </View>
      <PartInput part="given" id={id} name={name} />
      <PartInput part="family" id={id} name={name} />
    </View>
  );
}

/**
 * The id is put in front without a separator: "p-" and "given" make "p-ui-nameinput-given", and an
 * empty id leaves "ui-nameinput-given".
 */
function PartInput({ part, id, name }: { part: Part; id: string; name?: HumanName[] }) {
  const { t } = useTranslation();
  const { read, label, placeholder } = PARTS[part];
  // The reader runs on the first draw only, so a name that arrives or changes later doesn't
  // replace the text.
  const [text, setText] = useState(() => read(name));
  return (
    <TextInput
      id={`${id}ui-nameinput-${part}`}
      name={part}
      label={t(label)}
      placeholder={t(placeholder)}
      value={text}
      onChange={setText}
    />
  );
}

/**
 * A least width of 0 lets both halves shrink equally, however wide their content is.
 */
const styles = StyleSheet.create({
  container: { gap: space.md },
  row: { flexDirection: "row", gap: space.md },
  half: { flex: 1, minWidth: 0 },
});
