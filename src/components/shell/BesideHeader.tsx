import type { PropsWithChildren } from "react";
import { HeaderContext, type HeaderState, useHeader } from "./headerContext";

const ignore = () => {};

/** For a detail in a dialog: the header goes on belonging to the page below it. */
export function BesideHeader({ children }: PropsWithChildren) {
  const { toasts, setToasts } = useHeader();
  const state: HeaderState = { toasts, setToasts, setHeader: ignore, setSearch: ignore, setTitle: ignore };
  return <HeaderContext value={state}>{children}</HeaderContext>;
}
