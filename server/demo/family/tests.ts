/*
 * Lists the tests ordered for the demo patient and expands each into its resources through
 * testOrder. The list is plain data: an entry with a report also yields observations and a report,
 * and one without yields the order alone. Entries that name a visit lie on day -6, the day of
 * encounter-001, and the two must stay together. Numbers have to be unique, because the ids are
 * built from them.
 */
import type { StoredResource } from "../../storage";
import type { Owner } from "./owner";
import { type Test, testOrder } from "./testOrder";

/**
 * Given as the seen value of the blood smear, which makes testOrder write a coded finding with a
 * note instead of a quantity with a range.
 */
const PRESENT = "52101004";

/** One in each state that an order can be in. */
const TESTS: Test[] = [
  {
    number: "001",
    code: "lab-goutte-epaisse-recherche-de-plasmodium",
    day: -6,
    status: "completed",
    laboratory: "012",
    instruction: "Il n’est pas nécessaire d’être à jeun.",
    visit: "encounter-001",
    report: {
      results: [
        {
          code: "lab-goutte-epaisse-recherche-de-plasmodium",
          seen: PRESENT,
          note: "Plasmodium falciparum, peu de parasites",
        },
      ],
      conclusion: "Le prélèvement montre un paludisme. Le traitement prescrit convient.",
      finding: "dx-paludisme-simple",
    },
  },
  {
    number: "002",
    code: "lab-numeration-formule-sanguine-nfs",
    day: -6,
    status: "completed",
    laboratory: "012",
    instruction: "Il n’est pas nécessaire d’être à jeun.",
    visit: "encounter-001",
    report: {
      results: [
        { code: "lab-hemoglobine", value: 11.2, unit: "g/dL", low: 12, high: 16 },
        { code: "lab-globules-blancs", value: 6.8, unit: "10*3/uL", low: 4, high: 10 },
        { code: "lab-plaquettes", value: 178, unit: "10*3/uL", low: 150, high: 400 },
      ],
      conclusion: "Légère anémie. Le reste est normal.",
      finding: "dx-anemie",
    },
  },
  {
    number: "003",
    code: "proc-radiographie-du-thorax",
    day: -36,
    isImaging: true,
    status: "completed",
    laboratory: "001",
    instruction: "Enlevez colliers et bijoux avant l’examen.",
    report: { results: [], conclusion: "Les poumons et le cœur sont normaux." },
  },
  {
    number: "004",
    code: "lab-glycemie-a-jeun",
    day: -6,
    instruction: "Venez le matin sans avoir mangé ; vous pouvez boire de l’eau.",
    visit: "encounter-001",
  },
  {
    number: "005",
    code: "lab-bilan-lipidique",
    day: -7,
    workflow: "in-progress",
    laboratory: "006",
    instruction: "Ne mangez rien pendant les douze heures qui précèdent.",
  },
  {
    number: "006",
    code: "proc-echographie-abdominale",
    day: -6,
    isImaging: true,
    workflow: "accepted",
    laboratory: "001",
    instruction: "Buvez un demi-litre d’eau une heure avant l’examen.",
    visit: "encounter-001",
  },
  {
    number: "007",
    code: "lab-creatinine",
    day: -66,
    workflow: "on-hold",
    laboratory: "012",
    instruction: "Il n’est pas nécessaire d’être à jeun.",
  },
  {
    number: "008",
    code: "lab-examen-cytobacteriologique-des-urines-ecbu",
    day: -96,
    status: "revoked",
    workflow: "cancelled",
    instruction: "Recueillez les urines du matin dans le flacon stérile.",
  },
  {
    number: "009",
    code: "proc-electrocardiogramme",
    day: -6,
    isImaging: true,
    instruction: "Aucune préparation n’est nécessaire.",
  },
];

/**
 * The nine tests give sixteen resources. Test 001 has one result and gives three: observation,
 * report and order. Test 002 has three results and gives five. Test 003 has a conclusion but no
 * single results, so it gives a report and an order, and the other six give one order each.
 */
export const tests = (owner: Owner): StoredResource[] => TESTS.flatMap((test) => testOrder(owner, test));
