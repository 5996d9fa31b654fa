/*
 * Checks which theme and language a start settles on, that earlier choices survive it, and when
 * the local records are filled again. The tests put a state into the shared stores, call
 * prepareApp and read the stores back. Its fills go on after it has returned, so the last test
 * waits before it compares.
 */
import { Appearance } from "react-native";
import { fillResource } from "./fillStores";
import { getResource } from "./localRecords";
import { prepareApp } from "./prepareApp";
import { general$, resource$, valueSet$ } from "./stores";
import { builtInTenant } from "./tenant";

let mockLanguage = "";
jest.mock("#/fhir/deviceLanguage", () => ({ getDeviceLanguage: () => mockLanguage }));

const tenant = { ...builtInTenant("patient"), defaultLanguage: "fr" };

beforeEach(() => {
  jest.spyOn(Appearance, "getColorScheme").mockReturnValue(null as never);
  general$.set({ isFirstUse: true });
});

// Where a tenant offers en and fr, a device in pt gets the default, fr. Without a tenant, es is
// found among the app's own four. An empty list still counts as a list, so it offers nothing and
// even en gives way to fr.
it.each([
  ["pt", { ...tenant, languages: ["en", "fr"] }, "fr"],
  ["es", undefined, "es"],
  ["en", { ...tenant, languages: [] }, "fr"],
  ["", tenant, "fr"],
])("on a device in %p chooses the language that is offered", (language, offeredBy, chosen) => {
  mockLanguage = language;
  prepareApp(offeredBy);
  expect(general$.userSettings.get()).toEqual({ theme: "light", language: chosen });
});

it("keeps what the user chose, and the stored tenant when there is no other", () => {
  general$.set({
    isFirstUse: false,
    tenantSettings: tenant,
    userSettings: { theme: "dark", language: "pt", isSidebarOpen: true },
  });
  prepareApp();
  expect(general$.get()).toMatchObject({
    tenantSettings: tenant,
    userSettings: { theme: "dark", language: "pt", isSidebarOpen: true },
  });
});

it("brings the built-in data, and resets the local records only until the first use is over", async () => {
  await fillResource();
  const records = resource$.get();
  general$.isFirstUse.set(false);
  prepareApp(tenant);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(resource$.get()).toBe(records);
  expect(valueSet$.ValueSet["administrative-gender"].get()).toBeDefined();

  general$.isFirstUse.set(true);
  prepareApp(tenant);
  expect(getResource("Patient", "patient-001")).toBeUndefined();
});
