/*
 * Checks the lines of a patient's record in two ways. Handwritten resources are compared with
 * their exact line in English, and a collection of foreign records is searched, in English and
 * French, for facts that their lines fail to tell. The language is shared state in fhirContext, so
 * it is set before each test.
 */
import dayjs from "dayjs";
import british from "dayjs/locale/en-gb";
import type { FhirResource } from "fhir/r4";
import { fhirContext } from "#/fhir/context";
import { FOREIGN_RECORDS, missingIn } from "#/testing/foreignRecords";
import { recordLines } from "./recordLines";

const subject = { reference: "Patient/a" };
const UCUM = "http://unitsofmeasure.org";

// Runs before the tests of the describe block below as well, so a French test leaves no French
// behind for the next one.
beforeEach(() => {
  fhirContext.language = "en";
});

// Day, subject and details are separated by two spaces. A part that is absent leaves no gap: the
// undated urea begins with its name. The cases also pin down statuses that change the meaning,
// such as a procedure that wasn't done or a diagnosis that was refuted.
test.each<[FhirResource, string]>([
  [
    {
      resourceType: "Observation",
      status: "final",
      code: { text: "Malaria blood smear" },
      effectiveInstant: "2025-03-04T08:00:00Z",
      valueCodeableConcept: { text: "Positive +++" },
      note: [{ text: "P. falciparum" }],
    },
    "- 2025-03-04  Malaria blood smear  Positive +++ · P. falciparum",
  ],
  [
    {
      resourceType: "Observation",
      status: "entered-in-error",
      code: { text: "Urea" },
      valueQuantity: { value: 0.3, comparator: "<", code: "g/L", system: UCUM },
    },
    "- Urea  Entered in error: < 0.3 g/L",
  ],
  [
    {
      resourceType: "AllergyIntolerance",
      patient: subject,
      code: { text: "Penicillin" },
      recordedDate: "2019",
      criticality: "high",
      reaction: [
        { manifestation: [{ text: "Urticaria" }] },
        { manifestation: [{ text: "Anaphylaxis" }], severity: "severe" },
      ],
    },
    "- 2019  Penicillin  Urticaria, Anaphylaxis (severe), High risk",
  ],
  [
    {
      resourceType: "AllergyIntolerance",
      patient: subject,
      code: { text: "Eggs" },
      clinicalStatus: { coding: [{ code: "resolved", display: "Resolved" }] },
    },
    "- Eggs  Resolved",
  ],
  [
    {
      resourceType: "MedicationRequest",
      subject,
      intent: "order",
      status: "completed",
      medicationCodeableConcept: { text: "Amoxicillin" },
    },
    "- Amoxicillin  Completed",
  ],
  [
    {
      resourceType: "Condition",
      subject,
      code: { text: "Tuberculosis" },
      verificationStatus: { coding: [{ code: "refuted", display: "Refuted" }] },
      onsetAge: { value: 41, unit: "years" },
    },
    "- Tuberculosis  Refuted, 41 years",
  ],
  [
    {
      resourceType: "Procedure",
      subject,
      status: "not-done",
      code: { text: "Appendectomy" },
      performedDateTime: "2018-04",
    },
    "- 2018-04  Appendectomy  Not done",
  ],
  [
    {
      resourceType: "FamilyMemberHistory",
      patient: subject,
      status: "completed",
      relationship: { text: "Mother" },
      condition: [{ code: { text: "Diabetes" }, onsetAge: { value: 50, unit: "years" } }],
    },
    "- Mother  Diabetes (50 years)",
  ],
  [
    {
      resourceType: "Encounter",
      subject,
      status: "cancelled",
      class: {},
      reasonCode: [{ text: "Fever" }],
      period: { start: "2025-03-04" },
    },
    "- 2025-03-04  Fever  Cancelled",
  ],
])("a line says all that another doctor needs of %j", (resource, line) => {
  // Comparing the whole array also makes sure that one resource gives exactly one line.
  expect(recordLines([resource])).toEqual([line]);
});

/** They aren't listed in a patient's record. */
const UNLISTED = ["QuestionnaireResponse", "MedicationDispense"];

describe.each(["en", "fr"])("in %s", (language) => {
  // Day before month, as in the exported document.
  beforeAll(() => void dayjs.locale(british));

  // The filter is applied while the tests are being collected, so an unlisted record doesn't show
  // up as a skipped test.
  test.each(FOREIGN_RECORDS.filter(({ record }) => !UNLISTED.includes(record.resourceType)))(
    "a line tells $about",
    ({ record, told }) => {
      // This has to happen inside the test, because the beforeEach above has just set the language
      // to English.
      fhirContext.language = language;
      // The wording of the line is left open here; the test passes when nothing of what should be
      // told is reported as missing.
      expect(missingIn(recordLines([record])[0], told, language)).toEqual([]);
    },
  );
});
