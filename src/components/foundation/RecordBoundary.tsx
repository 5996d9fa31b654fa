import type { PropsWithChildren } from "react";
import { AppErrorBoundary } from "./AppErrorBoundary";
import { Placeholder } from "./Placeholder";

/** Keeps a record that can't be drawn from taking the others around it along. */
export const RecordBoundary = ({ record, children }: PropsWithChildren<{ record: unknown }>) => (
  <AppErrorBoundary resetKey={record} fallback={<Placeholder size="sm" text="unreadable_record" />}>
    {children}
  </AppErrorBoundary>
);
