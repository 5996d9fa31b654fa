/*
 * Draws one attachment as a numbered title with its actions, and leaves the work to the callbacks
 * it gets. Pressing the title opens the attachment in both modes. A read-only card adds a download
 * button that does the same, while an editable one has a second line with edit and delete instead.
 * Opening runs through useRunning, whose state drives the loading mark on the download button.
 */
import type { Attachment } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { ItemCard } from "#/components/foundation/ItemCard";
import { PressableBox } from "#/components/foundation/PressableBox";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useRunning } from "#/components/foundation/useRunning";
import { showUnexpectedError } from "#/core/showUnexpectedError";

interface AttachmentCardProps {
  id?: string;
  attachment: Attachment;
  /** Counted from 0. */
  position: number;
  borderless?: boolean;
  /**
   * May reject: the card catches the failure and shows it, so callers needn't.
   */
  onOpen: () => Promise<void>;
  /** Both or neither: without them the card is read-only. */
  onReplace?: () => void;
  onDelete?: () => void;
}

export function AttachmentCard({
  attachment: { id: attachmentId, title },
  position,
  id = `ui-attachmentblock-${position}`,
  borderless,
  onOpen,
  onReplace,
  onDelete,
}: AttachmentCardProps) {
  const { t } = useTranslation();
  const { isRunning: isOpening, run } = useRunning();
  // Shared by the title and the download button, so either press sets the same running state.
  const open = () => run(onOpen).catch(showUnexpectedError);
  // onReplace alone decides the mode, which is why onDelete has to come with it.
  const isEditable = Boolean(onReplace);
  // Names the edit and delete buttons: an attachment with id "x1" gets "x1-edit", one without an
  // id at position 0 gets "0-edit". The fallback tests for a missing id, so position 0 works like
  // the others. The download button uses the position in either case.
  const key = attachmentId ?? position;

  return (
    <ItemCard id={id} borderless={borderless}>
      <View style={styles.line}>
        <PressableBox hitSlop={10} onPress={open} pressedStyle={styles.pressed} style={styles.title}>
          <Typography>
            <Typography size="sm">{`#${position + 1}`}</Typography>
            {"  "}
            <Typography family="SEMIBOLD">{title}</Typography>
          </Typography>
        </PressableBox>
        {!isEditable && (
          <Button
            id={`ui-attachmentblock-download-${position}`}
            type="clear"
            size="sm"
            color="secondary"
            icon="download"
            title={t("ui.attachment_block.download")}
            loading={isOpening}
            onPress={open}
          />
        )}
      </View>
      {isEditable && (
        <>
          <Divider />
          <View style={styles.line}>
            <Button
              id={`${key}-edit`}
              type="clear"
              size="sm"
              color="secondary"
              icon="edit"
              title={t("ui.attachment_block.edit")}
              onPress={onReplace}
              containerStyle={styles.half}
            />
            <Button
              id={`${key}-delete`}
              type="clear"
              size="sm"
              color="warning"
              icon="delete"
              title={t("ui.attachment_block.delete")}
              onPress={onDelete}
              containerStyle={styles.half}
            />
          </View>
        </>
      )}
    </ItemCard>
  );
}

/**
 * The title takes the width that the download button leaves over, and the two halves split the
 * editing line evenly.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: space.md },
  title: { flex: 1 },
  pressed: { opacity: 0.7 },
  half: { flex: 1 },
});
