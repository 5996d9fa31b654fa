/** What a browser's page knows; a device has neither a host nor a history. */
export const page = {
  hostName: (): string | undefined => undefined,
  origin: (): string | undefined => undefined,
  /** Leaves nothing of the session behind in the page. */
  forgetSession: (): void => undefined,
  forgetAddress: (): void => undefined,
};
