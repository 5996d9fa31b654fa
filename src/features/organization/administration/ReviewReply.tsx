/*
 * Offers a button that opens a form for a reply and sends what is typed there through onReply. The
 * open state and the draft live here, while whether the review is answered comes from the parent.
 * A successful reply clears the draft and closes the form.
 */
import { type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { useRunning } from "#/components/foundation/useRunning";
import type { ReviewActions } from "./ReviewCard";

/**
 * ReviewActions is imported as a type, so ReviewCard and this module do not import each other at
 * run time.
 */
interface ReviewReplyProps extends Pick<ReviewActions, "onReply"> {
  id: string;
  isAnswered: boolean;
  /** Stands beside the button that opens the form. */
  children: ReactNode;
}

/** Answers a review once. What was typed stays until it is stored. */
export function ReviewReply({ id, isAnswered, onReply, children }: ReviewReplyProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  // Kept apart from isOpen, so closing the form with the button and opening it again brings the
  // draft back.
  const [text, setText] = useState("");
  // While a reply is being sent the field is read-only and submit is disabled. Otherwise words
  // typed in the meantime would be lost when the draft is cleared.
  const { isRunning, run } = useRunning();

  const submit = () =>
    run(async () => {
      // Spaces and line breaks around the text are not sent. A draft of nothing else never gets
      // here, since it leaves submit disabled.
      const isStored = await succeeds(() => onReply(id, text.trim()));
      // Leaving before the two resets is what keeps the draft and the open form for another try.
      if (!isStored) return;
      setText("");
      setIsOpen(false);
    });

  return (
    <>
      <View style={styles.actions}>
        {!isAnswered && (
          <Button
            id={`review-reply-${id}`}
            type="outline"
            size="sm"
            title={t("reply")}
            aria-expanded={isOpen}
            onPress={() => setIsOpen(!isOpen)}
          />
        )}
        {children}
      </View>
      {isOpen && (
        <View style={styles.form}>
          <TextAreaInput
            bordered
            placeholder={t("write_reply")}
            value={text}
            onChange={setText}
            inputProps={{ numberOfLines: 3, editable: !isRunning }}
          />
          <Button
            id={`review-submit-${id}`}
            size="sm"
            title={t("submit")}
            disabled={isRunning || !text.trim()}
            onPress={submit}
            containerStyle={styles.submit}
          />
        </View>
      )}
    </>
  );
}

/**
 * The submit button keeps to the start of the column instead of stretching across the form.
 */
const styles = StyleSheet.create({
  actions: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.md },
  form: { gap: space.md },
  submit: { alignSelf: "flex-start" },
});
