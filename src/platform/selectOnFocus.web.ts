import type { TextInputProps, ViewProps } from "react-native";

/** The library selects when the browser finds time, and on a slow phone the next digit replaces those typed by then. */
function select({ target }: { target: unknown }) {
  if (!(target instanceof HTMLInputElement)) return;
  target.select();
  // A click still puts the caret into the text.
  const afterClick = setTimeout(() => {
    if (document.activeElement === target) target.select();
  });
  target.addEventListener("input", () => clearTimeout(afterClick), { once: true });
}

export const selectOnFocus: { field: TextInputProps; around: Pick<ViewProps, "onFocus"> } = {
  field: {},
  around: { onFocus: select },
};
