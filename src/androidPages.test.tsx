/*
 * Walks a signed-in patient through the pages of the application, rendered by React Native Testing
 * Library, against a running test server. What the application fetches goes through a replacement
 * for `fetch` that hands the request to the test server's own client. The server must be up and
 * its address in the environment before the stores are loaded. The sign-in is done over HTTP and
 * its result written straight into the store, without passing through any login page.
 */
import { act, render, screen } from "@testing-library/react-native";
import { ExpoRoot, type Href, router } from "expo-router";
import { getMockContext } from "expo-router/testing-library";
import { CLARISSE, startTestServer, type TestServer } from "../server/testServer";
import type { UserProfile } from "./fhir/userProfile";

// Jest lifts this above the imports, so no module gets the real client and nothing arrives by
// socket here.
jest.mock("socket.io-client", () => ({ io: () => ({ on: () => undefined, disconnect: () => undefined }) }));

const PATIENCE = { timeout: 20_000 };

let server: TestServer;

beforeAll(async () => {
  server = await startTestServer();
  process.env.EXPO_PUBLIC_API_URL = `${server.origin}/api/`;
  // The device's engine has neither.
  Object.assign(Intl, { DisplayNames: undefined, PluralRules: undefined });
  globalThis.fetch = sendToServer;
});

afterAll(() => server.stop());

/** The device's own client needs a device. */
const sendToServer = (async (address: string, { method = "GET", headers, body }: RequestInit = {}) => {
  const { Authorization = "" } = (headers ?? {}) as Record<string, string>;
  const path = address.replace(server.origin, "");
  // `send` writes the JSON itself, so a body that is already text is parsed first; otherwise it
  // would be encoded twice.
  const sent = typeof body === "string" ? JSON.parse(body) : undefined;
  // Without an Authorization header the token is an empty string, for which `send` adds no header.
  const answer = await server.send(method, path, sent, Authorization.replace("Bearer ", ""));
  return new Response(JSON.stringify(answer.body), {
    status: answer.status,
    headers: { "content-type": answer.headers["content-type"] ?? "" },
  });
}) as typeof fetch;

/** Each page with a text that only the server's answer gives it. */
const PAGES: readonly [path: string, text: string | RegExp][] = [
  ["/appointments", "Contrôle après le paludisme"],
  ["/records", "14, rue des Manguiers, Yaoundé, Centre, Cameroun"],
  ["/records/patient-001", "Marié(e)"],
  ["/records/summary", "Hypertension artérielle"],
  ["/records/vital-signs", /^\d.* (mmHg|kg|°C|%|\S*min\S*)$/],
  ["/records/consultations", "Consultation urgente"],
  ["/records/consultations/encounter-001", /MBALLA/],
  ["/records/treatments", /^Amlodipine 5 mg/],
  ["/records/treatments/medicationrequest-001", /^Amlodipine 5 mg/],
  ["/records/tests", "Glycémie à jeun"],
  ["/records/tests/servicerequest-002", "Numération formule sanguine (NFS)"],
  ["/records/coverage", "NKS-2022-04410"],
  ["/records/coverage/coverage-001", "+237 2 33 00 27 00"],
  ["/records/demographics/personal-information", "Ewondo"],
  ["/invoices", "FA-2026-001"],
  ["/invoices/invoice-001", /Consultation de médecine générale/],
  ["/reimbursements", "Soumise"],
  ["/reimbursements/claim-001", /Sahaba/],
  ["/providers", "Laboratoire Mont Fébé"],
  ["/providers/facilities/organization-001", "+237 2 22 00 01 00"],
  ["/providers/doctors/practitioner-004", /Médecin de famille/],
  ["/notifications", "Une facture a été émise"],
  ["/account", "Mme Clarisse ESSOMBA"],
  ["/account/notifications", "Par SMS"],
  ["/account/security", "Code PIN"],
  ["/account/sharing", /Clinique des Sept Collines/],
  ["/account/management", "Exporter vos données"],
];

test("the device's half of the application draws every page of a patient", async () => {
  const { token, user } = await server.signIn(...CLARISSE);
  // Loaded only here: the address of the server is read while the application is loaded.
  const { general$ } = require("#/core/stores") as typeof import("#/core/stores");
  general$.set((state) => ({
    ...state,
    isFirstUse: false,
    userSettings: { language: "fr", theme: "light" },
    userProfile: user as UserProfile,
    authState: { token, loginId: "device", expiresAt: new Date(Date.now() + 3_600_000).toISOString() },
  }));
  // Not the package's own `renderRouter`: it stops the clock, and with it the requests.
  process.env.EXPO_ROUTER_IMPORT_MODE = "sync";
  render(<ExpoRoot context={getMockContext("./src/routes")} location="/dashboard" />);
  expect((await screen.findAllByText(/MBALLA/, {}, PATIENCE)).length).toBeGreaterThan(0);
  for (const [path, text] of PAGES) {
    act(() => router.replace(path as Href));
    // A text that never comes turns into an empty list instead of an error, and the path is
    // compared along with it, so that the failure shows which page lacks its text. The walk ends
    // at the first such page.
    expect([path, (await screen.findAllByText(text, {}, PATIENCE).catch(() => [])).length > 0]).toEqual([
      path,
      true,
    ]);
  }
  // The pages are taken down before `afterAll` stops the server they ask.
  screen.unmount();
}, 240_000);
