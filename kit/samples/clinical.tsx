/*
 * Offers sample states for the allergy block, with a stand-alone host in place of a server.
 * `useHost` holds the list and the consultation, `Allergies` maps them to the block's props, and
 * `states` renders that wrapper in three modes. Each mode mounts its own host, so an edit in one
 * doesn't show in the others.
 */
import type { Encounter, FhirResource } from "fhir/r4";
import { type ComponentType, useState } from "react";
import { AllergyBlock } from "#/components/clinical/AllergyBlock";
import { ALLERGY_INTOLERANCES } from "#/seed/allergyIntolerances";
import type { Sample } from "../sample";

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
  /**
   * Takes an updater, not a list; its argument is optional, so an updater has to cope with
   * undefined.
   */
  setList: (update: (list?: Item[]) => Item[]) => void;
  consultation: Encounter;
  setConsultation: (consultation: Encounter) => void;
  /**
   * Resolves to the id of the new record.
   */
  onAdd: (item: Item) => Promise<string>;
}

/** Stores what a block reports, a moment later as a server would. */
function useHost<Item extends FhirResource>(records: readonly Item[]): Host<Item> {
  // Copies at most the first three records when mounted, leaving the seed's array alone. Later
  // changes to `records` are not picked up.
  const [list, setList] = useState<Item[]>(() => records.slice(0, 3));
  const [consultation, setConsultation] = useState(CONSULTATION);
  return {
    list,
    setList: (update) => setList(update),
    consultation,
    setConsultation,
    // Doesn't touch `list`; a new item appears there only through `setList`.
    onAdd: async (item) => {
      await new Promise((resolve) => setTimeout(resolve, 500));
      // Joins the type and the current time in milliseconds, as in
      // "AllergyIntolerance-1767225600000".
      return `${item.resourceType}-${Date.now()}`;
    },
  };
}

type Mode = { id: string; editable?: boolean; compact?: boolean; autoSave?: boolean };

/** The three ways in which every block is used. */
const states = (Block: ComponentType<Mode>): Sample["states"] => ({
  "to edit": () => <Block id="edited" editable />,
  "to read": () => <Block id="read" />,
  "by code": () => <Block id="compact" compact editable />,
});

/**
 * Renames the list and its setter to what the block expects and passes the rest of the host
 * through unchanged.
 */
function Allergies(mode: Mode) {
  const { list, setList, ...host } = useHost(ALLERGY_INTOLERANCES);
  return <AllergyBlock {...mode} {...host} allergies={list} setAllergies={setList} />;
}

export const samples: Sample[] = [
  { name: "AllergyBlock", about: "What a patient doesn't tolerate.", wide: true, states: states(Allergies) },
];
