/** Of the fields in which a record may tell when something was, such as `onsetAge`, it has one alone. */
const FORMS = ["DateTime", "Age", "Period", "Range", "String"] as const;

type Form = (typeof FORMS)[number];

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
