/*
 * Lays a panel over the page while the user searches on a small window. For a list it shows the
 * number of matches and the filters, and the page itself shows the rows once the panel closes. For
 * a dashboard it shows the matching cards directly, grouped as on the page. Both read the search
 * text from useAppSearch, so typing in the bar redraws the panel.
 */
import { useTranslation } from "react-i18next";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { FilterControls } from "#/components/lists/FilterControls";
import { searchMatcher } from "#/components/lists/matchesSearch";
import { NothingFound } from "#/components/lists/NothingFound";
import { useConfig } from "#/core/hooks/useConfig";
import { applyToolbar } from "./applyToolbar";
import type { DashboardGroup, HeaderDescriptor, ListHeader } from "./headerContext";
import { HEADER_HEIGHT } from "./headerHeight";
import { useAppSearch } from "./useAppSearch";

interface HeaderSearchPanelProps {
  header: HeaderDescriptor;
  onClose: () => void;
}

/** Lies over the page while the user searches it: the filters of a list, or what a dashboard has to find. */
export function HeaderSearchPanel({ header, onClose }: HeaderSearchPanelProps) {
  // The "handled" setting below lets a tap on a filter or card act at once while the keyboard is
  // up, instead of merely dismissing the keyboard.
  const { getColor } = useConfig();
  return (
    <View style={styles.layer}>
      <View style={[styles.panel, { backgroundColor: getColor("background") }]}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.column}
        >
          {header.type === "list" && <ListSearch header={header} onClose={onClose} />}
          {header.type === "dashboard" && <DashboardSearch groups={header.groups} />}
        </ScrollView>
      </View>
      <Pressable accessible={false} focusable={false} onPress={onClose} style={styles.backdrop} />
    </View>
  );
}

function ListSearch({ header, onClose }: { header: ListHeader; onClose: () => void }) {
  const { t } = useTranslation();
  const { search } = useAppSearch();
  const { data = [], filters = [], more = [], label } = header;
  // Computed from the same header and search text on every render, so the count follows each
  // filter change. With 12 rows of which 3 pass, the summary gets count 3 and total 12, and the
  // button gets 3.
  const count = applyToolbar(header, search)?.length ?? 0;

  // Resets by selecting every option rather than none. The search text is left as it is.
  function chooseEverything() {
    for (const { options, onChange } of filters) onChange(Object.keys(options));
    for (const filter of more) {
      // Only tag filters are reset among these; those of another type keep their value.
      if (filter.type === "tag") filter.onChange(Object.keys(filter.options));
    }
  }

  return (
    <>
      <View style={styles.summary}>
        <Typography aria-live="polite" color="grey5" style={styles.count}>
          {t("ui.app_layout.header.count", { count, total: data.length })} {t(label).toLowerCase()}
        </Typography>
        <Button
          id="ui-applayout-header-clearall"
          size="sm"
          type="clear"
          color="error"
          title={t("clear_all")}
          onPress={chooseEverything}
        />
      </View>
      <Button
        id="ui-applayout-header-show-results"
        size="sm"
        title={t("ui.app_layout.header.show_results", { count })}
        onPress={onClose}
      />
      <Divider />
      <FilterControls
        filters={filters}
        more={more}
        selectAll={false}
        placeholder="ui.app_layout.header.tag_input"
        noDates={{}}
      />
    </>
  );
}

function DashboardSearch({ groups }: { groups: DashboardGroup[] }) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const { search } = useAppSearch();
  // An empty search shows nothing at all, instead of every card of the dashboard.
  if (!search) return null;

  // Holds one array of matches for each group, in the order of groups, empty ones included. The
  // rendering below relies on that order to look matches up by position.
  const found = groups.map((group) => group.data.filter(searchMatcher(search, joinedValues)));
  if (found.every((matches) => matches.length === 0)) return <NothingFound />;

  return groups.map(({ label, data, CardComponent, onDetail }, position) => {
    const matches = found[position];
    // With 2, 0 and 3 matches the middle group is left out, yet the last still reads found[2] and
    // keeps an id ending in 2.
    if (matches.length === 0) return null;
    // Card keys use the row's place in the unfiltered data, so a card keeps its identity while
    // typing narrows the list. Card ids count the matches instead: row 5 shown as the first match
    // has a key ending in 5 and an id ending in card-0.
    const id = `ui-applayout-header-group-${position}`;
    return (
      <Section
        key={label}
        id={id}
        size="sm"
        titleText={t(label)}
        style={{ backgroundColor: getColor("white", "black") }}
      >
        {matches.map((row, index) => (
          <CardComponent
            key={`${id}-${data.indexOf(row)}`}
            id={`${id}-card-${index}`}
            index={index}
            item={row as never}
            onPress={() => onDetail(row)}
            style={index === 0 && styles.firstCard}
          />
        ))}
      </Section>
    );
  });
}

/**
 * Turns a row into a single searchable text, so { name: "Ann", city: "Rome" } becomes "Ann|Rome".
 * The bar keeps neighbouring values from running together.
 */
const joinedValues = (row: object) => [Object.values(row).map(String).join("|")];

/**
 * The layer starts below the header, so the search field stays in reach. The panel may shrink,
 * which makes long content scroll within it, and the backdrop takes whatever height is left.
 */
const styles = StyleSheet.create({
  layer: { position: "absolute", top: HEADER_HEIGHT, bottom: 0, left: 0, right: 0, zIndex: 1 },
  panel: { flexShrink: 1, padding: space.md, paddingBottom: 50 },
  column: { gap: space.md },
  summary: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.md },
  count: { flexGrow: 1, flexShrink: 1 },
  backdrop: { flex: 1, backgroundColor: "rgba(0, 0, 0, 0.75)" },
  firstCard: { marginTop: 0 },
});
