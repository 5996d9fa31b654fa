/*
 * Assembles one malaria order set and exports it as a one-element array. Imported helpers build
 * the contained prescriptions, medicines and substances, and the plan's nested action adds the
 * treatment choices as text. The contained entries are tied together by ids written out by hand:
 * QuininePrescription names QuinineMedication, which in turn names QuinineSubstance. Renaming an
 * id therefore means changing it both where the entry is created and where the entry before it
 * mentions it.
 */
import type { PlanDefinition } from "fhir/r4";
import { GENERAL_ORDER_SET } from "./generalOrderSet";
import {
  byAge,
  DOSING,
  type Json,
  medication,
  medicationsAction,
  oralDosage,
  PUBLICATION,
  prescription,
  QUININE_DOSAGE,
  substance,
} from "./malariaMedicines";

/** Each prescription is followed by its medicine, and the medicine by its substance. */
const CONTAINED: Json = [
  prescription(
    "artemisineLumefantrine70Prescription",
    "artemisineLumefantrine70Medication",
    byAge(
      oralDosage(
        {
          child:
            "Twice a day for three days, tablets of child strength by weight: one from 5 kg, two from 15 kg, three from 25 kg.",
        },
        [2, 3, "d"],
        6,
      ),
      oralDosage({ text: DOSING.artemetherAdult }, [2, 1, "d"], 6),
    ),
  ),
  medication("artemisineLumefantrine70Medication", ["866426", "Artemisine Lumefantrine 25"], {
    substance: "artemisineLumefantrine70Substance",
    mg: 70,
    tablets: 1,
  }),
  substance("artemisineLumefantrine70Substance", ["6918", "Artemisine"]),
  prescription(
    "mefloquinehydrochloride250Prescription",
    "mefloquinehydrochloride250Medication",
    byAge(
      oralDosage(
        { child: "Half a tablet to one tablet by weight, once a week for four weeks." },
        [1, 4, "w"],
        4,
      ),
      oralDosage({ text: "Take one tablet by mouth once a week." }, [1, 4, "w"], 4),
    ),
  ),
  medication("mefloquinehydrochloride250Medication", ["866435", "Mefloquine Hydrochloride250 250 MG"], {
    substance: "mefloquinehydrochloride250Substance",
    mg: 250,
    tablets: 4,
  }),
  substance("mefloquinehydrochloride250Substance", ["6918", "mefloquinehydrochloride"]),
  prescription("QuininePrescription", "QuinineMedication", QUININE_DOSAGE),
  medication("QuinineMedication", ["316365", "Quinine 300 MG"], {
    substance: "QuinineSubstance",
    mg: 300,
    tablets: 42,
  }),
  substance("QuinineSubstance", ["4917", "Quinine"]),
];

/**
 * Order matters around the spreads. A key in PUBLICATION replaces the same key written above it,
 * such as version, while the fields below it, such as date, win over it. In the same way, a
 * language key in GENERAL_ORDER_SET would replace text/cql. The object has no PlanDefinition
 * annotation and is exported through a cast by way of unknown, so the compiler does not report a
 * misspelt or missing field here.
 */
const MALARIA = {
  resourceType: "PlanDefinition",
  id: "order-set-malaria",
  contained: CONTAINED,
  url: "https://talvo.example",
  identifier: [],
  version: "0.1",
  name: "Talvo-Analytics Medicine Software Entreprise ",
  ...PUBLICATION,
  date: "2017-08-29",
  author: [{ name: "Prof. Aloys Mvondo" }],
  relatedArtifact: [],
  library: [],
  action: [
    {
      action: [
        medicationsAction(
          {
            artemether:
              "Artemether-lumefantrine: adults one tablet of adult strength every 12 hours for three days. Children from 5 kg take tablets of child strength by weight, at the same times.",
            mefloquine: "Mefloquine: 750 mg as a first dose, then 500 mg after 6 to 12 hours.",
            chloroquine:
              "Chloroquine, only where the parasite is known to respond to it: 600 mg at once, 300 mg after 6 hours, 300 mg after 24 hours and 300 mg after 48 hours.",
          },
          "all-or-none",
          { path: "patient", expression: { language: "text/cql", ...GENERAL_ORDER_SET } },
        ),
      ],
    },
  ],
};

/** Dosages by age and the order set inside a rule have no place in the standard's types. */
export const PLAN_DEFINITIONS = [MALARIA] as unknown as PlanDefinition[];
