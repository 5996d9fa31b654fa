export const page = {
  hostName: (): string | undefined => window.location.hostname,
  origin: (): string | undefined => window.location.origin,
  forgetSession(): void {
    window.sessionStorage.clear();
  },
  /** Without leaving the page. */
  forgetAddress(): void {
    window.history.replaceState(window.history.state, "", "/auth/login");
  },
};
