export const page = {
  hostName: (): string | undefined => window.location.hostname,
  origin: (): string | undefined => window.location.origin,
  forgetSession(): void {
    window.sessionStorage.clear();
    window.history.replaceState(window.history.state, "", "/auth/login");
  },
};
