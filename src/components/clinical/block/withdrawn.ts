import type { CodeableConcept } from "fhir/r4";
import type { TFunction } from "i18next";
import { codeableConceptDisplay } from "#/fhir/display";

interface Stated {
  /** Of records that may be doubted. */
  verificationStatus?: CodeableConcept;
  /** Of events. */
  status?: string;
}

const WITHDRAWN = ["refuted", "entered-in-error", "not-done"];

const withdrawal = ({ verificationStatus, status }: Stated) =>
  [...(verificationStatus?.coding ?? []).map(({ code }) => code), status].find(
    (code) => code && WITHDRAWN.includes(code),
  );

/** Whether the record still says that there is, or was, what it names. */
export const isStanding = (record: Stated) => !withdrawal(record);

/** Why none of the records holds any more; nothing while one does. */
export function withdrawnText(records: readonly Stated[], t: TFunction): string | undefined {
  const reasons = records.map(withdrawal);
  return reasons.every(Boolean) && reasons[0] ? t(reasons[0]) : undefined;
}

const DOUBTED = ["unconfirmed", "provisional", "differential"];

/** Whether an illness is only suspected, as long as no other record of it says more. */
export function doubtText(records: readonly Stated[]): string | undefined {
  const isDoubted = ({ verificationStatus }: Stated) =>
    verificationStatus?.coding?.some(({ code = "" }) => DOUBTED.includes(code));
  const standing = records.filter(isStanding);
  return standing.every(isDoubted) ? codeableConceptDisplay(standing[0]?.verificationStatus) : undefined;
}
