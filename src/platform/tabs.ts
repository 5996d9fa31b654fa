export interface Tabs {
  /** Reaches the other tabs, not this one. */
  tell: (message: string | undefined) => void;
  leave: () => void;
}

/** A device shows the application once: there is nobody to talk to. */
export const joinTabs = (_listener: (message: string | undefined) => void): Tabs => ({
  tell: () => undefined,
  leave: () => undefined,
});
