/*
 * Shows a button that opens a small menu of actions below the header, at the right edge. The open
 * state lives here alone: the trigger flips it, while the backdrop, the modal's close request and
 * a chosen item all go through close. Each item brings its own action, so this component knows
 * nothing of what the actions do. Labels are translation keys and are translated on drawing.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useInsetsOrZero } from "#/components/foundation/useInsetsOrZero";
import { Backdrop } from "#/components/overlays/Backdrop";
import { ModalWindow } from "#/components/overlays/ModalWindow";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";
import { HeaderButton } from "./HeaderButton";
import type { DetailMenuItem } from "./headerContext";
import { HEADER_HEIGHT } from "./headerHeight";

interface DetailMoreMenuProps {
  /**
   * The label also serves as React key, so no two items of one menu may share it. An item without
   * an icon shows its label alone.
   */
  items: DetailMenuItem[];
  /** Of the trigger's icon. */
  color: string;
}

/** The further actions of a page that shows one record. */
export function DetailMoreMenu({ items, color }: DetailMoreMenuProps) {
  const { t } = useTranslation();
  const { theme, getColor } = useConfig();
  // The panel is placed absolutely inside the modal, not inside the header, so it has to add the
  // top inset itself. With an inset of 24 it starts 24 below HEADER_HEIGHT.
  const { top } = useInsetsOrZero();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  return (
    <>
      <HeaderButton
        id="ui-applayout-header-more-trigger"
        icon="more"
        color={color}
        isExpanded={isOpen}
        iconStyle={styles.upright}
        onPress={() => setIsOpen(!isOpen)}
      />
      <ModalWindow show={isOpen} onRequestClose={close} label={t("icons.more")}>
        <Backdrop id="ui-applayout-header-more-backdrop" onPress={close} />
        <View
          id="ui-applayout-header-more-panel"
          testID="ui-applayout-header-more-panel"
          role="menu"
          style={[
            styles.panel,
            {
              top: HEADER_HEIGHT + top,
              borderColor: theme.divider,
              backgroundColor: getColor("white", "black"),
            },
          ]}
        >
          {items.map(({ label, icon, action }, index) => (
            <Pressable
              key={label}
              role="menuitem"
              onPress={() => {
                // The action runs first, and the menu closes right after the call returns. It
                // doesn't wait for work that the action has merely started.
                action();
                close();
              }}
              style={({ pressed }) => [
                styles.item,
                index > 0 && { borderTopWidth: 0.5, borderTopColor: theme.divider },
                pressed && styles.pressed,
              ]}
            >
              {icon && <Icon name={icon} size={20} />}
              <Typography numberOfLines={1} style={styles.label}>
                {t(label)}
              </Typography>
            </Pressable>
          ))}
        </View>
      </ModalWindow>
    </>
  );
}

/**
 * The panel grows with its labels between 200 and 320 wide. Beyond that the label shrinks and is
 * cut to one line, while the icon keeps its size.
 */
const styles = StyleSheet.create({
  upright: { transform: [{ rotate: "90deg" }] },
  panel: {
    position: "absolute",
    right: 20,
    minWidth: 200,
    maxWidth: 320,
    borderWidth: 0.5,
    borderRadius: 4,
    elevation: 8,
    boxShadow: "0 4px 16px rgba(0, 0, 0, 0.2)",
  },
  item: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.md,
    minHeight: 44,
    paddingHorizontal: space.md,
  },
  pressed: { opacity: 0.6 },
  label: { flexShrink: 1 },
});
