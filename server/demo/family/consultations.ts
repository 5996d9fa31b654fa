/*
 * Builds the encounters in a demo patient's past, together with what was recorded during them.
 * Each builder takes an Owner, which supplies ids, references and dates, so one story can be
 * written under different ids. consultation makes the Encounter itself; malariaVisit, checkUps and
 * otherVisits call it with fixed details, and the first two add vital signs. Resources point at
 * one another by name, so a name used in a reference must match the one its target was built with.
 * visits.ts reuses the day formula and the count of the check-ups to lay its appointments on the
 * same days.
 */
import type { Encounter } from "fhir/r4";
import { FHIR_SYSTEM, SERVICE_REQUEST } from "#/fhir/constants";
import type { ResourceOf, StoredResource } from "../../storage";
import { coded, concept, snomed } from "../coded";
import { condition } from "./history";
import { vitalSigns } from "./measurements";
import { type Owner, role } from "./owner";

/**
 * The key serves as the code of both the reason and the type of an encounter. The two labels are
 * unpacked by position in consultation, reason first and type second, so their order matters.
 */
const KINDS = {
  "follow-up": ["Suivi", "Consultation de suivi"],
  emergency: ["Urgence", "Consultation urgente"],
  "check-up": ["Bilan", "Bilan de santé"],
} as const;

interface Visit {
  name: string;
  /**
   * Offset in days from today, negative for the past: -6 is six days ago.
   */
  day: number;
  doctor: string;
  kind: keyof typeof KINDS;
  complaint: string;
  note?: string;
  status?: Encounter["status"];
  diagnosis?: Encounter["diagnosis"];
}

/**
 * Turns one visit into an Encounter that starts at 09:00. Only a finished visit gets an end, at
 * 09:30; a cancelled one keeps its planned start and nothing more. Diagnosis and note are spread
 * in conditionally, so that a visit without them lacks the keys altogether instead of holding
 * undefined.
 */
export function consultation(
  { id, subject, days }: Owner,
  { name, day, doctor, kind, complaint, note, status = "finished", diagnosis }: Visit,
): ResourceOf<"Encounter"> {
  const [reason, type] = KINDS[kind];
  // Urgency follows from the kind alone: "emergency" gives the priority "Urgence", while
  // "follow-up" and "check-up" both give "Routine".
  const isUrgent = kind === "emergency";
  return {
    resourceType: "Encounter",
    id: id(name),
    status,
    class: {},
    subject,
    participant: [{ individual: role(doctor) }],
    type: [concept(kind, type)],
    priority: isUrgent ? concept("emergency", "Urgence") : concept("routine", "Routine"),
    reasonCode: [concept(kind, reason), { text: complaint }],
    period: { start: days.at(day, "09:00"), ...(status === "finished" && { end: days.at(day, "09:30") }) },
    ...(diagnosis && { diagnosis }),
    ...(note && { extension: [{ url: "additional-info", valueString: note }] }),
  };
}

/**
 * A finding in words from the malaria visit. The encounter and the day are fixed here and not
 * passed in, so this helper can't serve another visit as it stands. The name is used twice: with
 * the owner's suffix as the id, and without it as the local code of the examination.
 */
const examination = (
  { id, subject, to, days }: Owner,
  name: string,
  title: string,
  finding: string,
): ResourceOf<"Observation"> => ({
  resourceType: "Observation",
  id: id(name),
  status: "final",
  category: [concept("exam", "Exam", FHIR_SYSTEM.OBSERVATION_CATEGORY)],
  code: concept(name, title, FHIR_SYSTEM.TALVO_LOCAL),
  subject,
  encounter: to("Encounter", "encounter-001"),
  effectiveDateTime: days.at(-6, "09:15"),
  issued: days.at(-6, "09:15"),
  valueString: finding,
});

/**
 * The part that the orders of the malaria visit share. It has no status or code, so whoever
 * spreads it must add them. The literals are marked const because no return type is declared, and
 * they would otherwise widen to string and no longer fit a resource type.
 */
const request = (owner: Owner, name: string, category: string, title: string) => ({
  resourceType: "ServiceRequest" as const,
  id: owner.id(name),
  intent: "order" as const,
  category: [snomed(category, title)],
  subject: owner.subject,
  encounter: owner.to("Encounter", "encounter-001"),
  requester: role("004"),
  authoredOn: owner.days.at(-6, "09:25"),
  reasonReference: [owner.to("Condition", "condition-malaria")],
});

/** A visit in which everything that a consultation can hold was written down. */
export const malariaVisit = (owner: Owner): StoredResource[] => {
  // This name and the day below are repeated as literals in examination and request, and tests.ts
  // and treatments.ts refer to the same encounter. Change them together, or the references and
  // dates drift apart.
  const visit = "encounter-001";
  const day = -6;
  // The times tell the visit in order: start at 09:00, vital signs at 09:10, examination at 09:15,
  // conditions at 09:20, orders at 09:25, end at 09:30. The drip runs from 09:40 to 11:00, after
  // the consultation has closed. The name "condition-malaria" must stay as it is, since the
  // encounter's diagnosis and the reason of both orders point to it.
  return [
    consultation(owner, {
      name: visit,
      day,
      doctor: "004",
      kind: "emergency",
      complaint: "Fièvre et frissons depuis deux jours, avec des vomissements",
      note: "Revenir aussitôt si la fièvre dure plus de trois jours.",
      diagnosis: [
        {
          condition: { ...owner.to("Condition", "condition-malaria"), display: "Paludisme simple" },
          use: concept("DD", "Discharge diagnosis"),
        },
      ],
    }),
    ...vitalSigns(owner, {
      visit,
      day,
      temperature: 38.9,
      pulse: 104,
      pressure: [128, 82],
      saturation: 98,
      weight: 66.5,
      height: 165,
    }),
    condition(owner, {
      name: "condition-fever",
      code: coded("dx-fievre"),
      category: "problem-list-item",
      day,
      visit,
      onset: "Il y a deux jours",
      isOver: true,
    }),
    condition(owner, {
      name: "condition-vomiting",
      code: coded("dx-vomissements"),
      category: "symptom",
      day,
      visit,
      isOver: true,
    }),
    condition(owner, {
      name: "condition-headache",
      code: coded("dx-cephalee"),
      category: "symptom",
      day,
      visit,
      isOver: true,
    }),
    condition(owner, {
      name: "condition-malaria",
      code: coded("dx-paludisme-simple"),
      category: "encounter-diagnosis",
      day,
      visit,
      more: {
        extension: [
          { url: "diagnosis-use", valueCodeableConcept: concept("DD", "Discharge diagnosis") },
          { url: "diagnosis-rank", valuePositiveInt: 1 },
        ],
      },
    }),
    examination(owner, "exam-abdomen", "Examen de l’abdomen", "Abdomen souple, rate non palpable."),
    examination(owner, "exam-neck", "Recherche d’une raideur de la nuque", "Nuque souple."),
    {
      ...request(owner, "servicerequest-hospital", SERVICE_REQUEST.HOSPITALIZATION, "Hospitalisation"),
      status: "completed",
      code: coded("proc-hospitalisation-urgente-48-heures"),
      patientInstruction: "Surveillance jusqu’à l’arrêt des vomissements.",
    },
    {
      ...request(owner, "servicerequest-referral", SERVICE_REQUEST.SPECIALIST_REFERRAL, "Orientation"),
      status: "active",
      code: concept("3457005", "Orientation vers un spécialiste"),
      performer: [role("015")],
      patientInstruction: "Apportez vos ordonnances et les mesures de tension faites à la maison.",
      extension: [{ url: "specialty", valueCodeableConcept: concept("394579002", "Cardiology") }],
    },
    {
      resourceType: "Procedure",
      id: owner.id("procedure-drip"),
      status: "completed",
      subject: owner.subject,
      encounter: owner.to("Encounter", visit),
      code: coded("proc-perfusion-intraveineuse"),
      performedPeriod: { start: owner.days.at(day, "09:40"), end: owner.days.at(day, "11:00") },
    },
  ];
};

/** The way from a high blood pressure to a good one: systolic, diastolic and weight, month by month. */
const CHECK_UPS: [systolic: number, diastolic: number, weight: number][] = [
  [132, 84, 67],
  [134, 84, 67.4],
  [136, 86, 68.1],
  [135, 88, 68.8],
  [140, 88, 69.5],
  [142, 90, 70.2],
  [146, 92, 70.6],
  [148, 94, 71],
  [152, 96, 71.3],
  [158, 98, 71.5],
];

/** Days between today and the check-up of that many months ago. */
export const checkUpDay = (index: number) => -36 - 30 * index;
/**
 * Lets visits.ts create one appointment per check-up without seeing the table, so that adding a
 * row there extends both.
 */
export const CHECK_UP_COUNT = CHECK_UPS.length;
/**
 * Numbering starts at 10, which keeps clear of encounter-001 to encounter-003: index 0 gives
 * "encounter-010" and index 9 gives "encounter-019".
 */
export const checkUpName = (index: number) => `encounter-${String(index + 10).padStart(3, "0")}`;

/**
 * Row 0 is the latest check-up, 36 days ago, and row 9 the oldest, 306 days ago, so the pressure
 * falls from 158/98 to 132/84 as time moves forward. Each row yields three resources: the
 * encounter, a weight and a pressure panel.
 */
export const checkUps = (owner: Owner): StoredResource[] =>
  CHECK_UPS.flatMap(([systolic, diastolic, weight], index) => {
    const visit = { name: checkUpName(index), day: checkUpDay(index) };
    return [
      consultation(owner, {
        ...visit,
        doctor: "004",
        kind: "follow-up",
        complaint: "Contrôle de la tension artérielle",
      }),
      ...vitalSigns(owner, { visit: visit.name, day: visit.day, pressure: [systolic, diastolic], weight }),
    ];
  });

/**
 * Visits without measurements. The glasses in treatments.ts refer to encounter-002 and repeat its
 * day and doctor, so those three values have to agree. The cancelled screening overrides the
 * default status and therefore has no end.
 */
export const otherVisits = (owner: Owner) => [
  consultation(owner, {
    name: "encounter-002",
    day: -20,
    doctor: "100",
    kind: "check-up",
    complaint: "Vision floue en lisant, surtout le soir",
    note: "Contrôle de la vue dans un an.",
  }),
  consultation(owner, {
    name: "encounter-003",
    day: -52,
    doctor: "006",
    kind: "check-up",
    complaint: "Dépistage du cancer du col de l’utérus",
    status: "cancelled",
  }),
];
