import type { Observation } from "fhir/r4";
import { readDate } from "./dates";

type Timed = Pick<
  Observation,
  "effectiveDateTime" | "effectiveInstant" | "effectivePeriod" | "effectiveTiming" | "issued"
>;

/** When it was observed, in whichever form that is recorded; else when it was published. */
export const observedAt = (observation: Timed): string | undefined =>
  observation.effectiveDateTime ??
  observation.effectiveInstant ??
  observation.effectivePeriod?.start ??
  observation.effectivePeriod?.end ??
  observation.effectiveTiming?.event?.[0] ??
  observation.issued;

const time = (observation: Timed) => readDate(observedAt(observation) ?? "")?.valueOf() ?? 0;

/** Newest first. */
export const byObserved = (a: Timed, b: Timed) => time(b) - time(a);
