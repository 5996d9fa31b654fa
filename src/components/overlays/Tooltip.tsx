/*
 * Wraps its children in a pressable that opens a small coloured box of text in a separate window.
 * A press measures the wrapper first and shows the box once its place is known. The box then goes
 * away after a fixed time, on a press beside it or on a back request, all of which clear the same
 * flag.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { inkOn } from "#/components/foundation/readable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { ThemeColorKey } from "#/core/tenant";
import { Backdrop } from "./Backdrop";
import { dropdownPlacement } from "./dropdownPlacement";
import { ModalWindow } from "./ModalWindow";

const SHOWN_FOR = 3000;
const WINDOW_MARGIN = 8;

interface TooltipProps {
  color?: ThemeColorKey;
  text?: string;
  width?: number;
  height?: number;
  backgroundColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Explains what it wraps when that is pressed, and hides by itself. */
export function Tooltip({
  color = "warning",
  text,
  width = 200,
  height = 60,
  backgroundColor,
  containerStyle,
  children,
}: TooltipProps) {
  const { theme, isDarkMode } = useConfig();
  const window = useWindowSize();
  const opener = useRef<View>(null);
  const [anchor, setAnchor] = useState({ centre: 0, top: 0, bottom: 0 });
  const [isShown, setIsShown] = useState(false);
  const close = () => setIsShown(false);
  // An explicit backgroundColor wins over the theme's colour. In dark mode primary is swapped for
  // white; the text colour is derived from the result, so it follows either way.
  const ground = backgroundColor ?? theme[isDarkMode && color === "primary" ? "white" : color] ?? "";

  useEffect(() => {
    if (!isShown) return;
    // The cleanup matters when the box is closed early. Closed after one second and reopened after
    // two, it would otherwise be hidden by the old timer one second later.
    const timer = setTimeout(() => setIsShown(false), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [isShown]);

  const open = () =>
    opener.current?.measureInWindow((left, top, openerWidth, openerHeight) => {
      // The place is set before the box is shown, so it doesn't appear at an earlier position.
      setAnchor({ centre: left + openerWidth / 2, top, bottom: top + openerHeight });
      setIsShown(true);
    });

  // The room is dropped because the box has a fixed height; only the edge to hang it on is used.
  const { maxHeight: _room, ...edge } = dropdownPlacement({
    triggerTop: anchor.top,
    triggerBottom: anchor.bottom,
    windowHeight: window.height,
    preferredHeight: height,
  });
  const furthestLeft = window.width - width - WINDOW_MARGIN;
  // Centred on the opener, then pushed inside the margins. In a window of 400 with a width of 200,
  // a centre of 380 asks for 280 and gets 192, and a centre of 30 asks for -70 and gets 8. If the
  // window is too narrow for both margins, the left one is kept.
  const left = Math.max(WINDOW_MARGIN, Math.min(anchor.centre - width / 2, furthestLeft));

  return (
    <View style={containerStyle}>
      <Pressable ref={opener} role="button" aria-expanded={isShown} onPress={open} style={styles.opener}>
        {children}
      </Pressable>
      <ModalWindow show={isShown} label={text} onRequestClose={close}>
        <Backdrop onPress={close} />
        <View style={[styles.popover, edge, { left, width, height, backgroundColor: ground }]}>
          <Typography size="sm" align="center" style={{ color: inkOn(ground) }}>
            {text}
          </Typography>
        </View>
      </ModalWindow>
    </View>
  );
}

const styles = StyleSheet.create({
  opener: { flexGrow: 1 },
  popover: {
    position: "absolute",
    justifyContent: "center",
    alignItems: "center",
    padding: space.md,
    borderRadius: 8,
    boxShadow: "0 2px 8px rgba(0, 0, 0, 0.25)",
  },
});
