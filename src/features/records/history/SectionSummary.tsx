/*
 * Draws a medical history from the descriptions in SECTION_KINDS, without knowing the kinds
 * itself. Summary pairs each kind with the records passed under the same name, SummarySection
 * numbers them, and SummaryCard reads each field's text from its record. On a large window the
 * sections stand below each other with cards in a sideways row; on a small one each section is a
 * tab with its cards stacked.
 */
import type { FhirResource } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Card } from "#/components/foundation/Card";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { TextArea } from "#/components/inputs/TextArea";
import { Tabs } from "#/components/tabs/Tabs";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { SECTION_KINDS, type SectionKind } from "./sectionKinds";

/**
 * Taken from the keys, so an entry added to SECTION_KINDS becomes a prop and is drawn without a
 * change here.
 */
type SectionName = keyof typeof SECTION_KINDS;
type SectionSummaryProps = Partial<Record<SectionName, { data?: readonly FhirResource[] }>>;

/** A medical history in numbered cards, one section for each kind of record. */
export function Summary(sections: SectionSummaryProps) {
  const { isLarge } = useWindowSize();
  // The order of the keys in SECTION_KINDS is the order of the tabs and sections.
  const drawn = (Object.keys(SECTION_KINDS) as SectionName[]).map((name) => {
    // Each section gets records of its own kind.
    const kind = SECTION_KINDS[name] as unknown as SectionKind;
    // Missing records count as an empty list, so the section keeps its place without cards.
    return { kind, page: <SummarySection key={name} kind={kind} data={sections[name]?.data ?? []} /> };
  });
  // The titles serve as keys here, so they must differ: two kinds with the same title would leave
  // one tab.
  if (!isLarge) return <Tabs items={Object.fromEntries(drawn.map(({ kind, page }) => [kind.title, page]))} />;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
      {drawn.map(({ page }) => page)}
    </ScrollView>
  );
}

function SummarySection({ kind, data }: { kind: SectionKind; data: readonly FhirResource[] }) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  // Numbers follow the order of the data, from #1 for the first. A record without an id takes its
  // position as key.
  const cards = data.map((item, index) => (
    <SummaryCard key={item.id ?? index} kind={kind} item={item} number={index + 1} />
  ));
  // No heading here, since the tab already names the section.
  if (!isLarge) return <View style={styles.cards}>{cards}</View>;
  return (
    <View style={styles.section}>
      <Typography role="heading" family="BOLD" color="primary" size="xl">
        {t(kind.heading)}
      </Typography>
      <ScrollView
        horizontal
        // The arrow keys reach the cards beyond the edge.
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cardRow}
      >
        {cards}
      </ScrollView>
    </View>
  );
}

interface SummaryCardProps {
  kind: SectionKind;
  item: FhirResource;
  /**
   * Counted from one.
   */
  number: number;
}

function SummaryCard({ kind, item, number }: SummaryCardProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  // In this type, "number" is the index type and not the prop: it picks a single field out of the
  // rows.
  const textOf = useLocalized((field: SectionKind["rows"][number][number]) => field.textOf(item, t));
  // A field without text still gets its labelled box, so cards of one kind have the same layout.
  // The first label of a row is its key, so a row needs at least one field and first labels must
  // differ within a kind.
  return (
    <Card
      title={<Badge type="outline" value={`#${number}`} />}
      style={isLarge && styles.wideCard}
      bodyStyle={styles.cards}
    >
      {kind.rows.map((row) => (
        <FieldRow key={row[0].label}>
          {row.map((field) => (
            <TextArea key={field.label} bordered label={t(field.label)} value={textOf(field)} />
          ))}
        </FieldRow>
      ))}
    </Card>
  );
}

/**
 * Cards in a sideways row have a fixed width and, through flex-start, keep their own height
 * instead of stretching to the tallest.
 */
const styles = StyleSheet.create({
  sections: { gap: space.xxl },
  section: { gap: space.sm },
  cards: { gap: space.xl },
  cardRow: { gap: space.xl, alignItems: "flex-start" },
  wideCard: { width: 400 },
});
