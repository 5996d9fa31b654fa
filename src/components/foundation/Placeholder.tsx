/*
 * Draws what stands where content is missing: optional icons, an "N/A", a message and an add
 * button, each left out when its prop is. One set of measures, chosen by `size`, sets the icons,
 * texts and gaps, and the finished content goes into either a bare box or a card. The context for
 * frameless cards shifts it from the centre to the start.
 */
import { useContext } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Icon, type IconName } from "#/icons/Icon";
import { Button } from "./Button";
import { elementId } from "./elementId";
import { ItemCard, type ItemCardProps } from "./ItemCard";
import { FramelessCards } from "./reading";
import { space } from "./spacing";
import { Typography } from "./Typography";

const SIZES = {
  sm: { icon: 24, text: 14, gap: space.sm },
  md: { icon: 40, text: 18, gap: space.md },
  lg: { icon: 60, text: 24, gap: space.md },
} as const;

export type PlaceholderProps = Omit<ItemCardProps, "children"> & {
  /** A translation key; any other text is shown as it is. */
  text?: string;
  /**
   * Each name doubles as the React key, so a name may not occur twice.
   */
  icons?: IconName[];
  /** Shows "N/A" above the message. */
  na?: boolean;
  onAdd?: () => void;
  /** In place of "Add". */
  addTitle?: string;
  /**
   * False draws a plain box instead of an `ItemCard`.
   */
  bordered?: boolean;
  size?: keyof typeof SIZES;
};

export function Placeholder({
  id,
  text,
  icons = [],
  na = false,
  onAdd,
  addTitle,
  bordered = true,
  size = "md",
  style,
  ...rest
}: PlaceholderProps) {
  const { t } = useTranslation();
  const measures = SIZES[size];
  // With the id "visits" the button becomes "visits-add"; without an id the parts get none either,
  // rather than a shared "undefined-add".
  const part = (name: string) => (id ? `${id}-${name}` : undefined);
  // Without a frame it reads as the value that is missing.
  const isRead = useContext(FramelessCards);
  // Later entries win: `atStart` replaces only the `alignItems` of `centred`, and the caller's
  // `style` can override both and the gap.
  const layout = [styles.centred, isRead && styles.atStart, { gap: measures.gap }, style];

  const content = (
    <>
      {icons.length > 0 && (
        <View style={[styles.icons, { gap: measures.gap }]}>
          {icons.map((icon) => (
            <Icon key={icon} name={icon} size={measures.icon} id={part(`icon-${icon}`)} />
          ))}
        </View>
      )}
      {na && (
        <Typography family="SEMIBOLD" style={{ fontSize: measures.text + 6, opacity: 0.6 }}>
          N/A
        </Typography>
      )}
      {text ? (
        <Typography family="ITALIC" align="center" style={{ fontSize: measures.text, opacity: 0.6 }}>
          {t(text)}
        </Typography>
      ) : null}
      {onAdd && (
        <Button
          id={part("add")}
          size={size}
          type="outline"
          color="secondary"
          icon="add-circle"
          title={addTitle ?? t("add")}
          onPress={onAdd}
        />
      )}
    </>
  );

  if (!bordered) {
    return (
      <View {...elementId(id)} {...rest} style={layout}>
        {content}
      </View>
    );
  }
  return (
    <ItemCard id={id} {...rest} isPressable={Boolean(rest.onPress)} style={layout}>
      {content}
    </ItemCard>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  atStart: { alignItems: "flex-start" },
  icons: { flexDirection: "row", opacity: 0.5 },
});
