/*
 * Plays through the end of an application and its next start: kept edits a list and puts it
 * through JSON, and openedList joins that with what the record holds by now. Each row is then
 * written as its name, its phone and, if something is left to save, the word unsaved.
 */
import { type EditedList, newRow, openedList, withRow } from "./editedList";
import { type EntryEvent, fieldsOf, isUnsaved, next } from "./entry";

interface Contact {
  name?: string;
  phone?: string;
}

const read = (contact: Contact) => ({ ...contact });
const ADA = { name: "Ada", phone: "1" };
const typed: EntryEvent<Contact> = { type: "typed", fields: { name: "Eve" } };
const saving: EntryEvent<Contact> = { type: "saving", from: ADA, to: { ...ADA, name: "Eve" } };
const EVE = { name: "Eve" };
/**
 * A new entry already holds what the user made, so its save starts from and leads to the same
 * contact.
 */
const adding: EntryEvent<Contact> = { type: "saving", from: EVE, to: EVE };

/** What the device has kept of an edited list when the application ended. */
function kept(contact: Contact | undefined, events: EntryEvent<Contact>[]) {
  const opened = openedList([ADA], read);
  const list = contact ? { ...opened, rows: [...opened.rows, newRow(contact)] } : opened;
  // The events go to the last row: the new contact if there is one, else Ada.
  const [{ key }] = list.rows.slice(-1);
  const left = withRow(list, key, (entry) =>
    events.reduce((latest, event) => next(latest, event, read), entry),
  );
  return JSON.parse(JSON.stringify(left)) as EditedList<Contact>;
}

// An unanswered save is taken as refused, so Eve is typed again over Ada. If the record says Eve
// by now, that is no edit and the row reads "Eve 1"; if it still says Ada, "Eve 1 unsaved".
test.each<[string, EditedList<Contact>, Contact[], string[]]>([
  ["what was typed is there again", kept(undefined, [typed]), [ADA], ["Eve 1 unsaved"]],
  [
    "what was typed stays beside what others have written since",
    kept(undefined, [typed]),
    [{ ...ADA, phone: "2" }],
    ["Eve 2 unsaved"],
  ],
  ["a save that had arrived is done", kept(undefined, [typed, saving]), [{ ...ADA, name: "Eve" }], ["Eve 1"]],
  ["a save that hadn't is unsaved", kept(undefined, [typed, saving]), [ADA], ["Eve 1 unsaved"]],
  ["a deletion that hadn't is taken back", kept(undefined, [{ type: "deleting" }]), [ADA], ["Ada 1"]],
  ["a new entry that had arrived is there once", kept(EVE, [adding]), [ADA, EVE], ["Ada 1", "Eve"]],
  [
    "a new entry that hadn't is unsaved beside one of somebody else's",
    kept(EVE, [adding]),
    [ADA, { name: "Ida" }],
    ["Ada 1", "Ida", "Eve unsaved"],
  ],
])("after the application has ended, %s", (_name, list, stored, shown) => {
  const { rows } = openedList(stored, read, list);
  const texts = rows.map(({ entry }) => {
    const { name, phone } = { ...fieldsOf(entry, read), ...entry.typed };
    return [name, phone, isUnsaved(entry, read) && "unsaved"].filter(Boolean).join(" ");
  });
  expect(texts).toEqual(shown);
});
