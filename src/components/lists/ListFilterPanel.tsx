/*
 * Shows a modal panel with sort buttons above filter controls, placed against the measured
 * position of an anchor view. Opening it starts a measurement, whose result goes with the
 * placement and the window size to panelFrame for the panel's position. Sort presses go straight
 * to the setters that the caller passes in, so the panel keeps no draft and closing it has nothing
 * to commit or undo.
 */
import { type RefObject, useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Backdrop } from "#/components/overlays/Backdrop";
import { ModalWindow } from "#/components/overlays/ModalWindow";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { FilterControls, type FilterControlsProps } from "./FilterControls";
import { type PanelPlacement, panelFrame } from "./panelFrame";
import type { SortSettings } from "./useListSort";

interface ListFilterPanelProps
  extends SortSettings<never>,
    Required<Pick<FilterControlsProps, "filters" | "more">> {
  show: boolean;
  onClose: () => void;
  anchor: RefObject<View | null>;
  placement: PanelPlacement;
}

/** Sort choices and filters over the page; each change applies at once. */
export function ListFilterPanel({
  show,
  onClose,
  anchor,
  placement,
  filters,
  more,
  ...sort
}: ListFilterPanelProps) {
  const { t } = useTranslation();
  const { theme, getColor } = useConfig();
  const window = useWindowSize();
  // Until the first measurement arrives, the bar counts as a strip without height along the
  // window's top, as wide as the window, so that panelFrame has numbers for the first render.
  const [bar, setBar] = useState({ left: 0, width: window.width, bottom: 0 });

  // Measures only while the panel is shown, and again when the window's size changes, since either
  // can leave the old position stale. The answer comes through a callback and is kept as a bottom
  // edge: top 100 and height 44 give 144. Without a mounted anchor the last values stay.
  useEffect(() => {
    if (!show) return;
    anchor.current?.measureInWindow((left, top, width, height) =>
      setBar({ left, width, bottom: top + height }),
    );
  }, [show, anchor, window.width, window.height]);

  // An empty list of options counts like a missing one. The divider needs this and at least one
  // filter, so it never stands at an end of the panel.
  const hasSort = Boolean(sort.sortOptions?.length);
  return (
    <ModalWindow show={show} label={t("filter")} onRequestClose={onClose}>
      <Backdrop onPress={onClose} />
      <View
        style={[
          styles.panel,
          panelFrame(placement, bar, window),
          { backgroundColor: getColor("white", "black"), borderColor: theme.divider },
        ]}
      >
        <ScrollView
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          {hasSort && <SortChoices {...sort} />}
          {hasSort && filters.length + more.length > 0 && <Divider />}
          <FilterControls filters={filters} more={more} />
        </ScrollView>
      </View>
    </ModalWindow>
  );
}

const ARROW = { asc: "↑", desc: "↓" };

function SortChoices({
  sortOptions = [],
  sortKey,
  setSortKey,
  sortDir = "asc",
  setSortDir,
}: SortSettings<never>) {
  const { t } = useTranslation();

  // A press on the chosen key while it ascends turns it to descending, and the next press turns it
  // back. Another key starts ascending, whatever the direction was. After clearing, no key
  // matches, so the direction left over from before doesn't matter.
  function press(key: string) {
    const isReversed = key === sortKey && sortDir === "asc";
    setSortKey?.(key);
    setSortDir?.(isReversed ? "desc" : "asc");
  }

  return (
    <View role="group" aria-label={t("sort_by")} style={styles.section}>
      <Typography color="primary">{t("sort_by")}</Typography>
      <View style={styles.choices}>
        {sortOptions.map(({ key, label }) => {
          const isChosen = key === sortKey;
          return (
            <Button
              key={key}
              id={`ui-listfilter-sort-${key}`}
              size="sm"
              color="secondary"
              type={isChosen ? "solid" : "clear"}
              title={isChosen ? `${t(label)}  ${ARROW[sortDir]}` : t(label)}
              aria-current={isChosen || undefined}
              onPress={() => press(key)}
            />
          );
        })}
        {sortKey !== undefined && (
          <Button
            id="ui-listfilter-sort-clear"
            size="sm"
            type="clear"
            color="error"
            title={t("clear")}
            onPress={() => setSortKey?.(undefined)}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    borderWidth: 0.5,
    borderRadius: 4,
    elevation: 8,
    boxShadow: "0 4px 16px rgba(0, 0, 0, 0.2)",
  },
  content: { padding: space.md, gap: space.md },
  section: { gap: space.sm },
  choices: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.sm },
});
