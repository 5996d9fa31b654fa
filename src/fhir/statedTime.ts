import type { Age, Period, Range } from "fhir/r4";

/** Of the fields in which a record may tell when something was, such as `onsetAge`, it has one alone. */
const FORMS = ["DateTime", "Age", "Period", "Range", "String"] as const;

type Form = (typeof FORMS)[number];

/**
 * When something was, in whichever form the record tells it. The stem is the name that the forms have in common, such
 * as "onset".
 */
export function timeForms(record: object = {}, stem: string) {
  const read = <Value>(form: string) => (record as Record<string, Value | undefined>)[`${stem}${form}`];
  return {
    text: read<string>("String"),
    moment: read<string>("DateTime") ?? read<string>("Date"),
    age: read<Age>("Age"),
    range: read<Range>("Range"),
    period: read<Period>("Period"),
  };
}

export function withoutTime<R extends object>(record: R, stem: string): R {
  const names = FORMS.map((form) => `${stem}${form}`);
  return Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name))) as R;
}

/** The record with a newly entered time in place of what was stored in any other form. */
export function withNewTime<R extends object>(record: R, stored: R, stem: string, form: Form): R {
  const name = `${stem}${form}` as keyof R;
  const entered = record[name];
  if (entered === undefined || entered === stored[name]) return record;
  return { ...withoutTime(record, stem), [name]: entered };
}
