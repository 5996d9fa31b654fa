import type { Encounter, FhirResource } from "fhir/r4";
import { type ComponentType, useState } from "react";
import { AllergyBlock } from "#/components/clinical/AllergyBlock";
import { ConditionBlock } from "#/components/clinical/ConditionBlock";
import { ImmunizationBlock } from "#/components/clinical/ImmunizationBlock";
import { MedicationRequestBlock } from "#/components/clinical/MedicationRequestBlock";
import { ALLERGY_INTOLERANCES } from "#/seed/allergyIntolerances";
import { CONDITIONS } from "#/seed/conditions";
import { IMMUNIZATIONS } from "#/seed/immunizations";
import { MEDICATION_REQUESTS } from "#/seed/medicationRequests";
import { fetch } from "#/services/fetch";
import { answerLater } from "../../host/pace";
import type { Sample } from "../../sample";

const CONSULTATION: Encounter = {
  resourceType: "Encounter",
  id: "consultation",
  class: {},
  status: "in-progress",
  subject: { reference: "Patient/patient-001" },
  participant: [{ individual: { reference: "PractitionerRole/practitionerrole-001" } }],
};

interface Host<Item> {
  list: Item[];
  setList: (update: (list?: Item[]) => Item[]) => void;
  consultation: Encounter;
  setConsultation: (consultation: Encounter) => void;
  onAdd: (item: Item) => Promise<string | undefined>;
}

/** Stores what a block reports, a moment later as a server would. */
function useHost<Item extends FhirResource>(records: readonly Item[]): Host<Item> {
  const [list, setList] = useState<Item[]>(() => records.slice(0, 3));
  const [consultation, setConsultation] = useState(CONSULTATION);
  return {
    list,
    setList: (update) => setList(update),
    consultation,
    setConsultation,
    onAdd: (item) => fetch(() => answerLater(() => `${item.resourceType}-${Date.now()}`)),
  };
}

type Mode = { id: string; editable?: boolean; compact?: boolean; autoSave?: boolean };

/** The three ways in which every block is used. */
const states = (Block: ComponentType<Mode>): Sample["states"] => ({
  "to edit": () => <Block id="edited" editable />,
  "to read": () => <Block id="read" />,
  "by code": () => <Block id="compact" compact editable />,
});

function Allergies(mode: Mode) {
  const { list, setList, ...host } = useHost(ALLERGY_INTOLERANCES);
  return <AllergyBlock {...mode} {...host} allergies={list} setAllergies={setList} />;
}

function Diagnoses(mode: Mode) {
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

function Immunizations(mode: Mode) {
  const { list, setList, ...host } = useHost(IMMUNIZATIONS);
  return <ImmunizationBlock {...mode} {...host} immunizations={list} setImmunizations={setList} />;
}

function Prescription(mode: Mode) {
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

export const samples: Sample[] = [
  { name: "AllergyBlock", about: "What a patient doesn't tolerate.", wide: true, states: states(Allergies) },
  {
    name: "ConditionBlock",
    about: "Illnesses, symptoms or diagnoses.",
    wide: true,
    states: states(Diagnoses),
  },
  { name: "ImmunizationBlock", about: "Vaccines given.", wide: true, states: states(Immunizations) },
  { name: "MedicationRequestBlock", about: "A prescription.", wide: true, states: states(Prescription) },
];
