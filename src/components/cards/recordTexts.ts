import dayjs, { type Dayjs } from "dayjs";
import relativeTime from "dayjs/plugin/relativeTime";
import type { Address, Organization, Patient, Reference, RelatedPerson } from "fhir/r4";
import { countryName } from "#/core/countryName";
import { formatDate, readDate } from "#/fhir/dates";
import { formatAddress, isFormerAddress } from "#/fhir/display";
import { FhirHumanName } from "#/fhir/humanName";
import { embedded } from "./resolved";

dayjs.extend(relativeTime);

/** An organization or a person; a person may be of any type that has a person's names. */
export type Party = Organization | Patient;

export const partyName = (party?: Partial<Party | RelatedPerson>) => FhirHumanName.fullName(party?.name);

/** Of a party that the server sends along, or as the reference calls it. */
export const referredName = (reference?: Reference): string =>
  partyName(embedded<Party>(reference)) || reference?.display || "";

const readAddress = (address: Address) =>
  formatAddress({ ...address, country: countryName(address.country) });

/** Where somebody is to be found now; the former addresses only where there is no other. */
export function addressesOf(addresses: readonly Address[] = [], separator = ", ") {
  const present = addresses.filter((address) => !isFormerAddress(address));
  return (present.length > 0 ? present : addresses).map(readAddress).filter(Boolean).join(separator);
}

/** The day and, where the record tells it, the time. */
export const momentText = (date = "") => formatDate(date, date.includes("T") ? "LLL" : "LL");

/** From here on the date library counts days. */
const HOURS_TOLD = 22;

/**
 * Such as "in 3 days". The date library rounds the hours to days: on a Friday evening it calls Monday morning "in 2
 * days", where people count the nights.
 */
export function fromNow(moment: Dayjs): string {
  const now = dayjs();
  const isSameDay = moment.isSame(now, "day");
  if (isSameDay || Math.abs(moment.diff(now, "hour", true)) < HOURS_TOLD) return moment.fromNow();
  return moment.startOf("day").from(now.startOf("day"));
}

/** Such as "3 days ago"; of what is older than a month also the day, which alone tells one from the next. */
export function timeFromNow(date = ""): string | undefined {
  const moment = readDate(date);
  if (!moment) return undefined;
  // Nobody said on which day of the month it was.
  if (date.length < "2026-01-01".length) return formatDate(date);
  const isLongAgo = moment.isBefore(dayjs().subtract(1, "month"));
  return isLongAgo ? `${fromNow(moment)} (${formatDate(date, "L")})` : fromNow(moment);
}

/** Words as they are, and a date that stands in their place as one reads it. */
export const writtenMoment = (text = "") => (/^\d{4}-\d\d-\d\d(T.*)?$/.test(text) ? momentText(text) : text);
