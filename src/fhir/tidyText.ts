/** Trimmed, with every inner run of blanks made one. */
export const tidyText = (text = "") => text.trim().replace(/\s+/g, " ");
