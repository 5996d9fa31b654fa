/*
 * Drives the hook through a rejecting loader on fake timers: unmounting must end the retries, and
 * a hook still mounted must pick up a later success.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useLoaded } from "./useLoaded";

it("asks again for what a bad connection kept away, until nobody needs it", async () => {
  jest.useFakeTimers();
  jest.spyOn(console, "warn").mockImplementation(() => {});
  const load = jest.fn().mockRejectedValue(new Error("cut"));
  // A minute covers several ten-second retry pauses, so a leftover timer would show.
  const longAfter = () => act(() => jest.advanceTimersByTimeAsync(60_000));

  const left = renderHook(() => useLoaded(load));
  await longAfter();
  left.unmount();
  const asked = load.mock.calls.length;
  await longAfter();
  expect(load).toHaveBeenCalledTimes(asked);

  const { result } = renderHook(() => useLoaded(load));
  await longAfter();
  expect(result.current).toBeUndefined();
  load.mockResolvedValue("part");
  await longAfter();
  expect(result.current).toBe("part");
});
