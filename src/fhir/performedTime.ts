import type { Procedure } from "fhir/r4";
import { readDate } from "./dates";
import { withoutTime } from "./statedTime";

type Performed = Pick<Procedure, "performedPeriod" | "performedDateTime" | "performedString">;

/** When the procedure began, as it is stored; the empty text when no date tells. */
export function performedStart(procedure?: Performed): string {
  const { performedPeriod, performedDateTime, performedString } = procedure ?? {};
  const texts = [performedPeriod?.start, performedDateTime, performedString];
  return texts.find((text) => text && readDate(text)) ?? "";
}

export const performedEnd = (procedure?: Performed): string => procedure?.performedPeriod?.end ?? "";

/** Compares days, or as much of them as both tell: 2019 doesn't end before May 2019. */
export function endsBeforeStart(start: string, end: string): boolean {
  const known = Math.min(start.length, end.length, 10);
  return end.slice(0, known) < start.slice(0, known);
}

/** A copy performed in this period and at no other time; without an end it ended as it started. */
export function withPerformedPeriod<P extends Performed>(procedure: P, start: string, end: string): P {
  const others = withoutTime(procedure, "performed");
  return start ? { ...others, performedPeriod: { start, end: end || start } } : others;
}
