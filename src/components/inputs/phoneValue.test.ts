/*
 * Checks how a stored phone value is split into calling code and number, how an edit changes the
 * two, how a number gets its one spelling, and which values the form schema accepts. All but the
 * last use the real numbering plans, passed in as a function.
 */
import { byDiallingCode } from "#/core/countries";
import { i18n } from "#/i18n/i18n";
import { phoneNumberInputSchema } from "./phoneNumberInputSchema";
import { phonePlans } from "./phonePlans";
import { editPhone, spellPhone, splitPhone } from "./phoneValue";

const CODES = Object.keys(byDiallingCode("name"));
const spell = phonePlans();

// A repeated calling code is dropped only where the rest is a whole number without it: "237
// 237612345678" loses it, "91 9123456789" doesn't. A leading 00 becomes a plus sign, but "0023767"
// is too short to be read so.
it.each([
  ["237 612345678", "237", "612345678"],
  ["+237 6 12 34 56 78", "+237", "612345678"],
  ["+237612345678", "+237", "612345678"],
  ["612345678", "", "612345678"],
  ["237 237612345678", "237", "612345678"],
  ["237 ", "237", ""],
  ["+1-246 2501234", "+1-246", "2501234"],
  ["", "", ""],
  // Grouped as people write them, without a calling code.
  ["699 12 34 56", "", "699123456"],
  ["06 12 34 56 78", "", "0612345678"],
  ["222 22 33 44", "", "222223344"],
  ["237 6 12 34 56 78", "237", "612345678"],
  // As dialled from abroad.
  ["00237677889900", "+237", "677889900"],
  ["00 33 6 12 34 56 78", "+33", "612345678"],
  ["0023767", "", "0023767"],
  // National numbers that begin like their calling code.
  ["91 9123456789", "91", "9123456789"],
  ["91 91", "91", "91"],
  ["7 7012345678", "7", "7012345678"],
])("splits %j", (value, code, number) => {
  expect(splitPhone(value, CODES, spell)).toEqual({ code, number });
});

describe("an edit", () => {
  // The edit starts from "6", so a text that adds one character to it counts as typed and a longer
  // one as pasted.
  const edit = (text: string, number = "6") => editPhone({ code: "237", number }, text, CODES, spell);

  it.each(["6a", "+6", "6 "])("refuses the typed text %j", (text) => {
    expect(edit(text)).toBeUndefined();
  });

  // Pasted texts may hold separators and invisible direction marks. The code comes back without a
  // plus sign, like the 237 before it.
  it.each([
    ["612345678", "237", "612345678"],
    ["6 12-34.56 78", "237", "612345678"],
    ["+237 6 12 34 56 78", "237", "612345678"],
    ["237612345678", "237", "612345678"],
    ["\u202a+237 612 345 678\u202c", "237", "612345678"],
    ["0033 6 12 34 56 78", "33", "612345678"],
  ])("takes the pasted number %j", (text, code, number) => {
    expect(edit(text)).toEqual({ code, number });
  });

  it("takes a calling code that is typed as it is dialled, once the number is whole", () => {
    // The last digit completes the number, so 0033 turns into the code 33. One digit earlier
    // everything stays in the number, under 237.
    expect(edit("0033612345671", "003361234567")).toEqual({ code: "33", number: "612345671" });
    expect(edit("003361234567", "00336123456")).toEqual({ code: "237", number: "003361234567" });
  });

  it("refuses other pasted texts", () => {
    expect(edit("call me")).toBeUndefined();
  });
});

// The leading zero goes only if a whole number remains. Where it belongs to the number, as under
// 39 and 225, it stays, and so does that of the unfinished "0612".
it.each([
  ["33", "0612345671", "612345671"],
  ["33", "612345671", "612345671"],
  ["234", "08031234567", "8031234567"],
  ["+44", "07911123456", "7911123456"],
  ["+1-246", "2501234", "2501234"],
  // No zero is dialled there, but some are used to one.
  ["237", "0612345678", "612345678"],
  // These zeros are dialled from abroad too.
  ["39", "0612345678", "0612345678"],
  ["225", "0707070707", "0707070707"],
  // Still being typed.
  ["33", "0612", "0612"],
])("spells +%s %s one way", (code, number, spelt) => {
  expect(spellPhone({ code, number }, spell)).toEqual({ code, number: spelt });
});

it.each([
  ["237 612345678", true],
  ["+237 612345678", true],
  ["237 12", false],
  ["237 ", false],
  ["", false],
])("checks %j", async (value, isValid) => {
  // Set before the schema is built, because its message is translated at that moment.
  await i18n.changeLanguage("en");
  const { success, error } = phoneNumberInputSchema(i18n.t).safeParse(value);
  expect(success).toBe(isValid);
  if (!isValid) expect(error?.issues[0].message).toBe("Invalid phone number");
});
