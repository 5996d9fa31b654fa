/*
 * Assembles one PlanDefinition that carries its own parts. The resources in CONTAINED are the
 * targets of the "#" references in the library and the actions, and TEXTS and PUBLICATION feed
 * both the structured fields and the HTML narrative. The constants build on each other when the
 * module loads, so each must stand above the ones that read it.
 */
import {
  byAge,
  cql,
  DOSING,
  dynamicValue,
  type Json,
  medication,
  medicationsAction,
  oralDosage,
  PUBLICATION,
  prescription,
  QUININE_DOSAGE,
  substance,
} from "./malariaMedicines";

/**
 * One address serves as the plan's own url and as the url of both related artifacts, so a change
 * here reaches all three.
 */
const MAKER = "https://talvo.example/";
/**
 * Each medication() and substance() call below gets this same element name as its last argument.
 */
const ELEMENT = "medicationCodeableConcept";

/**
 * Ids here are plain strings that the compiler doesn't match up, so renaming one means changing
 * its users too. The actions point at referralToGeneralConsult, CollectReferralReason and
 * GeneralConsultationGoal with a leading "#". The medicines form a chain:
 * mefloquinehydrochloride50Prescription names artemisineLumefantrine50Medication, which names
 * artemisineLumefantrine50Substance. In the referral, _event is FHIR's way to put an extension on
 * a primitive that has no value of its own, so the time comes from the expression Now().
 */
const CONTAINED: Json = [
  {
    resourceType: "Library",
    id: "General-TalvoPain-logic",
    status: "active",
    type: {
      coding: [
        {
          system: "http://terminology.hl7.org/CodeSystem/library-type",
          code: "logic-library",
          display: "Logic Library",
        },
      ],
    },
    description: "Placeholder library",
  },
  {
    resourceType: "ActivityDefinition",
    id: "referralToGeneralConsult",
    status: "draft",
    description: "The patient may also be seen by telephone, by video or at home.",
    kind: "ServiceRequest",
    timingTiming: {
      _event: [
        {
          extension: [
            { url: "http://hl7.org/fhir/StructureDefinition/cqf-expression", valueExpression: cql("Now()") },
          ],
        },
      ],
    },
    participant: [{ type: "practitioner" }],
  },
  prescription(
    "artemisineLumefantrine70Prescription",
    "artemisineLumefantrine70Medication",
    byAge(
      oralDosage(
        {
          child: "Half a tablet of adult strength for a child of 15 to 24 kg, twice a day for three days.",
        },
        [2, 3, "d"],
        1,
      ),
      oralDosage({ text: DOSING.artemetherAdult }, [2, 1, "d"], 1),
    ),
  ),
  medication(
    "artemisineLumefantrine70Medication",
    ["866426", "Artemisine  Lumefantrine 70 MG"],
    { substance: "artemisineLumefantrine70Substance", mg: 70, tablets: 1 },
    ELEMENT,
  ),
  substance("artemisineLumefantrine70Substance", ["6918", "Metoprolol"], ELEMENT),
  prescription("mefloquinehydrochloride50Prescription", "artemisineLumefantrine50Medication", {
    dosage: [oralDosage({ text: "Take one tablet by mouth twice a day." }, [2, 1, "d"], 1)],
  }),
  medication(
    "artemisineLumefantrine50Medication",
    ["866435", "Metoprolol Tartrate 50 MG"],
    { substance: "artemisineLumefantrine50Substance", mg: 50, tablets: 1 },
    ELEMENT,
  ),
  substance("artemisineLumefantrine50Substance", ["6918", "Artemisine"], ELEMENT),
  prescription("QuininePrescription", "QuinineMedication", QUININE_DOSAGE),
  medication(
    "QuinineMedication",
    ["316365", "Quinine 0.4 MG"],
    { substance: "QuinineSubstance", mg: 0.4, tablets: 1 },
    ELEMENT,
  ),
  substance("QuinineSubstance", ["4917", "Quinine"], ELEMENT),
  {
    resourceType: "Questionnaire",
    id: "CollectReferralReason",
    status: "draft",
    item: [
      {
        linkId: "1",
        text: "Why is the patient referred?",
        type: "choice",
        required: true,
        repeats: true,
        answerValueSet: "#GeneralReferralReasonValues",
      },
    ],
  },
  {
    resourceType: "Questionnaire",
    id: "GeneralConsultationGoal",
    status: "draft",
    item: [{ linkId: "2", text: "What should the consultation achieve?", type: "string" }],
  },
];

/**
 * The definition gives the fixed part of the referral, and each dynamicValue pairs an element path
 * with the expression that fills it, as subject with the Patient of the logic library. In the
 * specialty expression the single quotes mark CQL strings and the escaped double quotes mark CQL
 * names, so the two kinds can't be swapped.
 */
const REFERRAL: Json = {
  textEquivalent: "Refer the patient to a general consultation in the Talvo-Analytics network",
  definitionCanonical: "#referralToGeneralConsult",
  dynamicValue: [
    dynamicValue("timing.event", "Now()"),
    dynamicValue(
      "specialty",
      "Code '261QM0850X' from \"MedicatonTalvoPainLogic\".\"NUCC Provider Taxonomy\" display 'Adult Mental Health'",
    ),
    dynamicValue("2025-02-03", "MedicatonTalvoPainLogic.ServiceRequestFulfillmentTime"),
    dynamicValue("subject", "MedicatonTalvoPainLogic.Patient"),
    dynamicValue("requester.agent", "MedicatonTalvoPainLogic.Practitioner"),
    dynamicValue("reasonCode", "MedicatonTalvoPainLogic.GeneralReferralReason"),
    dynamicValue("reasonReference", "MedicatonTalvoPainLogic.RiskAssessment"),
  ],
};

/**
 * The narrative reads these by key and medicationsAction() gets the whole object, so one edit
 * changes both places. The quinine row takes its text from DOSING instead.
 */
const TEXTS = {
  artemether: "Artemether-lumefantrine: adults one tablet of adult strength every 12 hours for three days",
  mefloquine: "Mefloquine: 750 mg, then 500 mg after 6 to 12 hours",
  chloroquine: "Chloroquine, only where it still works: 600 mg at once, then 300 mg after 6, 24 and 48 hours",
};

/**
 * Cells go in as they are, which lets the headings carry bold tags, so plain text must have its
 * special characters escaped beforehand. The join with nothing between matters: an array put
 * straight into a template string would show commas. row("a", "b") gives one tr with two td cells.
 */
const row = (...cells: string[]) => `<tr>${cells.map((cell) => `<td>${cell}</td>`).join("")}</tr>`;

/**
 * Two tables: the plan's metadata, then its actions by group. Title, status, publisher,
 * description and usage follow PUBLICATION, but the id, the date, the library and the group names
 * are typed here and again in the resource, so they must be changed in both places.
 */
const NARRATIVE = `<div xmlns="http://www.w3.org/1999/xhtml"><table class="grid dict">${[
  row("<b>Id</b>", "example-General-os"),
  row("<b>Title</b>", PUBLICATION.title),
  row("<b>Type</b>", "Order Set"),
  row("<b>Status</b>", PUBLICATION.status),
  row("<b>Date</b>", "2022-01-25"),
  row("<b>Publisher</b>", PUBLICATION.publisher),
  row("<b>Description</b>", PUBLICATION.description),
  row("<b>Usage</b>", PUBLICATION.usage),
  row("<b>Library</b>", "General-TalvoPain-logic"),
].join("")}</table><h2>Actions</h2><table class="grid">${[
  row("<b>Group</b>", "<b>Action</b>"),
  row("Consults and Referrals", "Refer the patient to a general consultation"),
  row("Consults and Referrals", "Reason for referral"),
  row("Consults and Referrals", "Goal of the consultation"),
  row("Medications", TEXTS.artemether),
  row("Medications", TEXTS.mefloquine),
  row("Medications", TEXTS.chloroquine),
  row("Medications", DOSING.quinine),
].join("")}</table></div>`;

/** An older order set that a rule of the malaria one carries along. Nothing expands it. */
export const GENERAL_ORDER_SET: { [key: string]: Json } = {
  resourceType: "PlanDefinition",
  id: "example-General-os",
  text: { status: "generated", div: NARRATIVE },
  contained: CONTAINED,
  url: MAKER,
  identifier: [
    {
      use: "official",
      system: "urn:example:health-agency:knowledge-artifact",
      value: "0b9f2c64-7d1e-4c85-a3f6-5e8d21c70b94",
    },
    { system: "urn:example:ministry:contract-2021-017", value: "Line item 0004" },
    { system: "urn:example:talvo:issues", value: "TALVO-112" },
  ],
  version: "0.1",
  name: "GeneralConsultationOrderSet",
  ...PUBLICATION,
  date: "2022-01-25",
  author: [{ name: "Thérèse Abena" }, { name: "Jonas Fongang" }, { name: "Ruth Ewane" }],
  relatedArtifact: [
    { type: "derived-from", display: "Talvo-Analytics white paper on order sets", url: MAKER },
    {
      type: "justification",
      display: "Malaria Guideline Development Group and National Guidance Board",
      citation: "Abena T, Fongang J, Ewane R. 14 June 2021.",
      url: MAKER,
    },
  ],
  library: ["#General-TalvoPain-logic"],
  action: [
    {
      action: [
        {
          title: "Consults and Referrals",
          groupingBehavior: "logical-group",
          selectionBehavior: "any",
          action: [
            REFERRAL,
            { title: "Reason for referral", definitionCanonical: "#CollectReferralReason" },
            { title: "Goal of the consultation", definitionCanonical: "#GeneralConsultationGoal" },
          ],
        },
        medicationsAction(TEXTS, "at-most-one"),
      ],
    },
  ],
};
