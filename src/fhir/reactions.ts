import type { AllergyIntoleranceReaction, CodeableConcept } from "fhir/r4";

type Reactions = readonly AllergyIntoleranceReaction[];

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
