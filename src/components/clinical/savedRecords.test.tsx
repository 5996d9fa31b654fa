/*
 * Makes sure that saving a record through its card loses nothing of it. For each kind of record
 * the block is drawn with demo data, one field is changed on every card, all cards are saved, and
 * what `onUpdate` receives is compared with the originals, apart from the fields that the change
 * may alter. Pickers are replaced by stubs that draw nothing; the one for single choices leaves
 * its handler in a shared map, through which tests pick a code. Three further tests cover a
 * procedure's status, a number replacing a coded result, and a prescribed amount.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { FhirResource, Observation } from "fhir/r4";
import type { ReactElement } from "react";
import { ALLERGY_INTOLERANCES } from "#/seed/allergyIntolerances";
import { CONDITIONS } from "#/seed/conditions";
import { FAMILY_MEMBER_HISTORY } from "#/seed/familyMemberHistory";
import { IMMUNIZATIONS } from "#/seed/immunizations";
import { MEDICATION_REQUESTS } from "#/seed/medicationRequests";
import { OBSERVATIONS } from "#/seed/observations";
import { PROCEDURES } from "#/seed/procedures";
import { SERVICE_REQUESTS } from "#/seed/serviceRequests";
import { VISION_PRESCRIPTIONS } from "#/seed/visionPrescriptions";
import { draw } from "#/testing/draw";
import { AllergyBlock } from "./AllergyBlock";
import { ConditionBlock } from "./ConditionBlock";
import { FamilyMemberHistoryBlock } from "./FamilyMemberHistoryBlock";
import { ImmunizationBlock } from "./ImmunizationBlock";
import { MedicationRequestBlock } from "./medications/MedicationRequestBlock";
import { ObservationBlock } from "./ObservationBlock";
import { ProcedureBlock } from "./ProcedureBlock";
import { SpecialistReferralBlock } from "./referrals/SpecialistReferralBlock";
import { LabRequestBlock } from "./requests/ServiceRequestBlock";
import { VitalSignBlock } from "./VitalSignBlock";
import { VisionPrescriptionBlock } from "./vision/VisionPrescriptionBlock";

/**
 * The prefix "mock" is required: Jest lifts jest.mock above the other statements and lets its
 * factory use only outer variables named this way. Each draw overwrites the handler under the same
 * id, so a test gets the latest one.
 */
const mockPickers = new Map<string | undefined, (code: string) => void>();
jest.mock("#/components/pickers/Select", () => ({
  Select: ({ id, onChange }: { id?: string; onChange: (code: string) => void }) => {
    mockPickers.set(id, onChange);
    return null;
  },
}));
// Nothing is recorded for multiple choices, so no test can pick any.
jest.mock("#/components/pickers/SelectMultiple", () => ({ SelectMultiple: () => null }));

type OnUpdate = (item: FhirResource) => void;

const consultation = {
  resourceType: "Encounter",
  id: "e",
  class: {},
  status: "in-progress",
  subject: { reference: "Patient/1" },
} as const;

/** Some of the demo data's ids name a record of each of several patients. */
const withOwnId = <Item extends FhirResource>(records: Item[]) => [
  ...new Map(records.map((record) => [record.id, record])).values(),
];
/**
 * Of several records with one id the last stays, at the place of the first, since a Map keeps the
 * position of a key that is set again.
 */
const conditions = withOwnId(CONDITIONS);
const observations = withOwnId(OBSERVATIONS);

/**
 * Looks at the first coding of each category only.
 */
const isVitalSign = ({ category = [] }: Observation) =>
  category.some(({ coding }) => coding?.[0].code === "vital-signs");
/**
 * Only those with a quantity are used. A vital sign without one is in neither of the two lists.
 */
const vitalSigns = observations.filter((each) => isVitalSign(each) && each.valueQuantity);
const findings = observations.filter((each) => !isVitalSign(each));

/** As a facility has started on it. */
const REFERRALS = SERVICE_REQUESTS.slice(0, 2).map((request) => ({
  ...request,
  extension: [
    { url: "status", valueCode: "in-progress" },
    { url: "specialty", valueCodeableConcept: { text: "Cardiology" } },
  ],
}));

interface Editor {
  /**
   * In the order in which the block saves them, since they are compared with the saved ones by
   * position.
   */
  records: FhirResource[];
  /**
   * A function, because the mock that receives the saved records is made anew for each test.
   */
  block: (onUpdate: OnUpdate) => ReactElement;
  /**
   * The label of the field to change. It must match exactly one input for each record.
   */
  field: string | RegExp;
  /**
   * "3" unless given.
   */
  typed?: string;
  /** What the change of the field and the stamps of a save may alter. */
  altered: string[];
}

test.each<[string, Editor]>([
  [
    "allergy",
    {
      records: ALLERGY_INTOLERANCES,
      // The block gets the same list that the result is compared with.
      block: (onUpdate) => <AllergyBlock editable allergies={ALLERGY_INTOLERANCES} onUpdate={onUpdate} />,
      field: "Onset",
      // One form of a time takes the place of another.
      altered: ["onsetString", "onsetDateTime"],
    },
  ],
  [
    "condition",
    {
      records: conditions,
      // This block also takes the encounter defined above.
      block: (onUpdate) => (
        <ConditionBlock editable type="symptom" {...{ consultation, onUpdate }} conditions={conditions} />
      ),
      field: "Onset",
      // One form of a time takes the place of another.
      altered: ["onsetString", "onsetDateTime"],
    },
  ],
  [
    "immunization",
    {
      records: IMMUNIZATIONS,
      block: (onUpdate) => <ImmunizationBlock editable immunizations={IMMUNIZATIONS} onUpdate={onUpdate} />,
      field: "Lot number",
      altered: ["lotNumber"],
    },
  ],
  [
    "family history",
    {
      records: FAMILY_MEMBER_HISTORY,
      // The onset is part of an entry in `condition`, so that whole field is left out of the
      // comparison.
      block: (onUpdate) => (
        <FamilyMemberHistoryBlock editable familyMemberHistory={FAMILY_MEMBER_HISTORY} onUpdate={onUpdate} />
      ),
      field: "Onset",
      altered: ["condition"],
    },
  ],
  [
    "prescription",
    {
      records: MEDICATION_REQUESTS,
      // Refills are kept within `dispenseRequest`, which is therefore left out as a whole. The
      // last test of the file looks inside it.
      block: (onUpdate) => (
        <MedicationRequestBlock editable medicationRequests={MEDICATION_REQUESTS} onUpdate={onUpdate} />
      ),
      field: "Refills",
      altered: ["dispenseRequest"],
    },
  ],
  [
    "request",
    {
      records: SERVICE_REQUESTS,
      // Gets the demo requests as they are, without sorting out any kind.
      block: (onUpdate) => <LabRequestBlock editable labRequests={SERVICE_REQUESTS} onUpdate={onUpdate} />,
      field: "Instructions",
      altered: ["patientInstruction"],
    },
  ],
  [
    "referral",
    {
      records: REFERRALS,
      // The extensions with status and specialty aren't listed as altered, so they must come
      // through the save unchanged.
      block: (onUpdate) => (
        <SpecialistReferralBlock editable specialistReferrals={REFERRALS} onUpdate={onUpdate} />
      ),
      field: "Instructions",
      altered: ["patientInstruction"],
    },
  ],
  [
    "vision prescription",
    {
      records: VISION_PRESCRIPTIONS,
      // The additional information is kept in an extension, so the comparison can't cover this
      // field.
      block: (onUpdate) => (
        <VisionPrescriptionBlock editable visionPrescriptions={VISION_PRESCRIPTIONS} onUpdate={onUpdate} />
      ),
      field: "Additional information",
      altered: ["extension"],
    },
  ],
  [
    "finding",
    {
      records: findings,
      // Types a word here, not the usual "3", so the new result is a text.
      block: (onUpdate) => <ObservationBlock editable observations={findings} onUpdate={onUpdate} />,
      field: "Value",
      typed: "clear",
      // One result takes the place of another, of whatever kind, and of what was said of it.
      altered: [
        "valueString",
        "valueQuantity",
        "valueRange",
        "valueCodeableConcept",
        "note",
        "interpretation",
        "status",
        "effectiveDateTime",
        "issued",
      ],
    },
  ],
  [
    "vital sign",
    {
      records: vitalSigns,
      // A pattern, so that labels which only begin with "Value" are found too.
      block: (onUpdate) => <VitalSignBlock editable vitalSigns={vitalSigns} onUpdate={onUpdate} />,
      field: /^Value/,
      altered: ["valueQuantity", "interpretation", "status"],
    },
  ],
])(
  "%s: a changed field leaves all others as they were",
  async (_, { records, block, field, typed = "3", altered }) => {
    const onUpdate = jest.fn();
    draw(block(onUpdate));
    const fields = screen.getAllByLabelText(field);
    // Fails early if a card is missing or if the label also matches some other input.
    expect(fields).toHaveLength(records.length);
    // All cards are changed before the first is saved, so each save happens while other cards
    // still hold edits.
    for (const input of fields) fireEvent.changeText(input, typed);
    // Finds the save buttons by the end of their ids. Each press is awaited on its own, so that
    // one save has settled before the next starts and the calls keep the order of the cards.
    for (const button of screen.getAllByTestId(/-save$/)) await act(async () => void fireEvent.press(button));

    // Removes the fields that may differ, from the saved records and the originals alike.
    const others = (record: object) =>
      Object.fromEntries(Object.entries(record).filter(([name]) => !altered.includes(name)));
    const saved = onUpdate.mock.calls.map(([record]) => record);
    // Compares whole lists, so a record that is missing, saved twice or out of order fails as
    // well.
    expect(saved.map(others)).toEqual(records.map(others));
  },
);

test("procedure: another status leaves all other fields as they were", async () => {
  const onUpdate = jest.fn();
  const procedures = withOwnId(PROCEDURES);
  draw(<ProcedureBlock editable procedures={procedures} onUpdate={onUpdate} />);
  for (const [index] of procedures.entries()) {
    // Calls the recorded handler as if the user had picked the code. If no picker was drawn under
    // this id nothing happens, and the comparison at the end fails.
    await act(async () => mockPickers.get(`ui-procedureblock-status-${index}`)?.("stopped"));
    // Looked up after the pick, so that it is the button as drawn with the new status.
    const save = screen.getByTestId(`ui-procedureblock-cancelsavedelete-${index}-save`);
    await act(async () => void fireEvent.press(save));
  }
  const saved = onUpdate.mock.calls.map(([record]) => record);
  // Nothing is exempt here: apart from the status, each record must equal its original.
  expect(saved).toEqual(procedures.map((procedure) => ({ ...procedure, status: "stopped" })));
});

test("a number can take the place of a qualitative result picked by mistake", async () => {
  const onUpdate = jest.fn();
  // The quantity is cleared so that the coded result is the only one the record starts with.
  const positive: Observation = {
    ...findings[0],
    valueQuantity: undefined,
    valueCodeableConcept: { coding: [{ system: "http://snomed.info/sct", code: "10828004" }] },
  };
  draw(<ObservationBlock editable category="exam" observations={[positive]} onUpdate={onUpdate} />);
  // Takes back the coded result first; the number is typed only then.
  await act(async () => mockPickers.get("ui-observationblock-0-qualitative")?.("none"));
  fireEvent.changeText(screen.getByLabelText("Value"), "12 mg/L");
  await act(async () => void fireEvent.press(screen.getAllByTestId(/-save$/)[0]));
  const [[saved]] = onUpdate.mock.calls;
  // The typed text "12 mg/L" is split into the number 12 and the unit code "mg/L".
  expect(saved.valueQuantity).toMatchObject({ value: 12, code: "mg/L" });
  // The key itself must be gone; one that is present but undefined would fail here too.
  expect(saved).not.toHaveProperty("valueCodeableConcept");
});

test("a prescribed amount isn't replaced by one package", async () => {
  const onUpdate = jest.fn();
  // Takes the extension off the demo prescription, so that the amount below is given by
  // `dispenseRequest` alone.
  const { extension: _packages, ...request } = MEDICATION_REQUESTS[0];
  const quantity = { value: 30, unit: "tablet" };
  const medicationRequests = [{ ...request, dispenseRequest: { quantity } }];
  draw(<MedicationRequestBlock editable medicationRequests={medicationRequests} onUpdate={onUpdate} />);
  fireEvent.changeText(screen.getByLabelText("Refills"), "2");
  await act(async () => void fireEvent.press(screen.getAllByTestId(/-save$/)[0]));
  // The 30 tablets are still there, the refills typed as "2" are stored as the number 2, and the
  // rest of the request is as it was.
  expect(onUpdate).toHaveBeenCalledWith({
    ...request,
    dispenseRequest: { quantity, numberOfRepeatsAllowed: 2 },
  });
});
