import type { HumanName } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View, type ViewProps } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { TextInput } from "#/components/foundation/TextInput";
import { FhirHumanName } from "#/fhir/humanName";

export type NameInputProps = Omit<ViewProps, "id"> & { id?: string; name?: HumanName[] };

const PARTS = {
  prefix: FhirHumanName.prefix,
  suffix: FhirHumanName.suffix,
  given: FhirHumanName.firstName,
  family: FhirHumanName.lastName,
};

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

function PartInput({ part, id, name }: { part: Part; id: string; name?: HumanName[] }) {
  const { t } = useTranslation();
  const [text, setText] = useState(() => PARTS[part](name));
  return (
    <TextInput
      id={`${id}ui-nameinput-${part}`}
      name={part}
      label={t(`ui.name_input.${part}.label`)}
      placeholder={t(`ui.name_input.${part}.placeholder`)}
      value={text}
      onChange={setText}
    />
  );
}

const styles = StyleSheet.create({
  container: { gap: space.md },
  row: { flexDirection: "row", gap: space.md },
  half: { flex: 1, minWidth: 0 },
});
