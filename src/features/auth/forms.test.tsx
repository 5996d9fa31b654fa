/*
 * Drives the sign-in, sign-up and new-password forms by their labels and test ids, with the shared
 * `send` mock in place of what each form submits to. A stub of the date picker hands its `setDate`
 * to the tests, since there is no real picker to tap. The helpers let pending form work finish
 * after each entry, so a test reads as a row of entries followed by what was sent and what was
 * shown.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import dayjs from "dayjs";
import Toast from "react-native-toast-message";
import { draw } from "#/testing/draw";
import { PatientSignIn } from "./PatientSignIn";
import { PatientSignUp } from "./PatientSignUp";
import { ResetPassword } from "./ResetPassword";
import { SignIn } from "./SignIn";

// Automocked, so that `Toast.show` records what the user would be told.
jest.mock("react-native-toast-message");
jest.mock("#/components/pickers/Flag", () => ({ Flag: () => null }));

let pickDay: (day: string) => void;
jest.mock("#/components/pickers/DatePicker", () => ({
  DatePicker: ({ setDate }: { setDate: (date: Date) => void }) => {
    // Noon in local time keeps the calendar day in any zone. A bare date would be read as midnight
    // UTC, which is still the day before to the west of Greenwich.
    pickDay = (day) => setDate(new Date(`${day}T12:00`));
    return null;
  },
}));

const send = jest.fn();
const leave = () => undefined;

beforeEach(() => {
  // Drops the answers that were set on `send` too, not only its calls, so that a refusal can't
  // leak into the next test.
  jest.resetAllMocks();
});

/**
 * The async `act` lets promises that validation left pending resolve, and the renders that follow
 * run, before the next step looks at the screen.
 */
const settle = () => act(async () => undefined);
const type = async (label: string, text: string) => {
  fireEvent.changeText(screen.getByLabelText(label), text);
  await settle();
};
const pick = async (day: string) => {
  act(() => pickDay(day));
  await settle();
};
const press = async (id: string) => {
  fireEvent.press(screen.getByTestId(id));
  await settle();
};

test("Enter in a field signs in once everything is filled in", async () => {
  draw(<PatientSignIn onVerifyCode={send} onPatientSignUp={leave} />);
  const enter = async () => {
    fireEvent(screen.getByLabelText("Phone number"), "submitEditing");
    await settle();
  };
  // People add a zero where there is none.
  await type("Phone number", "0612345678");
  // The birth date is still missing, so this Enter must send nothing.
  await enter();
  expect(send).not.toHaveBeenCalled();
  await pick("1988-12-12");
  await enter();
  // The form puts the calling code in front but leaves the zero as typed.
  expect(send).toHaveBeenCalledWith({ phoneNumber: "237 0612345678", birthDate: "1988-12-12" });
});

test("signing in takes adults and shows why it was refused", async () => {
  // A text that `onVerifyCode` resolves with is the reason for a refusal, and the form shows it as
  // an error.
  send.mockResolvedValue("Unknown number");
  draw(<PatientSignIn onVerifyCode={send} onPatientSignUp={leave} />);
  const eighteenYearsAgo = dayjs().subtract(18, "year");

  await type("Phone number", "612345678");
  // Born one day after the limit, so still seventeen today.
  await pick(eighteenYearsAgo.add(1, "day").format("YYYY-MM-DD"));
  expect(screen.getByText("You must be an adult to have an account")).toBeVisible();
  await press("auth-patientsignin-form-continue");
  expect(send).not.toHaveBeenCalled();

  // Whoever turns eighteen today is let in: the limit itself is allowed.
  const birthDate = eighteenYearsAgo.format("YYYY-MM-DD");
  await pick(birthDate);
  await press("auth-patientsignin-form-continue");
  expect(send).toHaveBeenCalledWith({ phoneNumber: "237 612345678", birthDate });
  expect(Toast.show).toHaveBeenCalledWith({ type: "error", text1: "Unknown number" });
  expect(screen.getByLabelText("Phone number")).toHaveProp("value", "612345678");
});

test("signing up needs the terms, and a first name only once one was typed", async () => {
  draw(<PatientSignUp onVerifyCode={send} onPatientSignIn={leave} />);
  // The spaces around the name must be gone from what is sent.
  await type("Last name", " Ngo Bassa ");
  await type("Phone number", "612345678");
  await pick("1990-05-05");
  await press("auth-patientsignup-continue");
  expect(send).not.toHaveBeenCalled();

  await press("auth-patientsignup-terms");
  await press("auth-patientsignup-continue");
  // No step chooses a gender, so `male` is what the form starts with.
  const person = { gender: "male", lastName: "Ngo Bassa", birthDate: "1990-05-05", phone: "237 612345678" };
  expect(send).toHaveBeenCalledWith({ ...person, firstName: undefined, terms: true });

  await type("First name", "A");
  // Once typed and emptied again, the field is no longer untouched, and being empty now counts as
  // an error.
  await type("First name", "");
  expect(screen.getByText("Invalid first name")).toBeVisible();
  await press("auth-patientsignup-continue");
  expect(send).toHaveBeenCalledTimes(1);
});

test("each way to sign in with a password keeps its entries", async () => {
  draw(<SignIn onVerifyCode={send} onForgotPassword={leave} />);
  await type("E-mail address", " awa@example.com ");
  fireEvent.press(screen.getByText("Phone"));
  expect(screen.queryByLabelText("E-mail address")).toBeNull();
  fireEvent.press(screen.getByText("Email"));
  // The address isn't typed again after the switch to the phone and back, so it can only come from
  // the entry kept before.
  await type("Password", "Secret@123");
  await press("auth-signin-form-continue");
  expect(send).toHaveBeenCalledWith({ mode: "email", email: "awa@example.com", password: "Secret@123" });
});

test("a new password counts as saved only once it is", async () => {
  // The first attempt to save fails and the second succeeds.
  send.mockRejectedValueOnce(new Error("offline")).mockResolvedValueOnce(undefined);
  const goToSignIn = jest.fn();
  draw(<ResetPassword onSavePassword={send} onSignIn={goToSignIn} />);
  await type("New password", "Secret@123");
  await type("Confirm the password", "Secret@124");
  expect(screen.getByText("The passwords do not match")).toBeVisible();
  await type("Confirm the password", "Secret@123");

  await press("reset-password");
  await waitFor(() => expect(Toast.show).toHaveBeenCalledWith(expect.objectContaining({ type: "error" })));

  // Under fake timers `waitFor` moves the clock itself, so a success that is told with a delay
  // costs no real time.
  jest.useFakeTimers();
  await press("reset-password");
  // The one call is still the error of the first attempt: right after the press, success isn't
  // claimed yet.
  expect(Toast.show).toHaveBeenCalledTimes(1);
  const saved = { type: "success", text1: "Password successfully updated" };
  await waitFor(() => expect(Toast.show).toHaveBeenLastCalledWith(saved), { timeout: 4000 });
  jest.useRealTimers();
  // After the success the same button leads on to the sign-in.
  await press("reset-password");
  expect(goToSignIn).toHaveBeenCalledTimes(1);
});
