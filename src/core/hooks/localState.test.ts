/*
 * Checks two hooks that hold local state: one that follows a source value until the user edits it,
 * and a countdown driven by fake timers.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useResettingState } from "./useResettingState";
import { useTimer } from "./useTimer";

test("a new source value replaces the user's edit; the same one leaves it", () => {
  const { result, rerender } = renderHook(({ source }: { source: string }) => useResettingState(source), {
    initialProps: { source: "stored" },
  });
  act(() => result.current[1]("edited"));
  rerender({ source: "stored" });
  // The third element is still the source value, beside the edited one.
  expect(result.current).toEqual(["edited", expect.any(Function), "stored"]);
  rerender({ source: "from the server" });
  expect(result.current).toEqual(["from the server", expect.any(Function), "from the server"]);
});

test("a countdown stops at zero and goes on after a reset", () => {
  jest.useFakeTimers();
  const { result } = renderHook(() => useTimer(1.5));
  // The argument is in minutes: 1.5 gives 90 seconds, shown as 01 : 30.
  expect(result.current.formated).toBe("01 : 30");
  act(() => jest.advanceTimersByTime(1000));
  expect(result.current.formated).toBe("01 : 29");
  // Far more than the 89 seconds left, so a countdown without a stop would go below zero.
  act(() => jest.advanceTimersByTime(120_000));
  expect(result.current).toMatchObject({ seconds: 0, formated: "00 : 00" });
  act(() => result.current.resetTimer());
  act(() => jest.advanceTimersByTime(1000));
  expect(result.current.formated).toBe("01 : 29");
  jest.useRealTimers();
});
