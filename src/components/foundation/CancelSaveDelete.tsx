import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View, type ViewProps } from "react-native";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { showDone } from "#/core/showOutcome";
import type { ThemeColorKey } from "#/core/tenant";
import { Button } from "./Button";
import { concealed } from "./concealed";
import { useHeldDialog } from "./saving";
import { space } from "./spacing";
import { type Submission, useSubmitOnEnter } from "./submission";
import { answerOf } from "./succeeds";

export type CancelSaveDeleteProps = Omit<ViewProps, "id"> & {
  id?: string;
  /** Small icon buttons in place of the two wide ones. */
  icons?: boolean;
  /** With `icons`: cancel and save are out of sight while there is nothing to save. */
  quiet?: boolean;
  /** With `icons`: of the fields that they save, in which Enter does the same. */
  submission?: Submission;
  /** Without an action its control is drawn as disabled. */
  onCancel?: () => void;
  onSave?: () => unknown;
  /** With `icons` only. */
  onDelete?: () => void;
  cancelTitle?: string;
  saveTitle?: string;
  cancelColor?: ThemeColorKey;
  saveColor?: ThemeColorKey;
  /** Confirms a save that succeeded. */
  feedback?: boolean;
  successMessage?: string;
};

export function CancelSaveDelete({
  id,
  icons = false,
  quiet = false,
  submission,
  onCancel,
  onSave,
  onDelete,
  cancelTitle,
  saveTitle,
  cancelColor = "warning",
  saveColor = "secondary",
  feedback = false,
  successMessage,
  style,
  ...rest
}: CancelSaveDeleteProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const { isSaving, isBlocked, save } = useSaves(onSave, (answer) => {
    if (feedback && answer !== false) showDone(answer, successMessage || t("ui.cancel_save.saved"));
  });
  useHeldDialog(isSaving, !icons);

  // A field's own icons save that field, not the form.
  useSubmitOnEnter(onSave && (submission || !icons) ? save : undefined, submission);

  const part = (name: string) => id && `${id}-${name}`;

  if (icons) {
    const untilEdited = quiet && !onCancel && !onSave && !isSaving && concealed;
    return (
      <View {...rest} style={[styles.icons, { gap: isLarge ? 4 : 2 }, style]}>
        <Button
          id={part("cancel")}
          type="clear"
          icon="cancel"
          color="warning"
          disabled={!onCancel || isSaving}
          onPress={onCancel}
          containerStyle={untilEdited}
        />
        <Button
          id={part("save")}
          type="clear"
          icon="save"
          color="secondary"
          disabled={!onSave}
          loading={isBlocked}
          onPress={save}
          containerStyle={untilEdited}
        />
        {onDelete && (
          <Button
            id={part("delete")}
            type="clear"
            icon="delete"
            color="warning"
            disabled={isSaving}
            onPress={onDelete}
          />
        )}
      </View>
    );
  }

  return (
    <View style={styles.buttons}>
      <Button
        id={part("cancel")}
        type="outline"
        title={cancelTitle || t("ui.cancel_save.cancel")}
        color={cancelColor}
        disabled={!onCancel || isSaving}
        onPress={onCancel}
        containerStyle={styles.button}
        buttonStyle={styles.whole}
      />
      <Button
        id={part("save")}
        title={saveTitle || t("ui.cancel_save.save")}
        color={saveColor}
        disabled={!onSave}
        loading={isBlocked}
        onPress={save}
        containerStyle={styles.button}
        buttonStyle={styles.whole}
      />
    </View>
  );
}

/** One save at a time, but for what was typed after it had taken all that there was. */
function useSaves(onSave: (() => unknown) | undefined, onAnswer: (answer: unknown) => void) {
  const [{ running, isTaken }, setSaves] = useState({ running: 0, isTaken: false });
  if (!onSave && !isTaken && running > 0) setSaves({ running, isTaken: true });
  const isBlocked = running > 0 && !(onSave && isTaken);
  const sent = useRef<() => unknown>(undefined);

  async function save() {
    // A slow phone may report two taps before the first is drawn.
    if (!onSave || isBlocked || sent.current === onSave) return;
    sent.current = onSave;
    setSaves((saves) => ({ running: saves.running + 1, isTaken: false }));
    const answer = await answerOf(onSave);
    sent.current = undefined;
    setSaves((saves) => ({ ...saves, running: saves.running - 1 }));
    onAnswer(answer);
  }

  return { isSaving: running > 0, isBlocked, save };
}

const styles = StyleSheet.create({
  icons: { flexDirection: "row", alignItems: "center" },
  buttons: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: space.md,
    marginTop: space.md,
  },
  button: { flex: 1, minWidth: 100 },
  /** As tall as the other one, whose title may take two lines. */
  whole: { flexGrow: 1 },
});
