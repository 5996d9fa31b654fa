/*
 * Builds the samples that show the clinical blocks over seed records. A small wrapper component
 * for each kind of record calls useHost, which copies the first few records into local state, and
 * hands that state to the block together with the mode it receives. The helpers readAndEdit and
 * states turn such a wrapper into named variants, and they get an empty block by setting
 * CountContext to 0 above it. Edits live in the state of the mounted wrapper, so mounting it again
 * starts from the seed records.
 */
import type { Encounter, FhirResource, Observation, ServiceRequest } from "fhir/r4";
import { type ComponentType, createContext, useContext, useState } from "react";
import { AllergyBlock } from "#/components/clinical/AllergyBlock";
import { ConditionBlock } from "#/components/clinical/ConditionBlock";
import { FamilyMemberHistoryBlock } from "#/components/clinical/FamilyMemberHistoryBlock";
import { ImmunizationBlock } from "#/components/clinical/ImmunizationBlock";
import { MedicationRequestBlock } from "#/components/clinical/medications/MedicationRequestBlock";
import { ObservationBlock } from "#/components/clinical/ObservationBlock";
import { ProcedureBlock } from "#/components/clinical/ProcedureBlock";
import { SpecialistReferralBlock } from "#/components/clinical/referrals/SpecialistReferralBlock";
import {
  HospitalizationRequestBlock,
  ImagingRequestBlock,
  LabRequestBlock,
} from "#/components/clinical/requests/ServiceRequestBlock";
import { TestDispenseList } from "#/components/clinical/results/TestDispenseList";
import { TestResultBlock } from "#/components/clinical/results/TestResultBlock";
import { VitalSignBlock } from "#/components/clinical/VitalSignBlock";
import { VisionPrescriptionBlock } from "#/components/clinical/vision/VisionPrescriptionBlock";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { ALLERGY_INTOLERANCES } from "#/seed/allergyIntolerances";
import { CONDITIONS } from "#/seed/conditions";
import { FAMILY_MEMBER_HISTORY } from "#/seed/familyMemberHistory";
import { IMMUNIZATIONS } from "#/seed/immunizations";
import { MEDICATION_REQUESTS } from "#/seed/medicationRequests";
import { OBSERVATIONS } from "#/seed/observations";
import { PROCEDURES } from "#/seed/procedures";
import { SERVICE_REQUESTS } from "#/seed/serviceRequests";
import { VISION_PRESCRIPTIONS } from "#/seed/visionPrescriptions";
import { recordsOf } from "../../host/memory";
import { answerLater } from "../../host/pace";
import { resolvedRole } from "../../host/resolved";
import type { Sample } from "../../sample";

/**
 * Shared starting value for the wrappers that use useHost. A block that calls setConsultation
 * replaces the value in its own wrapper's state, so this object stays as the starting point for
 * the others. The empty class is there because the FHIR type requires the field.
 */
const CONSULTATION: Encounter = {
  resourceType: "Encounter",
  id: "consultation",
  class: {},
  status: "in-progress",
  subject: { reference: "Patient/patient-001" },
  participant: [{ individual: { reference: "PractitionerRole/practitionerrole-001" } }],
};

/**
 * What useHost gives a wrapper. The wrappers take list and setList out, because each block has its
 * own prop names for them, and spread the rest as it is. The remaining field names must therefore
 * match the blocks' props.
 */
interface Host<Item> {
  list: Item[];
  /**
   * Takes an update function, not a finished list. The function's parameter is optional, so that
   * it also fits blocks whose updates allow for a missing list.
   */
  setList: (update: (list?: Item[]) => Item[]) => void;
  consultation: Encounter;
  setConsultation: (consultation: Encounter) => void;
  /**
   * Resolves to the id of the stored item. It leaves the list alone; a new item gets there through
   * setList.
   */
  onAdd: (item: Item) => Promise<string | undefined>;
}

/** How many records a block starts with. */
const CountContext = createContext(3);

/** Stores what a block reports, a moment later as a server would. */
function useHost<Item extends FhirResource>(records: readonly Item[]): Host<Item> {
  // The count matters only at the first render, where the state below is set up. Changing the
  // context later doesn't lengthen or shorten a list that is already mounted.
  const count = useContext(CountContext);
  // The initializer runs once for each mount, so callers may pass a freshly filtered array on
  // every render without resetting the edits. The slice makes a new array: 3 of 10 records gives
  // the first three, 3 of 1 gives that one, and 0 gives an empty list.
  const [list, setList] = useState<Item[]>(() => records.slice(0, count));
  const [consultation, setConsultation] = useState(CONSULTATION);
  return {
    list,
    // React calls the update with the newest list, so two updates in a row build on each other
    // instead of the second undoing the first.
    setList: (update) => setList(update),
    consultation,
    setConsultation,
    // The id joins the resource type and the time in milliseconds, as in
    // "Condition-1767225600000". The time is read when the answer is made, not when the block
    // asks.
    onAdd: (item) => answerLater(() => `${item.resourceType}-${Date.now()}`),
  };
}

/**
 * Passed through to the block unchanged. Each variant below gives its own id.
 */
type Mode = { id: string; editable?: boolean; autoSave?: boolean };
/**
 * For wrappers whose block also has a compact form; these go to states, the others to readAndEdit.
 */
type CompactMode = Mode & { compact?: boolean };

/**
 * Each variant is a function, so nothing is mounted or seeded until it is rendered.
 */
const readAndEdit = (Block: ComponentType<Mode>): Sample["states"] => ({
  "to edit": () => <Block id="edited" editable />,
  "to read": () => <Block id="read" />,
  // The provider has to stand above the wrapper, since it is the wrapper that reads the count
  // through useHost. With 0 the list starts empty but can still be added to where the block gets a
  // setter.
  empty: () => (
    <CountContext value={0}>
      <Block id="empty" editable />
    </CountContext>
  ),
});

/** The ways in which every block is used. */
const states = (Block: ComponentType<CompactMode>): Sample["states"] => ({
  ...readAndEdit(Block),
  "by code": () => <Block id="compact" compact editable />,
  "by code, empty": () => (
    <CountContext value={0}>
      <Block id="compact-empty" compact editable />
    </CountContext>
  ),
});

/**
 * The pattern for the editable lists: list and setList are renamed to the block's own props, while
 * the mode and the rest of the host are spread before them.
 */
function Allergies(mode: CompactMode) {
  const { list, setList, ...host } = useHost(ALLERGY_INTOLERANCES);
  return <AllergyBlock {...mode} {...host} allergies={list} setAllergies={setList} />;
}

/**
 * The seed conditions aren't filtered by category; the type is told to the block only.
 */
function Diagnoses(mode: CompactMode) {
  const { list, setList, ...host } = useHost(CONDITIONS);
  return (
    <ConditionBlock
      {...mode}
      {...host}
      diagnosis
      type="encounter-diagnosis"
      conditions={list}
      setConditions={setList}
    />
  );
}

function Immunizations(mode: CompactMode) {
  const { list, setList, ...host } = useHost(IMMUNIZATIONS);
  return <ImmunizationBlock {...mode} {...host} immunizations={list} setImmunizations={setList} />;
}

function Procedures(mode: CompactMode) {
  const { list, setList, ...host } = useHost(PROCEDURES);
  return <ProcedureBlock {...mode} {...host} diagnosis procedures={list} setProcedures={setList} />;
}

function FamilyHistory(mode: CompactMode) {
  const { list, setList, ...host } = useHost(FAMILY_MEMBER_HISTORY);
  return (
    <FamilyMemberHistoryBlock
      {...mode}
      {...host}
      familyMemberHistory={list}
      setFamilyMemberHistory={setList}
    />
  );
}

function Prescription(mode: CompactMode) {
  const { list, setList, ...host } = useHost(MEDICATION_REQUESTS);
  return (
    <MedicationRequestBlock
      {...mode}
      {...host}
      diagnosis
      medicationRequests={list}
      setMedicationRequests={setList}
    />
  );
}

/**
 * Looks at the first coding of each category. An observation with the categories "laboratory" and
 * "vital-signs" counts, but one that has "vital-signs" as the second coding of a single category
 * doesn't, nor does one without a category.
 */
const isVitalSign = ({ category = [] }: Observation) =>
  category.some(({ coding }) => coding?.[0]?.code === "vital-signs");

function Examination(mode: CompactMode) {
  // Vital signs are removed before useHost cuts the list, so they don't use up places among the
  // first three.
  const { list, setList, ...host } = useHost(OBSERVATIONS.filter((each) => !isVitalSign(each)));
  return <ObservationBlock {...mode} {...host} diagnosis observations={list} setObservations={setList} />;
}

/**
 * Starts from the same records as Examination; only the category given to the block differs.
 */
function LaboratoryResults(mode: CompactMode) {
  const { list, setList, ...host } = useHost(OBSERVATIONS.filter((each) => !isVitalSign(each)));
  return (
    <ObservationBlock
      {...mode}
      {...host}
      category="laboratory"
      observations={list}
      setObservations={setList}
    />
  );
}

/**
 * Copies with another status, made once when the module loads. The spread keeps the seed
 * observations unchanged for the other samples.
 */
const VITAL_SIGNS = OBSERVATIONS.filter(isVitalSign).map(
  (each): Observation => ({ ...each, status: "registered" }),
);

function VitalSigns(mode: Mode) {
  // Taking setList out keeps it from reaching the block with the spread host. No setter is passed
  // on, so this list stays as it was seeded.
  const { list, setList: _setList, ...host } = useHost<Observation>(VITAL_SIGNS);
  return <VitalSignBlock {...mode} {...host} vitalSigns={list} />;
}

/**
 * Compares only the first coding of the first category. A request without one is left out, and the
 * result is empty when nothing matches.
 */
const requestsOf = (category: string) =>
  SERVICE_REQUESTS.filter((request) => request.category?.[0]?.coding?.[0]?.code === category);

function LaboratoryRequests(mode: Mode) {
  const { list, setList: _setList, ...host } = useHost(requestsOf(SERVICE_REQUEST.LAB_ANALYSIS));
  return <LabRequestBlock {...mode} {...host} diagnosis labRequests={list} />;
}

function ImagingRequests(mode: Mode) {
  const { list, setList: _setList, ...host } = useHost(requestsOf(SERVICE_REQUEST.IMAGING_STUDY));
  return <ImagingRequestBlock {...mode} {...host} diagnosis imagingRequests={list} />;
}

/**
 * A single request written here, so the sample shows one record however high the count is, and
 * none when it is 0.
 */
const ADMISSION: ServiceRequest = {
  resourceType: "ServiceRequest",
  id: "admission",
  status: "active",
  intent: "order",
  category: [{ coding: [{ code: SERVICE_REQUEST.HOSPITALIZATION }] }],
  code: { text: "Hospital admission for observation" },
  subject: { reference: "Patient/patient-001" },
  patientInstruction: "Bring your health record and what you need for two nights.",
};

function Admissions(mode: Mode) {
  const { list, setList: _setList, ...host } = useHost([ADMISSION]);
  return <HospitalizationRequestBlock {...mode} {...host} diagnosis hospitalizationRequests={list} />;
}

/** As the server gives a facility's doctors. */
const SPECIALISTS = makeOptionsById(recordsOf("PractitionerRole").slice(0, 12).map(resolvedRole));

/**
 * Needs at least one practitioner role in memory, because the referral below reads its id and
 * specialty as the module loads.
 */
const [SPECIALIST] = Object.values(SPECIALISTS);

/**
 * The performer is taken from SPECIALISTS, the same options that the block receives, so the
 * reference can be found among them.
 */
const REFERRAL: ServiceRequest = {
  resourceType: "ServiceRequest",
  id: "referral",
  status: "active",
  intent: "order",
  category: [{ coding: [{ code: SERVICE_REQUEST.SPECIALIST_REFERRAL }] }],
  extension: [{ url: "specialty", valueCodeableConcept: SPECIALIST.specialty?.[0] }],
  performer: [{ reference: `PractitionerRole/${SPECIALIST.id}` }],
  subject: { reference: "Patient/patient-001" },
  patientInstruction: "Bring your health record and the list of your medicines.",
};

function Referrals(mode: Mode) {
  const { list, setList: _setList, ...host } = useHost([REFERRAL]);
  return (
    <SpecialistReferralBlock
      {...mode}
      {...host}
      diagnosis
      specialistReferrals={list}
      practitionerOptions={SPECIALISTS}
      onAddAppointment={() => answerLater(() => crypto.randomUUID())}
    />
  );
}

function VisionPrescriptions(mode: Mode) {
  const { list, setList: _setList, ...host } = useHost(VISION_PRESCRIPTIONS);
  // Shows at most two of the three records that the host starts with; an empty list stays empty.
  return <VisionPrescriptionBlock {...mode} {...host} visionPrescriptions={list.slice(0, 2)} />;
}

/** With its findings inside, as the server gives a test. */
const TEST = {
  ...SERVICE_REQUESTS[1],
  contained: [...(SERVICE_REQUESTS[1].contained ?? []), ...OBSERVATIONS.slice(0, 1)],
};

/**
 * Holds one test rather than a list, so it does without useHost.
 */
function Results({ editable }: { editable?: boolean }) {
  const [test, setTest] = useState<ServiceRequest>(TEST);
  const save = (edit: (test: ServiceRequest) => ServiceRequest) =>
    answerLater(() => {
      // The edit is passed to React as an update function and gets the newest test. It is applied
      // only when the delayed answer is made, and true is returned after it.
      setTest(edit);
      return true;
    });
  return <TestDispenseList item={test} editable={editable} onSave={save} />;
}

/**
 * Wrappers that take CompactMode use states and get five variants; those that take Mode use
 * readAndEdit and get three. The types don't catch a Mode wrapper given to states, so check that
 * the block has a compact form before moving one.
 */
export const samples: Sample[] = [
  { name: "AllergyBlock", about: "What a patient doesn't tolerate.", wide: true, states: states(Allergies) },
  {
    name: "ConditionBlock",
    about: "Illnesses, symptoms or diagnoses.",
    wide: true,
    states: states(Diagnoses),
  },
  { name: "ImmunizationBlock", about: "Vaccines given.", wide: true, states: states(Immunizations) },
  { name: "ProcedureBlock", about: "Surgeries and other acts.", wide: true, states: states(Procedures) },
  { name: "FamilyMemberHistoryBlock", wide: true, states: states(FamilyHistory) },
  { name: "ObservationBlock", about: "Findings of any category.", wide: true, states: states(Examination) },
  { name: "Results", about: "With units and ranges.", wide: true, states: states(LaboratoryResults) },
  { name: "VitalSignBlock", wide: true, states: readAndEdit(VitalSigns) },
  { name: "MedicationRequestBlock", about: "A prescription.", wide: true, states: states(Prescription) },
  { name: "LabRequestBlock", wide: true, states: readAndEdit(LaboratoryRequests) },
  { name: "ImagingRequestBlock", wide: true, states: readAndEdit(ImagingRequests) },
  { name: "HospitalizationRequestBlock", wide: true, states: readAndEdit(Admissions) },
  { name: "SpecialistReferralBlock", wide: true, states: readAndEdit(Referrals) },
  { name: "VisionPrescriptionBlock", wide: true, states: readAndEdit(VisionPrescriptions) },
  {
    name: "TestDispenseList",
    about: "What a test has found.",
    wide: true,
    states: { "to edit": () => <Results editable />, "to read": () => <Results /> },
  },
  {
    name: "TestResultBlock",
    states: {
      // The tests go straight to the block, without a host, since this sample edits nothing.
      filled: () => <TestResultBlock tests={SERVICE_REQUESTS.slice(0, 2)} />,
      empty: () => <TestResultBlock tests={[]} />,
    },
  },
];
