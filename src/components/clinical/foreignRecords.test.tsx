/*
 * Draws blocks, the patient banner, addresses, coverage and the summary with FHIR records from
 * small makers, which supply basic fields and let a test add the unusual ones. The reading tests
 * collect the words on the screen through `wordsOn` and look for the expected pieces. The editing
 * tests type into one field, save, and compare the whole outgoing record with the stored one, so a
 * part that the form doesn't show can't get lost unnoticed.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type {
  AllergyIntolerance,
  Condition,
  Coverage as CoverageRecord,
  Encounter,
  FamilyMemberHistory,
  Immunization,
  Patient as PatientRecord,
  Procedure,
} from "fhir/r4";
import type { ReactElement } from "react";
import { Address } from "#/components/address/Address";
import { Coverage } from "#/components/insurance/Coverage";
import { CoverageDetail } from "#/components/insurance/CoverageDetail";
import { PatientBanner } from "#/components/patients/PatientBanner";
import { PersonalInfo } from "#/components/patients/PersonalInfo";
import { Summary } from "#/features/records/history/Summary";
import { draw } from "#/testing/draw";
import { AllergyBlock } from "./AllergyBlock";
import { ConditionBlock } from "./ConditionBlock";
import { ConsultationBody } from "./consultation/ConsultationBody";
import { FamilyMemberHistoryBlock } from "./FamilyMemberHistoryBlock";
import { ImmunizationBlock } from "./ImmunizationBlock";
import { ProcedureBlock } from "./ProcedureBlock";
import { LensGrid } from "./vision/LensGrid";

/** Records as other systems write them: valid, and with parts that this application never writes. */

const SNOMED = "http://snomed.info/sct";
const UCUM = "http://unitsofmeasure.org";
const patient = { reference: "Patient/p" };
/**
 * An age as a UCUM quantity, in which the code of a year is "a". years(41) is expected to read "at
 * 41 years", and years(1) "at 1 year".
 */
const years = (value: number) => ({ value, unit: "a", system: UCUM, code: "a" });
/**
 * A status with a code but no text, so its words must come from the code: "entered-in-error" is
 * expected as "Entered in error".
 */
const verified = (code: string) => ({
  coding: [{ system: "http://terminology.hl7.org/CodeSystem/condition-ver-status", code }],
});

/**
 * `fields` is spread last, here and in the makers below, so a test can replace a default such as
 * the code or the status as well as add to it.
 */
const allergy = (fields: Partial<AllergyIntolerance>): AllergyIntolerance => ({
  resourceType: "AllergyIntolerance",
  id: "a",
  patient,
  code: { text: "Amoxicilline" },
  ...fields,
});
const condition = (fields: Partial<Condition>): Condition => ({
  resourceType: "Condition",
  id: "c",
  subject: patient,
  code: { text: "Post-polio syndrome" },
  ...fields,
});
const procedure = (fields: Partial<Procedure>): Procedure => ({
  resourceType: "Procedure",
  id: "pr",
  status: "completed",
  subject: patient,
  code: { text: "Tonsillectomy" },
  ...fields,
});
const relative = (fields: Partial<FamilyMemberHistory>): FamilyMemberHistory => ({
  resourceType: "FamilyMemberHistory",
  id: "f",
  status: "completed",
  patient,
  relationship: { text: "Mother" },
  ...fields,
});
const immunization = (fields: Partial<Immunization>): Immunization => ({
  resourceType: "Immunization",
  id: "i",
  status: "completed",
  patient,
  vaccineCode: { text: "Yellow fever" },
  occurrenceString: "as a child",
  ...fields,
});
const person = (fields: Partial<PatientRecord>): PatientRecord => ({
  resourceType: "Patient",
  id: "p",
  ...fields,
});
const coverage = (payor: object): CoverageRecord => ({
  resourceType: "Coverage",
  id: "co",
  status: "active",
  beneficiary: patient,
  payor: [payor],
});
const visit = (fields: Partial<Encounter>): Encounter => ({
  resourceType: "Encounter",
  id: "e",
  status: "finished",
  class: { code: "AMB" },
  subject: patient,
  ...fields,
});

const consultation = visit({ status: "in-progress" });

const readAllergy = (fields: Partial<AllergyIntolerance>) => <AllergyBlock allergies={[allergy(fields)]} />;
const readCondition = (fields: Partial<Condition>) => (
  <ConditionBlock type="problem-list-item" conditions={[condition(fields)]} />
);
const readProcedure = (fields: Partial<Procedure>) => <ProcedureBlock procedures={[procedure(fields)]} />;
const readRelative = (fields: Partial<FamilyMemberHistory>) => (
  <FamilyMemberHistoryBlock familyMemberHistory={[relative(fields)]} />
);
const readImmunization = (fields: Partial<Immunization>) => (
  <ImmunizationBlock immunizations={[immunization(fields)]} />
);
const readVisit = (fields: Partial<Encounter>) => (
  <ConsultationBody medicalRecord data={{ consultation: visit(fields) }} />
);
const banner = (fields: Partial<PatientRecord>) => <PatientBanner id="b" patient={person(fields)} />;

/**
 * The payer's record travels inside the reference as `resource`, so the name is at hand without a
 * lookup.
 */
const payer = (resource: object) => ({ reference: "Patient/p", resource });
const ADA = person({ name: [{ use: "usual", given: ["Ada"], family: "Ngo" }] });

/** All words on the screen, in their order. */
function wordsOn(node: unknown = screen.toJSON()): string {
  // Walks the rendered tree: a string stands for itself, an array is joined in order, and an
  // element counts by its children alone. Props such as placeholders, labels and the values of
  // inputs are therefore not seen.
  if (typeof node === "string") return node;
  if (Array.isArray(node)) return node.map(wordsOn).join(" ");
  return wordsOn((node as { children?: unknown[] } | null)?.children ?? []);
}

// Each row has a title, an element and the pieces that must all be on the screen. Dates keep the
// precision they were recorded with: "2013" reads as a year and "2019-05" as 05/2019. A name whose
// period ended in 2020 gives way to one without an end, even where both are official. "+1.125"
// keeps its third decimal while -0.5 is filled up to "-0.50", and a cylinder of 0 reads "0.00"
// where a missing one is a dash.
test.each<[string, ReactElement, string[]]>([
  [
    "every reaction and how severe it was",
    readAllergy({
      reaction: [
        { manifestation: [{ text: "Urticaire" }] },
        { manifestation: [{ text: "Choc anaphylactique" }], severity: "severe", description: "after 5 min" },
      ],
    }),
    ["Urticaire", "Choc anaphylactique (Severe, after 5 min)"],
  ],
  [
    "a reaction without a list of signs",
    readAllergy({ reaction: [{ manifestation: [], severity: "mild" }] }),
    ["Mild"],
  ],
  ["an allergy's day", readAllergy({ onsetDateTime: "2011-03-05" }), ["March 5, 2011"]],
  ["an allergy's age", readAllergy({ onsetAge: years(1) }), ["at 1 year"]],
  ["an allergy's remarks", readAllergy({ note: [{ text: "Told by her mother" }] }), ["Told by her mother"]],
  ["a condition's age", readCondition({ onsetAge: years(41) }), ["at 41 years"]],
  ["a condition's year", readCondition({ onsetDateTime: "2013" }), ["Onset 2013"]],
  [
    "a condition's ages",
    readCondition({ onsetRange: { low: years(40), high: years(45) }, abatementAge: years(50) }),
    ["at 40 years – 45 years", "at 50 years"],
  ],
  [
    "a condition's months",
    readCondition({ onsetPeriod: { start: "2013-04", end: "2013-06" } }),
    ["04/2013 - 06/2013"],
  ],
  ["a condition that ended in a month", readCondition({ abatementDateTime: "2019-05" }), ["End 05/2019"]],
  [
    "a condition's stage and remarks",
    readCondition({ stage: [{ summary: { text: "Stage IIIB" } }], note: [{ text: "Left arm weak" }] }),
    ["Stage IIIB", "Left arm weak"],
  ],
  ["a procedure in words", readProcedure({ performedString: "in childhood" }), ["in childhood"]],
  ["a procedure at an age", readProcedure({ performedAge: years(6) }), ["at 6 years"]],
  [
    "what came of a procedure",
    readProcedure({
      bodySite: [{ text: "Left tonsil" }],
      outcome: { text: "Partial" },
      complication: [{ text: "Bleeding" }],
    }),
    ["Left tonsil", "Partial", "Bleeding"],
  ],
  [
    "a relative's illness and death",
    readRelative({
      deceasedAge: years(52),
      condition: [{ code: { text: "Breast cancer" }, onsetAge: years(41), note: [{ text: "BRCA1" }] }],
    }),
    ["at 52 years", "Breast cancer", "at 41 years", "BRCA1"],
  ],
  [
    "why a vaccine wasn't given, and which dose",
    readImmunization({
      status: "not-done",
      statusReason: { text: "Fever" },
      protocolApplied: [{ doseNumberPositiveInt: 2, seriesDosesPositiveInt: 3 }],
    }),
    ["Not Done", "Fever", "2 / 3"],
  ],
  [
    "the person and the place of a consultation",
    readVisit({
      participant: [{ individual: { reference: "Practitioner/d", display: "Dr. Jean Mbarga" } }],
      serviceProvider: { reference: "Organization/o", display: "Hôpital Bellerive" },
      reasonCode: [{ coding: [{ system: SNOMED, code: "195662009" }], text: "Acute viral pharyngitis" }],
    }),
    ["Hôpital Bellerive", "Dr. Jean Mbarga", "Acute viral pharyngitis"],
  ],
  ["a name in one text", banner({ name: [{ text: "Ngo Bassa Marie" }] }), ["Ngo Bassa Marie"]],
  [
    "the present name",
    banner({
      name: [
        { use: "old", family: "Shaw", given: ["Amy"], period: { end: "2020-01-01" } },
        { use: "usual", family: "Baxter", given: ["Amy"] },
      ],
    }),
    ["Amy BAXTER"],
  ],
  [
    "the official name that didn't end",
    banner({
      name: [
        { use: "official", family: "Shaw", period: { end: "2020" } },
        { use: "official", family: "Baxter" },
      ],
    }),
    ["BAXTER"],
  ],
  [
    "all lines of an address",
    <Address key="a" id="a" address={[{ line: ["Rue 12", "Floor 3", "Door B"], city: "Douala" }]} />,
    ["Rue 12, Floor 3, Door B"],
  ],
  [
    "an address in one text",
    <Address key="a" id="a" address={[{ text: "BP 12, Bafoussam" }]} />,
    ["BP 12, Bafoussam"],
  ],
  [
    "that an address is an old one",
    <Address key="a" id="a" address={[{ use: "old", city: "Kribi" }]} />,
    ["Kribi", "Old"],
  ],
  ["who pays for themselves", <Coverage key="c" item={coverage(payer(ADA))} />, ["Ada NGO"]],
  ["a payer in words", <Coverage key="c" item={coverage({ display: "Her employer" })} />, ["Her employer"]],
  ["a person's coverage", <CoverageDetail key="c" coverage={coverage(payer(ADA)) as never} />, ["Ada NGO"]],
  [
    "illnesses that nobody filed",
    <Summary key="s" data={{ conditions: [condition({})] }} />,
    ["Post-polio syndrome"],
  ],
  [
    "in an editor, an end that isn't a day",
    <ConditionBlock
      key="c"
      editable
      type="problem-list-item"
      consultation={consultation}
      conditions={[condition({ abatementAge: years(60) })]}
    />,
    ["at 60 years"],
  ],
  [
    "in an editor, a procedure in words",
    <ProcedureBlock key="p" editable procedures={[procedure({ performedString: "in childhood" })]} />,
    ["in childhood"],
  ],
  [
    "the powers of lenses with their signs, and never rounded",
    <LensGrid
      key="l"
      controls={false}
      lenses={[
        { product: {}, eye: "left", sphere: 1.125, axis: 90 },
        { product: {}, eye: "right", sphere: -0.5, cylinder: 0 },
      ]}
    />,
    ["Sphere +1.125 -0.50", "Cylinder — 0.00", "Axis 90 —"],
  ],
  [
    "what is no longer held for true",
    <Summary
      key="s"
      data={{
        allergies: [allergy({ criticality: "high", verificationStatus: verified("refuted") })],
        illnesses: [condition({ verificationStatus: verified("entered-in-error") })],
        procedures: [procedure({ status: "not-done" })],
      }}
    />,
    ["Post-polio syndrome Entered in error", "Tonsillectomy Not done", "Amoxicilline Refuted"],
  ],
  [
    "what is only suspected",
    <Summary key="s" data={{ illnesses: [condition({ verificationStatus: verified("provisional") })] }} />,
    ["Post-polio syndrome Provisional"],
  ],
])("reads %s", async (_, element, texts) => {
  draw(element);
  // The empty async act lets pending promises and the updates they cause run before the words are
  // read.
  await act(async () => undefined);
  // Joining nested children leaves runs of spaces. They are made one, so a piece like "2 / 3"
  // matches even when it is spread over several text nodes.
  const words = wordsOn().replace(/\s+/g, " ");
  for (const text of texts) expect(words).toContain(text);
});

// The second participant is a reference without a display or a record: the name is unknown, but
// somebody was recorded, so N/A would be untrue there.
test.each([
  ["nobody", [], true],
  ["one who isn't read yet", [{ individual: { reference: "PractitionerRole/r" } }], false],
])(
  "a consultation says that no doctor was recorded only where it is so: %s",
  async (_, participant, isSaid) => {
    draw(<ConsultationBody medicalRecord data={{ consultation: visit({ participant }) }} />);
    await act(async () => undefined);
    // The label and N/A are matched together, so an N/A beside another label doesn't count.
    expect(/Doctor\s+N\/A/.test(wordsOn())).toBe(isSaid);
  },
);

type Editor = (save: (record: object) => void) => ReactElement;

const recordedDate = "2012-06-01";
/**
 * The second reaction shows whether a save keeps what lies beyond the first. `as const` stops the
 * severity from widening to string, which the FHIR type refuses.
 */
const reaction = [
  { manifestation: [{ text: "Urticaire" }] },
  { manifestation: [{ text: "Choc" }], severity: "severe" as const },
];
const rash = allergy({ recordedDate, onsetAge: years(3), reaction });
/**
 * The status has a text but no code, and the end is an age instead of a date. Both have to come
 * back untouched, as does the old day of recording.
 */
const infarction = condition({ recordedDate, clinicalStatus: { text: "Resolved" }, abatementAge: years(60) });
const cancer = { code: { text: "Breast cancer" }, onsetAge: years(41), note: [{ text: "BRCA1" }] };
/**
 * The same illness stands here twice, so the expected list can show one changed entry beside an
 * untouched one. deceasedBoolean records the death without an age or a day.
 */
const mother = relative({ condition: [cancer, cancer], deceasedBoolean: true });
const vaccine = immunization({ recorded: recordedDate, doseQuantity: { value: 0.5, unit: "mL" } });

// Each row gives the stored record, its editor, the label of the field to type into and the
// expected changes. FHIR allows only one form of onset at a time, so a typed onset has to displace
// the earlier onsetAge. For the allergy, `onsetAge: undefined` overwrites the spread value, and
// toEqual treats undefined like an absent key; for the relative, the first illness is written out
// without its age.
test.each<[string, object, Editor, string, object]>([
  [
    "an allergy's onset",
    rash,
    (onUpdate) => <AllergyBlock editable allergies={[rash]} onUpdate={onUpdate} />,
    "Onset",
    { onsetString: "typed", onsetAge: undefined },
  ],
  [
    "the onset of an illness without severity",
    infarction,
    (onUpdate) => (
      <ConditionBlock editable type="symptom" {...{ consultation, onUpdate }} conditions={[infarction]} />
    ),
    "Onset",
    { onsetString: "typed" },
  ],
  [
    "the onset of a relative's illness",
    mother,
    (onUpdate) => <FamilyMemberHistoryBlock editable familyMemberHistory={[mother]} onUpdate={onUpdate} />,
    "Onset",
    {
      condition: [{ code: cancer.code, note: cancer.note, onsetString: "typed" }, cancer],
    },
  ],
  [
    "a vaccine's lot",
    vaccine,
    (onUpdate) => <ImmunizationBlock editable immunizations={[vaccine]} onUpdate={onUpdate} />,
    "Lot number",
    { lotNumber: "typed" },
  ],
])("%s changes and nothing else", async (_, stored, editor, label, changes) => {
  const onUpdate = jest.fn();
  draw(editor(onUpdate));
  // A label can occur more than once, as with the mother's two illnesses. The first one belongs to
  // the entry that is expected to change.
  fireEvent.changeText(screen.getAllByLabelText(label)[0], "typed");
  await act(async () => void fireEvent.press(screen.getAllByTestId(/-save$/)[0]));
  // Comparing the whole list of calls also proves that onUpdate was called exactly once.
  expect(onUpdate.mock.calls).toEqual([[{ ...stored, ...changes }]]);
});

// In the first two rows the birth date is a bare year or missing, which must neither block the
// save nor come back changed. In the last, typing a last name splits the single text: "Ngo Bassa
// Marie" becomes three given names, "typed" becomes the family name, and `text` is gone.
test.each<[string, Partial<PatientRecord>, string, Partial<PatientRecord>]>([
  [
    "whose year of birth alone is known",
    { birthDate: "2013" },
    "Occupation",
    { extension: [{ url: "occupation", valueString: "typed" }] },
  ],
  [
    "whose birth date isn't known",
    {},
    "Occupation",
    { extension: [{ url: "occupation", valueString: "typed" }] },
  ],
  [
    "who has a name in one text",
    { name: [{ use: "official", text: "Ngo Bassa Marie" }] },
    "Last name",
    { name: [{ use: "official", given: ["Ngo", "Bassa", "Marie"], family: "typed" }] },
  ],
])("a person %s can be edited", async (_, fields, label, changes) => {
  const stored = person(fields);
  const onSave = jest.fn();
  draw(<PersonalInfo patient={stored} onSave={onSave} />);
  fireEvent.changeText(screen.getByLabelText(label), "typed");
  await act(async () => void fireEvent.press(screen.getByTestId("ui-demographics-cancelsave-save")));
  // onSave is given a function that changes a patient, not a finished record, so the test applies
  // it to the stored one to see the result.
  expect(onSave.mock.calls[0][0](stored)).toEqual({ ...stored, ...changes });
});
