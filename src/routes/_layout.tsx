/*
 * Prepares the app as the module loads, with polyfills, one patient client and a held splash
 * screen, and then wraps the content in providers, the client outermost so that the inner ones can
 * reach it.
 */
import { preventAutoHideAsync } from "expo-splash-screen";
import { ThemeProvider } from "#/components/ThemeProvider";
import { appConfig } from "#/config/settings";
import { Client } from "#/core/Client";
import { ClientProvider } from "#/core/ClientProvider";
import { ClientStorage } from "#/core/ClientStorage";
import { TranslationProvider } from "#/core/hooks/TranslationProvider";
import { Bar } from "#/features/startUp/Bar";
import { Content } from "#/features/startUp/Content";
import { firstFetch } from "#/platform/firstFetch";
import { polyfillWebAPIs } from "#/platform/webAPIs";

polyfillWebAPIs();

/**
 * Built outside the component, so re-renders keep the same instance.
 */
const client = new Client({
  baseUrl: appConfig.FHIR_URL,
  tenantId: appConfig.CLIENT_ID,
  type: "patient",
  storage: new ClientStorage(),
  fetch: firstFetch,
});

// The empty catch keeps a failed hold from becoming an unhandled rejection.
preventAutoHideAsync().catch(() => {});

export default function RootLayout() {
  return (
    <ClientProvider client={client}>
      <TranslationProvider>
        <ThemeProvider>
          <Bar />
          <Content />
        </ThemeProvider>
      </TranslationProvider>
    </ClientProvider>
  );
}
