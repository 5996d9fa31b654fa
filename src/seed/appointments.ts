/*
 * Builds the seed appointments from short descriptions. Each entry in the list gives ids, times
 * and, where known, a visit made of bare codes; appointment() expands the ids into references and
 * passes the visit to visitElements, which looks up the display text of each code through coded().
 * The tables of codes also supply the types of the visit fields, so a code that isn't in its table
 * fails to compile. Everything is computed once, when the module is loaded.
 */
import type { Appointment, CodeableConcept } from "fhir/r4";
import { concept, reference } from "./elements";

/**
 * The keys are quoted so that keyof gives string literals, which coded() requires; bare numbers
 * would give number types. A visit with a new code needs its row here first.
 */
const SERVICE_TYPES = {
  "209": "Diag. Radiology /Xray /CT /Fluoroscopy",
  "166": "Clinical Genetics",
  "141": "Psychiatry (Requires Referral)",
  "163": "Pathology - Microbiology",
  "217": "Ophthalmology",
  "158": "Pathology - Clinical Chemistry",
  "129": "Public Rental Housing",
  "142": "Psychology",
  "188": "Urogynaecology",
  "64": "Pharmacy",
  "629": "Vision Equipment",
  "632": "Retinal surgery",
};

/**
 * A visit picks its category separately from its service type, and nothing ties the two together:
 * type 166 stands with category 26 in appointment 013 and with 40 in 022.
 */
const SERVICE_CATEGORIES = {
  "30": "Specialist Radiology/Imaging",
  "41": "Ophthalmology service",
  "22": "Mental Health",
  "40": "Specialist Biology",
  "26": "Specialist Clinical Pathology",
  "17": "General Practice",
  "28": "Specialist Obstetrics & Gynecology",
  "42": "Pharmacy service",
};

/**
 * Nine of these codes also stand in REASONS with the same text, so a change of wording has to be
 * made in both tables.
 */
const SPECIALTIES = {
  "394914008": "Radiology",
  "408454008": "Clinical microbiology",
  "394587001": "Psychiatry",
  "394594003": "Ophthalmology",
  "394916005": "Hematopathology",
  "408480009": "Clinical immunology",
  "394802001": "General medicine",
  "394913002": "Psychotherapy",
  "394586005": "Gynecology",
  "394600006": "Clinical pharmacology",
  "394813003": "Medical ophthalmology",
  "422191005": "Ophthalmic surgery",
};

/**
 * Kept apart from SPECIALTIES because the two sets differ: 408455009, 394915009 and 394580004 are
 * found just here, while 394914008, 394916005 and 394813003 can be a specialty but not a reason.
 */
const REASONS = {
  "408455009": "Radiology-Interventional radiology",
  "422191005": "Ophthalmic surgery",
  "394913002": "Psychotherapy",
  "408454008": "Clinical microbiology",
  "394915009": "General pathology",
  "408480009": "Clinical immunology",
  "394802001": "General medicine",
  "394587001": "Psychiatry",
  "394586005": "Gynecology",
  "394580004": "Clinical genetics",
  "394600006": "Clinical pharmacology",
  "394594003": "Ophthalmology",
};

/**
 * The part of an appointment that says what it is about, held as codes. It is given as a whole or
 * not at all, so an entry can't have a service type without a specialty, a reason and a comment.
 */
type Visit = {
  serviceType: keyof typeof SERVICE_TYPES;
  serviceCategory: keyof typeof SERVICE_CATEGORIES;
  specialty: keyof typeof SPECIALTIES;
  /**
   * Need not equal the specialty: appointment 005 has specialty 394587001 with reason 394913002,
   * and 016 has them the other way round.
   */
  reason: keyof typeof REASONS;
  /** What the reason refers to: a condition or a department. */
  about?: string;
  /**
   * Free text for this one visit, unlike the patient instruction, which visitElements sets to the
   * same sentence for each visit.
   */
  comment: string;
};

/**
 * What an entry of the list has to state. The optional fields have a default or are left out of
 * the resource, so the shortest entry is an id, a role, a start and an end, as in 003.
 */
type Details = {
  /**
   * Just the number part, such as "001". It names both the appointment and its slot, so it has to
   * be unique in the list, and changing it also changes the slot that is referred to.
   */
  id: string;
  /**
   * Also just the ending: "009" becomes PractitionerRole/practitionerrole-009. It needn't match
   * the id of the appointment.
   */
  role: string;
  /**
   * Full references with their resource type, unlike role, because these can be practitioners,
   * patients or organizations.
   */
  others?: string[];
  start: string;
  end: string;
  /**
   * Left out for a fulfilled appointment, which is the default; 018 and 019 set it to cancelled.
   */
  status?: Appointment["status"];
  /**
   * Missing in 003, 004, 019, 020 and 021, which therefore carry no service, specialty, reason,
   * priority or comment.
   */
  visit?: Visit;
  /**
   * Raw FHIR fields for what the short form can't express. They are applied last and replace a
   * built field of the same name as a whole, so a participant list given here would drop the role
   * and the others.
   */
  more?: Partial<Appointment>;
};

/**
 * Wraps the concept in a list because the FHIR fields that take it hold several. The code has to
 * be a key of the table that is passed, so the lookup finds a text: "64" with SERVICE_TYPES gives
 * one concept with "Pharmacy".
 */
function coded<Code extends string>(table: Record<Code, string>, code: Code): CodeableConcept[] {
  return [concept(code, table[code])];
}

/**
 * Turns the codes of a visit into FHIR fields; the instruction and the priority are the same for
 * each visit. Without about, the spread adds nothing, so reasonReference is absent rather than an
 * empty list: 001 has none, while 002 gets a list with Condition/condition-007.
 */
const visitElements = ({ serviceType, serviceCategory, specialty, reason, about, comment }: Visit) => ({
  serviceType: coded(SERVICE_TYPES, serviceType),
  serviceCategory: coded(SERVICE_CATEGORIES, serviceCategory),
  patientInstruction: "Start at the morning",
  specialty: coded(SPECIALTIES, specialty),
  reasonCode: coded(REASONS, reason),
  priority: 1,
  ...(about && { reasonReference: [reference(about)] }),
  comment,
});

/**
 * The defaults apply when a field is left out. With no others the list is empty, which lets the
 * spread into actors work without a check.
 */
function appointment({
  id,
  role,
  others = [],
  start,
  end,
  status = "fulfilled",
  visit,
  more,
}: Details): Appointment {
  // The practitioner role comes first, then the others in the order given. Appointment 001 ends up
  // with three: practitionerrole-009, practitioner-008 and patient-001. Appointment 003 has just
  // practitionerrole-101.
  const actors = [`PractitionerRole/practitionerrole-${role}`, ...others];
  // The order of the spreads matters: visit fields come first, the built fields follow, and more
  // comes last so that it can override them. Each participant is marked as accepted whatever the
  // status of the appointment, so cancelled ones have accepted participants too. The slot is a
  // reference derived from the id, for example Slot/slot-001, and the slot itself has to be seeded
  // under that id.
  return {
    id: `appointment-${id}`,
    participant: actors.map((actor) => ({ status: "accepted", actor: reference(actor) })),
    ...(visit && visitElements(visit)),
    resourceType: "Appointment",
    status,
    slot: [reference(`Slot/slot-${id}`)],
    start,
    end,
    ...more,
  };
}

/**
 * Ordered by id from 001 to 028. Only 001 names a patient among its participants, and only 001
 * uses more, for its extension, creation time and appointment type; the others are tied to a
 * practitioner role and mostly to an organization. A new entry should take the next free id, as
 * the slot reference follows from it.
 */
export const APPOINTMENTS: Appointment[] = [
  appointment({
    id: "001",
    role: "009",
    others: ["Practitioner/practitioner-008", "Patient/patient-001"],
    start: "2025-02-17T09:15",
    end: "2025-02-17T09:30",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      comment: "This appointment is relative to imaging tests",
    },
    more: {
      extension: [{ url: "Organization", valueString: "Organization/organization-800" }],
      created: "2025-02-17T09:15",
      appointmentType: concept("Complete", "Completed"),
    },
  }),
  appointment({
    id: "002",
    role: "101",
    others: ["Organization/organization-800"],
    start: "2025-02-28T16:15",
    end: "2025-02-28T16:30",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      about: "Condition/condition-007",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({ id: "003", role: "101", start: "2025-08-05T11:15", end: "2025-08-05T17:15" }),
  appointment({ id: "004", role: "004", start: "2025-03-27T14:15", end: "2025-03-27T14:30" }),
  appointment({
    id: "005",
    role: "005",
    others: ["Organization/organization-004"],
    start: "2025-04-29T15:15",
    end: "2025-04-29T15:30",
    visit: {
      serviceType: "141",
      serviceCategory: "22",
      specialty: "394587001",
      reason: "394913002",
      about: "Condition/condition-007",
      comment: "This appointment is relative to a psychiatric test",
    },
  }),
  appointment({
    id: "006",
    role: "006",
    others: ["Organization/organization-800"],
    start: "2024-12-24T15:15",
    end: "2024-12-24T15:30",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      about: "Condition/condition-007",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "007",
    role: "005",
    others: ["Organization/organization-800"],
    start: "2025-05-28T10:00",
    end: "2025-05-28T10:15",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      about: "Condition/condition-007",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "008",
    role: "007",
    others: ["Organization/organization-800"],
    start: "2025-06-10T08:15",
    end: "2025-06-10T08:30",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      about: "Condition/condition-007",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "009",
    role: "101",
    others: ["Organization/organization-800"],
    start: "2025-01-09T08:15",
    end: "2025-01-09T08:30",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      about: "Condition/condition-007",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "010",
    role: "101",
    start: "2025-02-15T13:15",
    end: "2025-02-15T13:30",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      about: "Condition/condition-012",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "011",
    role: "009",
    others: ["Organization/organization-700"],
    start: "2025-03-29T13:15",
    end: "2025-03-29T13:45",
    visit: {
      serviceType: "163",
      serviceCategory: "40",
      specialty: "408454008",
      reason: "408454008",
      about: "Condition/condition-012",
      comment: "This appointment is relative analysis tests",
    },
  }),
  appointment({
    id: "012",
    role: "016",
    others: ["Organization/organization-900"],
    start: "2025-04-30T15:15",
    end: "2025-04-30T15:45",
    visit: {
      serviceType: "217",
      serviceCategory: "41",
      specialty: "394594003",
      reason: "422191005",
      about: "Organization/organization-900",
      comment: "This appointment is relative to a vision test and surgery",
    },
  }),
  appointment({
    id: "013",
    role: "023",
    others: ["Organization/organization-700"],
    start: "2025-10-28T11:15",
    end: "2025-10-28T11:30",
    visit: {
      serviceType: "166",
      serviceCategory: "26",
      specialty: "394916005",
      reason: "394915009",
      about: "Organization/organization-700",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "014",
    role: "008",
    others: ["Organization/organization-800"],
    start: "2025-02-05T12:15",
    end: "2025-02-05T12:45",
    visit: {
      serviceType: "158",
      serviceCategory: "26",
      specialty: "408480009",
      reason: "408480009",
      about: "Organization/organization-700",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "015",
    role: "004",
    others: ["Organization/organization-003"],
    start: "2025-11-30T12:15",
    end: "2025-11-30T12:45",
    visit: {
      serviceType: "129",
      serviceCategory: "17",
      specialty: "394802001",
      reason: "394802001",
      about: "Organization/organization-004",
      comment: "This appointment is relative to a general examination",
    },
  }),
  appointment({
    id: "016",
    role: "005",
    others: ["Organization/organization-004"],
    start: "2025-05-04T14:15:00Z",
    end: "2025-05-04T17:15:00Z",
    visit: {
      serviceType: "142",
      serviceCategory: "22",
      specialty: "394913002",
      reason: "394587001",
      about: "Organization/organization-004",
      comment: "This appointment is relative to psychiatric test and analysis",
    },
  }),
  appointment({
    id: "017",
    role: "006",
    others: ["Organization/organization-005"],
    start: "2025-12-15T10:05",
    end: "2025-12-15T10:20",
    visit: {
      serviceType: "188",
      serviceCategory: "28",
      specialty: "394586005",
      reason: "394586005",
      about: "Organization/organization-005",
      comment: "This appointment is relative to Gynecologic test",
    },
  }),
  appointment({
    id: "018",
    role: "009",
    others: ["Organization/organization-700"],
    start: "2024-12-15T10:05",
    end: "2024-12-15T10:45",
    status: "cancelled",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      about: "Organization/organization-700",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "019",
    role: "004",
    start: "2025-01-09T10:20",
    end: "2025-01-09T11:15",
    status: "cancelled",
  }),
  appointment({ id: "020", role: "020", start: "2025-01-09T10:20", end: "2025-01-09T11:15" }),
  appointment({ id: "021", role: "021", start: "2025-01-09T10:20", end: "2025-01-09T11:15" }),
  appointment({
    id: "022",
    role: "009",
    others: ["Organization/organization-700"],
    start: "2025-01-09T10:20",
    end: "2025-01-09T14:15",
    visit: {
      serviceType: "166",
      serviceCategory: "40",
      specialty: "408454008",
      reason: "394580004",
      about: "Organization/organization-700",
      comment: "This appointment is relative to analysis tests",
    },
  }),
  appointment({
    id: "023",
    role: "023",
    others: ["Organization/organization-800"],
    start: "2025-01-09T10:20",
    end: "2025-01-09T11:15",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      about: "Condition/condition-007",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "024",
    role: "018",
    others: ["Organization/organization-800"],
    start: "2025-01-09T10:20",
    end: "2025-01-09T11:15",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      about: "Condition/condition-007",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "025",
    role: "019",
    others: ["Organization/organization-700"],
    start: "2025-01-09T10:20",
    end: "2025-01-09T11:15",
    visit: {
      serviceType: "209",
      serviceCategory: "30",
      specialty: "394914008",
      reason: "408455009",
      about: "Organization/organization-700",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "026",
    role: "020",
    others: ["Organization/organization-902"],
    start: "2025-01-09T10:20",
    end: "2025-01-09T11:15",
    visit: {
      serviceType: "64",
      serviceCategory: "42",
      specialty: "394600006",
      reason: "394600006",
      about: "Organization/organization-902",
      comment: "This appointment is relative to Pharmacy prescription",
    },
  }),
  appointment({
    id: "027",
    role: "016",
    others: ["Organization/organization-901"],
    start: "2025-01-09T10:20",
    end: "2025-01-09T11:15",
    visit: {
      serviceType: "629",
      serviceCategory: "41",
      specialty: "394813003",
      reason: "422191005",
      about: "Organization/organization-901",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
  appointment({
    id: "028",
    role: "100",
    others: ["Organization/organization-901"],
    start: "2025-05-09T10:05",
    end: "2025-05-09T11:15",
    visit: {
      serviceType: "632",
      serviceCategory: "41",
      specialty: "422191005",
      reason: "394594003",
      about: "Condition/condition-007",
      comment: "This appointment is relative to imaging test and analysis",
    },
  }),
];
