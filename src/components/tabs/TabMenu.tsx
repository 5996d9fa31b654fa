/*
 * Shows the current tab's label in a trigger and offers all tabs in a drop-down. It takes the same
 * props as `TabBar`, so a caller can swap one for the other. The caller owns the selection: a
 * choice is reported through `onSelect`, and the trigger changes only when a new `current` comes
 * in. Whether the list is open is kept by `usePicker`, which the trigger and the list share.
 */
import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { inkOn } from "#/components/foundation/readable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { textColor } from "#/components/foundation/textColor";
import { tint } from "#/components/foundation/tint";
import { OptionPicker } from "#/components/pickers/OptionPicker";
import { PickerOpener } from "#/components/pickers/PickerOpener";
import { usePicker } from "#/components/pickers/usePicker";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";
import type { TabHeaderProps } from "./TabBar";

/**
 * Used to ask for the list's height: three tabs want 3 × 50 + 80 = 230, and many tabs get no more
 * than the window's height.
 */
const ROW_HEIGHT = 50;

/** The tabs as a drop-down, where a small window can't hold them side by side. */
export function TabMenu({ id, labelKeys, current, onSelect }: TabHeaderProps) {
  const { t } = useTranslation();
  const config = useConfig();
  const { theme, getColor } = config;
  const { option } = useInputStyles();
  const picker = usePicker();
  // Set on the trigger and handed to the picker, so that both refer to the same view.
  const anchor = useRef<View>(null);
  // One colour for the border, the label and the arrow's background; the arrow itself takes its
  // colour from `inkOn`, to stand out against it.
  const ink = textColor(config, "primary");
  // Without tabs there is no key at `current`, so nothing is translated and the label stays empty.
  const label = labelKeys.length > 0 ? t(labelKeys[current]) : "";

  return (
    <>
      <PickerOpener
        id={id && `${id}-tabmenu`}
        ref={anchor}
        picker={picker}
        aria-label={label}
        style={[styles.trigger, { borderColor: ink, backgroundColor: getColor("white", "black") }]}
      >
        <Typography size="lg" family="BOLD" style={[styles.label, { color: ink }]}>
          {label}
        </Typography>
        <View style={[styles.opener, { backgroundColor: ink }]}>
          <Icon name="arrow-right" color={inkOn(ink)} style={picker.isOpen ? styles.up : styles.down} />
        </View>
      </PickerOpener>
      <OptionPicker
        picker={picker}
        anchor={anchor}
        dropdown
        searchable={false}
        listOptions={() => labelKeys.map((key) => ({ code: key, label: t(key), item: key }))}
        matches={() => true}
        chosen={[labelKeys[current]]}
        onChoose={(key) => {
          picker.close();
          // The picker works with keys but the caller expects a position, so the key is looked up
          // again. Keys must be unique: of two equal ones the first would be selected.
          onSelect(labelKeys.indexOf(key));
        }}
        renderContent={({ code, isChosen }) => (
          <View style={[option, isChosen && { backgroundColor: tint(theme.secondary ?? "", "20") }]}>
            <Typography family={isChosen ? "SEMIBOLD" : "MEDIUM"}>{t(code)}</Typography>
          </View>
        )}
        preferredHeight={(windowHeight) => Math.min(labelKeys.length * ROW_HEIGHT + 80, windowHeight)}
      />
    </>
  );
}

/**
 * The arrow's icon points right, so a quarter turn points it down while the list is closed, and
 * three quarters point it up while it is open.
 */
const styles = StyleSheet.create({
  trigger: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: space.md,
    minHeight: 48,
    paddingLeft: space.lg,
    borderWidth: 1,
    borderRadius: 8,
    overflow: "hidden",
  },
  opener: { alignSelf: "stretch", width: 48, alignItems: "center", justifyContent: "center" },
  label: { flexShrink: 1, minWidth: 0, paddingVertical: space.sm },
  down: { transform: [{ rotate: "90deg" }] },
  up: { transform: [{ rotate: "270deg" }] },
});
