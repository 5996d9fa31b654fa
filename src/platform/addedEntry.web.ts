import { hasRealKeyboard } from "./keyboard";

const FIELDS = "input, textarea, [role=combobox]";
const PATIENCE = 1500;
/** Of the button, at most. */
const WRAPPERS = 5;

/**
 * A list gives the focus back to the button that opened it. From there this leads on to the entry that was added
 * above the button, or it would have to be filled in backwards.
 */
export function leadToAddedEntry() {
  const stop = () => document.removeEventListener("focusin", lead);
  function lead({ target }: FocusEvent) {
    const entry = target instanceof HTMLButtonElement && entryAbove(target);
    if (!entry) return;
    stop();
    entry.querySelector<HTMLElement>(FIELDS)?.focus();
  }
  document.addEventListener("focusin", lead);
  setTimeout(stop, PATIENCE);
}

/** The last of the groups of fields beside the button; see `EntryGroup`. */
function entryAbove(button: HTMLElement): HTMLElement | undefined {
  let place = button.parentElement;
  for (let level = 0; place && level < WRAPPERS; level++, place = place.parentElement) {
    const entries = place.querySelectorAll<HTMLElement>(":scope > form");
    if (entries.length > 0) return [...entries].at(-1);
  }
  return undefined;
}

/** Gives the focus to what follows the entry that is being removed with its button, though never to another such button. */
export function leadToNextEntry() {
  const next = document.activeElement?.closest("form")?.nextElementSibling;
  if (!next || !hasRealKeyboard()) return;
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    const target = next.matches(FIELDS) ? next : (next.querySelector(FIELDS) ?? next.querySelector("button"));
    if (target instanceof HTMLElement) target.focus();
  }, 100);
}
