/*
 * Stores a condition's rank in one extension, where 1 marks the principal diagnosis; setting a
 * rank copies the condition and replaces its earlier entry.
 */
import type { Condition } from "fhir/r4";
import { getExtension } from "./extensions";

const DIAGNOSIS_RANK_URL = "diagnosis-rank";

const PRINCIPAL = 1;
const SECONDARY = 2;

export const diagnosisRank = (condition: Condition) =>
  getExtension(condition, DIAGNOSIS_RANK_URL)?.valuePositiveInt;

/** What a further diagnosis becomes: there is one principal diagnosis. */
export const nextDiagnosisRank = (conditions: readonly Condition[] = []) =>
  conditions.some((condition) => diagnosisRank(condition) === PRINCIPAL) ? SECONDARY : PRINCIPAL;

export function withDiagnosisRank<C extends Condition>(condition: C, rank?: number): C {
  const { extension = [], ...rest } = condition;
  const others = extension.filter(({ url }) => url !== DIAGNOSIS_RANK_URL);
  // Without a positive rank the entry is only removed.
  const extensions =
    rank && rank > 0 ? [...others, { url: DIAGNOSIS_RANK_URL, valuePositiveInt: rank }] : others;
  // FHIR forbids empty arrays, so `extension` goes once nothing is left in it.
  return (extensions.length > 0 ? { ...rest, extension: extensions } : rest) as C;
}
