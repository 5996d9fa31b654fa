import type { TFunction } from "i18next";
import type { IconName } from "./iconRegistry";

/** What pressing an icon without a text of its own does, for those who don't see it; nothing for other icons. */
export const iconLabel = (t: TFunction, name: IconName) =>
  t(`icons.${name}`, { defaultValue: "" }) || undefined;
