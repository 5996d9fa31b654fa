/*
 * Checks how partial, impossible and absent dates are shown and how ages are counted.
 */
import { calculateAge, formatDate } from "./dates";

afterEach(() => {
  jest.useRealTimers();
});

test.each([
  ["2024-03-05", "05/03/2024"],
  ["2024-03", "03/2024"],
  ["2024", "2024"],
  ["2024-02-31", "2024-02-31"],
  ["Chambre 12", "Chambre 12"],
  [undefined, ""],
])("shows the date %j as %j", (date, expected) => {
  expect(formatDate(date)).toBe(expected);
});

test.each([
  ["1994-06-16", 29],
  ["1994-06-15", 30],
  ["not known", 0],
  [undefined, 0],
])("counts completed years since %j", (birthDate, age) => {
  // The clock stands at noon on 15 June, as months count from zero; unreadable dates give 0.
  jest.useFakeTimers({ now: new Date(2024, 5, 15, 12) });
  expect(calculateAge(birthDate)).toBe(age);
});
