/*
 * Drives the DependentAdd dialog as a user would and checks what reaches `onSave` and when the
 * dialog closes. One test follows a minor, who needs no request, the other an adult, who needs a
 * reachable number or a declaration. Each test starts from a freshly drawn dialog and waits after
 * each entry for the form to settle.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { draw } from "#/testing/draw";
import { DependentAdd } from "./DependentAdd";

jest.mock("#/components/pickers/Flag", () => ({ Flag: () => null }));
jest.mock("expo-intent-launcher", () => ({}));

/**
 * Set by the mocked picker whenever it is drawn, so it can't be called before the dialog is. Noon
 * in local time keeps the date on the day that was meant.
 */
let pickDay: (day: string) => void;
jest.mock("#/components/pickers/DatePicker", () => ({
  DatePicker: ({ setDate }: { setDate: (date: Date) => void }) => {
    pickDay = (day) => setDate(new Date(`${day}T12:00`));
    return null;
  },
}));

const onSave = jest.fn();
const setShow = jest.fn();

// Resetting also drops answers that an earlier test queued but didn't use.
beforeEach(() => {
  jest.resetAllMocks();
  draw(<DependentAdd show setShow={setShow} facilities={[]} facilitiesLoading={false} onSave={onSave} />);
});

/**
 * An empty async act lets pending promises, such as the form's validation, finish before the next
 * step.
 */
const settle = () => act(async () => undefined);
const type = async (id: string, text: string) => {
  fireEvent.changeText(screen.getByLabelText(id), text);
  await settle();
};
const save = async () => {
  fireEvent.press(screen.getByTestId("record-dependentadd-save"));
  await settle();
};

async function enterPerson(birthDate: string) {
  await type("First name", " Aïcha ");
  await type("Last name", "Ngo Bassa");
  act(() => pickDay(birthDate));
  await settle();
}

/**
 * The first name is expected without the spaces it is typed with. No test picks a gender, so
 * "male" is what the form starts with.
 */
const AICHA = { resourceType: "Patient", gender: "male", name: [{ family: "Ngo Bassa", given: ["Aïcha"] }] };

test("a minor is added without a request, and a refused save keeps the entries", async () => {
  // Counted from the current year, so the child is five on whatever day the test runs; a fixed
  // date would grow up.
  const birthDate = `${new Date().getFullYear() - 5}-01-01`;
  await save();
  expect(onSave).not.toHaveBeenCalled();

  await enterPerson(birthDate);
  // A refusal must leave the dialog open and filled; the second save below then succeeds with the
  // same entries.
  onSave.mockResolvedValueOnce(false);
  await save();
  expect(onSave).toHaveBeenCalledWith({ ...AICHA, birthDate }, undefined);
  expect(setShow).not.toHaveBeenCalled();
  expect(screen.getByLabelText("Last name")).toHaveProp("value", "Ngo Bassa");

  onSave.mockResolvedValueOnce(true);
  await save();
  expect(setShow).toHaveBeenCalledWith(false);
  expect(screen.getByLabelText("Last name")).toHaveProp("value", "");
});

test("an adult needs a number that a code can reach, or a complete declaration", async () => {
  const birthDate = "1960-04-02";
  await enterPerson(birthDate);
  await save();
  await type("Phone number", "61");
  await save();
  expect(onSave).not.toHaveBeenCalled();

  onSave.mockResolvedValueOnce(false);
  await type("Phone number", "612345678");
  await save();
  // The number is typed without a country code and expected with 237 in front, in the patient as
  // in the request.
  const phoneNumber = "237 612345678";
  expect(onSave).toHaveBeenCalledWith(
    { ...AICHA, birthDate, telecom: [{ system: "phone", value: phoneNumber }] },
    { phoneNumber, relationship: "" },
  );

  // Forgets the call above, so that the last check is about the declaration alone. The valid
  // number is still entered, but no longer enough once the other way is chosen.
  onSave.mockClear();
  fireEvent.press(screen.getByText("By declaring a guardianship"));
  await settle();
  await save();
  expect(onSave).not.toHaveBeenCalled();
});
