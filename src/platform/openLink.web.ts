/**
 * Opens the address in a new tab, which gets no handle on this page.
 */
export function openExternalLink(href: string): void {
  window.open(href, "_blank", "noopener");
}
