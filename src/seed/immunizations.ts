/*
 * Lists the vaccinations of three patients, with fixed dates for when each was given and recorded.
 * The expiry dates and most of the occurrence texts depend instead on the moment the module loads.
 * immunization() turns the short fields of Details into FHIR ones and passes the others through.
 */
import type { CodeableConcept, Immunization } from "fhir/r4";
import { concept, reference } from "./elements";
import { type PersonId, person } from "./names";

/** Read once, so that every copy of the table handed out in one run tells the same dates. */
const NOW = new Date();
/**
 * A full timestamp in UTC, whatever the time zone of the machine.
 */
const INSTANT = NOW.toISOString();
/**
 * Its form follows the locale and time zone of the machine, so it is text to show and not to parse
 * or compare.
 */
const LOCAL_DATE = NOW.toLocaleDateString();

/**
 * Gives a plain date such as 2025-04-15 and leaves its argument unchanged.
 */
function threeMonthsOn(date: Date): string {
  // setMonth() changes the date it is called on. Without this copy, NOW would move on by three
  // months with each record.
  const expiry = new Date(date);
  // Months count from 0 and overflow into the next year: November is 10, and 13 becomes February.
  // A day that the target month lacks rolls over, so 30 November ends in early March.
  expiry.setMonth(expiry.getMonth() + 3);
  // The first ten characters of the ISO form are the date, and its day is the one in UTC.
  return expiry.toISOString().slice(0, 10);
}

/**
 * Spread into records 001 and 002, which therefore share these objects. Record 007 spells out its
 * own site, route and dose.
 */
const GIVEN_IN_ARM = {
  site: concept("LA", "Left arm"),
  route: concept("IM", "Injection, intramuscular"),
  doseQuantity: { value: 5, code: "mg" },
  performer: [{ function: concept("CM"), actor: reference("Practitioner/practitioner-004") }],
} satisfies Partial<Immunization>;

/**
 * patient has to be omitted before it is declared again, since an intersection would ask for a
 * value that is both a Reference and a string.
 */
type Details = Omit<Partial<Immunization>, "patient"> & {
  patient: PersonId;
  /**
   * Declared again because Partial made it optional, while a full Immunization requires it.
   */
  status: Immunization["status"];
  vaccine: CodeableConcept;
  /** Local date and time. */
  given: string;
  /**
   * A date alone; immunization() adds the time 10:15 at +01:00.
   */
  recorded: string;
};

function immunization(number: string, details: Details): Immunization {
  // Takes the short fields out, so that rest holds FHIR fields only. Left in, vaccine and given
  // would end up in the resource, and the bare patient and recorded would overwrite the built
  // ones.
  const { patient, vaccine, given, recorded, ...rest } = details;
  // rest comes last, so an entry may replace a default such as expirationDate. A given of
  // 2024-01-13T15:30 becomes 2024-01-13T15:30:00+01:00.
  return {
    resourceType: "Immunization",
    id: `immunization-${number}`,
    patient: reference(`Patient/${patient}`),
    vaccineCode: vaccine,
    occurrenceDateTime: `${given}:00+01:00`,
    recorded: `${recorded}T10:15:00+01:00`,
    expirationDate: threeMonthsOn(NOW),
    ...rest,
  };
}

/**
 * Most calls to concept() pass undefined as the display to reach the text argument, and the coding
 * then has a code alone.
 */
export const IMMUNIZATIONS: Immunization[] = [
  immunization("001", {
    patient: "patient-001",
    status: "completed",
    vaccine: concept("FLUVAX", undefined, "Fluvax"),
    given: "2024-01-13T15:30",
    recorded: "2024-01-13",
    occurrenceString: INSTANT,
    ...GIVEN_IN_ARM,
  }),
  immunization("002", {
    patient: "patient-002",
    status: "completed",
    vaccine: concept("175", undefined, "Rabies - IM Diploid cell culture"),
    given: "2024-03-13T15:30",
    recorded: "2024-03-13",
    occurrenceString: INSTANT,
    ...GIVEN_IN_ARM,
    manufacturer: reference("Organization/organization-100"),
  }),
  immunization("003", {
    patient: "patient-002",
    status: "not-done",
    vaccine: concept("GNDIP", undefined, "Diphtheria"),
    given: "2024-02-13T15:30",
    recorded: "2024-02-13",
    occurrenceString: NOW.toDateString(),
  }),
  immunization("004", {
    patient: "patient-001",
    status: "not-done",
    vaccine: concept("GNHEP", undefined, "Hepathitis B"),
    given: "2024-05-13T15:30",
    recorded: "2024-05-13",
    occurrenceString: LOCAL_DATE,
  }),
  immunization("005", {
    patient: "patient-002",
    status: "not-done",
    vaccine: concept("173", undefined, "cholera, BivWC"),
    given: "2024-04-13T15:30",
    recorded: "2024-04-13",
    occurrenceString: LOCAL_DATE,
  }),
  immunization("006", {
    patient: "patient-001",
    status: "entered-in-error",
    vaccine: concept("42", undefined, "Hep B, adolescent/high risk infant"),
    given: "2024-08-13T15:30",
    recorded: "2024-08-13",
    occurrenceString: LOCAL_DATE,
  }),
  immunization("007", {
    patient: "patient-002",
    status: "completed",
    vaccine: concept("28", "DT, pediatric", "DT (pediatric)"),
    given: "2024-09-20T10:00",
    recorded: "2024-09-20",
    occurrenceString: "2024-06-15",
    site: concept("368225007", "Left upper arm", "Left upper arm"),
    doseQuantity: { value: 0.5, unit: "ml", code: "ml" },
    performer: [{ function: concept("AP", "Administerer"), actor: person("practitioner-004") }],
    route: concept("26643006", "Oral route"),
    note: [
      {
        text: "The infant tolerated the injection well, without fever or swelling. The mother was advised to keep the arm clean and to come back if the child feels unwell.",
      },
    ],
    protocolApplied: [{ series: "Primary Series", doseNumberPositiveInt: 1, seriesDosesPositiveInt: 3 }],
  }),
  immunization("008", {
    patient: "patient-001",
    status: "completed",
    vaccine: concept("140", undefined, "Influenza, seasonal, injectable, preservative free"),
    given: "2024-09-13T15:30",
    recorded: "2024-09-13",
    occurrenceString: LOCAL_DATE,
  }),
  immunization("009", {
    patient: "patient-002",
    status: "completed",
    vaccine: concept("67", undefined, "malaria"),
    given: "2024-07-13T15:30",
    recorded: "2024-07-13",
    occurrenceString: LOCAL_DATE,
  }),
  immunization("010", {
    patient: "patient-002",
    status: "completed",
    vaccine: concept("148", undefined, "Meningococcal C/Y-HIB PRP"),
    given: "2024-08-13T15:30",
    recorded: "2024-08-13",
    occurrenceString: LOCAL_DATE,
  }),
  immunization("011", {
    patient: "patient-001",
    status: "completed",
    vaccine: concept("11", undefined, "PCV10"),
    given: "2024-06-13T15:30",
    recorded: "2024-06-13",
    occurrenceString: LOCAL_DATE,
  }),
  immunization("012", {
    patient: "patient-001",
    status: "completed",
    vaccine: concept("76", undefined, "Staphylococcus bacterio lysate"),
    given: "2024-08-13T15:30",
    recorded: "2024-08-13",
    occurrenceString: LOCAL_DATE,
  }),
  immunization("013", {
    patient: "patient-003",
    status: "completed",
    vaccine: concept("122", undefined, "rotavirus, unspecified formulation"),
    given: "2024-04-13T15:30",
    recorded: "2024-04-13",
    occurrenceString: LOCAL_DATE,
  }),
  immunization("014", {
    patient: "patient-003",
    status: "completed",
    vaccine: concept("71", undefined, "RSV-IGIV"),
    given: "2024-05-13T15:30",
    recorded: "2024-05-13",
    occurrenceString: LOCAL_DATE,
  }),
];
