/*
 * Checks how an organization's details are shown and edited: phone numbers, contact points,
 * opening hours, coverages and contact persons. Most of the editing tests press a control by its
 * test id and compare the whole value handed to the save callback, so that a lost field or a
 * neighbouring entry changed by mistake is noticed. Some leave the drawn record as it was after a
 * save, others draw it anew, as a parent component would.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { ContactPoint, Organization } from "fhir/r4";
import type { ComponentProps } from "react";
import { CoverageDetail } from "#/components/insurance/CoverageDetail";
import { i18n } from "#/i18n/i18n";
import { draw } from "#/testing/draw";
import { ContactPerson, type ContactPersonRecord } from "./ContactPerson";
import { OperatingHours } from "./OperatingHours";
import { OrganizationProfile } from "./OrganizationProfile";
import type { OperatingHoursEntry } from "./openingDays";
import { phoneDisplay } from "./phoneDisplay";
import { TelecomInput } from "./TelecomInput";

/**
 * The async act also lets promises that the press sets off settle before the test goes on.
 */
const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)));

// The dialling code is put in front of 671234567, but 237671234567 already starts with it and is
// first tried as it is. A number with inner spaces is taken as complete, which is why the third
// row needs no code. Where no reading can be formatted, as with 0671234567 or a word, the stored
// text comes back trimmed.
test.each([
  ["671234567", "237", "+237 6 71 23 45 67"],
  ["237671234567", "237", "+237 6 71 23 45 67"],
  ["237 671234567", undefined, "+237 6 71 23 45 67"],
  ["+237 6712 34567", "237", "+237 6 71 23 45 67"],
  ["0671234567", "237", "0671234567"],
  [" reception ", "237", "reception"],
])("the phone number %s with the dialling code %s reads %s", (stored, code, shown) =>
  expect(phoneDisplay(stored, code)).toBe(shown),
);

describe("contact points", () => {
  const onSave = jest.fn();
  const onSubmit = jest.fn();
  beforeEach(() => jest.clearAllMocks());

  const edit = (telecom: ContactPoint[]) =>
    draw(<TelecomInput id="t" telecom={telecom} setTelecom={onSave} handleSubmit={onSubmit} />);
  const type = (text: string) => fireEvent.changeText(screen.getByTestId("FormInput-TextInput"), text);
  const save = () => press("t-item-cancelsavedelete-save");

  test("are saved once they are right, with what wasn't edited", async () => {
    // The use and the rank have no part in the typing below, but must still be there in what is
    // saved.
    edit([{ system: "email", value: "a@b.cm", use: "work", rank: 1 }]);
    // Not an e-mail address, so the save stops at the message and neither callback runs.
    type("nobody");
    await save();
    expect(onSave).not.toHaveBeenCalled();
    expect(screen.getByText("Invalid e-mail address")).toBeOnTheScreen();

    // The blank at the end passes the check and is saved as typed.
    type("new@b.cm ");
    await save();
    // Lets a timer turn pass, as the submit may follow only after the save.
    await act(() => new Promise((resolve) => setTimeout(resolve)));
    expect(onSave).toHaveBeenCalledWith([{ system: "email", value: "new@b.cm ", use: "work", rank: 1 }]);
    expect(onSubmit).toHaveBeenCalledTimes(1);
  });

  test("keep what is being typed while another one is deleted", async () => {
    // Deleting the first entry moves the second to its place. The text typed there isn't saved
    // yet, so it has to move along with its entry and not stay with the position.
    draw(<TelecomInput id="t" telecom={["a@b.cm", "c@d.cm"].map((value) => ({ system: "email", value }))} />);
    fireEvent.changeText(screen.getByDisplayValue("c@d.cm"), "new@d.cm");
    await act(async () => fireEvent.press(screen.getAllByTestId("t-item-cancelsavedelete-delete")[0]));
    expect(screen.queryByDisplayValue("a@b.cm")).toBeNull();
    expect(screen.getByDisplayValue("new@d.cm")).toBeOnTheScreen();
  });

  test("that are web addresses stay whole", () => {
    edit([{ system: "url", value: "https://b.cm" }]);
    expect(screen.getByDisplayValue("https://b.cm")).toBeOnTheScreen();
  });
});

test("saving a contact point takes along an address change that the record lacks as yet", async () => {
  const organization: Organization = {
    resourceType: "Organization",
    telecom: [{ system: "url", value: "b.cm" }],
    address: [{ city: "Douala" }],
  };
  // Reports success, yet the organization drawn is never replaced. The second save therefore has
  // to remember the emptied address by itself; built on the drawn record alone, it would bring
  // Douala back.
  const onSave = jest.fn().mockResolvedValue(true);
  draw(<OrganizationProfile organization={organization} onSave={onSave} />);
  await press("organization-organizationprofile-addressinput-cancelsavedelete-delete");
  expect(onSave).toHaveBeenLastCalledWith({ ...organization, address: [] });
  await press("organization-organizationprofile-telecominput-item-cancelsavedelete-delete");
  expect(onSave).toHaveBeenLastCalledWith({ ...organization, address: [], telecom: [] });
  expect(onSave).toHaveBeenCalledTimes(2);
});

test("a contact point that couldn't be saved stays as typed and can be saved again", async () => {
  const telecom: ContactPoint[] = [{ system: "url", value: "b.cm" }];
  // Answers false, which means not stored, without throwing.
  const onSave = jest.fn().mockResolvedValue(false);
  draw(<OrganizationProfile organization={{ resourceType: "Organization", telecom }} onSave={onSave} />);
  fireEvent.changeText(screen.getByDisplayValue("b.cm"), "clinic.cm");
  // The second round shows that a failed save neither resets the text nor keeps the same text from
  // being sent again.
  for (const attempt of [1, 2]) {
    await press("organization-organizationprofile-telecominput-item-cancelsavedelete-save");
    await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
    expect(onSave).toHaveBeenCalledTimes(attempt);
    expect(screen.getByDisplayValue("clinic.cm")).toBeOnTheScreen();
  }
});

describe("operating hours", () => {
  // Monday has two slots, one of them shared with Tuesday, so a change to one day has to split or
  // spare the entries of another.
  const hours: OperatingHoursEntry[] = [
    { daysOfWeek: ["mon", "tue"], openingTime: "08:00:00", closingTime: "12:00" },
    { daysOfWeek: ["fri"], allDay: true },
    { daysOfWeek: ["mon"], openingTime: "14:30" },
  ];

  test("show each day with its time slots, as the language in use writes times", async () => {
    draw(<OperatingHours id="h" operatingHours={hours} />);
    // Once for Monday and once for Tuesday, which share the entry.
    expect(screen.getAllByText("08:00 AM - 12:00 PM")).toHaveLength(2);
    expect(screen.getByText("02:30 PM - —")).toBeOnTheScreen();
    // Sunday, Wednesday, Thursday and Saturday have no entry.
    expect(screen.getAllByText("Closed")).toHaveLength(4);
    expect(screen.getAllByText("All day")).toHaveLength(1);
    await act(() => i18n.changeLanguage("fr"));
    expect(screen.getAllByText("08:00 - 12:00")[0]).toBeOnTheScreen();
  });

  // The digit in a control's id is the day's place in DAYS, from 0 for Sunday. Closing Monday
  // leaves Tuesday in the shared entry and removes the afternoon slot, which had no other day.
  // Changing Tuesday splits the shared entry, with the changed day first. A day that is opened, or
  // gets another slot, receives an entry at the end without times.
  test.each<[string, string, OperatingHoursEntry[]]>([
    ["opening Sunday", "h0-state", [...hours, { daysOfWeek: ["sun"] }]],
    ["closing Monday", "h1-state", [{ ...hours[0], daysOfWeek: ["tue"] }, hours[1]]],
    ["closing Tuesday", "h2-state", [{ ...hours[0], daysOfWeek: ["mon"] }, hours[1], hours[2]]],
    [
      "hours on Tuesday",
      "h2-state-allday",
      [
        { ...hours[0], daysOfWeek: ["tue"], allDay: true },
        { ...hours[0], daysOfWeek: ["mon"] },
        ...hours.slice(1),
      ],
    ],
    ["another slot on Monday", "h1-state-slot-add", [...hours, { daysOfWeek: ["mon"] }]],
    ["hours on Friday", "h5-state-allday", [hours[0], { ...hours[1], allDay: false }, hours[2]]],
  ])("save %s", async (_change, control, saved) => {
    const onSave = jest.fn();
    draw(<OperatingHours id="h" operatingHours={hours} onSave={onSave} />);
    await press(control);
    expect(onSave).toHaveBeenCalledWith(saved);
  });
});

test("a coverage names its people with their numbers, and says when nobody manages it", () => {
  const coverage: ComponentProps<typeof CoverageDetail>["coverage"] = {
    resourceType: "Coverage",
    status: "active",
    subscriberId: "4471",
    period: { start: "2025-03-04" },
    beneficiary: { resource: { resourceType: "Patient", name: [{ given: ["Ada"], family: "Ngo" }] } },
  };
  draw(<CoverageDetail coverage={coverage} />);
  for (const text of ["Issued on March 4, 2025", "Ada NGO", "(4471)", "No manager"]) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
});

// An active coverage whose end has passed reads as inactive, while a cancelled one stays cancelled
// although its end lies ahead. The years are far enough off not to depend on the day of the run.
test.each([
  ["active", "2999-01-01", "Active"],
  ["active", "2020-01-01", "Inactive"],
  ["cancelled", "2999-01-01", "Cancelled"],
] as const)("a coverage that is %s until %s is shown as %s", (status, end, shown) => {
  draw(<CoverageDetail coverage={{ resourceType: "Coverage", status, period: { end } } as never} />);
  expect(screen.getByText(shown)).toBeOnTheScreen();
});

test("a contact person keeps what else is known when saved, and goes alone when deleted", async () => {
  let contacts: ContactPersonRecord[] = [
    { id: "1", name: "Ada", extension: [{ url: "note", valueString: "kept" }] },
    { id: "2", name: "Ben" },
  ];
  const form = () => <ContactPerson id="p" contacts={contacts} setContacts={update} organizations={{}} />;
  // Plays the parent: the change is a function applied to the current list, and the form is drawn
  // again with the result.
  function update(change: (list: ContactPersonRecord[]) => ContactPersonRecord[]) {
    contacts = change(contacts);
    screen.rerender(form());
  }
  draw(form());
  fireEvent.changeText(screen.getByDisplayValue("Ada"), "Eve");
  await press("p-card-0-cancelsavedelete-save");
  // Arrays must match in length here, but an empty object matches any object. So the note has to
  // come first, followed by exactly two more extensions whose content isn't checked.
  expect(contacts[0]).toMatchObject({
    id: "1",
    name: "Eve",
    extension: [{ url: "note", valueString: "kept" }, {}, {}],
  });
  // Eve still stands first, so only Ben may be left.
  await press("p-card-0-cancelsavedelete-delete");
  expect(screen.getByDisplayValue("Ben")).toBeOnTheScreen();
  expect(contacts).toHaveLength(1);
});
