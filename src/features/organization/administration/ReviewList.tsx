/*
 * Lists reviews as cards, with a search, a sort order and filters by rating and status above them.
 * The full data goes through useShownRows, which returns the rows to draw and the props that tie
 * ListFilter to it. Replying and flagging are not handled here but passed on to the cards. When no
 * row is left, a single section says so.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Container } from "#/components/foundation/Container";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { ListFilter } from "#/components/lists/ListFilter";
import { useGroupFilter } from "#/components/lists/useGroupFilter";
import { useShownRows } from "#/components/lists/useShownRows";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatDate } from "#/fhir/dates";
import { type ReviewActions, ReviewCard } from "./ReviewCard";
import { RATINGS, type ReviewRecord, reviewSortOptions } from "./reviewRecord";

const ID = "organization-reviewlist";
/**
 * Maps a rating to its label, such as "3" to "★★★". Object keys are strings, which is why the
 * rating filter turns a review's number into a string before it is looked up.
 */
const STARS = Object.fromEntries(RATINGS.map((rating) => [rating, "★".repeat(rating)]));
const SORT_OPTIONS = reviewSortOptions();

/**
 * The texts a search looks through, chosen to match what a card shows. The date is formatted
 * first, as readers type it the way they see it.
 */
const shownTexts = ({ patientName, practitionerName, date, body, tags, reply }: ReviewRecord) => [
  patientName,
  practitionerName,
  formatDate(date, "L"),
  body,
  ...tags,
  reply,
];

/** What patients wrote about a facility's practitioners, to be answered or flagged. */
export function ReviewList({ data, ...actions }: ReviewActions & { data: readonly ReviewRecord[] }) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const rating = useGroupFilter<ReviewRecord>(STARS, (review) => String(review.rating));
  // The function has to return one of the keys of the labels above it, or a review would belong to
  // no choice.
  const status = useGroupFilter<ReviewRecord>(
    { flagged: t("flagged"), unflagged: t("unflagged") },
    ({ flagged }) => (flagged ? "flagged" : "unflagged"),
  );
  // The same array goes to useShownRows and to ListFilter, so the filters on offer are the ones
  // applied.
  const filters = [{ ...rating, label: t("rating") }, status];
  const { rows, searchProps, sortProps } = useShownRows({
    data,
    filters,
    sortOptions: SORT_OPTIONS,
    searchable: true,
    searchedTexts: useLocalized(shownTexts),
  });

  return (
    <Container scrollEnabled id={`${ID}-container`} style={styles.list}>
      <View style={isLarge && styles.controls}>
        <ListFilter {...searchProps} {...sortProps} filters={filters} />
      </View>
      {rows.map((review) => (
        <ReviewCard key={review.id} item={review} {...actions} />
      ))}
      {rows.length === 0 && (
        <Section id={`${ID}-empty`} size="sm">
          <Typography align="center">{t("no_data")}</Typography>
        </Section>
      )}
    </Container>
  );
}

/**
 * On large windows the controls keep a width of 360 at the right edge; otherwise they take the
 * full width.
 */
const styles = StyleSheet.create({
  list: { gap: space.md },
  controls: { alignSelf: "flex-end", width: 360 },
});
