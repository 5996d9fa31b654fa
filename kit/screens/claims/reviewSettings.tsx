/*
 * Lets an insurer edit the policy for medical reviews. The policy is kept in a store under host,
 * read through useKept and written back by save.
 */
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import type { ReviewPolicyBody } from "#/components/billing/claims/medicalReview";
import { Container } from "#/components/foundation/Container";
import { MedicalReviewSettings } from "#/features/claims/insurer/MedicalReviewSettings";
import { fetch } from "#/services/fetch";
import { useKept } from "../../host/kept";
import { answerLater } from "../../host/pace";
import { reviewPolicy } from "../../host/reviewPolicy";
import type { Screen } from "../../screen";

/** Claims that facilities send from now on follow it. */
function ReviewSettings() {
  const { t } = useTranslation();
  const policy = useKept(reviewPolicy);
  // The chosen policy replaces the stored one as a whole, so the form has to deliver every field
  // that should remain. The confirmation is a separate callback given to fetch.
  const save = (chosen: ReviewPolicyBody) =>
    fetch(
      () => answerLater(() => reviewPolicy.change(() => chosen)),
      () => Toast.show({ type: "success", text1: t("feature_claim.review.success.settings") }),
    );
  return (
    <Container detail>
      <MedicalReviewSettings policy={policy} onSave={save} />
    </Container>
  );
}

export const screen: Screen = {
  title: "Medical review settings",
  tenants: ["insurer"],
  Component: ReviewSettings,
};
