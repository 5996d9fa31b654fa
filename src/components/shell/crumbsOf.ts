import type { IconName } from "#/icons/Icon";
import type { FeatureLinks } from "./layoutContext";

export interface Breadcrumb {
  href: string;
  label?: string;
  icon?: IconName;
}

/** The translated text; nothing where there is none, as for the id of a record. */
const segmentLabel = (key: string, text: string): string | undefined => (text === key ? undefined : text);

/** Where the page stands, in at most two steps. */
export function crumbsOf(
  pathname: string,
  features: FeatureLinks,
  translate: (key: string) => string,
): Breadcrumb[] {
  const [first, second] = pathname.split("/").filter(Boolean);
  if (!first) return [];
  const feature = Object.values(features).find((link) => link?.href === `/${first}`);
  const root = { href: `/${first}`, label: feature?.label ?? translate(first), icon: feature?.icon };
  if (!second) return [root];

  const href = `/${second}`;
  const [label, icon] = feature?.features?.[href] ?? [segmentLabel(second, translate(second))];
  return [root, { href, label, icon }];
}
