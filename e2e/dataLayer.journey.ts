/*
 * Checks how the application keeps its session, its cached answers and its queued writes through
 * lost connections, restarts, sign-outs and a failing server. The tests call window.app inside the
 * page instead of pressing buttons, switch the connection through the device fixture, and have the
 * server inject faults or move its clock before the request that is to suffer. Outcomes are read
 * from the page, from the server through received, or from the browser's storage through
 * dumpStorage.
 */
import type { Page, Route } from "@playwright/test";
import { CLARISSE, type TestServer, WITH_PIN } from "../server/testServer";
import { expect, test } from "./dataLayer/device";
import type { Person } from "./steps";

const PIN = "246810";
const TWO_DAYS = 49 * 3_600_000;
const PENDING = "preliminary";
/**
 * Failures come back as text instead of being thrown, so one comparison serves for answers and
 * errors alike; as JSON, a cached answer can be compared with the one that came over the network.
 */
const read = (page: Page, path: string) =>
  page.evaluate(
    (wanted) =>
      window.app.get(wanted).then(
        (answer) => JSON.stringify(answer),
        (error: Error) => `failed: ${error.message}`,
      ),
    path,
  );

const signIn = (page: Page, person: Person) =>
  page.evaluate(([phone, birthDate]) => window.app.signIn(phone, birthDate), person);
const signOut = (page: Page) => page.evaluate(() => window.app.signOut());
const isSignedIn = (page: Page, name: string) => expect(page.getByText(`Signed in: ${name}`)).toBeVisible();
const isSignedOut = (page: Page) => expect(page.getByText("Signed out")).toBeVisible();

/** Writes one observation for each text, as a screen would. */
const write = (page: Page, texts: string[], patientId = "patient-001") =>
  page.evaluate(
    async ([status, subject, ...notes]) => {
      // Waits for each write before the next, because the tests compare the order of the texts
      // with the order of arrival. This runs in the page and sees nothing of the module, so status
      // and patient have to come in with the texts.
      for (const text of notes) {
        await window.app.createResource({
          resourceType: "Observation",
          status: status as "preliminary",
          code: { text },
          subject: { reference: `Patient/${subject}` },
          performer: [{ reference: `Patient/${subject}` }],
        });
      }
    },
    [PENDING, patientId, ...texts],
  );

/** The texts that reached the backend, in its order. */
async function received(server: TestServer, person: Person = CLARISSE): Promise<string[]> {
  // Asks with a session of its own, so it works while the page is offline or signed out. The count
  // leaves room for the thousand writes of the largest test.
  const { get } = await server.signIn(...person);
  const { body } = await get(`Observation?status=${PENDING}&_count=5000`);
  return body.entry.map(({ resource }: { resource: { code: { text: string } } }) => resource.code.text);
}

/**
 * An absence can't be awaited, so this gives the application a moment in which to do what it
 * shouldn't.
 */
const quiet = (page: Page) => page.waitForTimeout(300);

/** Everything that a copy of the browser's profile would give away. */
const dumpStorage = (page: Page) =>
  page.evaluate(async () => {
    const result = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const found: unknown[] = [{ ...localStorage }, { ...sessionStorage }, document.cookie];
    for (const { name = "" } of await indexedDB.databases()) {
      const database = await result(indexedDB.open(name));
      for (const storeName of database.objectStoreNames) {
        const store = database.transaction(storeName).objectStore(storeName);
        const [keys, values] = await Promise.all([result(store.getAllKeys()), result(store.getAll())]);
        found.push(keys);
        // A key would turn into an empty object in JSON, so whether it can be exported is noted in
        // its place.
        for (const value of values)
          found.push(value instanceof CryptoKey ? { isKeyReadable: value.extractable } : value);
      }
      database.close();
    }
    return JSON.stringify(found);
  });

test("a session outlives a restart, and what was read stays readable without a connection", async ({
  device,
}) => {
  const page = await device.open();
  expect(await read(page, "patient/appointments")).toBe("failed: Utilisateur non authentifié");
  await signIn(page, CLARISSE);
  const appointments = await read(page, "patient/appointments");
  expect(appointments).toContain('"resourceType":"Appointment"');

  await device.restart(page);
  await isSignedIn(page, "Clarisse");
  await device.connect(false);
  await device.restart(page);
  await isSignedIn(page, "Clarisse");
  // With the connection cut before the restart, the answer can come only from what the device
  // kept; the invoices were not read before, so there is nothing to show for them.
  expect(await read(page, "patient/appointments")).toBe(appointments);
  expect(await read(page, "patient/invoices")).toBe("failed: Offline: patient/invoices not cached");
});

test("a 401 ends the session for a read, not for a write", async ({ device, server }) => {
  const page = await device.open();
  await signIn(page, CLARISSE);
  const refusal = { failStatus: 401, times: 1 };
  await server.control("POST", "faults", { ...refusal, pathPattern: "me/user" });
  const failure = page.evaluate(() => window.app.mutate("me/user", "PUT", {}));
  await expect(failure).rejects.toThrow("fault");
  await isSignedIn(page, "Clarisse");

  await server.control("POST", "faults", { ...refusal, pathPattern: "invoices" });
  expect(await read(page, "patient/invoices")).toBe("failed: Unauthorized");
  await isSignedOut(page);
  await device.restart(page);
  await isSignedOut(page);
});

test("a write made offline is sent once, after a restart and with two tabs open", async ({
  device,
  server,
}) => {
  const page = await device.open();
  await signIn(page, CLARISSE);
  await device.connect(false);
  await write(page, ["one", "two"]);
  await device.restart(page);
  const other = await device.open();
  await write(other, ["three"]);
  await device.connect(true);
  await expect.poll(() => received(server)).toEqual(["one", "two", "three"]);
  // A write left in the queue after it was sent would go out again now, and show up twice.
  await device.restart(page);
  await quiet(page);
  expect(await received(server)).toEqual(["one", "two", "three"]);
});

test("another user of the device sees and sends nothing of the first", async ({ device, server }) => {
  const page = await device.open();
  await signIn(page, CLARISSE);
  const record = await read(page, "patient/records/me");
  await device.connect(false);
  await write(page, ["of Clarisse"]);
  await signOut(page);
  await quiet(page);
  expect(await dumpStorage(page)).not.toContain("secret/");
  await device.restart(page);
  await device.connect(true);

  await signIn(page, WITH_PIN);
  await quiet(page);
  // The first user's write is still queued on the device, and must neither go out under the second
  // session nor be lost: it leaves at the end, when its owner signs in again.
  expect(await received(server)).toEqual([]);
  await device.connect(false);
  expect(await read(page, "patient/records/me")).toBe("failed: Offline: patient/records/me not cached");
  expect(await dumpStorage(page)).not.toContain(record.slice(1, 200));

  await device.connect(true);
  await signOut(page);
  await signIn(page, CLARISSE);
  await expect.poll(() => received(server)).toEqual(["of Clarisse"]);
});

test("a tab follows when another one signs out, or somebody else in", async ({ device, server }) => {
  const page = await device.open();
  await signIn(page, CLARISSE);
  await read(page, "patient/records/me");
  const other = await device.open();
  await isSignedIn(other, "Clarisse");
  // Puts the first user's invoices into the cache, so that the offline read further down can show
  // that the second user doesn't get them.
  await read(other, "patient/invoices");

  await signOut(page);
  // The server may tell it first that its session has ended, and until the other tab does its pages stay.
  await expect(other.getByText("Signed out", { exact: true })).toBeVisible();
  expect(await read(other, "patient/invoices")).toBe("failed: Utilisateur non authentifié");

  await signIn(page, WITH_PIN);
  await isSignedIn(other, "Estelle");
  await write(other, ["of the second"], "patient-102");
  expect(await received(server, WITH_PIN)).toEqual(["of the second"]);
  await device.connect(false);
  expect(await read(other, "patient/invoices")).toBe("failed: Offline: patient/invoices not cached");

  await device.connect(true);
  for (const tab of [other, page]) {
    await device.restart(tab);
    await isSignedIn(tab, "Estelle");
  }
});

test("a refusal is passed on and not sent again", async ({ device, server }) => {
  const page = await device.open();
  await signIn(page, CLARISSE);
  await server.control("DELETE", "requests");
  const refusal = await page.evaluate(() =>
    window.app
      .mutate("patient/appointments", "POST", { resourceType: "Appointment" })
      .catch((error: Error & { status: number }) => ({ message: error.message, status: error.status })),
  );
  expect(refusal).toEqual({ message: expect.stringMatching(/./), status: 400 });
  // A new connection is an occasion to send what waits, so a refused write that had been queued
  // would go out again here.
  await device.connect(false);
  await device.connect(true);
  await quiet(page);
  const { body } = await server.control("GET", "requests");
  expect(body.filter(({ method }: { method: string }) => method === "POST")).toHaveLength(1);
});

test("writes wait while the session has run out, and go out after the next sign-in", async ({
  device,
  server,
}) => {
  const page = await device.open();
  await signIn(page, CLARISSE);
  await device.connect(false);
  await write(page, ["one", "two"]);
  await server.control("POST", "clock", { ms: TWO_DAYS });
  // Each round lets the queue meet a server for which the session has run out. However often that
  // happens, the writes have to be kept, in order, until the next sign-in.
  for (let round = 0; round < 4; round++) {
    await device.connect(true);
    await quiet(page);
    await device.connect(false);
  }
  await device.connect(true);
  await isSignedOut(page);
  expect(await received(server)).toEqual([]);
  await signIn(page, CLARISSE);
  await expect.poll(() => received(server)).toEqual(["one", "two"]);
});

test("writes that the server couldn't take are tried again by themselves", async ({ device, server }) => {
  const page = await device.open();
  await signIn(page, CLARISSE);
  await page.clock.install();
  await device.connect(false);
  await write(page, ["one", "two"]);
  // The fault strikes once, so it takes the first write. That the second doesn't arrive either
  // shows that the queue stops at a failure and keeps its order.
  await server.control("POST", "faults", { pathPattern: "Observation$", failStatus: 503, times: 1 });
  await device.connect(true);
  await quiet(page);
  expect(await received(server)).toEqual([]);
  // The page's timers were replaced beforehand, so 31 seconds pass at once and the retry falls due
  // without a new connection or a restart.
  await page.clock.runFor(31_000);
  await expect.poll(() => received(server)).toEqual(["one", "two"]);
});

test("no token, PIN, profile, record or waiting write can be read from the browser's storage", async ({
  device,
}) => {
  const page = await device.open();
  await signIn(page, WITH_PIN);
  const record = await read(page, "patient/records/me");
  const token = await page.evaluate(() => window.app.client?.getAccessToken() ?? "");
  await page.evaluate((pin) => window.app.mutate("me/pin", "PUT", { pin }), PIN);
  await device.connect(false);
  await write(page, ["a private matter"]);
  const offline = page.evaluate((pin) => window.app.mutate("me/pin", "PUT", { pin }), PIN);
  await expect(offline).rejects.toThrow("needs a connection");
  await quiet(page);

  const stored = await dumpStorage(page);
  // The storage must hold a queued write, a key that can't be exported and a cached record;
  // without them the absences checked next would prove nothing.
  expect(stored).toContain("queue-body/");
  expect(stored).toContain('{"isKeyReadable":false}');
  expect(token).toMatch(/.{20}/);
  expect(stored).toContain("get-cache/patient/records/me");
  const [phone, birthDate] = WITH_PIN;
  // dumpStorage escapes quotation marks inside strings, so the start of the record is escaped the
  // same way and freed of its outer quotes before the search.
  for (const secret of [
    token,
    PIN,
    phone,
    birthDate,
    "a private matter",
    JSON.stringify(record.slice(0, 60)).slice(1, -1),
  ])
    expect(stored).not.toContain(secret);
});

test("a thousand writes survive cuts and restarts with two tabs open, each sent once", async ({
  context,
  device,
  server,
}) => {
  const total = 1000;
  const texts = Array.from({ length: total }, (_, index) => `note ${index}`);
  const page = await device.open();
  await signIn(page, CLARISSE);
  const other = await device.open();
  await device.connect(false);
  await Promise.all([write(page, texts.slice(0, total / 2)), write(other, texts.slice(total / 2))]);

  // How many writes go through before each cut. It hits the next one before that has reached the backend.
  const cuts = new Set(Array.from({ length: 9 }, () => Math.floor(Math.random() * total)));
  let sent = 0;
  let onCut: (route: Route) => void = () => undefined;
  await context.route("**/api/Observation", (route) => {
    // Requests are counted only when they go through. With a cut at 5, five pass and the sixth is
    // held back; delete removes the 5, so the repeated request passes as number six.
    if (cuts.delete(sent)) return onCut(route);
    sent++;
    return route.continue();
  });

  while (cuts.size > 0) {
    // The next cut needs its listener before the connection returns, or the held request would go
    // to the old one and the loop would wait for ever.
    const cut = new Promise<Route>((resolve) => {
      onCut = resolve;
    });
    await device.connect(true);
    const request = await cut;
    await device.connect(false);
    // With nine different cuts, 8 and 7 are left after the first two, which are aborted; 6 are
    // left after the third, so both tabs restart, and so on in threes.
    if (cuts.size % 3 > 0) await request.abort("connectionreset");
    // The application is ended with the request still on its way.
    else await Promise.all([device.restart(page), device.restart(other)]);
  }
  await device.connect(true);
  await expect.poll(() => sent, { timeout: 30_000 }).toBe(total);
  await Promise.all([device.restart(page), device.restart(other)]);
  await quiet(page);
  // Sorted, as the two tabs have no common order. A lost or doubled write would still show.
  expect((await received(server)).sort()).toEqual(texts.sort());
  expect(sent).toBe(total);
});

const SILENCE = 60_000;
const FAULTS: [name: string, fault: Record<string, unknown>][] = [
  ["says nothing", { delayMs: SILENCE }],
  ["is slow", { delayMs: 1500 }],
  ["fails", { failStatus: 503 }],
  ["refuses", { failStatus: 401 }],
  ["cuts the connection", { dropConnection: "before" }],
  ["answers broken JSON", { body: "{" }],
  ["answers other JSON", { body: '{"what":"ever"}' }],
  ["answers nothing", { body: "null" }],
  ["answers a page", { body: "<html></html>", contentType: "text/html" }],
];

for (const [name, fault] of FAULTS) {
  test(`start-up ends when the server ${name}`, async ({ device, server }) => {
    // Broken before the first start and again before the restart, with a working sign-in in
    // between: start-up is tried once without a stored session and once with one.
    const breakServer = () => server.control("POST", "faults", { ...fault, pathPattern: "^/api/" });
    await breakServer();
    const page = await device.open();
    await isSignedOut(page);

    await server.control("DELETE", "faults");
    await signIn(page, CLARISSE);
    await breakServer();
    await device.restart(page);
    // Only a refusal ends a stored session.
    await (fault.failStatus === 401 ? isSignedOut(page) : isSignedIn(page, "Clarisse"));
  });
}
