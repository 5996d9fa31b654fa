import type { ReactNode } from "react";

export interface KeyCatcherProps {
  /** Gets the name of each key pressed below, before anything there does. True when the key has done its work. */
  onKey: (key: string) => boolean;
  children: ReactNode;
}

/** A device moves the focus over the rows by itself. */
export const KeyCatcher = ({ children }: KeyCatcherProps) => children;
