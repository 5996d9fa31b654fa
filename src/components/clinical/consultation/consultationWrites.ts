import type { FhirResource } from "fhir/r4";
import { observable, type Table } from "#/core/observable";
import { general$ } from "#/core/stores";
import { additionName } from "#/fhir/additionName";
import { isStoredAlike } from "#/fhir/compare";
import type { ConsultationEncounter } from "#/fhir/consultation";

/** Lets the host's answer reach the screen, on which the next change builds. */
const drawn = () => new Promise((resolve) => setTimeout(resolve));

type Change = (stored: ConsultationEncounter) => ConsultationEncounter;

interface Outcome {
  isStored: boolean;
  unheard?: Change;
}

/**
 * What is known to be stored of a consultation, and the one order in which everything about it is written, whichever
 * screen sends it. The records lie inside the open consultation, so a consultation sent beside them would undo them: it
 * waits for them and they for it.
 */
function createWrites() {
  let given: ConsultationEncounter | undefined;
  let stored: ConsultationEncounter | undefined;
  let lastWhole: Promise<unknown> = Promise.resolve();
  const running = new Set<Promise<Outcome>>();

  /** `unheard` is what it may have changed if there is no answer. */
  function follow<Answer>(
    run: Promise<Answer>,
    changeOf: (answer: Answer) => Change | undefined,
    unheard?: Change,
  ) {
    const outcome = run.then(
      async (answer): Promise<Outcome> => {
        const change = changeOf(answer);
        if (change && stored) stored = change(stored);
        await drawn();
        return { isStored: !!change };
      },
      () => ({ isStored: false, unheard }),
    );
    const settled = outcome.finally(() => running.delete(settled));
    running.add(settled);
    return settled;
  }

  /**
   * The whole consultation is written by itself. Whatever it waited for and went unheard is sent along: it may be stored,
   * and would be undone.
   */
  function whole<Answer>(change: Change, write: (changed: ConsultationEncounter) => Answer) {
    let all = change;
    const run = Promise.all(running).then((outcomes) => {
      const changes = [...outcomes.flatMap(({ unheard }) => unheard ?? []), change];
      all = (consultation) => changes.reduce((latest, each) => each(latest), consultation);
      return stored ? write(all(stored)) : false;
    }) as Promise<Awaited<Answer> | false>;
    lastWhole = follow(run, (answer) => (answer === false ? undefined : all));
    return run;
  }

  return {
    whole,
    /** A host shows the consultation. One that repeats itself may not know yet what it has stored. */
    show(consultation: ConsultationEncounter) {
      if (given && isStoredAlike(consultation, given)) return;
      given = consultation;
      stored = consultation;
    },
    /**
     * Writes of records run side by side. They learn what the consultation holds by then, and `changeOf` tells what it
     * holds after them; nothing if they failed.
     */
    record<Answer>(
      write: (contained: readonly FhirResource[]) => Answer,
      changeOf: (answer: Awaited<Answer>) => Change | undefined,
      unheard?: Change,
    ) {
      const run = lastWhole.then(() => write(stored?.contained ?? [])) as Promise<Awaited<Answer>>;
      follow(run, changeOf, unheard);
      return run;
    },
    /**
     * Leads the consultation on once nothing of it is being stored: a save may have others waiting behind it.
     * `isWanted` learns whether all of them were stored.
     */
    async step<Answer>(
      change: Change,
      write: (changed: ConsultationEncounter) => Answer,
      isWanted: (stored: ConsultationEncounter, wereStored: boolean) => boolean,
    ) {
      let wereStored = true;
      while (running.size > 0) {
        const outcomes = await Promise.all(running);
        wereStored &&= outcomes.every(({ isStored }) => isStored);
      }
      return !!stored && isWanted(stored, wereStored) && whole(change, write);
    },
  };
}

/** By consultation id. What is typed in one that is being finished would be lost. */
export const finishing$ = observable<Table<boolean>>({});

const writes = new Map<string, ReturnType<typeof createWrites>>();
general$.userProfile.id.onChange(() => writes.clear());

export function writesOf(consultationId = "") {
  const known = writes.get(consultationId) ?? createWrites();
  writes.set(consultationId, known);
  return known;
}

const isSame = (one: FhirResource) => (other: FhirResource) =>
  one.resourceType === other.resourceType && one.id === other.id;

const withRecords =
  (update: (records: FhirResource[]) => FhirResource[]): Change =>
  ({ contained = [], ...consultation }) => ({ ...consultation, contained: update(contained) });

/** The host may show it already, with something of its own. */
export const withRecord = (item: FhirResource) =>
  withRecords((records) =>
    records.some(isSame(item))
      ? records.map((other) => (isSame(item)(other) ? ({ ...other, ...item } as FhirResource) : other))
      : [...records, item],
  );

/** It may be there under an id that nobody heard. If not, its name is the id. */
export const withUnheardRecord = (item: FhirResource) =>
  withRecords((records) => {
    const id = additionName(item);
    return !id || records.some((other) => additionName(other) === id)
      ? records
      : [...records, { ...item, id }];
  });

export const withChangedRecord =
  (item: FhirResource): Change =>
  (consultation) => {
    // A required vital sign is named after the consultation, which holds it from its first value on.
    const isRequired = item.id?.startsWith(`${consultation.id}-`);
    const change = withRecords((records) =>
      isRequired && !records.some(isSame(item))
        ? [...records, item]
        : records.map((other) => (isSame(item)(other) ? item : other)),
    );
    return change(consultation);
  };

export const withoutRecord = (item: FhirResource) =>
  withRecords((records) => records.filter((other) => !isSame(item)(other)));
