/*
 * Checks how a logo's proportions are read from its encoded drawing, and when the stored tenant
 * settings make a logo appear.
 */
import { act, render, screen } from "@testing-library/react-native";
import { general$ } from "#/core/stores";
import type { TenantSettings } from "#/core/tenant";
import { logoAspectRatio } from "./logoAspectRatio";
import { TenantLogo, useHasTenantLogo } from "./TenantLogo";

// Ratios stay between 0.5 and 4: 1000 by 100 would give 10, and 10 by 100 only 0.1. In the long
// case the viewBox comes too late to be read, so 200 by 100 gives 2, not 3.
test.each([
  ['<svg viewBox="0 0 300 100">', 3],
  ['<svg viewBox="-1,-2, 300,100">', 3],
  ['<svg viewBox="0 0 1000 100">', 4],
  ['<svg viewBox="0 0 10 100">', 0.5],
  ['<svg width="200" height="50">', 4],
  ['<svg width="200" height="0">', 1],
  [`<svg width="200" height="100" data-note="${"x".repeat(450)}" viewBox="0 0 30 10">`, 2],
  ["<svg>", 1],
])("%s has its proportions", (drawing, ratio) => {
  expect(logoAspectRatio(btoa(drawing))).toBe(ratio);
});

test("what isn't base64 counts as square", () => {
  expect(logoAspectRatio("/logo.svg")).toBe(1);
});

function Probe() {
  return useHasTenantLogo() ? <TenantLogo /> : null;
}

// Rendered before these settings are stored, the probe must follow the store by itself. The logo's
// data isn't base64, so its ratio is 1 and the image 36 by 36.
test("a facility's logo shows as soon as its settings are stored, a patient portal's never", () => {
  const settings = { title: "Clinic", logo: { data: "/logo.svg" }, logoRaster: { data: "AAAA" } };
  render(<Probe />);
  act(() => general$.tenantSettings.set({ ...settings, type: "patient" } as TenantSettings));
  expect(screen.queryByLabelText("Clinic")).toBeNull();
  act(() => general$.tenantSettings.set({ ...settings, type: "ehr" } as TenantSettings));
  expect(screen.getByLabelText("Clinic").props).toMatchObject({
    source: { uri: "data:image/png;base64,AAAA" },
    style: { width: 36, height: 36 },
  });
});
