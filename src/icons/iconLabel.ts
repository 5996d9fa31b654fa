import type { TFunction } from "i18next";
import { iconKey } from "#/i18n/keys";
import type { IconName } from "./iconRegistry";

/** What pressing an icon without a text of its own does, for those who don't see it; nothing for other icons. */
export const iconLabel = (t: TFunction, name: IconName) =>
  t(iconKey(name), { defaultValue: "" }) || undefined;
