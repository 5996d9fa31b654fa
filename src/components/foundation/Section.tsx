/*
 * Draws a titled block with an optional header above a body that can collapse, in a plain box or a
 * scroll view. The props first settle the measures, the frame and the header's layout; the shared
 * content is then built once and handed to whichever container applies. Collapsing is held in
 * local state that takes its value from `collapsed` and is flipped by the header's control, and an
 * empty body gives way to the placeholder if there is one.
 */
import { Children, type ReactNode } from "react";
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { useResettingState } from "#/core/hooks/useResettingState";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { Icon, type IconName } from "#/icons/Icon";
import type { TextBoxProps } from "./Card";
import { CollapseControl } from "./CollapseControl";
import { elementId } from "./elementId";
import { Placeholder, type PlaceholderProps } from "./Placeholder";
import { SECTION_SIZES, type SectionSize } from "./sectionSizes";
import { space } from "./spacing";
import { Transition } from "./Transition";
import { Typography, type TypographyProps } from "./Typography";

export type SectionProps = ScrollViewProps & {
  titleText?: ReactNode;
  subtitleText?: ReactNode;
  icon?: IconName;
  addon?: ReactNode;
  size?: SectionSize;
  borderless?: boolean;
  /**
   * The control sits in the header, which is drawn only if there is a title, subtitle, icon or
   * addon as well.
   */
  collapsable?: boolean;
  collapsed?: boolean;
  /**
   * Gets no argument, whichever way the section turns.
   */
  onCollapseToggle?: () => void;
  fullHeight?: boolean;
  scrollEnabled?: boolean;
  /** The look of the sign-in pages: large, centred, without a frame, scrolling. */
  auth?: boolean;
  /**
   * Has no effect with `auth`, which centres the texts.
   */
  direction?: TypographyProps["align"];
  /**
   * Its `style` goes to the whole header, only its `textStyle` to the title.
   */
  titleProps?: TextBoxProps;
  /**
   * Here `style` goes to a box around the subtitle alone.
   */
  subtitleProps?: TextBoxProps;
  bodyStyle?: StyleProp<ViewStyle>;
  /** Drawn while the section has no content. */
  placeholder?: PlaceholderProps;
};

export function Section({
  id,
  titleText,
  subtitleText,
  icon,
  addon,
  size: givenSize = "md",
  borderless = false,
  collapsable = false,
  collapsed = false,
  onCollapseToggle,
  fullHeight = false,
  scrollEnabled = false,
  auth = false,
  direction: givenDirection,
  titleProps,
  subtitleProps,
  bodyStyle,
  contentContainerStyle,
  style,
  placeholder,
  children,
  ...rest
}: SectionProps) {
  const { theme, isDarkMode, getColor } = useConfig();
  const [isCollapsed, setIsCollapsed] = useResettingState(collapsed);
  const { isLarge } = useWindowSize();
  // The sign-in look takes the large measures whatever size was given.
  const size = SECTION_SIZES[auth ? "lg" : givenSize];
  const direction = auth ? "center" : givenDirection;
  // Applied to header and body alike so that their edges line up; without a frame there is nothing
  // to keep away from, hence 0.
  const inset = { paddingHorizontal: borderless ? 0 : size.inset };
  const growth = fullHeight && styles.fullHeight;
  // Passed to both the `Transition` and the body: each box on the way to the children must be able
  // to grow and shrink, or a list inside would push the frame taller instead of scrolling.
  const room = fullHeight && styles.room;
  // False when borderless, which drops the border, the background and the size's box style
  // together.
  const frame = !borderless && [
    styles.frame,
    size.box,
    {
      borderColor: isDarkMode ? "transparent" : theme.divider,
      backgroundColor: getColor("grey0", "background"),
    },
  ];

  // Anything beside the title turns the header into a row; with texts alone it stays a column.
  const isRow = Boolean(icon || addon || collapsable);

  const toggle = () => {
    // The section turns by itself; the parent is told afterwards but need not answer.
    setIsCollapsed(!isCollapsed);
    onCollapseToggle?.();
  };

  const content = (
    <>
      {titleText || subtitleText || icon || addon ? (
        <View
          style={[
            styles.header,
            size.header,
            inset,
            isRow ? styles.headerRow : styles.headerColumn,
            titleProps?.style,
          ]}
        >
          {icon && <Icon name={icon} size={size.icon} color={isDarkMode ? undefined : theme.secondary} />}
          <View style={isRow && styles.titleBlock}>
            {titleText ? (
              <Typography
                role="heading"
                // The sign-in pages have no other title.
                aria-level={auth ? 1 : 2}
                align={direction}
                color={isDarkMode ? undefined : size.titleColor}
                style={[
                  size.title,
                  // A larger one would break its long words.
                  !isLarge && size === SECTION_SIZES.lg && SECTION_SIZES.md.title,
                  titleProps?.textStyle,
                ]}
              >
                {titleText}
              </Typography>
            ) : null}
            {subtitleText ? (
              <View style={subtitleProps?.style}>
                <Typography align={direction} style={[size.subtitle, subtitleProps?.textStyle]}>
                  {subtitleText}
                </Typography>
              </View>
            ) : null}
          </View>
          {addon}
          {collapsable && (
            <CollapseControl collapsed={isCollapsed} title={titleText} size={size.icon} onPress={toggle} />
          )}
        </View>
      ) : null}
      <Transition show={!isCollapsed} style={room}>
        <View style={[size.body, inset, room, bodyStyle]}>
          {placeholder && isEmpty(children) ? (
            <Placeholder id={id ? `${id}-placeholder` : undefined} {...placeholder} />
          ) : (
            children
          )}
        </View>
      </Transition>
    </>
  );

  // `auth` scrolls even without `scrollEnabled`. In the plain box `fullHeight` grows the box
  // itself, in the scroll view its content container, so that short content still fills the view.
  if (!scrollEnabled && !auth) {
    return (
      <View {...elementId(id)} {...rest} style={[frame, growth, style]}>
        {content}
      </View>
    );
  }
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...elementId(id)}
      {...rest}
      style={[frame, auth && styles.auth, style]}
      contentContainerStyle={[growth, auth && styles.authContent, contentContainerStyle]}
    >
      {content}
    </ScrollView>
  );
}

/** Leaves out what React draws nothing for, such as the `false` of a condition that doesn't hold. */
const isEmpty = (children: ReactNode) => Children.toArray(children).every((child) => child === "");

const styles = StyleSheet.create({
  frame: { borderWidth: 0.5, borderStyle: "solid" },
  auth: { borderWidth: 0, backgroundColor: "transparent" },
  authContent: { paddingVertical: space.md },
  fullHeight: { flexGrow: 1 },
  // A list in it scrolls inside the frame.
  room: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
  header: { gap: space.sm },
  headerColumn: { justifyContent: "center" },
  headerRow: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    alignContent: "center",
    // Of a control that has no room beside the title; it stays on its side.
    justifyContent: "flex-end",
  },
  // A wide control stands below the title rather than break its words.
  titleBlock: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: "45%" },
});
