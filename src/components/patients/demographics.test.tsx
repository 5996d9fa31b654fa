/*
 * Tests how edits of demographics become stored data, first with the functions that turn drafts
 * into records and then with the drawn editor. The first group checks that an edit changes its own
 * fields and leaves the rest as stored. The second holds saves back, refuses them or unmounts the
 * editor in between, and looks at what the fields show afterwards. Those tests settle the promises
 * of `onSave` themselves, so the order of typing, leaving and answering is fixed.
 */
import { act, fireEvent, screen, within } from "@testing-library/react-native";
import type { Patient, Practitioner } from "fhir/r4";
import { temp$ } from "#/core/stores";
import { draw } from "#/testing/draw";
import { Demographics } from "./Demographics";
import { EmergencyContactCard } from "./EmergencyContactCard";
import { withContactDraft } from "./emergencyContact";
import { documentDraft, withDocumentDraft } from "./officialDocument";
import { type PersonalValues, personalValues, withPersonalValues } from "./personalInfoValues";
import { languageDraft, withLanguageDraft } from "./spokenLanguage";

/**
 * The official name comes second, so taking the first one would show "Titi". The race has another
 * extension URL than the one that is written on saving, so a newly chosen race has to be added
 * beside it.
 */
const PATIENT: Patient = {
  resourceType: "Patient",
  id: "p1",
  name: [
    { use: "usual", given: ["Titi"] },
    { use: "official", family: "Ngo", given: ["Ada"], prefix: ["Dr"] },
  ],
  birthDate: "1990-02-03",
  extension: [{ url: "http://other.example/race", valueCodeableConcept: { coding: [{ code: "1002-5" }] } }],
  telecom: [{ system: "email", value: "ada@b.cm" }],
  address: [{ city: "Douala" }],
};

const concept = (code: string) => ({ text: code, coding: [{ code, display: code }] });
const CONCEPTS = { maritalStatus: concept("M"), ethnicity: concept("E"), race: concept("R") };

describe("personal information", () => {
  // The baseline of each edit below. Both it and the edited values are handed over, so an
  // untouched field can stay as stored: "Ngo" remains although "NGO" is shown.
  const shown = personalValues(PATIENT);

  test("shows the official name", () =>
    expect(shown).toMatchObject({ firstName: "Ada", lastName: "NGO", race: "1002-5", gender: "" }));

  // Each row holds the values that differ from the shown ones and the patient's fields that should
  // differ then. " Ada  Rose " is split at its blanks into two given names. A twin's number takes
  // the place of the boolean, as FHIR allows just one of the two forms.
  test.each<[string, Partial<PersonalValues>, object]>([
    ["nothing", {}, {}],
    [
      "a first name",
      { firstName: " Ada  Rose " },
      {
        name: [PATIENT.name?.[0], { use: "official", family: "Ngo", given: ["Ada", "Rose"], prefix: ["Dr"] }],
      },
    ],
    ["a twin", { multipleBirthBoolean: true }, { multipleBirthBoolean: true }],
    ["the second twin", { multipleBirthBoolean: true, multipleBirth: 2 }, { multipleBirthInteger: 2 }],
    [
      "an origin",
      { race: "R" },
      { extension: [...(PATIENT.extension ?? []), { url: "race", valueCodeableConcept: CONCEPTS.race }] },
    ],
  ])("saves %s and leaves all else", (_change, values, changed) =>
    expect(withPersonalValues(PATIENT, shown, { ...shown, ...values }, CONCEPTS)).toEqual({
      ...PATIENT,
      ...changed,
    }),
  );
});

test("a spoken language keeps what its row doesn't show", () => {
  const extension = [{ url: "note", valueString: "slowly" }];
  const entry = { id: "l", language: { coding: [{ code: "fr" }], text: "French" }, extension };
  const draft = languageDraft(entry);
  // The row edits the interpreter flag alone, so the id, the language and the unrelated note have
  // to come through.
  const interpreted = withLanguageDraft(entry, { ...draft, interpreter: true }, "French");
  expect(interpreted).toEqual({
    ...entry,
    extension: [...extension, { url: "interpreter-required", valueBoolean: true }],
  });
  // Taking the flag back removes its extension instead of storing false, which gives the first
  // entry again.
  expect(withLanguageDraft(interpreted, draft, "French")).toEqual(entry);
});

// The first two colons separate the parts and later ones belong to the number:
// "passport:237:AB:12" gives "AB:12". Empty parts survive as "nid::", while a document that has
// neither part yet is saved without a text.
test.each([
  ["passport:237:AB:12", { type: "passport", country: "237", value: "AB:12" }, "passport:237:AB:12"],
  ["nid::", { type: "nid", country: "", value: "" }, "nid::"],
  ["nid", { type: "nid", country: undefined, value: undefined }, undefined],
])("the official document %s", (valueString, draft, saved) => {
  const document = { url: "officialdocument-0", valueString };
  expect(documentDraft(document)).toEqual(draft);
  expect(withDocumentDraft(document, draft)?.valueString).toBe(saved);
});

test("an emergency contact's new name keeps its use and not its old text", () => {
  const contact = {
    id: "c",
    name: { use: "official" as const, text: "Ben Abe", family: "Abe", given: ["Ben"] },
  };
  const draft = { firstName: "Ben  Luc", lastName: "ABE", gender: "", relationship: "", telecom: [] };
  // The draft has no `use`, so the stored one stays. The old `text` would contradict the new given
  // names and goes. "ABE" differs from "Abe" by case alone, so the stored spelling is kept.
  expect(withContactDraft(contact, draft, concept)).toEqual({
    id: "c",
    name: { use: "official", family: "Abe", given: ["Ben", "Luc"] },
  });
});

describe("the editor", () => {
  // Empties the store before each test, so that nothing left in it by one reaches the next.
  beforeEach(() => temp$.set({}));
  // Waits for real time within `act`, so updates from promises that settle meanwhile are applied
  // before the test goes on.
  const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  async function press(id: string) {
    fireEvent.press(screen.getByTestId(id));
    await settle();
  }
  const saveEmail = () => press("ui-demographics-telecom-item-cancelsavedelete-save");

  test("keeps what couldn't be saved, and saves it with the parts saved before", async () => {
    const onSave = jest.fn(async (patient: Patient): Promise<Patient | false> => patient);
    draw(<Demographics patient={PATIENT} onSave={onSave} />);
    // This first save is accepted, as the mock answers with the patient that it gets.
    await press("ui-demographics-address-cancelsavedelete-delete");
    // Refuses the next call only; the one after it is accepted again.
    onSave.mockResolvedValueOnce(false);
    fireEvent.changeText(screen.getByDisplayValue("ada@b.cm"), "new@b.cm");
    await saveEmail();
    expect(screen.getByDisplayValue("new@b.cm")).toBeOnTheScreen();
    await saveEmail();
    expect(onSave).toHaveBeenCalledTimes(3);
    // The `patient` prop still holds the address, so its deletion is in the last call only if the
    // editor remembers what was saved. The two arguments then differ by the e-mail address alone.
    const before = { ...PATIENT, address: [] };
    const edited = { ...before, telecom: [{ system: "email", value: "new@b.cm" }] };
    expect(onSave).toHaveBeenLastCalledWith(edited, before);
  });

  test("shows what was typed once it and a deletion above it were refused", async () => {
    // Collects the answers that saves are waiting for, the oldest first.
    const answers: ((answer: false) => void)[] = [];
    const onSave = () => new Promise<false>((answer) => answers.push(answer));
    const telecom = ["a@b.cm", "c@d.cm"].map((value) => ({ system: "email" as const, value }));
    draw(<Demographics patient={{ ...PATIENT, telecom }} onSave={onSave} />);
    const buttons = (name: string) =>
      screen.getAllByTestId(`ui-demographics-telecom-item-cancelsavedelete-${name}`);
    fireEvent.press(buttons("delete")[0]);
    await settle();
    fireEvent.changeText(screen.getByDisplayValue("c@d.cm"), "new@d.cm");
    // The deleted card is already hidden, so index 0 now belongs to the second contact point.
    fireEvent.press(buttons("save")[0]);
    await settle();
    expect(screen.queryByDisplayValue("a@b.cm")).toBeNull();
    // One refusal for the deletion and one for the edit, given one after the other so that a save
    // asked for in between is answered too.
    for (const _save of telecom) await act(async () => answers.shift()?.(false));
    expect(screen.getByDisplayValue("a@b.cm")).toBeOnTheScreen();
    expect(screen.getByDisplayValue("new@d.cm")).toBeOnTheScreen();
    // Index 1 again, since the refused deletion has brought the first card back. The button is
    // enabled because the new text still isn't stored.
    expect(buttons("save")[1]).toBeEnabled();
  });

  test("offers no save for the blanks around an address, which aren't stored", async () => {
    const address = [{ line: ["Rue 12"], city: "Douala" }];
    draw(<Demographics patient={{ ...PATIENT, address }} onSave={async (saved) => saved} />);
    const SAVE = "ui-demographics-address-cancelsavedelete-save";
    // The second text differs from the first by its trailing blank alone, which is trimmed on
    // saving.
    for (const text of ["Kribi", "Kribi "]) fireEvent.changeText(screen.getByLabelText("City"), text);
    await press(SAVE);
    expect(screen.getByDisplayValue("Kribi")).toBeOnTheScreen();
    // A disabled button shows that the stored "Kribi" isn't taken for a change from the typed
    // "Kribi ". Hidden elements are included so that the button is found even when it isn't
    // visible.
    expect(screen.getByTestId(SAVE, { includeHiddenElements: true })).toBeDisabled();
  });

  test("keeps what is typed into an address that was drawn anew while it was being saved", async () => {
    // Does nothing until a save replaces it with the resolver of its own promise.
    let answer = () => {};
    const onSave = (saved: Patient) => new Promise<Patient>((resolve) => (answer = () => resolve(saved)));
    const open = () => draw(<Demographics patient={PATIENT} onSave={onSave} />);
    open();
    fireEvent.changeText(screen.getByLabelText("City"), "Kribi");
    await press("ui-demographics-address-cancelsavedelete-save");
    // The editor is left and drawn anew while the save is still waiting, so the district is typed
    // into a different instance from the one that saved.
    screen.unmount();
    open();
    fireEvent.changeText(screen.getByLabelText("District"), "Akwa");
    await act(async () => answer());
    await settle();
    // The prop still says "Douala", so "Kribi" has to come from the save that the earlier instance
    // began.
    expect(screen.getByLabelText("City")).toHaveProp("value", "Kribi");
    expect(screen.getByLabelText("District")).toHaveProp("value", "Akwa");
  });

  test.each(["before", "after"])(
    "gives back what a refused save held to who returns %s the answer",
    async (moment) => {
      let refuse = () => {};
      const onSave = () => new Promise<false>((resolve) => (refuse = () => resolve(false)));
      const open = () => draw(<Demographics patient={PATIENT} onSave={onSave} />);
      open();
      fireEvent.changeText(screen.getByDisplayValue("ada@b.cm"), "new@b.cm");
      await saveEmail();
      screen.unmount();
      // Either an editor is there when the refusal arrives, or none is and the next one has to
      // find the text. Both must end with the typed text shown and ready to be saved again.
      if (moment === "before") open();
      await act(async () => refuse());
      await settle();
      if (moment === "after") open();
      expect(screen.getByDisplayValue("new@b.cm")).toBeOnTheScreen();
      expect(screen.getByTestId("ui-demographics-telecom-item-cancelsavedelete-save")).toBeEnabled();
    },
  );

  test("keeps a contact point that was added and not saved until it is deleted", async () => {
    // The text fields of the contact points in the order of their cards: index 0 is the stored
    // e-mail address, index 1 the added phone.
    const fields = () =>
      within(screen.getByTestId("ui-demographics-telecom")).getAllByTestId("FormInput-TextInput");
    const values = () => fields().map(({ props }) => props.value);
    const open = () => draw(<Demographics patient={PATIENT} onSave={async () => false} />);
    const add = async () => {
      await press("ui-demographics-telecom-temp");
      fireEvent.press(screen.getByRole("option", { name: "Phone" }));
      await settle();
    };
    open();
    await add();
    // Save isn't pressed, so the number has to outlive the unmounting as an unsaved draft.
    fireEvent.changeText(fields()[1], "671234567");
    screen.unmount();
    open();
    expect(values()).toEqual(["ada@b.cm", "671234567"]);

    fireEvent.press(screen.getAllByTestId("ui-demographics-telecom-item-cancelsavedelete-delete")[1]);
    screen.unmount();
    open();
    // A new phone after the deletion must start empty; the old number showing up here would mean
    // that its draft was left behind.
    await add();
    expect(values()).toEqual(["ada@b.cm", ""]);
  });

  test("keeps what was typed before and during a refused save", async () => {
    let refuse = () => {};
    const onSave = () => new Promise<false>((resolve) => (refuse = () => resolve(false)));
    draw(<Demographics patient={PATIENT} onSave={onSave} />);
    fireEvent.changeText(screen.getByLabelText("City"), "Kribi");
    await press("ui-demographics-address-cancelsavedelete-save");
    // Typed after the save began, so the refused patient doesn't contain it. Restoring that one
    // alone would lose the district.
    fireEvent.changeText(screen.getByLabelText("District"), "Akwa");
    await act(async () => refuse());
    await settle();
    expect(screen.getByLabelText("City")).toHaveProp("value", "Kribi");
    expect(screen.getByLabelText("District")).toHaveProp("value", "Akwa");
  });

  test("leaves out what a practitioner doesn't have", () => {
    // Has no fields but its type and id, so sections are left out by the kind of resource, while
    // official documents apply to both kinds.
    const practitioner: Practitioner = { resourceType: "Practitioner", id: "d1" };
    draw(<Demographics patient={practitioner} onSave={async () => undefined} />);
    expect(screen.getByText("Official documents")).toBeOnTheScreen();
    expect(screen.queryByText("Emergency contacts")).toBeNull();
    expect(screen.queryByText("Marital status")).toBeNull();
  });
});

test("saving an emergency contact takes along the number that is being typed", async () => {
  const person = { name: { family: "NGO" }, relationship: [{ coding: [{ code: "HUSB" }] }] };
  const contact = { ...person, telecom: [{ system: "email" as const, value: "a@b.cm", rank: 1 }] };
  const onSave = jest.fn();
  draw(<EmergencyContactCard id="c" title="#1" contact={contact} onSave={onSave} onDelete={jest.fn()} />);
  const email = screen.getByDisplayValue("a@b.cm");
  // An invalid contact point holds back the whole contact: pressing save must not call `onSave`.
  fireEvent.changeText(email, "nobody");
  expect(screen.getByText("Invalid e-mail address")).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId("c-cancelsavedelete-save"));
  expect(onSave).not.toHaveBeenCalled();

  // The e-mail row's own save isn't pressed. The card's save has to collect the text and keep the
  // rank, which the row doesn't change.
  fireEvent.changeText(email, "new@b.cm");
  await act(async () => fireEvent.press(screen.getByTestId("c-cancelsavedelete-save")));
  expect(onSave).toHaveBeenCalledWith({
    ...contact,
    telecom: [{ system: "email", value: "new@b.cm", rank: 1 }],
  });
});
