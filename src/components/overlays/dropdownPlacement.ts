/** The part of an anchored picker that its search row takes. */
export const DROPDOWN_SEARCH_ROW_HEIGHT = 64;

const WINDOW_MARGIN = 8;
const GAP = 4;

interface Surroundings {
  triggerTop: number;
  triggerBottom: number;
  windowHeight: number;
  preferredHeight: number;
}

/** `top` is measured from the window's top, `bottom` from its bottom. */
type DropdownPlacement = { maxHeight: number } & (
  | { top: number; bottom?: undefined }
  | { bottom: number; top?: undefined }
);

/** Below its trigger if it fits there or there is no less room than above, else above. */
export function dropdownPlacement({
  triggerTop,
  triggerBottom,
  windowHeight,
  preferredHeight,
}: Surroundings): DropdownPlacement {
  const below = windowHeight - triggerBottom - WINDOW_MARGIN;
  const above = triggerTop - WINDOW_MARGIN;
  if (below >= preferredHeight || below >= above) {
    return { top: triggerBottom + GAP, maxHeight: Math.min(preferredHeight, below) };
  }
  // Right above its trigger: in a gap the lower edge of the trigger's label would show.
  return { bottom: windowHeight - triggerTop, maxHeight: Math.min(preferredHeight, above) };
}
