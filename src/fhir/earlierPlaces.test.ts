/*
 * Checks that the entries of an edited list are traced to their index in the earlier list, by
 * equality first and then by likeness between the same neighbours. Each row holds the earlier
 * list, the edited one and the index expected for each edited entry.
 */
import { earlierPlaces } from "./earlierPlaces";

const phone = (value: string) => ({ system: "phone", value });
/**
 * Eve Etame is 0.75 like Eve Abe (same relationship, half the name) but 0.5 like Ada Ngo, so she
 * takes index 1.
 */
const contact = (given: string, family: string) => ({ relationship: "friend", name: { given, family } });
const KIND = { type: "postal" };
const HOME = { city: "Douala", district: "Akwa" };
const WORK = { city: "Kribi", district: "Ngoyè" };

test.each<[string, unknown[], unknown[], (number | undefined)[]]>([
  ["one that was removed", [phone("1"), phone("2")], [phone("2")], [1]],
  ["one of two equal ones that was changed", [KIND, KIND], [KIND, { ...KIND, city: "Buea" }], [0, 1]],
  ["a changed one between others", [HOME, phone("1"), WORK], [HOME, phone("2"), WORK], [0, 1, 2]],
  ["one that was replaced", [HOME, phone("1")], [HOME, WORK], [0, undefined]],
  [
    "all of them numbered by the server, beside one of somebody else's",
    [HOME, KIND],
    [
      { ...HOME, id: "1" },
      { ...WORK, id: "2" },
      { ...KIND, id: "3" },
    ],
    [0, undefined, 1],
  ],
  [
    "a changed one beside a removed one of the same kind",
    [contact("Ada", "Ngo"), contact("Eve", "Abe"), HOME],
    [contact("Eve", "Etame"), HOME],
    [1, 2],
  ],
  ["texts", ["Ada", "Eve"], ["Ida", "Eve"], [0, 1]],
])("the entries of a list are found again: %s", (_name, earlier, list, places) => {
  expect(earlierPlaces(earlier, list)).toEqual(places);
});
