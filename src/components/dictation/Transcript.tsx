import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { useWindowSize } from "#/core/hooks/useWindowSize";

import { useDictation } from "./useDictation";
import { useDictationScope } from "./useDictationScope";
import { useWaitingDictation } from "./useWaitingDictation";

export interface TranscriptProps {
  id?: string;
  /** Tells the field from the others of its record, wherever that stands; by default its id does. */
  name?: string;
  /** Adds a piece to the field's text. */
  onAdd: (text: string) => void;
  /** Commits the text. */
  onSave: () => void;
  onReset: () => void;
  /** Names and terms that are likely to be said. */
  contextualStrings?: string[];
  /** Told whether a note waits to be transcribed, which the field has more room to say. */
  onWaiting?: (isWaiting: boolean) => void;
  /** The field has room for several lines. */
  multiline?: boolean;
}

/** The buttons that dictate into a text field and clear it. */
export function Transcript(props: TranscriptProps) {
  const { name = props.id } = props;
  const scope = useDictationScope();
  const fieldId = scope && name ? `${scope}/${name}` : undefined;
  const [shown, setShown] = useState({ fieldId, change: 0 });
  if (fieldId !== shown.fieldId) {
    // Words that were spoken before it was known whom they are about belong to who is named then.
    setShown({ fieldId, change: shown.change + (shown.fieldId ? 1 : 0) });
  }
  // The key ends a running dictation when the same field comes to show another record.
  return <Controls key={shown.change} fieldId={fieldId} {...props} />;
}

function Controls({ fieldId, ...host }: TranscriptProps & { fieldId?: string }) {
  const { id, onReset, onWaiting, multiline } = host;
  const { isLarge } = useWindowSize();
  const { t } = useTranslation();
  const { isRecording, isTranscribing, hasFailed, toggle } = useDictation(fieldId, host);
  // A recording is in the queue from before it is first sent.
  const isWaiting = useWaitingDictation(fieldId, host) && !isTranscribing;
  useEffect(() => onWaiting?.(isWaiting), [isWaiting, onWaiting]);
  const look = isRecording ? RECORDING : isWaiting ? WAITING : IDLE;

  return (
    // Side by side they would leave a phone's text little more than half the width.
    <View style={multiline && !isLarge ? styles.column : styles.row}>
      <Button
        id={id && `${id}-record`}
        type="clear"
        icon={look.icon}
        color={hasFailed ? "error" : look.color}
        {...(isWaiting && { "aria-label": t("ui.transcript.pending") })}
        loading={isTranscribing}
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
  column: { gap: space.sm },
});
