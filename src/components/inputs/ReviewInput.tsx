/*
 * Asks for a star rating and a comment in a dialog. Both live in this component's state; while
 * either is filled in, they go to useKeptEntries, whose callback can put them back. Sending hands
 * them to the caller, and only a success empties the fields and closes the dialog. Whether it is
 * open is the caller's state, changed through setShow.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { choiceProps } from "#/components/foundation/choiceProps";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { Typography } from "#/components/foundation/Typography";
import { hintColor } from "#/components/foundation/textColor";
import { useRunning } from "#/components/foundation/useRunning";
import { Modal } from "#/components/overlays/Modal";
import { useConfig } from "#/core/hooks/useConfig";
import { useKeptEntries } from "#/core/hooks/useKeptEntries";

/**
 * Its length is also the total in each star's spoken name, as in "3 / 5".
 */
const STARS = [1, 2, 3, 4, 5];

export interface Review {
  /** 1 to 5. */
  rating: number;
  comment: string;
}

interface ReviewInputProps {
  /** Tells the review from the page's others, where it is kept until it is sent. */
  about?: string;
  show: boolean;
  setShow: (show: boolean) => void;
  /** The dialog stays open, with what was entered, when this fails. */
  onSubmit: (review: Review) => unknown;
}

export function ReviewInput({ about, show, setShow, onSubmit }: ReviewInputProps) {
  const { t } = useTranslation();
  const config = useConfig();
  // 0 stands for no star yet and keeps the submit button disabled; a comment alone can't be sent.
  const [rating, setRating] = useState(0);
  const [comment, setComment] = useState("");
  const { isRunning: isSubmitting, run } = useRunning();
  // Undefined while both are empty, so there is nothing to keep. A rating of 4 without a comment
  // already counts, and so does a comment without a rating.
  const unsent = rating || comment ? { rating, comment } : undefined;
  // Without about there is no key. Two reviews with the same about would share one.
  useKeptEntries(about && `review-${about}`, unsent, (kept) => {
    setRating(kept.rating);
    setComment(kept.comment);
  });

  const submit = () =>
    run(async () => {
      // A failure returns before the resets, which leaves rating, comment and dialog as they were.
      if (!(await succeeds(() => onSubmit({ rating, comment })))) return;
      // Emptied so that the next opening starts afresh; unsent becomes undefined with it.
      setRating(0);
      setComment("");
      setShow(false);
    });

  // With a rating of 3, stars 1 to 3 are drawn filled, but only star 3 is the checked radio, since
  // the group has one choice.
  return (
    <Modal
      size="sm"
      show={show}
      setShow={setShow}
      isSaving={isSubmitting}
      title={t("ui.review_input.title")}
      subtitle={t("ui.review_input.subtitle")}
      bodyStyle={styles.body}
    >
      <View role="radiogroup" aria-label={t("ui.review_input.title")} style={styles.stars}>
        {STARS.map((star) => (
          <Pressable
            key={star}
            {...elementId(`ui-reviewinput-star-${star}`)}
            {...choiceProps("radio", star === rating, () => setRating(star))}
            aria-label={`${star} / ${STARS.length}`}
          >
            <Typography
              color={star <= rating ? "warning" : undefined}
              style={[styles.star, star > rating && { color: hintColor(config) }]}
            >
              {star <= rating ? "★" : "☆"}
            </Typography>
          </Pressable>
        ))}
      </View>
      <TextAreaInput
        id="ui-reviewinput-comment"
        name="comment"
        label={t("ui.review_input.comment.label")}
        placeholder={t("ui.review_input.comment.placeholder")}
        inputProps={{ numberOfLines: 4, maxLength: 2_000 }}
        value={comment}
        onChange={setComment}
      />
      <Button
        id="ui-reviewinput-submit"
        color="secondary"
        title={t("ui.review_input.submit")}
        disabled={rating === 0}
        loading={isSubmitting}
        onPress={submit}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({
  body: { gap: space.lg },
  stars: { flexDirection: "row", justifyContent: "center", gap: space.md },
  star: { fontSize: 36, lineHeight: 48, minWidth: 44, textAlign: "center" },
});
