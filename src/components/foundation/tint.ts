const SHORT_HEX = /^#[0-9a-f]{3}$/i;
const LONG_HEX = /^#[0-9a-f]{6}$/i;

/**
 * A theme colour at the alpha of two hex digits. A colour of three digits is written out in six first, or
 * keeps its short form when `shortAlpha`, one digit, is given. Other colours have no tint and stay as they are.
 */
export function tint(color: string, alpha: string, shortAlpha?: string) {
  if (LONG_HEX.test(color)) return color + alpha;
  if (!SHORT_HEX.test(color)) return color;
  if (shortAlpha) return color + shortAlpha;
  return `#${[...color.slice(1)].map((digit) => digit + digit).join("")}${alpha}`;
}
