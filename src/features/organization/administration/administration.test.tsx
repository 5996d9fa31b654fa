/*
 * Exercises the administration screens through their test ids, with get and mutate replaced by
 * mocks, and checks the branding helpers directly. The screen tests follow one path: load, edit,
 * save, then look at what mutate or the callback received. Several let the first request fail, to
 * show that an edit outlives the failure and that a second press sends it. The order of the mocked
 * answers therefore matters as much as the order of the presses.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { builtInTenant } from "#/core/tenant";
import { draw } from "#/testing/draw";
import { OperatingHours } from "./OperatingHours";
import { DEFAULT_WEEK, withDay } from "./openingWeek";
import { Permissions } from "./Permissions";
import { DEFAULT_PERMISSIONS, isAllowed, withPermission } from "./permissionMatrix";
import { brandingOf, brandingWrites } from "./portalBranding";
import { ReviewList } from "./ReviewList";

const ehr = { type: "ehr" } as const;
/**
 * The async act lets promises started by the press settle before the next line looks at the
 * screen.
 */
const press = (id: string) =>
  act(async () => {
    fireEvent.press(screen.getByTestId(id));
  });
const isOn = (id: string) => screen.getByTestId(id).props.accessibilityState.checked;
const toast = jest.spyOn(Toast, "show").mockImplementation();
// Clears the recorded calls only, so Toast.show stays mocked between tests.
beforeEach(() => toast.mockClear());

const NURSE_PRESCRIBES = { role: "nurse", group: "consultations", feature: "prescribe" };

// The stored matrix has a role and a group that ROLES and FEATURES lack; both must come back in
// the PUT.
test("a matrix is saved whole, with what the screen doesn't know", async () => {
  const stored = {
    nurse: { consultations: { view: true, prescribe: false } },
    porter: { keys: { open: true } },
  };
  const mutate = jest.fn().mockRejectedValueOnce(new Error("500")).mockResolvedValue({});
  jest.spyOn(console, "error").mockImplementation();
  draw(<Permissions />, { get: jest.fn().mockResolvedValue(stored), mutate, tenant: ehr });
  await act(async () => {});
  const save = "featureorganization-permissions-cancelsave-save";
  const cell = "permissions-nurse-consultations-prescribe";
  // Two presses lead back to the stored value. Changes are found by comparing values, not by
  // counting edits, so there is nothing to save.
  await press(cell);
  await press(cell);
  expect(screen.getByTestId(save)).toBeDisabled();

  // Nothing is stored for admin, so this cell reads as off, and withPermission returns the matrix
  // untouched for it.
  await press("permissions-admin-admin-manage_permissions");
  expect(isOn("permissions-admin-admin-manage_permissions")).toBe(false);
  await press(cell);
  // The first PUT is rejected: no success is announced, and the edit stays for the second try.
  await press(save);
  expect(toast).not.toHaveBeenCalledWith(expect.objectContaining({ type: "success" }));
  expect(isOn(cell)).toBe(true);
  await press(save);
  expect(mutate).toHaveBeenLastCalledWith("ehr/admin/permissions", "PUT", {
    ...stored,
    nurse: { consultations: { view: true, prescribe: true } },
  });
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ type: "success" }));
  // After a stored save the sent matrix counts as the saved one, so nothing is left to save.
  expect(screen.getByTestId(save)).toBeDisabled();
});

test("rights that couldn't be read are never replaced by defaults", async () => {
  jest.spyOn(console, "error").mockImplementation();
  // Differs from the defaults in one right, which a doctor has there. If defaults were sent, that
  // right would come back.
  const stored = withPermission(
    DEFAULT_PERMISSIONS,
    { role: "doctor", group: "patients", feature: "edit" },
    false,
  );
  // Loading uses up the first rejection and the first save the second, because a save reads again
  // when the query never loaded. Only the second save sees the stored matrix.
  const get = jest
    .fn()
    .mockRejectedValueOnce(new Error("offline"))
    .mockRejectedValueOnce(new Error("offline"))
    .mockResolvedValue(stored);
  const mutate = jest.fn().mockResolvedValue({});
  draw(<Permissions />, { get, mutate, tenant: ehr });
  await act(async () => {});
  await press("permissions-nurse-consultations-prescribe");
  await press("featureorganization-permissions-cancelsave-save");
  expect(mutate).not.toHaveBeenCalled();
  await press("featureorganization-permissions-cancelsave-save");
  const [, , sent] = mutate.mock.calls[0];
  // The nurse's edit was made on top of the defaults but is replayed on what the server holds.
  expect(sent).toEqual(withPermission(stored, NURSE_PRESCRIBES, true));
  expect(isAllowed(sent, { role: "doctor", group: "patients", feature: "edit" })).toBe(false);
});

test("what was changed in the week before it arrived lies on top of it", async () => {
  // Keeps the answer back until the test calls it, so that the switch is pressed while the week is
  // still loading.
  let answer: (week: unknown) => void = () => undefined;
  const get = jest.fn().mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const mutate = jest.fn().mockResolvedValue({});
  draw(<OperatingHours />, { get, mutate, tenant: ehr });
  await press("operatinghours-saturday-switch");
  // Monday is open by default and closed here, so a week built from the defaults would fail the
  // last check.
  const stored = withDay(DEFAULT_WEEK, "monday", { open: false });
  await act(async () => answer(stored));
  await press("featureorganization-operatinghours-cancelsave-save");
  expect(mutate.mock.calls[0][2]).toEqual(withDay(stored, "saturday", { open: true }));
});

test("only what is new of a portal's look is sent beside its colours", () => {
  const tenant = { ...builtInTenant("ehr"), title: "Clinic" };
  const stored = brandingOf(tenant);
  // The built-in logo's data contains a point, so it isn't taken for Base64 and gives an empty
  // string.
  expect(stored).toMatchObject({ success: "#00ee00", logo: "" });
  // "red" is resolved by processColor; "fa0" isn't a colour without its #, so its digits are
  // doubled instead.
  const odd = { ...tenant.theme, lightColors: { ...tenant.theme.lightColors, error: "red", warning: "fa0" } };
  expect(brandingOf({ ...tenant, theme: odd })).toMatchObject({ error: "#ff0000", warning: "#ffaa00" });

  const partsOf = (changes: object) =>
    brandingWrites(stored, { ...stored, ...changes }).map(({ part }) => part);
  // An emptied title differs from the stored one but is left out, as a title is sent only when it
  // has text.
  expect(partsOf({ title: "" })).toEqual(["theme"]);
  expect(partsOf({ title: "New" })).toEqual(["theme", "title"]);
  expect(brandingWrites(stored, { ...stored, logo: "data:image/png;base64,iVBO" })[1]).toEqual({
    part: "logo",
    body: { data: "iVBO", contentType: "image/png" },
  });
});

test("a reply that isn't stored stays in its form", async () => {
  jest.spyOn(console, "error").mockImplementation();
  const onReply = jest.fn().mockRejectedValueOnce(new Error("offline")).mockResolvedValue(undefined);
  const review = {
    id: "r",
    patientName: "Anne Marie Ndi",
    practitionerName: "Dr Njoya",
    rating: 3,
    body: "Fine",
    tags: [],
    flagged: false,
  };
  draw(<ReviewList data={[review]} onReply={onReply} onFlag={jest.fn()} />, { tenant: ehr });
  expect(screen.getByText("★★★☆☆")).toBeOnTheScreen();
  expect(screen.getByText("AM", { includeHiddenElements: true })).toBeOnTheScreen();
  await press("review-reply-r");
  const field = screen.getByPlaceholderText("Write your reply...");
  // Spaces alone don't make a reply.
  fireEvent.changeText(field, "  ");
  expect(screen.getByTestId("review-submit-r")).toBeDisabled();
  fireEvent.changeText(field, " Thank you ");
  await press("review-submit-r");
  // The failed reply keeps the text as typed, while the callback receives it trimmed.
  expect(screen.getByDisplayValue(" Thank you ")).toBeOnTheScreen();
  await press("review-submit-r");
  expect(onReply).toHaveBeenLastCalledWith("r", "Thank you");
  expect(screen.queryByTestId("review-submit-r")).toBeNull();
});
