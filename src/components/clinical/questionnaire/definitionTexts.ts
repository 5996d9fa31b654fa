import type { PlanDefinition, Questionnaire } from "fhir/r4";
import { resourceIdentifier } from "#/fhir/identifiers";

/** What the card of a health template or an order set shows, folded out. */
export const definitionTexts = (definition: Questionnaire | PlanDefinition) => [
  resourceIdentifier(definition) || definition.id,
  definition.title,
  definition.purpose,
  definition.description,
];
