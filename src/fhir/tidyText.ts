/** Trimmed, with every inner run of blanks made one. */
export const tidyText = (text = "") => text.trim().replace(/\s+/g, " ");

export const isPresent = (part: unknown) => part !== undefined && part !== null && part !== "";

export const joinPresent = (parts: readonly unknown[] = [], separator = ", ") =>
  parts.filter(isPresent).join(separator);
