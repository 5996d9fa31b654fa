import type { IconName } from "#/icons/Icon";

const ICONS = new Map<string, IconName>([
  ["consultation", "folder-favorite"],
  ["pharmacy", "medication-request"],
  ["laboratory", "lab-analysis"],
  ["imaging", "radiology"],
]);

/** The icon of the kind of service that an insurer is asked to pay for. */
export const serviceIcon = (code: string): IconName | undefined => ICONS.get(code);
