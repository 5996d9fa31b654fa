/*
 * Builds the medicine orders of the demo patient, what was handed out for them, and a prescription
 * for glasses. Each entry of the table goes through medicationRequest, which takes the dosage from
 * dosageOf and the dispense from dispenseOf. A dispense is either a resource of its own or
 * contained in the order, depending on the order's status. Ids are built from the entry's number,
 * so numbers must be unique.
 */
import type { Dosage, Extension, MedicationRequest } from "fhir/r4";
import type { ResourceOf, StoredResource } from "../../storage";
import { coded, concept, snomed } from "../coded";
import { type Owner, role } from "./owner";
import { assignedTo } from "./testOrder";

interface Treatment {
  number: string;
  /** Id in the catalogue of medicines. */
  medicine: string;
  /**
   * Shown only in the text of the order's medication. The dispense and the "generic" extension
   * name the medicine without it.
   */
  strength: string;
  day: number;
  perDay: number;
  /**
   * Length of the treatment in days. It is not the calendar of the same name on the owner, though
   * both are used side by side below.
   */
  days: number;
  instruction: string;
  isIfNeeded?: boolean;
  status?: MedicationRequest["status"];
  workflow?: string;
  pharmacy?: string;
  visit?: string;
  /**
   * On its own this flag says only that a dispense exists; together with the status it decides
   * where the dispense is put.
   */
  isHandedOut?: boolean;
}

/** One in each state that an order can be in. */
const TREATMENTS: Treatment[] = [
  {
    number: "001",
    medicine: "med-amlodipine",
    strength: "5 mg",
    day: -36,
    perDay: 1,
    days: 90,
    instruction: "Prenez le comprimé chaque matin, à la même heure.",
    workflow: "in-progress",
    pharmacy: "208",
    isHandedOut: true,
  },
  {
    number: "002",
    medicine: "med-artemether-lumefantrine",
    strength: "80/480 mg",
    day: -6,
    perDay: 2,
    days: 3,
    instruction: "Prenez chaque comprimé avec un repas, même quand la fièvre est tombée.",
    status: "completed",
    pharmacy: "208",
    visit: "encounter-001",
    isHandedOut: true,
  },
  {
    number: "003",
    medicine: "med-paracetamol",
    strength: "500 mg",
    day: -6,
    perDay: 3,
    days: 5,
    instruction: "Seulement en cas de fièvre ou de douleur.",
    isIfNeeded: true,
    workflow: "accepted",
    pharmacy: "208",
    visit: "encounter-001",
  },
  {
    number: "004",
    medicine: "med-fer-acide-folique",
    strength: "200 mg/0,4 mg",
    day: -5,
    perDay: 1,
    days: 60,
    instruction: "Prenez le comprimé avec un jus de fruit, sans thé ni café.",
  },
  {
    number: "005",
    medicine: "med-omeprazole",
    strength: "20 mg",
    day: -66,
    perDay: 1,
    days: 28,
    instruction: "Prenez la gélule le matin, avant de manger.",
    workflow: "on-hold",
    pharmacy: "110",
  },
  {
    number: "006",
    medicine: "med-ibuprofene",
    strength: "400 mg",
    day: -96,
    perDay: 2,
    days: 5,
    instruction: "Prenez le comprimé pendant le repas.",
    status: "cancelled",
  },
  {
    number: "007",
    medicine: "med-amoxicilline",
    strength: "500 mg",
    day: -126,
    perDay: 3,
    days: 7,
    instruction: "Ne prenez pas ce médicament : vous êtes allergique à la pénicilline.",
    status: "entered-in-error",
  },
];

const ORAL = snomed("26643006", "Voie orale");

/**
 * Describes one tablet, perDay times a day, for the given number of days. The quantities below
 * multiply perDay by days and so rely on the dose being one: changing it here would make them
 * wrong.
 */
const dosageOf = ({ perDay, days, instruction, isIfNeeded }: Treatment): Dosage => ({
  sequence: 1,
  patientInstruction: instruction,
  ...(isIfNeeded && { asNeededBoolean: true }),
  route: ORAL,
  timing: { repeat: { frequency: perDay, period: 1, periodUnit: "d", duration: days, durationUnit: "d" } },
  doseAndRate: [{ doseQuantity: { value: 1, unit: "tablet", code: "{tbl}" } }],
});

/**
 * Records the whole treatment as handed out at once, at noon on the day of the order: 2 a day for
 * 3 days makes 6. The dispense is itself completed, whatever the status of the order, and refers
 * back to it by number.
 */
function dispenseOf(owner: Owner, treatment: Treatment): ResourceOf<"MedicationDispense"> {
  const { number, medicine, day, perDay, days } = treatment;
  return {
    resourceType: "MedicationDispense",
    id: owner.id(`medicationdispense-${number}`),
    status: "completed",
    medicationCodeableConcept: coded(medicine),
    subject: owner.subject,
    performer: [{ actor: role("004") }],
    authorizingPrescription: [owner.to("MedicationRequest", `medicationrequest-${number}`)],
    quantity: { value: perDay * days, unit: "comprimés" },
    whenHandedOver: owner.days.at(day, "12:00"),
    dosageInstruction: [dosageOf(treatment)],
  };
}

function medicationRequest(owner: Owner, treatment: Treatment): StoredResource[] {
  // The default is applied here, before the status is compared below, so an entry without a status
  // counts as active.
  const { number, medicine, strength, day, perDay, days, status = "active", workflow } = treatment;
  const { pharmacy, visit, isHandedOut } = treatment;
  const medication = coded(medicine);
  // Built for every treatment, but it reaches the output only if the medicine was handed out.
  const dispense = dispenseOf(owner, treatment);
  // While a treatment goes on, what was handed out stands within it.
  const isSeparate = isHandedOut && status === "completed";
  // The quantity follows the same product as the dispense, so the two agree: 1 a day for 90 days
  // gives 90. The "dispenses" link is added only when the dispense is a resource of its own.
  const extension: Extension[] = [
    { url: "generic", valueCodeableConcept: medication },
    { url: "quantity", valuePositiveInt: perDay * days },
    ...(workflow ? [{ url: "status", valueCode: workflow }] : []),
    ...(pharmacy ? [assignedTo(pharmacy, true)] : []),
    { url: "coverage", valueReference: owner.to("Coverage", "coverage-001") },
    ...(isSeparate
      ? [
          {
            url: "dispenses",
            extension: [
              {
                url: "dispense",
                valueReference: owner.to("MedicationDispense", `medicationdispense-${number}`),
              },
            ],
          },
        ]
      : []),
  ];
  // Treatment 002 is completed and handed out, so its dispense comes first as a separate resource.
  // Treatment 001 is handed out but still active, so its dispense goes into contained. The other
  // five show none.
  return [
    ...(isSeparate ? [dispense] : []),
    {
      resourceType: "MedicationRequest",
      id: owner.id(`medicationrequest-${number}`),
      status,
      intent: "order",
      priority: "routine",
      medicationCodeableConcept: { ...medication, text: `${medication.text} ${strength}` },
      subject: owner.subject,
      ...(visit && { encounter: owner.to("Encounter", visit) }),
      authoredOn: owner.days.at(day, "09:25"),
      requester: role("004"),
      dosageInstruction: [dosageOf(treatment)],
      extension,
      ...(isHandedOut && !isSeparate && { contained: [dispense] }),
    },
  ];
}

/**
 * The reading addition is the same for both eyes and therefore fixed at 1; sphere, cylinder and
 * axis differ from eye to eye.
 */
const lens = (eye: "left" | "right", sphere: number, cylinder: number, axis: number) => ({
  eye,
  product: concept("lens", "Verre"),
  sphere,
  cylinder,
  axis,
  add: 1,
});

/**
 * Belongs to encounter-002: the day, -20, and the prescriber, 100, repeat those of that visit in
 * consultations.ts and must change with them. It is written at 09:25, before the visit ends at
 * 09:30.
 */
const glasses = (owner: Owner): ResourceOf<"VisionPrescription"> => ({
  resourceType: "VisionPrescription",
  id: owner.id("visionprescription-001"),
  status: "active",
  created: owner.days.at(-20, "09:25"),
  dateWritten: owner.days.at(-20, "09:25"),
  patient: owner.subject,
  encounter: owner.to("Encounter", "encounter-002"),
  prescriber: role("100"),
  lensSpecification: [lens("right", -0.75, -0.25, 90), lens("left", -1, -0.5, 85)],
  extension: [{ url: "note", valueString: "À porter pour lire et devant un écran." }],
});

/**
 * Yields nine resources: seven orders, the one separate dispense and the glasses.
 */
export const treatments = (owner: Owner): StoredResource[] => [
  ...TREATMENTS.flatMap((treatment) => medicationRequest(owner, treatment)),
  glasses(owner),
];
