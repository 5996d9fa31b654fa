/*
 * Checks that profile switches save, follow the store and fall back after a refusal. A mocked
 * `updateProfile` plays the server: it takes writes in turn, merges each into the stored profile
 * and sets the result, which the hooks then pick up through their subscription. Each hook is
 * rendered on its own, so two of them share nothing but the store and this function.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { Extension } from "fhir/r4";
import { type PropsWithChildren, useContext } from "react";
import Toast from "react-native-toast-message";
import { ClientContext } from "#/core/ClientProvider";
import type { ProfileChanges } from "#/core/FhirStateSync";
import type { UserProfile } from "#/fhir/userProfile";
import { takeTurns } from "#/platform/turns";
import { general$ } from "../stores";
import { useUpdateProfileExtension } from "./useUpdateProfileExtension";

// `__esModule` makes the default import resolve to the object with `show` rather than to the whole
// mock.
jest.mock("react-native-toast-message", () => ({ __esModule: true, default: { show: jest.fn() } }));

/** One write after the other; what was sent becomes the stored profile once the server answers. */
const updateProfile = jest.fn((changes: ProfileChanges) =>
  takeTurns("test", async () => {
    // Read only once the write's turn has come, so a second write builds on what the first one
    // stored; read earlier, it would overwrite the first switch.
    const stored = general$.userProfile.get();
    if (!stored) return undefined;
    const saved: UserProfile = { ...stored, ...(typeof changes === "function" ? changes(stored) : changes) };
    // Leaves a gap between sending and storing, as a real answer would.
    await Promise.resolve();
    general$.userProfile.set(saved);
    return saved;
  }),
);

function Provider({ children }: PropsWithChildren) {
  const outside = useContext(ClientContext);
  return <ClientContext.Provider value={{ ...outside, updateProfile }}>{children}</ClientContext.Provider>;
}

const control = (url: string, options?: { successMessage?: string }) =>
  renderHook(() => useUpdateProfileExtension(url, "valueBoolean", options), { wrapper: Provider }).result;

const storedExtensions = () => general$.userProfile.extension.get();

beforeEach(() => {
  jest.clearAllMocks();
  general$.userProfile.set({ id: "u1", extension: [{ url: "email", valueString: "a@b.cm" }] });
});

test("two switches pressed at once are both saved", async () => {
  const sms = control("notifications-sms");
  const email = control("notifications-email");
  // Both setters are called before either write is answered, which is the case where one could
  // undo the other.
  await act(async () => {
    await Promise.all([sms.current[1](true), email.current[1](false)]);
  });
  expect(sms.current[0]).toBe(true);
  expect(email.current[0]).toBe(false);
  // The unrelated "email" entry has to survive both writes.
  expect(storedExtensions()).toEqual<Extension[]>([
    { url: "email", valueString: "a@b.cm" },
    { url: "notifications-sms", valueBoolean: true },
    { url: "notifications-email", valueBoolean: false },
  ]);
  expect(Toast.show).not.toHaveBeenCalled();
});

test("follows the stored profile", () => {
  const sms = control("notifications-sms");
  expect(sms.current[0]).toBeUndefined();
  // Changed in the store directly, without the setter, so only the hook's subscription can bring
  // it to the control.
  act(() => general$.userProfile.extension.set([{ url: "notifications-sms", valueBoolean: true }]));
  expect(sms.current[0]).toBe(true);
});

test("a refused choice is taken back", async () => {
  const sms = control("notifications-sms");
  // Replaces the next call alone; later calls use the merging implementation again.
  updateProfile.mockRejectedValueOnce(new Error("refused"));
  await act(async () => {
    const saving = sms.current[1](true);
    await expect(saving).rejects.toThrow("refused");
  });
  // The switch showed true while saving; once nothing is unsaved it returns to the stored value,
  // and the entry added at mount has a url but no value.
  expect(sms.current[0]).toBeUndefined();
});

test("says that it saved only when it did", async () => {
  const sms = control("notifications-sms", { successMessage: "Saved" });
  updateProfile.mockRejectedValueOnce(new Error("refused"));
  await act(async () => {
    await expect(sms.current[1](true)).rejects.toThrow("refused");
  });
  expect(Toast.show).not.toHaveBeenCalled();
  // The second attempt reaches the merging implementation and resolves to a profile, which is what
  // the success message depends on.
  await act(async () => void (await sms.current[1](true)));
  expect(jest.mocked(Toast.show).mock.calls).toEqual([[{ type: "success", text1: "Saved" }]]);
});

test("creates no profile where nobody is signed in", async () => {
  general$.userProfile.delete();
  const sms = control("notifications-sms");
  await act(async () => void (await sms.current[1](true)));
  // Neither the placeholder entry added at mount nor the save may bring a profile into being.
  expect(general$.userProfile.get()).toBeUndefined();
});
