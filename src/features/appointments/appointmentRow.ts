/*
 * Turns an appointment into the texts of a table row and sorts its status into one of four
 * buckets. Both work on the resources contained in the appointment and load nothing. Each cell
 * falls back to `UNKNOWN`, so a row has no empty text.
 */
import dayjs from "dayjs";
import type { Appointment, Practitioner } from "fhir/r4";
import { patientOf } from "#/components/appointments/calendarEntry";
import { rolesOf } from "#/components/appointments/newTime";
import { namedPractitioner } from "#/components/cards/namedParties";
import { codeableConceptDisplay } from "#/fhir/display";
import { extensionAbout } from "#/fhir/extensions";
import { FhirHumanName } from "#/fhir/humanName";

/**
 * No status stands in two buckets, so the order decides only how the buckets are listed, not where
 * an appointment lands.
 */
const BUCKETS = {
  upcoming: ["booked", "arrived", "checked-in"],
  pending: ["pending", "waitlist"],
  history: ["fulfilled"],
  cancelled: ["cancelled", "noshow"],
} as const satisfies Record<string, readonly Appointment["status"][]>;

type Bucket = keyof typeof BUCKETS;
export const ALL_BUCKETS = Object.keys(BUCKETS) as Bucket[];

/** Under which a patient finds an appointment. Proposed and mistaken ones are under none. */
export const bucketOf = ({ status }: Appointment) =>
  ALL_BUCKETS.find((bucket) => (BUCKETS[bucket] as readonly string[]).includes(status));

export const UNKNOWN = "N/A";

export const patientNameOf = (appointment: Appointment) =>
  FhirHumanName.fullName(patientOf(appointment)?.name) || UNKNOWN;

export function startText(start?: string) {
  // Needed because dayjs takes undefined for the present moment: a missing start would read as an
  // appointment right now.
  if (!start) return UNKNOWN;
  const moment = dayjs(start);
  // At 9:00 an appointment at 14:00 today reads "in 5 hours"; one tomorrow gets its date and time.
  // `fromNow` and the "LL" and "LT" formats need the dayjs plugins relativeTime and
  // localizedFormat.
  return moment.isSame(dayjs(), "day") ? moment.fromNow() : moment.format("LL - LT");
}

function specialtyOf(doctor: Practitioner) {
  const specialty = extensionAbout(doctor, "specialty");
  // With `||` an empty string also falls through to the coded specialty.
  return specialty?.valueString || codeableConceptDisplay(specialty?.valueCodeableConcept);
}

function practitionerOf(appointment: Appointment) {
  const [role] = rolesOf(appointment);
  // The practitioner held by the first role wins; only without one are the participants' actors
  // searched.
  return role?.practitioner?.resource ?? namedPractitioner(appointment.participant.map(({ actor }) => actor));
}

/** What the table tells of an appointment. */
export function appointmentRow(appointment: Appointment) {
  const practitioner = practitionerOf(appointment);
  const department = rolesOf(appointment)[0]?.organization?.resource;
  return {
    date: startText(appointment.start),
    dependent: patientNameOf(appointment),
    doctor: FhirHumanName.fullName(practitioner?.name) || UNKNOWN,
    specialty: (practitioner && specialtyOf(practitioner)) || UNKNOWN,
    provider: department?.partOf?.resource?.name || UNKNOWN,
    department: department?.name || UNKNOWN,
  };
}
