/*
 * Draws a floating panel in a window of its own, placed by where its anchor stands on the screen.
 * Opening it measures the anchor; from the stored measurements each drawing works out the vertical
 * edge, the width and the left position. The caller's children are a function, which is given the
 * height they may use.
 */
import { type ReactNode, type RefObject, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { Backdrop } from "./Backdrop";
import { dropdownPlacement } from "./dropdownPlacement";
import { ModalWindow } from "./ModalWindow";

const WINDOW_MARGIN = 8;

interface AnchoredPanelProps {
  show: boolean;
  onClose: () => void;
  label?: string;
  anchor: RefObject<View | null>;
  /** Which edge lines up with the same edge of the anchor. */
  side: "left" | "right";
  preferredHeight: number;
  minWidth?: number;
  children: (maxHeight: number) => ReactNode;
}

/** A drop-down below its anchor, or above it where there is more room. */
export function AnchoredPanel({
  show,
  onClose,
  label,
  anchor,
  side,
  preferredHeight,
  minWidth = 150,
  children,
}: AnchoredPanelProps) {
  const { theme, getColor } = useConfig();
  const window = useWindowSize();
  // All zero until the first measurement comes in through the callback.
  const [trigger, setTrigger] = useState({ left: 0, top: 0, bottom: 0, width: 0 });

  // Another window size moves the anchor.
  useEffect(() => {
    if (!show) return;
    anchor.current?.measureInWindow((left, top, width, height) =>
      setTrigger({ left, top, bottom: top + height, width }),
    );
  }, [show, anchor, window.width, window.height]);

  const { maxHeight, ...edge } = dropdownPlacement({
    triggerTop: trigger.top,
    triggerBottom: trigger.bottom,
    windowHeight: window.height,
    preferredHeight,
  });
  const width = Math.max(minWidth, trigger.width);
  const wantedLeft = side === "left" ? trigger.left : trigger.left + trigger.width - width;
  // A panel wider than its anchor keeps a margin to the right; one of equal width may line up with
  // an anchor at the window's very edge. With a window of 400, an anchor 40 wide at 350, side left
  // and width 150, 350 is cut to 400 - 150 - 8 = 242.
  const furthestLeft = window.width - width - (width > trigger.width ? WINDOW_MARGIN : 0);
  const left = Math.max(0, Math.min(wantedLeft, furthestLeft));

  // The frame may reach from its edge to just before the opposite side: 300 from the top in a
  // window of 800 leaves 492.
  return (
    <ModalWindow show={show} label={label} onRequestClose={onClose}>
      <Backdrop onPress={onClose} />
      <View
        style={[
          styles.panel,
          edge,
          {
            left,
            width,
            maxHeight: window.height - (edge.top ?? edge.bottom) - WINDOW_MARGIN,
            backgroundColor: getColor("background"),
            borderColor: theme.divider,
          },
        ]}
      >
        {children(maxHeight)}
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    padding: space.sm,
    gap: space.md,
    borderWidth: 0.5,
    borderRadius: 4,
    overflow: "hidden",
    boxShadow: "0 4px 16px rgba(0, 0, 0, 0.2)",
  },
});
