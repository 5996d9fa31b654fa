import type { TenantConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";
import { layered, readableOn } from "./readable";

/** Colours that a text may take on any page. The others are meant for a ground of their own. */
const SPEAKING: ReadonlySet<ThemeColorKey> = new Set([
  "primary",
  "secondary",
  "success",
  "warning",
  "error",
  "grey5",
]);

/** Of the grounds that a page has, the one on which texts are harder to read. */
const groundOf = ({ getColor }: Pick<TenantConfig, "getColor">) => getColor("grey0", "background");

/** A theme colour as a text, a thin line or an icon shows it: too dark or too bright a one is moved until it can be read. */
export function textColor(config: Pick<TenantConfig, "getColor">, key: ThemeColorKey): string {
  const color = config.getColor(key);
  return SPEAKING.has(key) ? readableOn(groundOf(config), color) : color;
}

/** Of the texts that stand in for a value: as faint as can still be read. */
export const hintColor = (config: Pick<TenantConfig, "getColor">) =>
  readableOn(groundOf(config), config.getColor("disabled", "divider"));

/** Of a tint at the alpha "20". */
const TINT_OPACITY = 0x20 / 0xff;

/** A theme colour as a text on a tint of itself, also where that lies on a selected card. */
export function textOnTint(config: Pick<TenantConfig, "getColor">, key: ThemeColorKey): string {
  const { getColor } = config;
  const selected = layered(getColor("background"), getColor("secondary"), TINT_OPACITY);
  const text = key === "disabled" ? hintColor(config) : textColor(config, key);
  return readableOn(layered(selected, getColor(key), TINT_OPACITY), text);
}
