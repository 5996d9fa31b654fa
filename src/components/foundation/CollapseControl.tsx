import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Pressable } from "react-native";
import { Icon } from "#/icons/Icon";

interface Props {
  collapsed: boolean;
  /** What opens and closes; names the control when it is a text. */
  title: ReactNode;
  size: number;
  onPress: () => void;
}

export function CollapseControl({ collapsed, title, size, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-expanded={!collapsed}
      aria-label={typeof title === "string" && title ? title : t("icons.dropdown-active")}
      hitSlop={(44 - size) / 2}
      onPress={onPress}
    >
      <Icon
        name="arrow-right"
        size={size}
        style={{ transform: [{ rotate: collapsed ? "90deg" : "270deg" }] }}
      />
    </Pressable>
  );
}
