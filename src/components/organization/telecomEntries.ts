import type { ContactPoint } from "fhir/r4";
import type { TFunction } from "i18next";
import { emailInputSchema } from "#/components/inputs/EmailInput";
import { phoneNumberInputSchema } from "#/components/inputs/phoneNumberInputSchema";
import { compareObjects } from "#/fhir/compare";

/** A contact point as its row shows it. */
export const telecomDraft = ({ system, value = "" }: ContactPoint) => ({ system, value });

/** What may be wrong with a value; all others are taken as they are. */
const SCHEMAS = new Map([
  ["email", emailInputSchema],
  ["phone", phoneNumberInputSchema],
]);

export const telecomFault = ({ system = "other", value }: ContactPoint, t: TFunction): string | undefined =>
  SCHEMAS.get(system)?.(t).safeParse(value).error?.issues[0].message;

/** A phone field without a number still gives the calling code and a blank. */
const isFilled = ({ value = "" }: ContactPoint) => !/^(\+?[\d-]+ )?$/.test(value);

/** What is wrong with an entry so far; one that is left empty isn't kept. */
export const faultAsTyped = (entry: ContactPoint, t: TFunction) =>
  isFilled(entry) ? telecomFault(entry, t) : undefined;

/** Whether something was mistyped. What was stored before never keeps the rest from being saved. */
export const hasNewFault = (
  telecom: readonly ContactPoint[],
  stored: readonly ContactPoint[] | undefined,
  t: TFunction,
): boolean =>
  telecom.some((entry) => !stored?.some((other) => compareObjects(other, entry)) && faultAsTyped(entry, t));

/** Without the entries that were begun and left empty. */
export const filledTelecom = (telecom: readonly ContactPoint[]) => telecom.filter(isFilled);
