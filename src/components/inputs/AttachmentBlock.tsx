/*
 * Shows a list of attachments as cards and turns the user's actions on them into a new list.
 * Adding, replacing and deleting all end in change, which passes the complete list to the caller's
 * setter or, without one, to local state. Adding and replacing wait for the user to choose a file,
 * so they build on the latest list instead of the one from their own render. Opening leaves the
 * list alone and hands the attachment, fetched first if need be, to openAttachment.
 */
import type { Attachment } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { useLatest } from "#/components/foundation/useLatest";
import { useResettingState } from "#/core/hooks/useResettingState";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { AttachmentCard } from "./AttachmentCard";
import { openAttachment, photographAttachment, pickAttachments } from "./attachmentFiles";

/**
 * Section props outside the destructured ones are spread after the block's own, so a caller's
 * titleText or placeholder wins. borderless is taken out because the cards need it too.
 */
type AttachmentBlockProps = Omit<SectionProps, "children"> & {
  attachments?: Attachment[];
  /** Gets the whole new list; without it the block keeps the changes itself. */
  setAttachments?: (attachments: Attachment[]) => void;
  editable?: boolean;
  /** Brings the content of a listed attachment that has none with it. */
  onResolveAttachment?: (position: number) => Promise<Attachment | undefined>;
};

/** The documents that go with a record or a request. */
export function AttachmentBlock({
  attachments,
  setAttachments,
  editable = false,
  onResolveAttachment,
  borderless,
  ...section
}: AttachmentBlockProps) {
  const { t } = useTranslation();
  // The default covers a caller that passes no attachments.
  const [list = [], setList] = useResettingState(attachments);
  // The list may change while the user looks for a file.
  const latestList = useLatest(list);

  // Where this has no value, the photograph button isn't drawn.
  const photograph = photographAttachment;

  // With a setter the local list stays as it is, so the change shows once the caller passes the
  // new attachments back.
  const change = (changed: Attachment[]) => (setAttachments ?? setList)(changed);

  async function add(pick: () => Promise<Attachment[]>) {
    const picked = await pick();
    // An empty choice reports nothing, so cancelling doesn't count as a change.
    if (picked.length > 0) change([...latestList.current, ...picked]);
  }

  async function replace(position: number) {
    const [picked] = await pickAttachments();
    // Replacing position 1 of [A, B, C] with X gives [A, X, C]; the other entries keep their
    // places.
    if (picked) change(latestList.current.map((listed, index) => (index === position ? picked : listed)));
  }

  async function open(position: number) {
    const listed = list[position];
    // Data in the list wins. Without it the resolver is asked by position, and without a resolver
    // the entry goes on as it is, which is how one with just a url gets opened. A resolver that
    // answers undefined opens nothing, and its rejection travels on to the card.
    const attachment = listed.data || !onResolveAttachment ? listed : await onResolveAttachment(position);
    if (attachment) await openAttachment(attachment);
  }

  return (
    <Section
      size="sm"
      titleText={t("ui.attachment_block.title")}
      bodyStyle={{ gap: space.md }}
      placeholder={{ text: "ui.attachment_block.no_file", icons: ["folder-2"], bordered: true }}
      borderless={borderless}
      addon={
        editable && (
          <View style={styles.additions}>
            {photograph && (
              <Button
                id="ui-attachmentblock-photograph"
                type="outline"
                size="sm"
                color="secondary"
                icon="camera"
                aria-label={t("icons.camera")}
                onPress={() => add(photograph).catch(showUnexpectedError)}
              />
            )}
            <Button
              id="ui-attachmentblock-add"
              type="outline"
              size="sm"
              color="secondary"
              icon="add-circle"
              title={t("add")}
              onPress={() => add(() => pickAttachments({ multiple: true })).catch(showUnexpectedError)}
            />
          </View>
        )
      }
      {...section}
    >
      {list.map((attachment, position) => (
        <AttachmentCard
          // biome-ignore lint/suspicious/noArrayIndexKey: An attachment has no identity but its place.
          key={position}
          attachment={attachment}
          position={position}
          borderless={borderless}
          onOpen={() => open(position)}
          {...(editable && {
            onReplace: () => replace(position).catch(showUnexpectedError),
            // Nothing is awaited here, so the list of this render will do: deleting position 1 of
            // [A, B, C] leaves [A, C].
            onDelete: () => change(list.filter((_, index) => index !== position)),
          })}
        />
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({ additions: { flexDirection: "row", gap: space.sm } });
