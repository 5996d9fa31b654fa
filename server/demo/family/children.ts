/*
 * Builds the records of the demo's children. A table holds what differs between them, and
 * childRecord turns each row into a patient, one past visit with its findings, vaccines, the next
 * appointment and the insurance. The row's number is spread over days, hours and identifiers,
 * which keeps the children's records apart.
 */
import type { ResourceOf, StoredResource } from "../../storage";
import { coded } from "../coded";
import type { DemoDays } from "../days";
import { consultation } from "./consultations";
import { condition, immunization } from "./history";
import { vitalSigns } from "./measurements";
import { ownerOf, role } from "./owner";
import { testOrder } from "./testOrder";
import { appointment, coverage } from "./visits";

interface Child {
  /**
   * Drives more than the ids: it also sets the day of the past visit and the day and hour of the
   * next, so it must be unique and consist of digits.
   */
  number: string;
  given: string[];
  gender: "female" | "male";
  age: number;
  /**
   * Month and day; with the age it gives a birth date that fits the demo's first day, whether or
   * not this year's birthday has passed.
   */
  birthday: string;
  weight: number;
  height: number;
  complaint: string;
  /**
   * Id of a catalogue entry; coded throws when there is none.
   */
  diagnosis: string;
  /** CVX code → what the vaccine protects from. */
  vaccines: [code: string, display: string][];
}

const CHILDREN: Child[] = [
  {
    number: "002",
    given: ["Grace", "Divine"],
    gender: "female",
    age: 13,
    birthday: "03-14",
    weight: 46,
    height: 156,
    complaint: "Mal de gorge depuis trois jours",
    diagnosis: "dx-angine",
    vaccines: [["137", "Papillomavirus"]],
  },
  {
    number: "003",
    given: ["Yannick", "Steve"],
    gender: "male",
    age: 8,
    birthday: "08-02",
    weight: 26,
    height: 128,
    complaint: "Toux la nuit et après le sport",
    diagnosis: "dx-asthme",
    vaccines: [["37", "Yellow fever"]],
  },
  {
    number: "004",
    given: ["Maëlle"],
    gender: "female",
    age: 2,
    birthday: "11-21",
    weight: 11.8,
    height: 86,
    complaint: "Diarrhée depuis hier",
    diagnosis: "dx-gastro-enterite-aigue",
    vaccines: [
      ["19", "BCG"],
      ["102", "DTP-Hib-Hep B"],
      ["37", "Yellow fever"],
    ],
  },
];

function childRecord(child: Child, days: DemoDays): StoredResource[] {
  const { number, given, gender, age, birthday, weight, height, complaint, diagnosis, vaccines } = child;
  const patient: ResourceOf<"Patient"> = {
    resourceType: "Patient",
    id: `patient-${number}`,
    active: true,
    identifier: [{ value: `20250101-${number}` }],
    name: [{ use: "official", family: "ESSOMBA", given }],
    gender,
    birthDate: days.bornAt(age, birthday),
    generalPractitioner: [role("101")],
    address: [{ type: "physical", use: "home", district: "Bastos", city: "Yaoundé", country: "CM" }],
    extension: [{ url: "relationship", valueString: "child" }],
  };
  // Names such as encounter-001 repeat from child to child, so the suffix is what sets them apart.
  const owner = ownerOf(patient.id, days, `-child-${number}`);
  const visit = "encounter-001";
  // Child 002 was seen 12 days before the demo's start and child 004 14 days before, so doctor 101
  // has one of them a day.
  const day = -10 - Number(number);
  // The next visits start at 09:00, 10:00 and 11:00; even when nextOpen moves them to the same
  // Monday, the shared doctor sees them at different hours. Vaccines go back 60 days each, from
  // day -200.
  return [
    patient,
    consultation(owner, { name: visit, day, doctor: "101", kind: "check-up", complaint }),
    ...vitalSigns(owner, { visit, day, weight, height, temperature: 37.4 }),
    condition(owner, {
      name: "condition-001",
      code: coded(diagnosis),
      category: "encounter-diagnosis",
      day,
      visit,
    }),
    ...vaccines.map(([code, display], index) =>
      immunization(owner, { name: `immunization-${index + 1}`, code, display, day: -200 - 60 * index }),
    ),
    ...testOrder(owner, {
      number: "001",
      code: "lab-hemoglobine",
      day,
      status: "completed",
      laboratory: "012",
      visit,
      instruction: "Il n’est pas nécessaire d’être à jeun.",
      report: {
        results: [{ code: "lab-hemoglobine", value: 12.4, unit: "g/dL", low: 11.5, high: 15.5 }],
        conclusion: "Le résultat est normal.",
      },
    }),
    appointment(owner, {
      name: "upcoming-1",
      start: days.nextOpen(4 + Number(number), `${String(7 + Number(number)).padStart(2, "0")}:00`),
      doctor: "101",
      reason: "Visite de contrôle",
      status: "booked",
    }),
    coverage(owner, {
      name: "coverage-001",
      number: `SAH-2024-0018${number.slice(-1)}`,
      insurer: "027",
      from: -300,
      to: 430,
    }),
  ];
}

export const childRecords = (days: DemoDays) => CHILDREN.flatMap((child) => childRecord(child, days));
