/*
 * Checks the rules behind the calendar, the clock and the lists of free slots without drawing
 * anything. The current day is handed in as a fixed date, so the results don't hang on the clock.
 * Tables of cases cover the marks and jumps of the calendar and the reading of picked times. One
 * shared list of slots then goes through both the choice of what is offered and the grouping under
 * titles.
 */
import { agendaMark, nextDayWith } from "./agenda";
import { clockTime } from "./clock";
import { type FreeSlot, groupSlots, offeredSlots, type ResolvedRole } from "./slotSelection";
import { timeRangeSchema } from "./timeSlot";

const TODAY = "2025-03-05";
const item = (resourceType: string, day: string) => ({ resourceType, start: `${day}T10:00:00` });

describe("the days of the calendar", () => {
  // A day with an empty list and a day that isn't listed are different cases: 1 March is here
  // without entries, 6 March is missing.
  const agenda = {
    "2025-03-01": [],
    "2025-03-07": [item("Slot", "2025-03-07")],
    "2025-03-08": [item("Appointment", "2025-03-08")],
    "2025-03-09": [item("Slot", "2025-03-09"), item("Appointment", "2025-03-09")],
  };

  it.each([
    ["past", "2025-03-04", { color: "grey5", hasDisc: true }],
    ["today without anything", TODAY, { color: "grey5", hasDisc: true }],
    ["to come without anything", "2025-03-06", { color: "warning", hasDisc: true }],
    ["listed as empty, in the past too", "2025-03-01", { color: "warning", hasDisc: true }],
    ["with a free slot", "2025-03-07", { color: "secondary", hasDisc: false, hasDot: true }],
    ["with an appointment", "2025-03-08", { color: "secondary", hasDisc: true, hasDot: false }],
    ["with both", "2025-03-09", { color: "secondary", hasDisc: true, hasDot: true }],
    ["too far away", "2026-01-01", undefined],
  ])("marks a day %s", (_name, day, mark) => {
    // `toEqual` takes a missing `hasDot` and an undefined one for the same, so the rows without
    // entries needn't name it.
    expect(agendaMark(day, TODAY, agenda)).toEqual(mark);
  });

  // From 7 March the way leads past the 8th, which holds an appointment alone, to the 9th. After
  // the last day it starts over at the first one with a slot.
  it.each([
    ["the next one", TODAY, "2025-03-07"],
    ["the one after the chosen one", "2025-03-07", "2025-03-09"],
    ["the first again after the last", "2025-03-09", "2025-03-07"],
  ])("leads to %s", (_name, selected, day) => {
    expect(nextDayWith("Slot", agenda, selected, TODAY)).toBe(day);
  });

  it("leads to nothing that has passed, whatever day it is listed under", () => {
    // The key is after today, but the slot itself starts before it; its own start decides.
    expect(nextDayWith("Slot", { "2025-03-20": [item("Slot", "2025-03-01")] }, TODAY, TODAY)).toBeUndefined();
  });
});

describe("a picked time", () => {
  // On a 12-hour clock 12 stands for 0: 12 AM gives 12 % 12 = 0, and 12 PM gives 0 + 12 = 12. A
  // 24-hour clock ignores the period, so 13 stays 13 even with "AM".
  it.each([
    ["12hr", 12, "AM", "00:05"],
    ["12hr", 11, "AM", "11:05"],
    ["12hr", 12, "PM", "12:05"],
    ["12hr", 1, "PM", "13:05"],
    ["24hr", 13, "AM", "13:05"],
  ] as const)("on a %s clock at %d %s is %s", (mode, hour, period, text) => {
    expect(clockTime({ hour, minute: 5, period }, mode)?.text).toBe(text);
  });

  it("is none before both parts are picked", () => {
    // Only an undefined part counts as missing; midnight's hour 0 is a picked one.
    expect(clockTime({ hour: 9, period: "AM" }, "24hr")).toBeUndefined();
  });

  it.each([
    ["09:00", true],
    ["", false],
    ["24:00", false],
    ["09:00:00", false],
  ])("%p is valid in a form: %p", (start, isValid) => {
    // The end is valid in every row, so the result depends on the start alone.
    expect(timeRangeSchema.safeParse({ start, end: "23:59" }).success).toBe(isValid);
  });
});

describe("free slots", () => {
  const slot = (id: string, start: string, ...actors: string[]): FreeSlot => ({
    resourceType: "Slot",
    id,
    status: "free",
    start: `2025-03-05T${start}:00`,
    end: "2025-03-05T18:00:00",
    schedule: {
      resource: { resourceType: "Schedule", actor: actors.map((reference) => ({ reference })) },
    },
  });
  // The later slot comes first, so that a list in the order of the day can be told from one in the
  // given order.
  const late = slot("late", "10:00", "PractitionerRole/a");
  const early = slot("early", "09:00", "PractitionerRole/a");
  const others = slot("others", "08:00", "PractitionerRole/b");
  const ofService = slot("service", "11:00", "HealthcareService/s");
  // Its schedule is a bare reference without the record, so no actor can be read from it.
  const unresolved: FreeSlot = { ...late, id: "unresolved", schedule: { reference: "Schedule/1" } };
  const slots = [late, early, others, ofService, unresolved];
  const services = [{ resourceType: "HealthcareService", id: "s", name: "Radiology" } as const];
  const role = (id: string): ResolvedRole => ({
    resourceType: "PractitionerRole",
    id,
    organization: {
      resource: {
        resourceType: "Organization",
        name: "Cardiology",
        partOf: { resource: { resourceType: "Organization", name: "Bellerive" } },
      },
    },
  });

  // The ids come in the order of `slots`, unsorted. A chosen role drops the slots of others and
  // the unresolved one but keeps those of the services; with a role required and none chosen, the
  // services' are all that is left.
  it.each([
    ["of a chosen role and the services", { practitionerRole: "a" }, "late early service"],
    ["of services alone while a role is missing", { requireRole: true }, "service"],
    ["of everybody", {}, "late early others service unresolved"],
  ])("are offered: those %s", (_name, choice, ids) => {
    // `choice` is spread last so that a row can override `requireRole`.
    const offered = offeredSlots({ slots, services, requireRole: false, ...choice });
    expect(offered.map(({ id }) => id).join(" ")).toBe(ids);
  });

  const groups = (roles: ResolvedRole[]) =>
    groupSlots(slots, roles, services).map(({ title, selections }) => [
      title,
      selections.map((selection) => selection.slot.id).join(" "),
    ]);

  it("stand under their role in the order of the day", () => {
    // A role without slots gets no group. The slot of role "b" and the unresolved one appear
    // nowhere, as neither belongs to a listed role or service.
    expect(groups([role("a"), role("without slots")])).toEqual([
      ["Bellerive (Cardiology)", "early late"],
      ["Radiology", "service"],
    ]);
  });

  it("belong to the only role there is, and services keep theirs", () => {
    // A single role takes all five slots, even another role's, from 08:00 to 11:00. At 10:00
    // "late" and "unresolved" tie and keep their given order. The service's slot is listed twice,
    // here and under its own title.
    expect(groups([role("a")])).toEqual([
      ["Bellerive (Cardiology)", "others early late unresolved service"],
      ["Radiology", "service"],
    ]);
  });
});
