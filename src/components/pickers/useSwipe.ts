import { useState } from "react";
import { type GestureResponderHandlers, PanResponder, type PanResponderGestureState } from "react-native";
import { useLatest } from "#/components/foundation/useLatest";

const LEAST_DISTANCE = 30;

const isSideways = ({ dx, dy }: PanResponderGestureState) =>
  Math.abs(dx) > LEAST_DISTANCE && Math.abs(dx) > 2 * Math.abs(dy);

/** Turns pages when a finger moves sideways: 1 to the next, -1 to the one before. */
export function useSwipe(onTurn: (direction: 1 | -1) => void): GestureResponderHandlers {
  const latestTurn = useLatest(onTurn);
  const [responder] = useState(() =>
    PanResponder.create({
      // Taken from the day on which the finger came down.
      onMoveShouldSetPanResponderCapture: (_event, gesture) => isSideways(gesture),
      onPanResponderRelease: (_event, gesture) => {
        if (isSideways(gesture)) latestTurn.current(gesture.dx < 0 ? 1 : -1);
      },
    }),
  );
  return responder.panHandlers;
}
