/*
 * Shows one text of the consultation, either as a plain bordered area or as an input with its own
 * cancel, save and delete buttons. The hook supplies the current value, the change handler and the
 * actions, so the component holds no state itself.
 */
import { StyleSheet, View } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { space } from "#/components/foundation/spacing";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { TextArea } from "#/components/inputs/TextArea";
import type { ConsultationEncounter } from "#/fhir/consultation";
import type { ConsultationFieldName } from "./consultationFields";
import { consultationVocabulary } from "./dictationVocabulary";
import { type ConsultationEditing, useConsultationEntry } from "./useConsultationEntry";

interface Props extends ConsultationEditing {
  id: string;
  name: ConsultationFieldName;
  label?: string;
  /** For a screen reader, where the section's title is all the label there is. */
  placeholder?: string;
  /**
   * Curried: the text comes first, and the function it gives back makes the changed consultation
   * from whichever one it is handed.
   */
  write: (text: string) => (consultation: ConsultationEncounter) => ConsultationEncounter;
}

/** A text of the consultation that can be typed or dictated. */
export function TextEntry({ id, name, label, placeholder, write, ...editing }: Props) {
  const { value, change, actions } = useConsultationEntry(editing, name, write);
  // Comes after the hook, since React needs the same hooks in each render even if editable changes
  // while the entry is on the page.
  if (!editing.editable) return <TextArea bordered id={id} label={label} value={value} />;
  return (
    <View style={styles.entry}>
      <TextAreaInput
        bordered
        id={id}
        name={name}
        label={label}
        placeholder={placeholder}
        value={value}
        onChange={change}
        inputProps={SIX_LINES}
        transcript
        transcriptVocabulary={consultationVocabulary(editing.consultation)}
      />
      <CancelSaveDelete icons id={`${id}-cancelsavedelete`} style={styles.actions} {...actions} />
    </View>
  );
}

const styles = StyleSheet.create({ entry: { gap: space.sm }, actions: { alignSelf: "flex-end" } });

/**
 * Made once outside the component, so each render hands the input the same object.
 */
const SIX_LINES = { numberOfLines: 6 };
