import { act, render } from "@testing-library/react-native";
import type { PropsWithChildren, ReactElement } from "react";
import { Dimensions } from "react-native";
import { Client } from "#/core/Client";
import { ClientContext, useClient } from "#/core/ClientProvider";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { TranslationProvider } from "#/core/hooks/TranslationProvider";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { builtInTenant, type TenantSettings } from "#/core/tenant";
import { i18n } from "#/i18n/i18n";

/** What differs from a patient's application without a server: the tenant's settings, operations of the client. */
type Surroundings = Partial<Omit<ClientContext, "env">> & { tenant?: Partial<TenantSettings> };

const PHONE_WIDTH = 390;

/** Turns the device or resizes the browser's window, also while something is drawn. */
export const openAt = (width: number) =>
  act(() => {
    const size = { width, height: 800, scale: 1, fontScale: 1 };
    Dimensions.set({ window: size, screen: size });
  });

// Every test starts in English and on a phone.
beforeEach(async () => {
  openAt(PHONE_WIDTH);
  await i18n.changeLanguage("en");
});

/** Draws a component as the application would. `screen.rerender` keeps its surroundings. */
export const draw = (element: ReactElement, surroundings?: Surroundings) =>
  render(element, { wrapper: inApp(surroundings) });

/** The same surroundings as a wrapper, for `renderHook`. */
export function inApp({ tenant: settings, ...given }: Surroundings = {}) {
  const tenant = { ...builtInTenant(settings?.type ?? "patient"), ...settings };
  const client = new Client({ baseUrl: "https://api.example/", tenantId: tenant.id, type: "patient" });
  general$.tenantSettings.set(tenant);
  // Loaders get the same operations from the data service as components from the context.
  const fhirSync = given as unknown as FhirStateSync;
  const context = { client, clientRef: { current: client }, env: { tenant }, fhirSync, ...given };
  return ({ children }: PropsWithChildren) => <App context={context}>{children}</App>;
}

function App({ context, children }: PropsWithChildren<{ context: Partial<ClientContext> }>) {
  const outside = useClient();
  const isAuthenticated = useValue(general$.userProfile) !== undefined;
  const theme = useValue(general$.userSettings.theme);
  return (
    <TranslationProvider>
      <ClientContext value={{ ...outside, isAuthenticated, theme, ...context }}>{children}</ClientContext>
    </TranslationProvider>
  );
}
