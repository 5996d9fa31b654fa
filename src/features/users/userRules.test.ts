/*
 * Checks the rules for user records as plain functions, without drawing anything: which features a
 * role brings, how roles, phone number and rights are written into a record's extensions, and what
 * the birth year, birth date and column limits are. Most records are built in place and hold just
 * the extensions that the case needs.
 */
import { getExtensionCodes } from "#/fhir/extensions";
import { getUserPermissions } from "#/fhir/profileExtensions";
import { grantedBy, rightsIn, rightsTo, withRights } from "./assistants/assistantRights";
import { parseBirthYear } from "./practitionerFields";
import { presetFeaturesFor } from "./rolePresets";
import { columnCount } from "./staff/StaffGrid";
import { isBornWithin } from "./staff/useStaffFilters";
import { type UserRecord, withPhone, withRoles } from "./userRecord";

const FACILITY = ["patients", "appointments", "consultations", "billing", "claims", "staff"];

// The first row shows the order: the nurse's features come before the cashier's, not in the order
// offered. "constructor" is a key that plain objects inherit, so a lookup that doesn't ask for own
// keys would find something there. In the last row "records" is offered but doesn't belong to the
// doctor's preset.
test.each([
  [
    ["Nurse", "Cashier"],
    FACILITY,
    ["patients", "appointments", "consultations", "staff", "billing", "claims"],
  ],
  [["Admin"], FACILITY, FACILITY],
  [["Patient", "constructor"], FACILITY, []],
  [["Doctor"], ["records", "appointments"], ["appointments"]],
])("the roles %j bring their features, as far as there are any", (roles, offered, features) => {
  expect(presetFeaturesFor(roles, offered)).toEqual(features);
});

test("new roles replace the old ones and their features, and nothing else", () => {
  const user: UserRecord = {
    resourceType: "User",
    extension: [
      { url: "tenant-id", valueString: "t" },
      { url: "roles", valueCode: "Doctor" },
      { url: "features", valueCode: "billing" },
      { url: "phone-number", valueString: "237 6" },
    ],
  };
  // The order counts in this comparison: what is kept comes first, then the roles, then the
  // features.
  expect(withRoles(user, ["Nurse"], ["patients"]).extension).toEqual([
    { url: "tenant-id", valueString: "t" },
    { url: "phone-number", valueString: "237 6" },
    { url: "roles", valueCode: "Nurse" },
    { url: "features", valueCode: "patients" },
  ]);
});

// The user here has no extension list at all, so the list has to be created.
test("a first phone number is kept as well", () => {
  const phone = { url: "phone-number", valueString: "237 671234567" };
  expect(withPhone({ resourceType: "User" }, phone.valueString).extension).toEqual([phone]);
});

// Spaces around the year are dropped, and "01980" fails although it is 1980 as a number. The upper
// limit is reckoned from the current year, so that the last two rows hold in any year.
test.each([
  ["", undefined],
  ["  ", undefined],
  [" 1980 ", 1980],
  ["1900", 1900],
  ["1899", "invalid"],
  ["198", "invalid"],
  ["01980", "invalid"],
  [String(new Date().getFullYear() - 16), new Date().getFullYear() - 16],
  [String(new Date().getFullYear() - 15), "invalid"],
])("%j as a year of birth is %j", (text, year) => expect(parseBirthYear(text)).toBe(year));

describe("an assistant's rights", () => {
  // Features lie flat in the record, whereas permissions are nested one level deeper, in a single
  // "permissions" extension.
  const assistant = (...permissions: string[]): UserRecord => ({
    resourceType: "User",
    extension: [
      { url: "features", valueCode: "patients" },
      {
        url: "permissions",
        extension: permissions.map((valueCode) => ({ url: "permission", valueCode })),
      },
    ],
  });

  test("what is taken back is gone from the record, and the rights of other areas stay", () => {
    const held = assistant("consultation:start", "appointment:add", "appointment:reschedule", "claims:read");
    // An empty list takes back both appointment rights. The feature list is left as it was.
    const user = withRights(held, "appointment", []);
    expect(getUserPermissions(user)).toEqual(["consultation:start", "claims:read"]);
    expect(getExtensionCodes(user, "features")).toEqual(["patients"]);
  });

  test("what is granted stands there once, with the feature that it needs", () => {
    // One of the three rights is held already, so this also tries a grant on top of an existing
    // one.
    const enabled = withRights(
      assistant("availability:add"),
      "availability",
      rightsTo("availability", ["add", "edit", "delete"]),
    );
    // The second call narrows the first: "edit" goes, and the "appointments" feature, which was
    // added before, must not appear twice.
    const user = withRights(enabled, "availability", rightsTo("availability", ["add", "delete"]));
    expect(getUserPermissions(user)).toEqual(["availability:add", "availability:delete"]);
    expect(getExtensionCodes(user, "features")).toEqual(["patients", "appointments"]);
    const rights = rightsIn("availability").read(user) ?? [];
    expect(grantedBy(rights, "availability")).toEqual({ actions: ["add", "delete"], isAll: false });
  });
});

test("staff are found by their birth date; without one they count as born today", () => {
  const born = (valueDate?: string): UserRecord => ({
    resourceType: "User",
    extension: valueDate ? [{ url: "birth-date", valueDate }] : [],
  });
  expect(isBornWithin(born("1980-05-05"), { start: "1980-05-05", end: "1980-05-05" })).toBe(true);
  expect(isBornWithin(born("1980-05-05"), { start: "1980-05-06" })).toBe(false);
  // Today lies after 2000-01-01, so a missing date passes as a start and fails as an end.
  expect(isBornWithin(born(), { start: "2000-01-01" })).toBe(true);
  expect(isBornWithin(born(), { end: "2000-01-01" })).toBe(false);
});

// The widths stand in pairs on either side of a step: 399 to 400 adds the second column, 1199 to
// 1200 the fifth.
test.each([
  [399, 1],
  [400, 2],
  [1199, 4],
  [1200, 5],
])("%i pixels hold %i columns of tiles", (width, columns) => expect(columnCount(width)).toBe(columns));
