import type { FhirResource } from "fhir/r4";
import { useState } from "react";
import { useUnsavedWork } from "#/components/clinical/block/unsavedWork";
import { type ListSetter, withUnanswered } from "#/components/clinical/block/useClinicalList";
import { compareArrays } from "#/fhir/compare";
import type { ConsultationNotes } from "#/fhir/consultationNotes";

type Name = keyof ConsultationNotes;

const NAMES = (notes: ConsultationNotes) => Object.keys(notes) as Name[];

/**
 * The lists of the notes, held above their blocks: a record that the host is still storing must stay in sight when
 * the user comes back from another tab, or it would be ordered twice.
 */
export function useNotes(given: ConsultationNotes) {
  const work = useUnsavedWork();
  const [held, setHeld] = useState({ given, notes: given });
  let { notes } = held;

  const renewed = NAMES(given).filter((name) => !compareArrays(given[name], held.given[name]));
  if (renewed.length > 0) {
    const lists = renewed.map((name) => [name, withUnanswered<FhirResource>(work, given[name], notes[name])]);
    notes = { ...notes, ...Object.fromEntries(lists) };
    setHeld({ given, notes });
  }

  const setterOf =
    <Key extends Name>(name: Key): ListSetter<ConsultationNotes[Key][number]> =>
    (update) =>
      setHeld((latest) => ({
        ...latest,
        notes: { ...latest.notes, [name]: update(latest.notes[name] as ConsultationNotes[Key]) },
      }));

  return { notes, setterOf };
}
