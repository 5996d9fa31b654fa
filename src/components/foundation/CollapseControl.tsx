/*
 * Draws the arrow button that folds something open or shut; the state stays with the parent, which
 * gets each press through onPress and passes collapsed back.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Icon } from "#/icons/Icon";
import { SmallPressable } from "./SmallPressable";
import { touchMargin } from "./touchMargin";

interface Props {
  collapsed: boolean;
  /** What opens and closes; names the control when it is a text. */
  title: ReactNode;
  /**
   * Sizes the icon and the touch margin around it.
   */
  size: number;
  onPress: () => void;
}

/**
 * One icon serves both states, turned by 90 degrees when closed and 270 when open. A title that is
 * empty or not a string is replaced by a translated label.
 */
export function CollapseControl({ collapsed, title, size, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <SmallPressable
      role="button"
      aria-expanded={!collapsed}
      aria-label={typeof title === "string" && title ? title : t("icons.dropdown-active")}
      hitSlop={touchMargin(size)}
      onPress={onPress}
    >
      <Icon
        name="arrow-right"
        size={size}
        style={{ transform: [{ rotate: collapsed ? "90deg" : "270deg" }] }}
      />
    </SmallPressable>
  );
}
