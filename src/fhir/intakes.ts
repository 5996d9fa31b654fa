const MINUTE = 60_000;

/** A dose of a medicine, as the patient tells of it. */
export interface Intake {
  effectiveDateTime: string;
}

/** Told twice, by a second press or after a lost answer: nobody takes a dose twice within a minute. */
export const isSameIntake = (a: Intake, b: Intake): boolean =>
  Math.abs(Date.parse(a.effectiveDateTime) - Date.parse(b.effectiveDateTime)) < MINUTE;
