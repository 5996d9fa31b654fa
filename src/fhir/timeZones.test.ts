/*
 * Checks that dates, instants, free slots and day filters come out right whatever zone the device
 * is in. One child process runs the script, which sets three zones in turn, calls the same helpers
 * in each and prints a single JSON array. The test parses that output and compares it with one row
 * per zone.
 */
import { execFileSync } from "node:child_process";

/** Runs in a Node process of its own, where the time zone can change; this also shows that nothing needs a screen. */
const script = `
  const { formatDate, formatDateTime } = require("./src/fhir/dates");
  const { applyFilters } = require("./src/fhir/filters");
  const { generateTimeSlots } = require("./src/fhir/freeTimeSlots");
  const { splitSlot } = require("./src/fhir/slots");
  const { collectionDateTime } = require("./src/fhir/specimens");
  const shown = ["Africa/Douala", "America/New_York", "Asia/Kolkata"].map((zone) => {
    process.env.TZ = zone;
    return [
      formatDate("2024-03-05"),
      formatDateTime("2024-03-05T23:30:00Z"),
      collectionDateTime("2024-03-05", "08:30:15"),
      generateTimeSlots("01:30", "03:30", 60, "2024-03-10").map((slot) => slot.start).join(),
      splitSlot({ start: "2024-03-05T09:00:00+01:00", end: "2024-03-05T09:30:00+01:00" })[0].start,
      applyFilters(
        [{ at: new Date(2024, 2, 4, 23, 59) }, { at: new Date(2024, 2, 5, 0, 1) }].map(({ at }) => ({ at: at.toISOString() })),
        [{ key: "at", type: "date", checked: true, min: "2024-03-05", max: "2024-03-06" }],
      ).length,
    ];
  });
  console.log(JSON.stringify(shown));
`;

test("shows dates, instants and slots rightly in Douala, New York and Kolkata", () => {
  // The script's relative `require` paths start from the working directory, so the tests must run
  // from the folder that holds `src`. `tsx/cjs` lets that plain `require` load TypeScript.
  const output = execFileSync(process.execPath, ["--require", "tsx/cjs", "-e", script]);
  // New York's clocks skip from 02:00 to 03:00 that night, yet 02:30 stays in the list.
  const slots = "2024-03-10T01:30,2024-03-10T02:30";
  expect(JSON.parse(String(output))).toEqual([
    ["05/03/2024", "06/03/2024 00:30", "2024-03-05T07:30:00.000Z", slots, "2024-03-05T08:00:00.000Z", 1],
    ["05/03/2024", "05/03/2024 18:30", "2024-03-05T13:30:00.000Z", slots, "2024-03-05T08:00:00.000Z", 1],
    ["05/03/2024", "06/03/2024 05:00", "2024-03-05T03:00:00.000Z", slots, "2024-03-05T08:00:00.000Z", 1],
  ]);
});
