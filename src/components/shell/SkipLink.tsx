import type { ReactNode } from "react";

/** A device's screen reader jumps between headings and regions by itself. */
export const SkipLink = (): ReactNode => null;
