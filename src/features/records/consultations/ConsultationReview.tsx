import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { succeeds } from "#/components/foundation/succeeds";
import { type Review, ReviewInput } from "#/components/inputs/ReviewInput";
import { useQuery } from "#/core/hooks/useQuery";

export interface ReviewOperations {
  /** Without it no review is offered. */
  onAddReview?: (consultationId: string, review: Review) => unknown;
  /** Whether the consultation may no longer be reviewed. */
  onCheckReviewed?: (consultationId: string) => Promise<boolean>;
}

/** Offers to review a consultation, once. Known by its consultation: draw it with that id as its key. */
export function ConsultationReview({
  consultationId,
  onAddReview,
  onCheckReviewed,
}: ReviewOperations & { consultationId: string }) {
  const { t } = useTranslation();
  const [isWriting, setIsWriting] = useState(false);
  const [wasAdded, setWasAdded] = useState(false);
  const { data: wasReviewed } = useQuery(async () => onCheckReviewed?.(consultationId));
  if (!onAddReview || wasAdded || wasReviewed) return null;

  async function add(review: Review) {
    const isStored = await succeeds(() => onAddReview?.(consultationId, review));
    if (isStored) setWasAdded(true);
    return isStored;
  }

  return (
    <>
      <Button
        id="record-consultation-review"
        type="outline"
        size="sm"
        icon="heart"
        color="secondary"
        title={t("ui.review_input.add_short")}
        onPress={() => setIsWriting(true)}
        containerStyle={END}
      />
      <ReviewInput about={consultationId} show={isWriting} setShow={setIsWriting} onSubmit={add} />
    </>
  );
}

const END = { alignSelf: "flex-end" } as const;
