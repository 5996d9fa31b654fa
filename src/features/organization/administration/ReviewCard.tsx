/*
 * Shows one review: who wrote it about whom, the stars, the text, the tags and any reply. Below
 * that it offers what can still be done, a reply while there is none and a flag while it is not
 * flagged. The card keeps no state and changes nothing itself. It passes onReply to ReviewReply
 * and calls onFlag with the review's id, and the outcome shows once a changed item comes in.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { ActionButton } from "#/components/foundation/ActionButton";
import { inkOn } from "#/components/foundation/readable";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { ReviewReply } from "./ReviewReply";
import { initialsOf, type ReviewRecord } from "./reviewRecord";
import { StarRating } from "./StarRating";

/**
 * Implemented by the owner of the reviews and passed through the list to each card.
 */
export interface ReviewActions {
  /** Settles when the reply is stored; the form stays open when it fails. */
  onReply: (id: string, text: string) => Promise<unknown>;
  /**
   * The result is handed back to the button that was pressed.
   */
  onFlag: (id: string) => unknown;
}

/** A review with what the facility can do about it. */
export function ReviewCard({ item, onReply, onFlag }: ReviewActions & { item: ReviewRecord }) {
  // The circle with the initials is hidden from screen readers, because the full name stands right
  // beside it.
  const { t } = useTranslation();
  const { theme } = useConfig();
  // Called with the same "L" format that ReviewList uses for its searched texts, so a date can be
  // searched for as it is shown here.
  const dateText = useLocalized(formatDate);
  // An empty reply counts as none: no reply box is drawn and answering stays possible. The box is
  // chosen with a ternary and not with &&, which would put the empty string itself into a View,
  // where React Native does not allow bare text. Tags serve as keys and so must not repeat within
  // a review. Once flagged is set, a text takes the place of the button, so the review cannot be
  // flagged again from here.
  const { id, patientName, practitionerName, date, rating, body, tags, reply, flagged } = item;

  return (
    <Section
      id={`review-card-${id}`}
      size="sm"
      // In the dark, sections have no frame of their own to tell one review from the next.
      style={{ borderColor: theme.divider }}
      bodyStyle={styles.body}
    >
      <View style={styles.header}>
        <View aria-hidden style={[styles.initials, { backgroundColor: theme.primary }]}>
          <Typography family="BOLD" style={{ color: inkOn(theme.primary ?? "") }}>
            {initialsOf(patientName)}
          </Typography>
        </View>
        <View style={styles.names}>
          <Typography family="BOLD">{patientName}</Typography>
          <Typography size="sm" color="primary">
            {practitionerName}
          </Typography>
        </View>
        <Typography size="sm">{dateText(date, "L")}</Typography>
      </View>
      <StarRating rating={rating} />
      <Typography>{body}</Typography>
      {tags.length > 0 && (
        <View style={styles.row}>
          {tags.map((tag) => (
            <View key={tag} style={[styles.tag, { borderColor: theme.divider }]}>
              <Typography size="sm" color="primary">
                {tag}
              </Typography>
            </View>
          ))}
        </View>
      )}
      {reply ? (
        <View style={[styles.reply, { borderColor: theme.divider }]}>
          <Typography family="BOLD">{t("reply_heading")}</Typography>
          <Typography>{reply}</Typography>
        </View>
      ) : null}
      <ReviewReply id={id} isAnswered={!!reply} onReply={onReply}>
        {flagged ? (
          <Typography color="error">{t("flagged")}</Typography>
        ) : (
          <ActionButton
            id={`review-flag-${id}`}
            type="outline"
            size="sm"
            color="warning"
            title={t("flag")}
            onPress={() => onFlag(id)}
          />
        )}
      </ReviewReply>
    </Section>
  );
}

/**
 * The names take the room between the initials and the date. Their zero minimum width lets a long
 * name shrink and wrap instead of pushing the date out of the card.
 */
const styles = StyleSheet.create({
  body: { gap: space.md },
  header: { flexDirection: "row", alignItems: "center", gap: space.md },
  initials: { width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" },
  names: { flex: 1, minWidth: 0 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.sm },
  tag: { paddingHorizontal: space.sm, borderWidth: 0.5, borderRadius: 8 },
  reply: { padding: space.md, borderWidth: 0.5, borderRadius: 8 },
});
