/**
 * Moves the focus to the page's `main` element, on restoring only if no control holds it.
 */
export const pageFocus = {
  toContent(): void {
    const content = document.querySelector("main");
    if (!content) return;
    // Without a tab index `main` can't take the focus; -1 keeps it out of the Tab order.
    content.tabIndex = -1;
    content.style.outline = "none";
    content.focus({ preventScroll: true });
  },
  restore(): void {
    if (document.activeElement === document.body) pageFocus.toContent();
  },
};
