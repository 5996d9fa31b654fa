/** The device's screen reader finds the new page by itself. */
export const pageFocus = {
  toContent(): void {},
  /** After another page has come: the control that led there went with the old one. */
  restore(): void {},
};
