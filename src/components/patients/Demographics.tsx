import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View, type ViewProps } from "react-native";
import { space } from "#/components/foundation/spacing";
import { type SaveRecord, useRecordSaves } from "#/components/foundation/useRecordSaves";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { showDone } from "#/core/showOutcome";
import { checkPatient } from "./demographicSchemas";
import {
  AddressSection,
  CommunicationSection,
  ContactSection,
  DocumentsSection,
  EmergencySection,
} from "./demographicSections";
import { PersonalInfo } from "./PersonalInfo";
import type { Person } from "./personalInfoValues";

type DemographicsProps<Item extends Person> = ViewProps & {
  patient: Item;
  /**
   * Gets the whole record, and as it was before this change: others may write in it too. The saved one is
   * answered or handed in.
   */
  onSave: (patient: Item, before: Item) => Promise<unknown>;
};

/** Edits who somebody is and how to reach them. Each part is saved for itself. */
export function Demographics<Item extends Person>({
  patient,
  onSave,
  style,
  ...rest
}: DemographicsProps<Item>) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  async function send(edited: Person, before: Person) {
    const saved = await onSave(edited as Item, before as Item);
    if (saved !== false) showDone(saved, t("ui.demographics.saved"));
    return saved;
  }
  const save = useRecordSaves<Person>(patient, send);
  const asPatient = checkPatient(patient) && { patient, save: save as SaveRecord<Patient> };

  const column = [styles.column, isLarge && styles.half];
  return (
    <View {...rest} key={patient.id} style={[styles.column, isLarge && styles.sideBySide, style]}>
      <View style={column}>
        <PersonalInfo patient={patient} onSave={save} />
        {asPatient && <CommunicationSection {...asPatient} />}
        <DocumentsSection patient={patient} save={save} />
      </View>
      <View style={[column, isLarge && styles.inLine]}>
        <ContactSection patient={patient} save={save} />
        {asPatient && <EmergencySection {...asPatient} />}
        <AddressSection patient={patient} save={save} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: space.xl },
  sideBySide: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-start" },
  // Narrower, its tables would be squeezed: the columns then stand below each other.
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 500, minWidth: 0 },
  // The first title of the other column stands beside buttons, which are higher.
  inLine: { marginTop: 8 },
});
