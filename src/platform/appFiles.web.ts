import { whenQuiet } from "./quiet";

/** Keeps the pages for times without a connection; those not opened yet follow when nothing else is going on. */
export function keepAppFiles(): void {
  // A page under development changes with every edit.
  if (__DEV__ || !("serviceWorker" in navigator)) return;
  if (document.readyState === "complete") register();
  else window.addEventListener("load", register, { once: true });
}

async function register() {
  try {
    await navigator.serviceWorker.register("/sw.js");
    const { active } = await navigator.serviceWorker.ready;
    if (!savesData()) whenQuiet(() => active?.postMessage("keep-remaining-files"));
  } catch (error) {
    console.warn("The application won't open without a connection:", error);
  }
}

const savesData = () =>
  Boolean((navigator as Navigator & { connection?: { saveData?: boolean } }).connection?.saveData);
