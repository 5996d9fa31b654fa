/*
 * Lists the reviews of a doctor for patients and shows a placeholder when there are none. The
 * query runs for every tenant type but asks the service for patients alone, and ReviewCard draws
 * each result.
 */
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { timeFromNow } from "#/components/cards/recordTexts";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Placeholder } from "#/components/foundation/Placeholder";
import { List } from "#/components/lists/List";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useQuery } from "#/core/hooks/useQuery";
import { type Review, reviewsService } from "#/services/reviewsService";

/** What other patients wrote about a doctor, for patients only. */
export function DoctorReviews({ doctorId }: { doctorId: string }) {
  const { type } = useConfig();
  const isShown = type === "patient";
  // Hooks can't be skipped, so the condition sits inside the query: other tenants get an empty
  // list without a request. Both values are dependencies, so a change of doctor or tenant type
  // loads again.
  const { data, loading } = useQuery(
    async (service) => (isShown ? reviewsService.getForPractitioner(service)(doctorId) : []),
    [doctorId, isShown],
  );

  // An empty result and data that hasn't arrived look alike here, so `loading` separates them:
  // nothing is drawn while loading, and the placeholder comes after.
  if (!data?.length) return loading ? null : <Placeholder icons={["folder-favorite"]} text="no_reviews" />;
  return <List id="ui-doctorprofile-review" data={data} CardComponent={ReviewCard} searchable={false} />;
}

function ReviewCard({ id, item, style }: ResourceCardProps<Review>) {
  const { t } = useTranslation();
  const sinceText = useLocalized(timeFromNow);
  // A review may be a rating without words; the title then falls back to a translated text. A
  // rating of 4 shows as "★ 4".
  return (
    <ItemCard
      id={id}
      icon="staff"
      prepend={
        <Badge
          id="ui-doctorprofile-review-bage"
          type="outline"
          status="secondary"
          value={`★ ${item?.rating}`}
        />
      }
      date={sinceText(item?.date)}
      title={item?.comment || t("no_review")}
      style={style}
    />
  );
}
