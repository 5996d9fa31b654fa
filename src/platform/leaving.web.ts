/** A reload or a closed tab leaves time only before it begins. A phone's browser ends hidden pages without a word. */
export function onLeaving(callback: () => void) {
  window.addEventListener("beforeunload", callback);
  document.addEventListener("visibilitychange", () => {
    if (document.hidden) callback();
  });
}
