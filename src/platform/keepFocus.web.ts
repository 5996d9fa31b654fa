/**
 * A saved entry's button has nothing more to save and is disabled, upon which browsers take the focus from it and
 * give it to nobody. It keeps the focus until the user moves on.
 */
export function keepFocusOfDisabled() {
  const kept = new WeakSet<HTMLElement>();

  document.addEventListener("focusout", ({ target: button }) => {
    if (!(button instanceof HTMLButtonElement)) return;
    if (kept.delete(button)) {
      // Unless there is something to do for it again.
      button.disabled = button.getAttribute("aria-disabled") === "true";
    } else if (button.disabled) {
      kept.add(button);
      button.disabled = false;
      button.focus({ preventScroll: true });
    }
  });
}

/** Browsers leave what the Tab key reaches half hidden at the edge of a scrolling area. */
export function showFocusWhole() {
  document.addEventListener("keyup", ({ key }) => {
    if (key === "Tab") document.activeElement?.scrollIntoView({ block: "nearest", inline: "nearest" });
  });
}
