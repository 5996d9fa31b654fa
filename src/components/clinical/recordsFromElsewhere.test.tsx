/*
 * Draws each of `FOREIGN_RECORDS` in the card for its kind. The first test checks in English and
 * French that a reader is told what the record holds; the second changes one field, saves, and
 * checks that the rest of the record is as before. `cardOf` chooses the card for both, and
 * `changeOf` the change, leaving out the kinds that are only read. Pickers are mocked so that a
 * code can be chosen without opening a list.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Encounter, FhirResource, Observation, ServiceRequest } from "fhir/r4";
import type { ReactElement } from "react";
import { Coverage } from "#/components/insurance/Coverage";
import { TreatmentDispenseDetail } from "#/features/records/treatments/TreatmentDispenseDetail";
import { categoriesOf, requestCategory } from "#/fhir/categories";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { asPrescription } from "#/fhir/reportedMedicines";
import { asTest } from "#/fhir/reportedTests";
import { i18n } from "#/i18n/i18n";
import { draw } from "#/testing/draw";
import { FOREIGN_RECORDS, missingIn } from "#/testing/foreignRecords";
import { AllergyBlock } from "./AllergyBlock";
import { ConditionBlock } from "./ConditionBlock";
import { CarePlan } from "./clinicalCards";
import { ConsultationBody } from "./consultation/ConsultationBody";
import { FamilyMemberHistoryBlock } from "./FamilyMemberHistoryBlock";
import { ImmunizationBlock } from "./ImmunizationBlock";
import { MedicationRequestBlock } from "./medications/MedicationRequestBlock";
import { ObservationBlock } from "./ObservationBlock";
import { ProcedureBlock } from "./ProcedureBlock";
import { QuestionnaireResponseForm } from "./questionnaire/QuestionnaireResponseForm";
import { SpecialistReferralBlock } from "./referrals/SpecialistReferralBlock";
import { ImagingRequestBlock, LabRequestBlock } from "./requests/ServiceRequestBlock";
import { TestDispenseList } from "./results/TestDispenseList";
import { VitalSignBlock } from "./VitalSignBlock";
import { VisionPrescriptionBlock } from "./vision/VisionPrescriptionBlock";

/**
 * The latest `onChange` of each picker by its id; a redraw puts the new handler in place of the
 * old one. Jest moves `jest.mock` above the imports and accepts an outer variable in its factory
 * only if the name starts with `mock`.
 */
const mockPickers = new Map<string | undefined, (code: string) => void>();
jest.mock("#/components/pickers/Select", () => ({
  Select: ({ id, onChange }: { id?: string; onChange: (code: string) => void }) => {
    mockPickers.set(id, onChange);
    return null;
  },
}));
// Keeps no handler, so `picking` can't reach a field that uses this picker.
jest.mock("#/components/pickers/SelectMultiple", () => ({ SelectMultiple: () => null }));

const consultation: Encounter = {
  resourceType: "Encounter",
  id: "visit",
  class: {},
  status: "in-progress",
  subject: { reference: "Patient/p" },
};

interface Host {
  editable?: boolean;
  onUpdate?: (record: FhirResource) => void;
}

const isReferral = (request: ServiceRequest) =>
  requestCategory(request) === SERVICE_REQUEST.SPECIALIST_REFERRAL;
/**
 * Asked by both `cardOf` and `changeOf`, so that the field to change is sought on the card that
 * was drawn.
 */
const isVitalSign = (observation: Observation) => categoriesOf(observation).includes("vital-signs");

/**
 * A kind that has a change in `changeOf` must pass `host` on here, or its card could neither be
 * edited nor report what it saved.
 */
function cardOf(record: FhirResource, host: Host = {}): ReactElement {
  switch (record.resourceType) {
    case "AllergyIntolerance":
      return <AllergyBlock {...host} allergies={[record]} />;
    case "Condition":
      return <ConditionBlock {...{ ...host, consultation }} type="problem-list-item" conditions={[record]} />;
    case "Procedure":
      return <ProcedureBlock {...host} procedures={[record]} />;
    case "Immunization":
      return <ImmunizationBlock {...host} immunizations={[record]} />;
    case "FamilyMemberHistory":
      return <FamilyMemberHistoryBlock {...host} familyMemberHistory={[record]} />;
    case "MedicationRequest":
      return <MedicationRequestBlock {...host} medicationRequests={[record]} />;
    case "MedicationStatement":
      // A reported medicine is first given the shape of a prescription, which is what this card
      // reads.
      return <MedicationRequestBlock medicationRequests={[asPrescription(record)]} />;
    case "DiagnosticReport":
      return <TestDispenseList item={asTest(record)} />;
    case "Observation":
      return isVitalSign(record) ? (
        <VitalSignBlock {...host} vitalSigns={[record]} />
      ) : (
        <ObservationBlock {...host} observations={[record]} />
      );
    case "ServiceRequest":
      if (isReferral(record)) return <SpecialistReferralBlock {...host} specialistReferrals={[record]} />;
      // A request that is neither a referral nor imaging lands on the laboratory card, whatever
      // its category.
      return requestCategory(record) === SERVICE_REQUEST.IMAGING_STUDY ? (
        <ImagingRequestBlock {...host} imagingRequests={[record]} />
      ) : (
        <LabRequestBlock {...host} labRequests={[record]} />
      );
    case "VisionPrescription":
      return <VisionPrescriptionBlock {...host} visionPrescriptions={[record]} />;
    case "QuestionnaireResponse":
      return <QuestionnaireResponseForm item={record} />;
    case "MedicationDispense":
      return <TreatmentDispenseDetail dispense={record} />;
    case "Encounter":
      return <ConsultationBody medicalRecord data={{ consultation: record }} />;
    case "Coverage":
      return <Coverage item={record} />;
    case "CarePlan":
      return <CarePlan item={record} />;
    default:
      // A new kind among the records fails its test here until it is given a card.
      throw new Error(`No card reads a ${record.resourceType}`);
  }
}

/** All words on the screen, in their order. */
function wordsOn(node: unknown = screen.toJSON()): string {
  if (typeof node === "string") return node;
  // The space keeps words of neighbouring elements from running together.
  if (Array.isArray(node)) return node.map(wordsOn).join(" ");
  // Only children are walked, so text held in a prop isn't found. An empty screen is `null` and
  // gives "".
  return wordsOn((node as { children?: unknown[] } | null)?.children ?? []);
}

describe.each(["en", "fr"])("in %s", (language) => {
  test.each(FOREIGN_RECORDS)("a reader is told $about", async ({ record, told }) => {
    await i18n.changeLanguage(language);
    draw(cardOf(record));
    // Lets work that began with the first drawing settle before the words are read.
    await act(async () => undefined);
    // Compared with an empty list, so that a failure prints what `missingIn` found.
    expect(missingIn(wordsOn(), told, language)).toEqual([]);
  });
});

interface Change {
  act: () => void;
  /** What of the record may differ then; one form of a value takes the place of another. */
  altered: RegExp;
}

const typing = (field: string | RegExp, text: string, altered: RegExp): Change => ({
  // The screen is searched when `act` runs and not before: `changeOf` is called already while the
  // tests are being listed, when nothing is drawn.
  act: () => fireEvent.changeText(screen.getAllByLabelText(field)[0], text),
  altered,
});
const picking = (id: string, code: string, altered: RegExp): Change => ({
  // An id that no picker was drawn with does nothing here; the test then fails because `onUpdate`
  // wasn't called.
  act: () => mockPickers.get(id)?.(code),
  altered,
});

/** One change of a record; nothing where its kind can only be read. */
function changeOf(record: FhirResource): Change | undefined {
  switch (record.resourceType) {
    case "AllergyIntolerance":
    case "Condition":
      return typing("Onset", "long ago", /^onset/);
    case "Procedure":
      return picking("ui-procedureblock-status-0", "stopped", /^status$/);
    case "Immunization":
      return typing("Lot number", "X1", /^lotNumber$/);
    case "FamilyMemberHistory":
      return picking("ui-familymemberhistoryblock-status", "partial", /^status$/);
    case "MedicationRequest":
      return typing("Refills", "3", /^dispenseRequest$/);
    case "ServiceRequest":
      return typing("Instructions", "Come early", /^patientInstruction$/);
    case "VisionPrescription":
      return typing("Additional information", "Tinted", /^extension$/);
    // A vital sign with a single quantity is given 70, one without it the pair 130/85, which is
    // why `component` may differ as well.
    case "Observation":
      // What was said of the earlier value isn't said of the new one.
      return isVitalSign(record)
        ? typing(/^Value/, record.valueQuantity ? "70" : "130/85", /^(value|component|interpretation)/)
        : typing(/^Value/, "seen again", /^(value|interpretation|dataAbsentReason|note)/);
    default:
      return undefined;
  }
}

/**
 * Looks at top-level names only and drops a matching field whole: `/^onset/` takes out both
 * `onsetString` and `onsetDateTime`.
 */
const without = (record: object, names: RegExp) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.test(name)));

// `changeOf` runs here once to choose the records and again in the test, where its change is
// carried out.
test.each(FOREIGN_RECORDS.filter(({ record }) => changeOf(record)))(
  "one changed field changes nothing else of $about",
  async ({ record }) => {
    const onUpdate = jest.fn();
    draw(cardOf(record, { editable: true, onUpdate }));
    await act(async () => undefined);
    // Each card names its save button differently, so the button is found by the end of its id.
    const save = () => act(async () => void fireEvent.press(screen.getAllByTestId(/-save$/)[0]));
    await save();
    // A card nobody touched has nothing to store. It also shows that the call counted below comes
    // from the change.
    expect(onUpdate).not.toHaveBeenCalled();

    const change = changeOf(record);
    await act(async () => change?.act());
    await save();
    expect(onUpdate).toHaveBeenCalledTimes(1);
    const [[saved]] = onUpdate.mock.calls;
    // Without this, a card that sent the record back unchanged would pass the comparison below.
    expect(saved).not.toEqual(record);
    // `/^$/` matches no field name, so nothing would be left out of the comparison if there were
    // no change.
    expect(without(saved, change?.altered ?? /^$/)).toEqual(without(record, change?.altered ?? /^$/));
  },
);
