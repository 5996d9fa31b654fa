/*
 * Lists the refused writes in one dialog and marks them as read together. The texts of each come
 * from `refusalTexts`, by way of `useLocalized`. Closing doesn't hide the dialog here: it
 * dismisses the refusals, and `Refusals` stops rendering it once none are unread.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Modal } from "#/components/overlays/Modal";
import { useLocalized } from "#/core/hooks/useLocalized";
import { dismissRefusal, type RefusedWrite } from "#/core/refusedWrites";
import { refusalTexts } from "./refusalTexts";

export interface RefusalDialogProps {
  /**
   * The id is what `dismissRefusal` needs, and it also keeps the entries apart in the list.
   */
  refusals: readonly (readonly [id: string, write: RefusedWrite])[];
}

/** Says what was believed to be done and wasn't, until the user has closed it. */
export function RefusalDialog({ refusals }: RefusalDialogProps) {
  const { t } = useTranslation();
  const textsOf = useLocalized(refusalTexts);

  // The button and the modal's own closing both end here, so either way every refusal that was
  // listed is dismissed.
  function close() {
    for (const [id] of refusals) dismissRefusal(id);
  }

  return (
    <Modal show setShow={close} size="sm" title={t("refused_writes.title")}>
      <View style={styles.content}>
        <Typography>{t("refused_writes.intro")}</Typography>
        {refusals.map(([id, write]) => {
          // The first text says what wasn't done and is set as a heading; a reason and a warning
          // follow only where there are any.
          const [what, ...more] = textsOf(write);
          return (
            <View key={id} style={styles.refusal}>
              <Typography family="SEMIBOLD">{what}</Typography>
              {more.map((text) => (
                <Typography key={text}>{text}</Typography>
              ))}
            </View>
          );
        })}
        <Button id="refused-writes-read" title={t("refused_writes.read")} onPress={close} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { gap: space.lg }, refusal: { gap: space.sm } });
