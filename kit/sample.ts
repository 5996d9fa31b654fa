import type { ComponentType } from "react";

/** One component on the kit page. Each file of samples/<domain>/ exports a list of them as `samples`. */
export interface Sample {
  /** The component's name. */
  name: string;
  /** What it is for, in a few words. */
  about?: string;
  /** Each state is a small component of its own, so it may use hooks. */
  states: Record<string, ComponentType>;
  /** Draws the states over the whole width, below each other. */
  wide?: boolean;
}
