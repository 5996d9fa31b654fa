import { useEffect } from "react";

/** Gives the focus to the element with this id while something lies over the page, and then back. */
export function useBorrowedFocus(isOpen: boolean, id: string) {
  useEffect(() => {
    if (!isOpen) return;
    const opener = document.activeElement;
    document.getElementById(id)?.focus();
    return () => {
      if (opener instanceof HTMLElement) opener.focus();
    };
  }, [isOpen, id]);
}
