import type { CodeableConcept, Resource } from "fhir/r4";
import { codeableConceptCode, codeableConceptDisplay, type OptionsMap } from "#/fhir/display";

type OneOrMore<T> = T | readonly T[] | null | undefined;

const asList = <T>(found: OneOrMore<T>): readonly T[] =>
  Array.isArray(found) ? found : found ? [found as T] : [];

function addResources<R extends Resource>(options: Record<string, R>, found: OneOrMore<R>) {
  for (const resource of asList(found)) {
    if (resource?.id && !Object.hasOwn(options, resource.id)) options[resource.id] = resource;
  }
}

/** The resources that the rows speak of, by id, as choices of a tag filter. */
export function makeListFilterResourceOptionsSync<Row, R extends Resource>(
  rows: Iterable<Row>,
  getter: (row: Row) => OneOrMore<R>,
): Record<string, R> {
  const options: Record<string, R> = {};
  for (const row of rows) addResources(options, getter(row));
  return options;
}

/** The same for rows or resources that have yet to arrive. */
export async function makeListFilterResourceOptions<Row, R extends Resource>(
  rows: Iterable<Row> | AsyncIterable<Row>,
  getter: (row: Row) => OneOrMore<R> | Promise<OneOrMore<R>>,
): Promise<Record<string, R>> {
  const options: Record<string, R> = {};
  for await (const row of rows) addResources(options, await getter(row));
  return options;
}

/** The codings that the rows carry, as choices of a filter. */
export function makeListFilterStringOptions<Row>(
  rows: Iterable<Row>,
  getter: (row: Row) => OneOrMore<CodeableConcept>,
): OptionsMap {
  const options: OptionsMap = {};
  for (const row of rows) {
    for (const concept of asList(getter(row))) {
      const code = codeableConceptCode(concept);
      const display = codeableConceptDisplay(concept);
      if (code && display && !Object.hasOwn(options, code)) options[code] = display;
    }
  }
  return options;
}
