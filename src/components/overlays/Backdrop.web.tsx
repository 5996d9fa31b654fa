import type { BackdropProps } from "./Backdrop";

/** A plain element: a dialog's focus trap would put the focus on anything with a tab index, even a negative one. */
export function Backdrop({ id, onPress }: BackdropProps) {
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: The keyboard closes a dialog with Escape.
    <div
      role="presentation"
      id={id}
      data-testid={id}
      onClick={onPress}
      style={{ position: "absolute", inset: 0 }}
    />
  );
}
