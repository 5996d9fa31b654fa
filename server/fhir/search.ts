/*
 * Turns a query string into a test for resources and a limit on the answer. A table gives for each
 * parameter name the function that draws the comparable texts out of a resource; parseSearch
 * splits the wanted values at commas and compares. Everything is checked while the query is read,
 * so a bad one fails before a resource is tested.
 */
import type { CodeableConcept, Coding, Reference } from "fhir/r4";
import { badRequest } from "../httpError";
import type { StoredResource } from "../storage";
import { referenceTexts } from "./references";

const MAX_COUNT = 1000;

type Fields = Record<string, unknown>;
type Values = (resource: Fields) => string[];

const references = (value: unknown) => referenceTexts(value as Reference | Reference[]);

/** A reference is found by "Type/id" and by the id alone. */
const byReference =
  (...fields: string[]): Values =>
  (resource) =>
    fields
      .flatMap((field) => references(resource[field]))
      .flatMap((text) => [text, text.slice(text.indexOf("/") + 1)]);

/**
 * Takes a plain string such as a status, a Coding or a CodeableConcept, alone or in a list. A
 * missing field gives no texts.
 */
const byCode =
  (field: string): Values =>
  (resource) =>
    [resource[field]].flat().flatMap((value) => {
      if (typeof value === "string") return value;
      const { coding, code } = (value ?? {}) as CodeableConcept & Coding;
      return [code, ...(coding ?? []).map((entry) => entry.code)].filter((text) => text !== undefined);
    });

/**
 * Gathers actors from the participants, as an appointment has them, and from an actor field that
 * may be single, a list or absent.
 */
const byActor: Values = (resource) => {
  const participants = (resource.participant ?? []) as { actor?: Reference }[];
  return byReference("actor")({
    actor: [...participants.map(({ actor }) => actor), ...[resource.actor ?? []].flat()],
  });
};

const PARAMETERS: Record<string, Values> = {
  _id: (resource) => [resource.id as string],
  actor: byActor,
  category: byCode("category"),
  code: byCode("code"),
  contract: byReference("contract"),
  encounter: byReference("encounter"),
  focus: byReference("focus"),
  organization: byReference("organization", "managingOrganization", "providedBy"),
  partof: byReference("partOf"),
  patient: byReference("patient", "subject", "beneficiary", "for"),
  practitioner: byReference("practitioner"),
  schedule: byReference("schedule"),
  status: byCode("status"),
  subject: byReference("subject", "patient"),
  type: byCode("type"),
};

export interface Search {
  matches: (resource: StoredResource) => boolean;
  count: number;
}

/** Reads a query; an unknown parameter is refused, as leaving it out would answer too much. */
export function parseSearch(query: Record<string, string | string[]>): Search {
  const { _count = String(MAX_COUNT), ...filters } = query;
  const count = Number(_count);
  if (!Number.isInteger(count) || count < 0) throw badRequest("_count must be a whole number");

  const tests = Object.entries(filters).flatMap(([key, given]) => {
    // "status:not" splits into "status" and "not"; a plain "status" leaves the modifier undefined.
    const [name, modifier] = key.split(":");
    // Object.hasOwn keeps out names that every object inherits, such as "constructor".
    if (!Object.hasOwn(PARAMETERS, name) || ![undefined, "ne", "not"].includes(modifier))
      throw badRequest(`unknown search parameter ${key}`);
    // Commas mean "or" and a repeated parameter means "and": status=a,b accepts either,
    // status=a&status=b needs both.
    return [given].flat().map((text) => {
      const wanted = text.split(",");
      // With a modifier the result is turned round, so status:not=a,b passes a resource that has
      // neither, including one without a status.
      return (resource: StoredResource) =>
        PARAMETERS[name](resource as unknown as Fields).some((value) => wanted.includes(value)) ===
        (modifier === undefined);
    });
  });

  return {
    // Without filters there are no tests, and every resource matches.
    matches: (resource) => tests.every((test) => test(resource)),
    count: Math.min(count, MAX_COUNT),
  };
}
