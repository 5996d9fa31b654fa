import { generateId } from "#/fhir/identifiers";
import { recallInTab, rememberInTab } from "#/platform/tabMemory";

const MARK = "tab-mark";

/** Tells this tab from all others, through a reload: before the sign-in nothing else tells who is there. */
export function tabMark(): string {
  const mark = recallInTab(MARK) ?? generateId();
  rememberInTab(MARK, mark);
  return mark;
}
