import { forgetAllInTab } from "./tabMemory.web";

export const page = {
  hostName: (): string | undefined => window.location.hostname,
  origin: (): string | undefined => window.location.origin,
  forgetSession: forgetAllInTab,
  /** Without leaving the page. */
  forgetAddress(): void {
    // Overwrites the current history entry, so that going back can't return to its address; the
    // entry's state stays.
    window.history.replaceState(window.history.state, "", "/auth/login");
  },
};
