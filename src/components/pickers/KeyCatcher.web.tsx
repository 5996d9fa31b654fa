import type { KeyboardEvent } from "react";
import type { KeyCatcherProps } from "./KeyCatcher";

export function KeyCatcher({ onKey, children }: KeyCatcherProps) {
  function handle(event: KeyboardEvent<HTMLDivElement>) {
    const { key, repeat, target, currentTarget } = event;
    // A dialog opened from here is a child for React, but has keys of its own.
    if (!(target instanceof Element) || !currentTarget.contains(target)) return;
    if (event.nativeEvent.isComposing || event.ctrlKey || event.metaKey || event.altKey) return;
    if (target.closest("button, [role=button]")) return;

    if (!(repeat && key === "Enter") && onKey(key)) {
      event.preventDefault();
      event.stopPropagation();
    } else if (key.length === 1 && target.getAttribute("role") === "listbox") {
      // The letter goes to the entry that has the focus once this handler is through.
      const search = currentTarget.querySelector("input");
      search?.focus();
      search?.select();
      // The field selects its text a moment after it got the focus: the next letter would replace this one.
      setTimeout(() => search?.setSelectionRange(search.value.length, search.value.length));
    }
  }

  return (
    <div role="presentation" style={{ display: "contents" }} onKeyDownCapture={handle}>
      {children}
    </div>
  );
}
