/*
 * Draws one entry of a list as a card: a line with date and `prepend`, then icon, title and
 * subtitle, then any children. Each part appears only if it has content, and `addon` moves to
 * whichever line comes first. Whether there is an `onPress` shapes the look as well as the
 * behaviour: it gives the card its highlight and keeps its frame where the surrounding context
 * takes frames away.
 */
import { type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon, type IconName } from "#/icons/Icon";
import { IconTile } from "./IconTile";
import { iconSize } from "./iconSizes";
import { PressableBox, type PressableBoxProps } from "./PressableBox";
import { FramelessCards } from "./reading";
import { selectedProps } from "./selectedProps";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { textColor } from "./textColor";
import { tint } from "./tint";

export type ItemCardProps = PressableBoxProps & {
  /** The place in a list; cards after the first keep a distance from the one before. */
  index?: number;
  /**
   * An empty text counts as no date.
   */
  date?: string;
  /**
   * Drawn only together with `date`.
   */
  dateIcon?: IconName;
  prepend?: ReactNode;
  icon?: IconName;
  title?: ReactNode;
  subtitle?: ReactNode;
  /**
   * Stands at the right of the date line or, without one, beside the title.
   */
  addon?: ReactNode;
  /**
   * Shows only on a card with `onPress`, and the highlight only on one that has a frame.
   */
  selected?: boolean;
  /**
   * When false neither handler is passed on, but a given `onPress` still counts for the frame and
   * the highlight.
   */
  isPressable?: boolean;
  /**
   * Either value overrules the context: false forces a frame where cards would have none.
   */
  borderless?: boolean;
};

export function ItemCard({
  index = 0,
  date,
  dateIcon = "clock",
  prepend,
  icon,
  title,
  subtitle,
  addon,
  selected = false,
  isPressable = true,
  borderless: isBorderless,
  onPress,
  onLongPress,
  style,
  children,
  ...rest
}: ItemCardProps) {
  const config = useConfig();
  // The context is read first because a hook must run at each drawing; behind `!onPress` it could
  // be skipped.
  const isFrameless = useContext(FramelessCards) && !onPress;
  const borderless = isBorderless ?? isFrameless;
  const { theme, getColor } = config;
  // Serves both the pressed and the selected state, and is undefined for cards that have neither
  // look.
  const highlight =
    !borderless && onPress ? { backgroundColor: tint(getColor("secondary"), "20") } : undefined;
  // `prepend` alone is enough to open the line. `addon` isn't, and then takes its place beside the
  // identity.
  const hasDateLine = Boolean(date || prepend);
  const hasIdentity = Boolean(icon || title || subtitle);

  return (
    <PressableBox
      {...(onPress && selected && selectedProps)}
      {...rest}
      {...(isPressable && { onPress, onLongPress })}
      pressedStyle={highlight}
      style={[
        !borderless && [
          styles.frame,
          { borderColor: theme.divider, backgroundColor: getColor("white", "black") },
          selected && highlight,
        ],
        index !== 0 && styles.following,
        styles.rows,
        style,
      ]}
    >
      {hasDateLine || hasIdentity || addon ? (
        <View style={styles.top}>
          <View style={styles.main}>
            {hasDateLine && (
              <View style={styles.dateLine}>
                {date ? (
                  <View style={styles.date}>
                    <Icon name={dateIcon} size={iconSize.inText} color={textColor(config, "secondary")} />
                    <Typography size="sm">{date}</Typography>
                  </View>
                ) : null}
                {inLook(prepend, (text) => (
                  <Typography style={styles.prepend}>{text}</Typography>
                ))}
                {addon ? <View style={styles.pushedRight}>{addon}</View> : null}
              </View>
            )}
            {hasIdentity && (
              <View style={styles.identity}>
                {icon && <IconTile icon={icon} />}
                <View style={styles.texts}>
                  {inLook(title, (text) => (
                    <Typography family="SEMIBOLD" style={styles.text}>
                      {text}
                    </Typography>
                  ))}
                  {inLook(subtitle, (text) => (
                    <Typography style={styles.text}>{text}</Typography>
                  ))}
                </View>
              </View>
            )}
          </View>
          {!hasDateLine && addon}
        </View>
      ) : null}
      {children}
    </PressableBox>
  );
}

/** A text in the card's own look, a node as it is. */
function inLook(content: ReactNode, draw: (text: string | number) => ReactNode) {
  // Drops 0 and an empty text as well, so a number that may be zero has to be passed as a string.
  if (!content) return null;
  return typeof content === "string" || typeof content === "number" ? draw(content) : content;
}

/**
 * Vertical margins add up here: between the second card and the third lie 0.5 + 9.5 = 10, between
 * the first, which has no margin, and the second 9.5.
 */
const styles = StyleSheet.create({
  frame: { borderWidth: 0.5, borderRadius: 12, padding: space.md },
  following: { marginTop: 9.5, marginBottom: 0.5 },
  rows: { gap: space.sm },
  top: { flexDirection: "row", alignItems: "flex-start", gap: space.md },
  main: { flex: 1, gap: space.md },
  dateLine: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: space.md,
    rowGap: space.sm,
  },
  date: { flexDirection: "row", alignItems: "center", gap: space.sm, flexShrink: 1 },
  prepend: { fontSize: 14, opacity: 0.6, flexShrink: 1 },
  pushedRight: { marginLeft: "auto", flexShrink: 1 },
  identity: { flexDirection: "row", alignItems: "flex-start", gap: space.md },
  texts: { flex: 1, alignSelf: "center", alignItems: "flex-start" },
  text: { maxWidth: "100%" },
});
