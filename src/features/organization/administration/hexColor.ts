/** #abc and abc as #aabbcc. Refuses what is neither that nor as long as a colour of six digits. */
export function convert3DigitHexTo6DigitHex(color: string): string {
  if (!color || color.length === 7) return color;
  const digits = color.replace(/^#/, "");
  if (!/^[0-9a-f]{3}$/i.test(digits)) throw new Error("Invalid 3-digit hex color code provided.");
  return `#${[...digits].map((digit) => digit + digit).join("")}`;
}
