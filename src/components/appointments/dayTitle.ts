import { unbroken } from "#/components/foundation/lineBreaks";
import { longDate, longDay } from "#/fhir/dates";
import { i18n } from "#/i18n/i18n";

/** Names a day above what it holds; an empty one hasn't been chosen. */
export function dayTitle(day: string, today: string) {
  if (!day) return i18n.t("no_date_selected");
  if (day !== today) return longDay(day);
  // Where it takes two lines the date stays whole.
  return `${i18n.t("today")}, ${unbroken(longDate(day))}`;
}
