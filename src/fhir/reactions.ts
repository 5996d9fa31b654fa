import type { AllergyIntolerance, AllergyIntoleranceReaction, CodeableConcept } from "fhir/r4";
import { codeableConceptDisplay } from "./display";
import { joinPresent } from "./tidyText";

type Reactions = readonly AllergyIntoleranceReaction[];

/** What somebody reacts to; some records name it with the reactions alone. */
export function allergenOf({
  code,
  reaction = [],
}: Partial<AllergyIntolerance>): CodeableConcept | undefined {
  if (code) return code;
  const substances = new Set(reaction.map(({ substance }) => codeableConceptDisplay(substance)));
  const text = joinPresent([...substances], ", ");
  return text ? { text } : undefined;
}

/** The reactions with other signs in one of them; whatever else is known of them stays. */
export function withManifestation(
  reactions: Reactions = [],
  place: number,
  manifestation: CodeableConcept[] = [],
): AllergyIntoleranceReaction[] {
  const changed = [...reactions];
  changed[place] = { ...reactions[place], manifestation };
  return changed;
}

/** Without those whose signs were taken out and of which nothing else is known. */
export function toldReactions(reactions: Reactions = []): AllergyIntoleranceReaction[] | undefined {
  const told = reactions.filter(
    ({ manifestation, ...rest }) => manifestation?.length > 0 || Object.keys(rest).length > 0,
  );
  return told.length > 0 ? told : undefined;
}
