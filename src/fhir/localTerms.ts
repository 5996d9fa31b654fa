import type { Coding } from "fhir/r4";
import { announcer } from "#/platform/announcer";
import { FHIR_SYSTEM } from "./constants";
import { tidyText } from "./tidyText";

/** A back-end that keeps a facility's own terms. Without one they last as long as the process. */
export interface LocalTermSource {
  add(list: string, display: string): Promise<Coding>;
  list(list: string): Promise<Coding[]>;
}

type Terms = readonly Coding[];

const NO_TERMS: Terms = [];

let source: LocalTermSource | undefined;
const lists = new Map<string, Terms>();
/** Lists that the source was asked for. */
const asked = new Set<string>();
const { announce, subscribe } = announcer();

export const subscribeLocalTerms = subscribe;

function storeList(list: string, terms: Terms) {
  lists.set(list, terms);
  announce();
}

export function localTermCoding(label: string) {
  const text = tidyText(label);
  return { system: FHIR_SYSTEM.TALVO_LOCAL, code: text, display: text };
}

/** The very same list until it changes. */
export const localTerms = (list?: string): Terms => (list && lists.get(list)) || NO_TERMS;

const comparable = ({ code = "" }: Coding) => code.toLocaleLowerCase("fr");

/** Gives the term to use for the label, new or not. */
export async function addLocalTerm(list: string, label: string): Promise<Coding> {
  const own = localTermCoding(label);
  const answer = await answerOf(() => source?.add(list, own.display));
  const term = answer?.code ? answer : own;
  const terms = localTerms(list);
  const isKnown = terms.some((known) => comparable(known) === comparable(term));
  if (!isKnown) storeList(list, [...terms, term]);
  return term;
}

/** A term that the source can't take is still the facility's: it is kept here. */
async function answerOf(ask: () => Promise<Coding> | undefined) {
  try {
    return await ask();
  } catch {
    return undefined;
  }
}

/** Fills a list from the source, once; after a failure the next call asks again. */
export function loadLocalTerms(list?: string): void {
  if (!list || !source || asked.has(list)) return;
  asked.add(list);
  void fillFrom(source, list);
}

async function fillFrom(askedSource: LocalTermSource, list: string) {
  try {
    const terms = await askedSource.list(list);
    if (source === askedSource) storeList(list, terms);
  } catch {
    if (source === askedSource) asked.delete(list);
  }
}

export function setLocalTermsSource(newSource: LocalTermSource): void {
  source = newSource;
  lists.clear();
  asked.clear();
  announce();
}

export const hasLocalTermsSource = () => source !== undefined;

const PROCEDURE_LISTS: Record<string, string> = { lab: "lab-exam", imaging: "imaging-exam" };

/** The list that a picker's own terms go to; nothing where it takes none. */
export function localTermListFor(valueSetId: string, kind = ""): string | undefined {
  switch (valueSetId) {
    case "body-site":
      return "body-site";
    case "condition-code":
      return "condition";
    case "procedure-code":
      return PROCEDURE_LISTS[kind];
    default:
      return undefined;
  }
}
