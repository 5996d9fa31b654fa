import type { AllergyIntoleranceReaction, CodeableConcept } from "fhir/r4";

/** The reactions with other signs in the first one; whatever else is known of them stays. */
export function withManifestation(
  reactions: readonly AllergyIntoleranceReaction[] = [],
  manifestation: CodeableConcept[] = [],
): AllergyIntoleranceReaction[] | undefined {
  const [first, ...others] = reactions;
  const { manifestation: _replaced, ...rest } = first ?? {};
  const isEmpty = manifestation.length === 0 && Object.keys(rest).length === 0;
  const changed = isEmpty ? others : [{ ...rest, manifestation }, ...others];
  return changed.length > 0 ? changed : undefined;
}
