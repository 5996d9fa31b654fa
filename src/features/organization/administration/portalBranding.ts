import type { Attachment, Extension } from "fhir/r4";
import { processColor } from "react-native";
import type { TenantSettings, ThemeColors } from "#/core/tenant";
import { convert3DigitHexTo6DigitHex } from "./hexColor";

export const BRAND_COLORS = ["primary", "secondary", "warning", "success", "error", "disabled"] as const;
export type BrandColor = (typeof BRAND_COLORS)[number];

export type Branding = Record<BrandColor, string> & {
  title: string;
  /** A data URL; empty without a logo of the tenant's own. */
  logo: string;
};

/** All colours are sent with every save, and taken with six digits only: a name such as "red" would refuse them all. */
function sixDigits(color = ""): string {
  const drawn = processColor(color);
  if (!/^#[0-9a-f]{6}$/i.test(color) && typeof drawn === "number") {
    return `#${(drawn & 0xffffff).toString(16).padStart(6, "0")}`;
  }
  try {
    return convert3DigitHexTo6DigitHex(color);
  } catch {
    return color;
  }
}

/** The built-in logo is an address, which Base64 can't be taken for: it has no point. */
const dataUrl = ({ data, contentType = "image/svg+xml" }: Attachment = {}) =>
  data && !data.includes(".") ? `data:${contentType};base64,${data}` : "";

export function brandingOf({ theme, title, logo }: Partial<TenantSettings>): Branding {
  const colors: Partial<ThemeColors> = theme?.lightColors ?? {};
  return {
    ...(Object.fromEntries(BRAND_COLORS.map((name) => [name, sixDigits(colors[name])])) as Record<
      BrandColor,
      string
    >),
    title: title ?? "",
    logo: dataUrl(logo),
  };
}

const MARK = ";base64,";

function attachmentOf(url: string): Attachment {
  const [type, data] = url.split(MARK);
  return data === undefined
    ? { data: url, contentType: "image/svg+xml" }
    : { data, contentType: type.replace(/^data:/, "") };
}

interface BrandingWrite {
  part: "theme" | "title" | "logo";
  body: object;
}

/** What is sent: the colours always, the rest where it is new and not empty. */
export function brandingWrites(stored: Branding, { title, logo, ...colors }: Branding): BrandingWrite[] {
  const attachment = attachmentOf(logo);
  return [
    { part: "theme", body: Object.fromEntries(BRAND_COLORS.map((name) => [name, colors[name]])) },
    ...(title && title !== stored.title ? [{ part: "title" as const, body: { title } }] : []),
    ...(attachment.data && logo !== stored.logo ? [{ part: "logo" as const, body: attachment }] : []),
  ];
}

/** A write that waits for a connection is answered with its own body, which describes no tenant. */
export const isEnvironment = (answer: unknown): answer is Extension[] =>
  Array.isArray(answer) && answer.length > 0;
