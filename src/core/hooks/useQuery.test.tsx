/*
 * Drives the query hook with loaders whose answers, failures and timing the tests control. The
 * data service comes from a context whose value is a variable of this module, so a test can
 * replace or remove it and render again. Much of it is about order: an answer counts only if
 * nothing newer, such as another record or a saved value, has taken its place. The list-to-map
 * hook built on the query is covered too, as are late server answers and the return to the
 * application.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { type PropsWithChildren, useContext } from "react";
import { AppState } from "react-native";
import { ClientContext } from "#/core/ClientProvider";
import type { FhirStateSync } from "#/core/FhirStateSync";
import type { ReadOptions } from "#/core/ServerReads";
import { useOptionsById } from "./useOptionsById";
import { useQuery } from "./useQuery";

/**
 * Read by the provider as it draws, so a new value reaches the hook only with the next render.
 */
let fhirSync: FhirStateSync | undefined;

function Provider({ children }: PropsWithChildren) {
  const outside = useContext(ClientContext);
  return <ClientContext.Provider value={{ ...outside, fhirSync }}>{children}</ClientContext.Provider>;
}

beforeEach(() => {
  fhirSync = {} as FhirStateSync;
});

/** A loader whose answers come when the test says so. */
function slowLoader() {
  // Holds the resolver of each id once `load` was called with it; answering an id that wasn't
  // asked for yet would throw.
  const answers: Record<string, (value: string) => void> = {};
  const load = (id: string) =>
    new Promise<string>((resolve) => {
      answers[id] = resolve;
    });
  return { load, answers };
}

test("a slow answer for the previous record never replaces the current one", async () => {
  const { load, answers } = slowLoader();
  const { result, rerender } = renderHook(({ id }: { id: string }) => useQuery(() => load(id), [id]), {
    wrapper: Provider,
    initialProps: { id: "ann" },
  });
  rerender({ id: "ben" });
  await act(async () => answers.ben("Ben's record"));
  expect(result.current).toMatchObject({ data: "Ben's record", loading: false });
  // Ann was asked for first but answers last. Taking answers in the order of arrival would put her
  // record on Ben's screen.
  await act(async () => answers.ann("Ann's record"));
  expect(result.current).toMatchObject({ data: "Ben's record", loading: false });
});

test("an outdated answer leaves the screen waiting for the current one", async () => {
  const { load, answers } = slowLoader();
  const { result, rerender } = renderHook(({ id }: { id: string }) => useQuery(() => load(id), [id]), {
    wrapper: Provider,
    initialProps: { id: "ann" },
  });
  rerender({ id: "ben" });
  await act(async () => answers.ann("Ann's record"));
  // Ann's answer must not end the loading either, or the screen would look finished with no data.
  expect(result.current).toMatchObject({ loading: true });
  expect(result.current.data).toBeUndefined();
});

test("loads once while its inputs stay the same", async () => {
  const loader = jest.fn(async () => "data");
  const { result, rerender } = renderHook(() => useQuery(loader, ["same"]), { wrapper: Provider });
  await waitFor(() => expect(result.current.data).toBe("data"));
  const { refetch } = result.current;
  // This render passes a new array with an equal item, so the inputs have to be compared item by
  // item. A changed `refetch` would set off effects that depend on it.
  rerender({});
  expect(loader).toHaveBeenCalledTimes(1);
  expect(loader).toHaveBeenCalledWith(fhirSync);
  expect(result.current.refetch).toBe(refetch);
});

test("keeps the last data when a later run fails, and recovers", async () => {
  // One answer for the first load and one for each of the three calls of `refetch`, in this order.
  const loader = jest
    .fn()
    .mockResolvedValueOnce("first")
    .mockRejectedValueOnce(new Error("no connection"))
    .mockRejectedValueOnce("something else")
    .mockResolvedValueOnce("last");
  const { result } = renderHook(() => useQuery(loader), { wrapper: Provider });
  await waitFor(() => expect(result.current.data).toBe("first"));

  const refetch = () => act(async () => void (await result.current.refetch()));
  await refetch();
  expect(result.current).toMatchObject({ data: "first", error: "no connection", loading: false });
  await refetch();
  // The third answer rejects with a plain string, which has no `message` to show, so a fixed text
  // appears.
  expect(result.current.error).toBe("An error occured");
  await refetch();
  expect(result.current).toMatchObject({ data: "last", error: undefined });
});

test("shows the server's answer in place of a kept one when it comes late, and asks for nothing twice", async () => {
  let tellLate: (answer: unknown) => void = () => undefined;
  const get = jest.fn(async (path: string, options?: ReadOptions) => {
    // `load` passes only a path, so the options must come from the service that the hook hands to
    // the loader. Keeping the callback lets the test send the server's answer after the kept one
    // was shown.
    if (path === "slow") tellLate = (answer) => options?.onLateAnswer?.(answer);
    return `kept ${path}`;
  });
  fhirSync = { get } as unknown as FhirStateSync;
  const load = (service: FhirStateSync) => Promise.all([service.get("slow"), service.get("quick")]);
  const { result } = renderHook(() => useQuery(load), { wrapper: Provider });
  await waitFor(() => expect(result.current.data).toEqual(["kept slow", "kept quick"]));
  await act(async () => tellLate("new"));
  // Only the slow part is exchanged; the quick one keeps the answer it had.
  expect(result.current).toMatchObject({ data: ["new", "kept quick"], loading: false });
  // Still the two calls of the first run: the late answer is put in without asking the service
  // again.
  expect(get).toHaveBeenCalledTimes(2);
});

test("waits for the data service", async () => {
  fhirSync = undefined;
  const { result, rerender } = renderHook(() => useQuery(async () => "data"), { wrapper: Provider });
  // A missing service is reported as an error instead of endless loading. Once a render brings
  // one, the query starts without a call of `refetch`.
  expect(result.current).toMatchObject({ error: "No client provided", loading: false });
  fhirSync = {} as FhirStateSync;
  rerender({});
  await waitFor(() => expect(result.current).toMatchObject({ data: "data", error: undefined }));
});

test("options by id skip what has no id and keep the later of two", async () => {
  // Both the gap and the record without an id are left out. The two records with id "1" share a
  // key, and the later one, "new", overwrites "old".
  const records = [{ id: "1", name: "old" }, undefined, { name: "unsaved" }, { id: "1", name: "new" }];
  const { result } = renderHook(() => useOptionsById(async () => records), { wrapper: Provider });
  await waitFor(() => expect(result.current.data).toEqual({ "1": { id: "1", name: "new" } }));
});

test("options by id are an empty map when the loader has nothing", async () => {
  const { result } = renderHook(() => useOptionsById(async () => undefined), { wrapper: Provider });
  // An empty map and not undefined, so that callers can look up an id without checking first.
  await waitFor(() => expect(result.current.data).toEqual({}));
});

test("reads again when the user comes back to the application, not when the screen first shows", async () => {
  // Has to be in place before the hook mounts, since the listener is taken from the first recorded
  // registration.
  const watch = jest.spyOn(AppState, "addEventListener");
  const loader = jest.fn(async () => "data");
  renderHook(() => useQuery(loader, [], { readsOnFocus: true }), { wrapper: Provider });
  await waitFor(() => expect(loader).toHaveBeenCalledTimes(1));
  const tell = watch.mock.calls[0][1];
  // Going to the background must not read; only the step back to "active" makes the second call.
  await act(async () => tell("background"));
  expect(loader).toHaveBeenCalledTimes(1);
  await act(async () => tell("active"));
  expect(loader).toHaveBeenCalledTimes(2);
});

test("what a save answered stays when a reading that began before it ends", async () => {
  const { load, answers } = slowLoader();
  const { result } = renderHook(() => useQuery(() => load("ann")), { wrapper: Provider });
  // Called while the first reading is still open. Its answer describes the record before the save,
  // so it is dropped, yet loading still has to end.
  act(() => result.current.setData("saved"));
  await act(async () => answers.ann("as it was before"));
  expect(result.current).toMatchObject({ data: "saved", loading: false });
});
