import type { Procedure } from "fhir/r4";
import { readDate } from "./dates";

type Performed = Pick<Procedure, "performedPeriod" | "performedDateTime" | "performedString">;

/** When the procedure began, as it is stored; the empty text when no date tells. */
export function performedStart(procedure?: Performed): string {
  const { performedPeriod, performedDateTime, performedString } = procedure ?? {};
  const texts = [performedPeriod?.start, performedDateTime, performedString];
  return texts.find((text) => text && readDate(text)) ?? "";
}

export const performedEnd = (procedure?: Performed): string => procedure?.performedPeriod?.end ?? "";

/** Compares days: two times of one day are always in order. */
export function endsBeforeStart(start: string, end: string): boolean {
  return start !== "" && end !== "" && end.slice(0, 10) < start.slice(0, 10);
}

/** A copy performed in this period and at no other time; without an end it ended as it started. */
export function withPerformedPeriod<P extends Performed>(procedure: P, start: string, end: string): P {
  const { performedDateTime, performedString, performedPeriod, ...others } = procedure;
  return (start ? { ...others, performedPeriod: { start, end: end || start } } : others) as P;
}
