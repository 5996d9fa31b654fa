import { Appearance } from "react-native";
import { getDeviceLanguage } from "#/fhir/deviceLanguage";
import { whenQuiet } from "#/platform/quiet";
import { fillResource, fillUsers, fillValueSets } from "./fillStores";
import { general$, resource$ } from "./stores";
import type { TenantSettings } from "./tenant";

const ALL_LANGUAGES = ["en", "fr", "pt", "es"];

/** Takes over the tenant, and chooses theme and language where the user hasn't yet. */
export function prepareApp(tenant?: TenantSettings): void {
  const scheme = Appearance.getColorScheme();
  const deviceLanguage = getDeviceLanguage();
  const isOffered = (tenant?.languages ?? ALL_LANGUAGES).includes(deviceLanguage);

  if (tenant) general$.tenantSettings.set(tenant);
  general$.userSettings.set((settings) => ({
    ...settings,
    theme: settings?.theme || (scheme === "dark" ? "dark" : "light"),
    language: settings?.language || (isOffered ? deviceLanguage : tenant?.defaultLanguage),
  }));
  // A picker that needs a value set earlier asks for it itself.
  whenQuiet(fillStore);
}

/** Starts bringing the built-in data; screens redraw when they are here. */
export function fillStore(): void {
  const fills = [fillValueSets(), fillUsers()];
  // An empty store is a fill that was cut off, for example by a closed connection.
  const needsResources = general$.isFirstUse.get() || Object.keys(resource$.get()).length === 0;
  if (needsResources) fills.push(fillResource());
  for (const fill of fills) fill.catch((error) => console.warn("Built-in data not loaded:", error));
}
