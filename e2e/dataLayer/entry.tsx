/*
 * Mounts a page without screens, so that a test can drive the client and its stores through
 * `window.app`. One client is built for the module and handed to the provider. Page takes the
 * context back from it, adds sign-in and the saving of stores, and puts the result on the window
 * once both `env` and `fhirSync` are there. The text it draws tells the state of the session, from
 * start-up to signed out by the server.
 */
import { useEffect } from "react";
import { AppRegistry, Text } from "react-native";
import { appConfig } from "#/config/settings";
import { Client } from "#/core/Client";
import { type ClientContext, ClientProvider, useClient } from "#/core/ClientProvider";
import { ClientStorage } from "#/core/ClientStorage";
import { useValue } from "#/core/hooks/useValue";
import { prepareApp } from "#/core/prepareApp";
import { general$, saveStores } from "#/core/stores";
import { openSession } from "#/features/auth/openSession";
import { loginUser, otpUser } from "#/services/signInRequests";

/** The data layer as screens reach it, and signing in as the pages do it. */
export type DataLayer = ClientContext & {
  signIn: (phoneNumber: string, birthDate: string) => Promise<void>;
  saveStores: () => Promise<void>;
};

declare global {
  interface Window {
    /** There once start-up has ended. */
    app: DataLayer;
  }
}

const client = new Client({
  baseUrl: appConfig.FHIR_URL,
  tenantId: appConfig.CLIENT_ID,
  type: "patient",
  storage: new ClientStorage(),
});

/**
 * Takes the code from the answer to the first request and sends it back as the pin of the second,
 * so nobody has to type it. The session is opened only when that answer holds both a user and
 * credentials.
 */
async function signIn(context: ClientContext, phoneNumber: string, birthDate: string) {
  const { devCode = "" } = await loginUser(client)({ type: "patient", phoneNumber, birthDate });
  const { user, credentials, accessToken } = await otpUser(client)({
    type: "patient",
    user: phoneNumber,
    pin: devCode,
  });
  if (!user || !credentials) throw new Error("The code was refused");
  await openSession(context, { user, credentials, accessToken });
}

function Page() {
  const context = useClient();
  const { env, fhirSync, isAuthenticated } = context;
  const hasExpired = useValue(general$.hasExpired);
  const isReady = env !== undefined && fhirSync !== undefined;

  useEffect(() => {
    if (env) prepareApp(env.tenant);
  }, [env]);
  // Without a dependency list this runs after every render, so `window.app` and its `signIn` hold
  // the context of the latest one. An object kept from earlier would go on with the context of its
  // own render.
  useEffect(() => {
    if (isReady) window.app = { ...context, saveStores, signIn: (...person) => signIn(context, ...person) };
  });

  if (!isReady) return <Text>Starting</Text>;
  // An ended session keeps its user's name, so that nobody else goes on from there.
  if (hasExpired) return <Text>Signed out by the server</Text>;
  return <Text>{isAuthenticated ? `Signed in: ${general$.userProfile.firstName.get()}` : "Signed out"}</Text>;
}

AppRegistry.registerComponent("app", () => () => (
  <ClientProvider client={client}>
    <Page />
  </ClientProvider>
));
AppRegistry.runApplication("app", { rootTag: document.getElementById("root") });
