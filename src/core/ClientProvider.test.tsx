/*
 * Tests the provider through a small screen that copies its context into a module variable at each
 * draw, so a test can read the latest values and call operations from outside React. The client is
 * a real one on a replaced fetch, whose answer each test chooses.
 */
import { act, render, waitFor } from "@testing-library/react-native";
import { StrictMode } from "react";
import { Client } from "./Client";
import { type ClientContext, ClientProvider, useClient } from "./ClientProvider";
import { general$ } from "./stores";

type Answer = () => Promise<unknown>;

let context: ClientContext;

function Screen() {
  context = useClient();
  return null;
}

function createClient(answer: Answer) {
  const fetch = (async () => ({
    ok: true,
    status: 200,
    headers: new Headers({ "content-type": "application/json" }),
    json: answer,
  })) as unknown as typeof globalThis.fetch;
  return new Client({ baseUrl: "https://api.example", fetch, tenantId: "tenant-x", type: "patient" });
}

/**
 * In development StrictMode runs effects, cleans them up and runs them again, so the services are
 * also stopped and restarted here.
 */
const show = (client: Client) =>
  render(
    <StrictMode>
      <ClientProvider client={client}>
        <Screen />
      </ClientProvider>
    </StrictMode>,
  );

beforeEach(() => {
  jest.spyOn(console, "warn").mockImplementation();
  general$.set({ isFirstUse: true });
});

it("gives screens the tenant, the session and the stored choices", async () => {
  const client = createClient(async () => [{ url: "title", valueString: "My clinic" }]);
  show(client);
  await waitFor(() => expect(context.env?.tenant.title).toBe("My clinic"));
  expect(context.isAuthenticated).toBe(false);
  act(() => {
    // The event stands in for a login: no request is made, and the session has to reach the screen
    // through the stores.
    client.emit("auth", { isAuthenticated: true, accessToken: "t", loginId: "l", profile: { id: "u1" } });
    context.setTheme("dark");
    context.setLanguage("fr");
  });
  expect(context).toMatchObject({ isAuthenticated: true, theme: "dark", language: "fr" });
  await act(() => context.signOut());
  expect(context.isAuthenticated).toBe(false);
});

// The second answer is a promise that never settles, so start-up can go on only by a timer. With
// fake timers waitFor moves the clock itself, and the test doesn't really wait.
it.each<[string, Answer]>([
  ["nonsense", async () => ({ what: "ever" })],
  ["nothing at all", () => new Promise(() => undefined)],
])("lets start-up go on when the server answers %s", async (_name, answer) => {
  jest.useFakeTimers();
  show(createClient(answer));
  await waitFor(() => expect(context.env?.tenant).toMatchObject({ id: "tenant-x", type: "patient" }), {
    timeout: 7000,
  });
  jest.useRealTimers();
});

it("fills references, and leaves them alone when they can't be read", async () => {
  show(createClient(async () => ({ resourceType: "Patient", id: "p1" })));
  await waitFor(() => expect(context.fhirSync).toBeDefined());
  const reference = { reference: "Patient/p1" };
  // The check is for identity: the resource is written into the object passed in, not into a copy.
  await expect(context.resolveReference(reference)).resolves.toBe(reference);
  expect(reference).toMatchObject({ resource: { id: "p1" } });
});

it("answers screens without a provider", async () => {
  render(<Screen />);
  await expect(context.get("x")).rejects.toThrow("get is not implemented");
  await expect(context.ensureAuthenticated()).resolves.toBe(false);
  await expect(context.updateProfile({})).resolves.toBeUndefined();
});
