/*
 * Exercises the code page with mocked callbacks, a mocked toast and fake timers. The helpers draw
 * the page, type or press, and then let pending promises finish, so that each expectation sees the
 * settled state. Different tests use different codes, because an accepted code stays marked as
 * used even after the page is unmounted.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { draw } from "#/testing/draw";
import { VerifyCode } from "./VerifyCode";

jest.mock("react-native-toast-message");

const onNext = jest.fn<Promise<boolean>, [string]>();
const onResend = jest.fn<Promise<string | undefined>, []>();

beforeEach(() => {
  jest.useFakeTimers();
  // Also removes the answers set by the test before, which clearing the calls alone would leave in
  // place.
  jest.resetAllMocks();
});
afterEach(() => jest.useRealTimers());

const open = (initialCode?: string, login = "237 612345678") =>
  draw(
    <VerifyCode
      data={{ login }}
      initialCode={initialCode}
      onNext={onNext}
      onResend={onResend}
      onPrev={() => undefined}
    />,
  );
/**
 * Moves the clock by 0 ms: promise callbacks get to run and React draws their results, but the
 * countdown does not lose a second.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(0));
const type = async (code: string) => {
  fireEvent.changeText(screen.getByTestId("my-code-input"), code);
  await settle();
};
const press = async (id: string) => {
  fireEvent.press(screen.getByTestId(id));
  await settle();
};
/**
 * Gives the text of the latest toast, or undefined if none was shown.
 */
const shownToast = () => jest.mocked(Toast.show).mock.lastCall?.[0].text1;

test("the last digit sends the code; only a press tells that it was wrong", async () => {
  onNext.mockResolvedValue(false);
  open();
  await type("11111");
  expect(onNext).not.toHaveBeenCalled();
  // The sixth digit makes the code complete, which starts the automatic check. Its refusal stays
  // silent, while the same refusal after a press brings up the toast.
  await type("111111");
  expect(onNext).toHaveBeenCalledWith("111111");
  expect(Toast.show).not.toHaveBeenCalled();

  await press("auth-verifycode-continue");
  expect(onNext).toHaveBeenCalledTimes(2);
  expect(shownToast()).toBe("Invalid or expired code.");
});

test("a code that it opens with is sent at once, and never again after it was accepted", async () => {
  onNext.mockResolvedValue(true);
  // Unmounting at once does not stop the check under way. Its acceptance leaves the code marked,
  // so the second page, which opens with the same code, does not send it again.
  open("222222").unmount();
  await settle();
  open("222222");
  await settle();
  expect(onNext).toHaveBeenCalledTimes(1);
});

test("presses during a check are ignored, and a failed check frees the code", async () => {
  // Holds the promise's `reject`, so that the test can keep the first check open and end it when
  // it chooses.
  let fail: (error: Error) => void = () => undefined;
  onNext.mockReturnValueOnce(
    new Promise((_resolve, reject) => {
      fail = reject;
    }),
  );
  open("333333");
  await press("auth-verifycode-continue");
  expect(onNext).toHaveBeenCalledTimes(1);

  // The rejection releases the code and leaves it unaccepted, so the next press may send the same
  // one again.
  fail(new Error("no session"));
  await settle();
  onNext.mockResolvedValue(true);
  await press("auth-verifycode-continue");
  expect(onNext).toHaveBeenCalledTimes(2);
});

test("a code refused after its first answer was lost may have been used up, another one is just wrong", async () => {
  // The automatic check loses its answer and the press gets a refusal. As both concern 666666, the
  // page shows the unsure message instead of the plain one.
  onNext.mockRejectedValueOnce(new Error("no connection")).mockResolvedValue(false);
  open();
  await type("666666");
  await press("auth-verifycode-continue");
  expect(shownToast()).toContain("Please ask for a new one");

  // Emptying the field first makes the code incomplete, so that 777777 completes it anew and is
  // checked automatically. Going straight from one full code to another would not start that
  // check.
  await type("");
  await type("777777");
  await press("auth-verifycode-continue");
  expect(shownToast()).toBe("Invalid or expired code.");
});

test("a new code can be asked for once the time has run out", async () => {
  onNext.mockResolvedValue(false);
  onResend.mockResolvedValueOnce("555555").mockRejectedValueOnce(new Error("resend failed"));
  open();
  // Two digits are too few to start a check, so the later call of `onNext` can come only from the
  // code that was sent anew.
  await type("44");
  await press("auth-verifycode-resend");
  expect(onResend).not.toHaveBeenCalled();

  const runOut = async () => {
    // Each second gets its own `act`, so that React can draw between the ticks of the countdown.
    for (let second = 0; second < 30; second++) await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(screen.getByTestId("time-value")).toHaveTextContent("00:00");
  };
  await runOut();
  await press("auth-verifycode-resend");
  expect(shownToast()).toBe("A new code has been sent");
  // The new code fills the field by itself and, being complete, is checked without a press.
  expect(onNext).toHaveBeenCalledWith("555555");
  expect(screen.getByTestId("time-value")).toHaveTextContent("00:30");

  await runOut();
  await press("auth-verifycode-resend");
  expect(shownToast()).toBe("The code could not be sent. Please try again.");
  // `resend` fails before it sets a code, so the field keeps the earlier one.
  expect(screen.getByTestId("my-code-input")).toHaveProp("value", "555555");
});

// A phone number is shown with a plus sign and in groups, and the text names SMS. An e-mail
// address appears as it was given.
test.each([
  ["237 612345678", "We sent a code by SMS to +237 6 12 34 56 78"],
  ["awa@example.com", "We sent a code to awa@example.com"],
])("tells that the code went to %s", (login, text) => {
  open(undefined, login);
  expect(screen.getByText(text)).toBeVisible();
});
