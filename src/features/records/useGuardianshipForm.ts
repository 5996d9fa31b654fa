/*
 * Keeps the whole guardianship form in one state object and hands it out twice: as `state`, and
 * field by field with a setter for each.
 */
import { useState } from "react";
import { type GuardianshipFormState, NO_GUARDIANSHIP } from "./guardianshipRequest";

/** The entries of `GuardianshipFields` with their setters. */
export function useGuardianshipForm() {
  const [state, setState] = useState(NO_GUARDIANSHIP);
  // Builds on the previous state, so that two setters called in one event both keep their change.
  const set =
    <Name extends keyof GuardianshipFormState>(name: Name) =>
    (value: GuardianshipFormState[Name]) =>
      setState((previous) => ({ ...previous, [name]: value }));

  const { way, type, attested, documents, facility } = state;
  return {
    state,
    reset: () => setState(NO_GUARDIANSHIP),
    fields: {
      way,
      setWay: set("way"),
      type,
      setType: set("type"),
      attested,
      setAttested: set("attested"),
      documents,
      setDocuments: set("documents"),
      facility,
      setFacility: set("facility"),
    },
  };
}
