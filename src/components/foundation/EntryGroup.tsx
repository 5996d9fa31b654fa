import type { PropsWithChildren } from "react";

/** Fields that are filled in together, on a page with many others. */
export const EntryGroup = ({ children }: PropsWithChildren) => children;
