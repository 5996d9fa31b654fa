/*
 * Offers a list of actions behind one trigger, which is either a standard button or a caller's own
 * element. A press opens a menu in an AnchoredPanel, and choosing a row closes it and runs that
 * row's action. With direct set and exactly one entry, the press runs the action without a menu.
 * Both ways go through the same function, so both remember the choice.
 */
import { type ReactNode, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import { AnchoredPanel } from "./AnchoredPanel";

interface DropdownEntry {
  id: string;
  /** Already translated. */
  label: string;
  onAdd: () => void;
}

interface ButtonDropdownProps {
  id: string;
  items: readonly DropdownEntry[];
  /** Takes the place of the button. */
  iconElement?: ReactNode;
  /** A single entry runs without a menu. */
  direct?: boolean;
}

/**
 * The least height of a row, and also the basis for the panel's preferred height: three entries
 * ask for 3 * 44 = 132 plus the panel's padding above and below. Change the row's height here
 * only, or the two drift apart.
 */
const ROW_HEIGHT = 44;

/** A button that asks what is to be added. */
export function ButtonDropdown({ id, items, iconElement, direct = false }: ButtonDropdownProps) {
  const { t } = useTranslation();
  const { isDarkMode, getColor } = useConfig();
  const anchor = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [lastChosen, setLastChosen] = useState<string>();

  // The id outlives the closing, so the row chosen last is tinted when the menu opens again. What
  // onAdd returns is not awaited.
  function choose(entry: DropdownEntry) {
    setIsOpen(false);
    setLastChosen(entry.id);
    entry.onAdd();
  }

  // Several entries still get a menu despite direct, since there would be no telling which one to
  // run.
  const runsAtOnce = direct && items.length === 1;
  // Shared by both kinds of trigger. The menu attributes are left out where no menu will open, so
  // that a screen reader doesn't announce one.
  const trigger = {
    id,
    onPress: () => (runsAtOnce ? choose(items[0]) : setIsOpen(!isOpen)),
    ...(!runsAtOnce && { "aria-haspopup": "menu", "aria-expanded": isOpen }),
  } as const;

  return (
    <View ref={anchor} collapsable={false} style={styles.trigger}>
      {iconElement ? (
        <SmallPressable role="button" aria-label={t("add")} {...trigger}>
          {iconElement}
        </SmallPressable>
      ) : (
        <Button
          {...trigger}
          type={isDarkMode ? "solid" : "outline"}
          color="secondary"
          icon="add-circle"
          title={t("add")}
        />
      )}
      <AnchoredPanel
        show={isOpen}
        onClose={() => setIsOpen(false)}
        label={t("add")}
        anchor={anchor}
        side="right"
        minWidth={200}
        preferredHeight={items.length * ROW_HEIGHT + 2 * space.sm}
      >
        {() => (
          <View role="menu" aria-label={t("add")}>
            {items.map((entry) => (
              <Pressable
                key={entry.id}
                id={`${id}-${entry.id}`}
                role="menuitem"
                onPress={() => choose(entry)}
                style={[
                  styles.row,
                  entry.id === lastChosen && { backgroundColor: tint(getColor("secondary"), "20") },
                ]}
              >
                <Typography>{entry.label}</Typography>
              </Pressable>
            ))}
          </View>
        )}
      </AnchoredPanel>
    </View>
  );
}

const styles = StyleSheet.create({
  trigger: { alignSelf: "flex-end" },
  row: { minHeight: ROW_HEIGHT, justifyContent: "center", paddingHorizontal: space.md, borderRadius: 4 },
});
