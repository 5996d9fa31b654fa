import { useId, useLayoutEffect, useRef, useState } from "react";
import type { View } from "react-native";
import { hasControls } from "#/platform/hasControls";
import type { BoxRole } from "./useBoxRole";

/**
 * In a browser a button hides the controls inside it from screen readers. A box that holds some is a group instead,
 * which reads out its content only if that is said to be its name.
 */
export function useBoxRole(givenId?: string): BoxRole {
  const ownId = useId();
  const ref = useRef<View>(null);
  const [holdsControls, setHoldsControls] = useState(false);

  // After each drawing: what a box holds changes with its record.
  useLayoutEffect(() => {
    setHoldsControls(hasControls(ref.current));
  });

  if (!holdsControls) return { ref, role: "button" };
  const id = givenId ?? ownId;
  return { ref, role: "group", id, "aria-labelledby": id };
}
