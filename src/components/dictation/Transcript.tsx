import { useContext } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { DictationScope } from "./DictationScope";
import { useDictation } from "./useDictation";
import { useWaitingDictation } from "./useWaitingDictation";

export interface TranscriptProps {
  /** Also finds the field again for a note that is transcribed later; without it such a note is lost. */
  id?: string;
  /** Adds a piece to the field's text. */
  onAdd: (text: string) => void;
  /** Commits the text. */
  onSave: () => void;
  onReset: () => void;
  /** Names and terms that are likely to be said. */
  contextualStrings?: string[];
}

/** The buttons that dictate into a text field and clear it. */
export function Transcript(props: TranscriptProps) {
  const record = useContext(DictationScope);
  const fieldId = props.id && record ? `${record}/${props.id}` : props.id;
  // The key ends a running dictation when the same field comes to show another record.
  return <Controls key={fieldId} fieldId={fieldId} {...props} />;
}

function Controls({ fieldId, ...host }: TranscriptProps & { fieldId?: string }) {
  const { id, onReset } = host;
  const { t } = useTranslation();
  const isWaiting = useWaitingDictation(fieldId, host);
  const { isRecording, hasFailed, toggle } = useDictation(fieldId, host);
  const look = isRecording ? RECORDING : isWaiting ? WAITING : IDLE;

  return (
    <View style={styles.row}>
      <Button
        id={id && `${id}-record`}
        type="clear"
        icon={look.icon}
        color={hasFailed ? "error" : look.color}
        title={isWaiting ? t("ui.transcript.pending") : undefined}
        titleProps={{ numberOfLines: 2 }}
        titleStyle={styles.title}
        containerStyle={styles.record}
        onPress={toggle}
      />
      <Button
        id={id && `${id}-reset`}
        type="clear"
        icon="refresh"
        color="warning"
        aria-label={t("clear")}
        onPress={onReset}
      />
    </View>
  );
}

const IDLE = { icon: "record", color: "secondary" } as const;
const WAITING = { icon: "clock", color: "warning" } as const;
const RECORDING = { icon: "record-slash", color: "warning" } as const;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", gap: space.sm },
  // The text stands inside a field, which has to stay usable.
  record: { maxWidth: 170 },
  title: { fontSize: 12, lineHeight: 14, textAlign: "left" },
});
