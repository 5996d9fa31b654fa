import dayjs from "dayjs";
import type {
  Address,
  Appointment,
  CodeableConcept,
  Duration,
  Money,
  Practitioner,
  PractitionerRole,
  Quantity,
  Range,
  Resource,
  VisionPrescription,
  VisionPrescriptionLensSpecification,
} from "fhir/r4";
import { fhirContext } from "./context";
import { readDate } from "./dates";
import { localizedCodeDisplay, segment } from "./localizedCodes";
import { ownEntry } from "./ownEntry";
import { parseReference } from "./references";

/** Resource type → id → resource, as the local store keeps them. */
export type ResourceMap = Readonly<Record<string, Readonly<Record<string, Resource>> | undefined>>;

/** Code → label. Entries that are not enumerable label a stored code without being offered. */
export type OptionsMap = Record<string, string>;

const isPresent = (part: unknown) => part !== undefined && part !== null && part !== "";

const joinPresent = (parts: readonly unknown[], separator: string) => parts.filter(isPresent).join(separator);

export const codeableConceptCode = (concept?: CodeableConcept) => concept?.coding?.[0]?.code ?? "";

export const codeableConceptSystem = (concept?: CodeableConcept) => concept?.coding?.[0]?.system ?? "";

/** Our own label in the interface language, else the words that came with the concept. */
export function codeableConceptDisplay(concept?: CodeableConcept): string {
  const coding = concept?.coding?.[0];
  return (
    localizedCodeDisplay(coding?.system, coding?.code) ||
    concept?.text ||
    coding?.display ||
    coding?.code ||
    ""
  );
}

/** "SCT#386661006": the system's last segment in capitals and the code. */
export function codeableConceptFormat(concept?: CodeableConcept): string {
  const system = segment(codeableConceptSystem(concept)).toUpperCase();
  return joinPresent([system, codeableConceptCode(concept)], "#");
}

export const displayCodeableConcept = (code: string, options: OptionsMap) => ownEntry(options, code) ?? "";

/** The caller names the resource type that the reference leads to. */
export const getResourceFromReference =
  <T extends Resource = Resource>(resources?: ResourceMap) =>
  (reference?: string): T | undefined => {
    const [type, id] = parseReference({ reference });
    return type && id ? (resources?.[type]?.[id] as T | undefined) : undefined;
  };

/** As the interface language writes it: "13,500" is thirteen and a half to a French reader. */
export const formatNumber = (value?: number) => value?.toLocaleString(fhirContext.language) ?? "";

/** With one digit after the decimal sign. */
export const formatDecimal = (value: number) =>
  value.toLocaleString(fhirContext.language, { minimumFractionDigits: 1, maximumFractionDigits: 1 });

/** The amount and the currency. */
export function formatMoney(money?: Money): string {
  if (!money) return "";
  return joinPresent([formatNumber(money.value), money.currency || "XAF"], " ");
}

export const formatQuantity = (quantity?: Quantity) =>
  joinPresent([quantity?.comparator, allDigits(quantity?.value), quantity?.unit], " ");

/** A measured value or a dose is never rounded. */
const allDigits = (value?: number) =>
  value?.toLocaleString(fhirContext.language, { maximumFractionDigits: 20 });

export function formatRange(range?: Range): string {
  const low = allDigits(range?.low?.value);
  const high = allDigits(range?.high?.value);
  const unit = range?.low?.unit || range?.high?.unit;
  if (isPresent(low) && isPresent(high)) return joinPresent([`${low} - ${high}`, unit], " ");
  if (isPresent(low)) return joinPresent([`>= ${low}`, unit], " ");
  if (isPresent(high)) return joinPresent([`<= ${high}`, unit], " ");
  return "";
}

export const formatDuration = (duration?: Duration) => joinPresent([duration?.value, duration?.unit], " ");

export const formatAddress = (address?: Address) =>
  joinPresent(
    [...(address?.line ?? []), address?.city, address?.state, address?.postalCode, address?.country],
    ", ",
  );

/** In the device's local time. A text that is no date comes back unchanged. */
export function formatDate(date?: string, pattern = "DD/MM/YYYY"): string {
  return (date && readDate(date)?.format(pattern)) || date || "";
}

export const formatDateTime = (date?: string, pattern = "DD/MM/YYYY HH:mm") => formatDate(date, pattern);

/** Completed years. */
export const calculateAge = (birthDate?: string) =>
  dayjs().diff((birthDate && readDate(birthDate)) || dayjs(), "year");

function lensText({ sphere, cylinder, axis, prism }: VisionPrescriptionLensSpecification): string {
  const firstPrism = prism?.[0];
  return [
    sphere && ` ${sphere.toFixed(2)} SPH`,
    cylinder && axis && ` ${cylinder.toFixed(2)} x ${axis}`,
    firstPrism &&
      ` ${joinPresent([firstPrism.amount?.toFixed(1), "p.d.", firstPrism.base?.toUpperCase()], " ")}`,
  ]
    .filter(Boolean)
    .join("");
}

const EYES = [
  { eye: "right", abbreviation: "OD" },
  { eye: "left", abbreviation: "OS" },
] as const;

/** One line an eye, the right one first. */
export const formatVisionPrescription = (prescription?: VisionPrescription) =>
  EYES.flatMap(({ eye, abbreviation }) => {
    const lens = prescription?.lensSpecification?.find((specification) => specification.eye === eye);
    return lens ? [`${abbreviation}${lensText(lens)}`] : [];
  }).join("\n");

/** By the role's code, else by the title of the practitioner sent along with the reference. */
export function isDoctorRole(role?: PractitionerRole): boolean {
  if (role?.code?.some((concept) => concept.coding?.some((coding) => coding.code === "doctor"))) return true;
  const practitioner = (role?.practitioner as { resource?: Practitioner } | undefined)?.resource;
  return !!practitioner?.name?.some((name) => name.prefix?.some((prefix) => /^\s*dr\.?\s*$/i.test(prefix)));
}

export const getAppointmentsStarts = (appointments: readonly Appointment[] = []) =>
  appointments.map((appointment) => appointment.start);
