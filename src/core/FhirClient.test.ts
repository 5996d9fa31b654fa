/*
 * Tests the FHIR client through Client, from the address and headers of a request to the reading
 * of its answer and the tenant settings made from it. setUp replaces the network with a fetch that
 * records each request and gives a prepared answer, and replaces storage with mocks. Tests can
 * therefore check what was sent as well as what came back, including that nothing was sent at all.
 * Two tests on caching use real Response objects instead.
 */
import { Client } from "./Client";
import type { ClientStorage } from "./ClientStorage";
import { type FhirClientOptions, FhirError } from "./FhirClient";
import { COLOR_KEYS, TENANT } from "./tenant";

type Answer = { status?: number; statusText?: string; type?: string; body?: string };

/**
 * Without arguments the answer is an empty JSON object with status 200. A function as answer
 * chooses by address, which lets one client meet both success and failure.
 */
function setUp(answer: Answer | ((url: string) => Answer) = {}, baseUrl = "https://api.example/base") {
  const sent: { url: string; headers: Record<string, string>; method?: string; body?: unknown }[] = [];
  const fetch = (async (url: string, request: RequestInit) => {
    // Headers are copied, so the record shows them as they were when the request was made.
    sent.push({
      url,
      method: request.method,
      headers: { ...(request.headers as object) },
      body: request.body,
    });
    const {
      status = 200,
      statusText = "",
      type = "application/fhir+json; charset=utf-8",
      body = "{}",
    } = typeof answer === "function" ? answer(url) : answer;
    return {
      ok: status >= 200 && status < 300,
      status,
      statusText,
      headers: new Headers({ "content-type": type }),
      text: async () => body,
      json: async () => JSON.parse(body),
    };
  }) as unknown as FhirClientOptions["fetch"];
  const storage = { setItem: jest.fn(), removeItem: jest.fn() } as unknown as jest.Mocked<ClientStorage>;
  const client = new Client({ baseUrl, storage, fetch, tenantId: "tenant-patient", type: "patient" });
  return { client, sent, storage };
}

// One leading slash is taken as part of the joint with the base, so "//double" keeps its second
// one. Dots after the question mark and in complete addresses are left as they are.
it.each([
  ["patient/records", "https://api.example/base/patient/records"],
  ["/patient/records", "https://api.example/base/patient/records"],
  ["//double", "https://api.example/base//double"],
  ["", "https://api.example/base/"],
  ["https://elsewhere.example/x/../y", "https://elsewhere.example/x/../y"],
  ["Observation?date=..&code=a/../b", "https://api.example/base/Observation?date=..&code=a/../b"],
])("builds the address of %p", (path, address) => {
  expect(setUp().client.buildUrl(path)).toBe(address);
});

// URL parsers read %2e as a dot, drop tabs and trim trailing spaces, so each of these spellings
// could end up as a step within the path. The empty list of requests shows that the refusal comes
// before anything is sent.
it.each(["Patient/../me", "Patient/%2e%2E/me", "..", "a/./b", "Patient/.\t./me", "Patient/.. "])(
  "refuses to step out of a path: %p",
  async (path) => {
    const { client, sent } = setUp();
    await expect(client.get(path)).rejects.toThrow("Invalid path");
    expect(sent).toEqual([]);
  },
);

it("shows its token to its own server alone", async () => {
  const { client, sent } = setUp();
  client.setAccessToken("t");
  await client.get("Patient/1", { headers: { Authorization: "mine" } });
  await client.readReference({ reference: "https://elsewhere.example/Patient/1" });
  await client.readReference({ reference: "https://api.example/other/Patient/1" });
  // The client's token replaces the caller's own Authorization header. The third address gets it
  // too, though it lies outside the base path, because it has the same origin.
  expect(sent.map(({ headers }) => headers.Authorization)).toEqual(["Bearer t", undefined, "Bearer t"]);
  expect(sent[0].headers).toMatchObject({
    "Content-Type": "application/fhir+json",
    "X-Timezone-Offset": expect.stringMatching(/^[+-]\d\d:\d\d$/),
  });
});

// With "/" as base, addresses are relative to the page. URL parsers treat a backslash like a slash
// and drop tabs, so all three lead to another host. The second request shows that the token is
// still held and still goes to the client's own server.
it.each(["//elsewhere.example/x", "/\\elsewhere.example/x", "\t/elsewhere.example/x"])(
  "keeps its token from an address that only looks like a path: %p",
  async (path) => {
    const { client, sent } = setUp({}, "/");
    client.setAccessToken("t");
    await client.get(path);
    await client.get("patient/records");
    expect(sent.map(({ headers }) => headers.Authorization)).toEqual([undefined, "Bearer t"]);
  },
);

it("leaves no copy of an answer in the browser's own cache", async () => {
  // A Response with status 204 must have a null body; any other makes its constructor throw.
  const fetch = jest.fn(async () => new Response(null, { status: 204 }));
  const client = new Client({ baseUrl: "https://api.example", fetch, tenantId: "t", type: "patient" });
  await client.get("patient/records");
  expect(fetch).toHaveBeenCalledWith(expect.anything(), expect.objectContaining({ cache: "no-store" }));
});

it("has an answer sent again only when the server has a newer one", async () => {
  let text = '{"a":1}';
  // The body's text doubles as its etag, so changing text changes the answer and its version
  // together.
  const fetch = jest.fn(async (_address: unknown, { headers }: RequestInit) => {
    const isKnown = (headers as Record<string, string>)["If-None-Match"] === text;
    return isKnown
      ? new Response(null, { status: 304 })
      : Response.json(JSON.parse(text), { headers: { etag: text } });
  }) as unknown as typeof globalThis.fetch;
  const client = new Client({ baseUrl: "https://api.example", fetch, tenantId: "t", type: "patient" });
  const first = await client.get("record");
  // The header carries the etag that came with first, the server answers 304 without a body, and
  // the caller gets the very same object back.
  expect(await client.get("record", { known: first })).toBe(first);
  // An object that didn't come from an answer has no etag to send, so the full answer is fetched.
  expect(await client.get("record", { known: { a: "changed here" } })).toEqual({ a: 1 });
  text = '{"a":2}';
  expect(await client.get("record", { known: first })).toEqual({ a: 2 });
});

// getTimezoneOffset counts the minutes from local time to UTC, so the sign turns round: -330 is 5
// hours 30 ahead and gives +05:30, while 210 gives -03:30.
it.each([
  [-330, "+05:30"],
  [210, "-03:30"],
  [0, "+00:00"],
])("tells the time zone at %p minutes", (offset, text) => {
  jest.spyOn(Date.prototype, "getTimezoneOffset").mockReturnValueOnce(offset);
  expect(setUp().client.buildHeaders()["X-Timezone-Offset"]).toBe(text);
});

// An answer without content reads as undefined, and the content type decides between text and
// parsed JSON.
it.each([
  [{ status: 204, body: "" }, undefined],
  [{ type: "text/plain", body: "hello" }, "hello"],
  [{ body: '{"a":1}' }, { a: 1 }],
])("reads the answer %p", async (answer, value) => {
  await expect(setUp(answer).client.get("x")).resolves.toEqual(value);
});

it("fails with what the server said", async () => {
  const { client } = setUp({ status: 404, statusText: "Not Found", body: "gone" });
  await expect(client.get("x")).rejects.toMatchObject({
    name: "FhirError",
    message: "FHIR request failed: 404 Not Found",
    status: 404,
    body: "gone",
  });
});

// A 401 from a login means wrong credentials, not an ended session, so the token stays.
// "auth/login/123" shows that the path must end there; merely containing "auth/login" isn't
// enough.
it.each([
  ["/patient/login", true],
  ["auth/login", true],
  ["auth/login/123", false],
  ["patient/records", false],
])("after a 401 to %p keeps the token: %p", async (path, isKept) => {
  const { client, storage } = setUp({ status: 401 });
  client.setAccessToken("t");
  await expect(client.post(path)).rejects.toThrow("Unauthorized");
  expect(client.getAccessToken()).toBe(isKept ? "t" : undefined);
  // The stored copy goes together with the one in memory, and is left alone when the token is
  // kept.
  expect(storage.removeItem).toHaveBeenCalledTimes(isKept ? 0 : 1);
});

it("keeps the token of a session that began while an older one was refused", async () => {
  const { client } = setUp({ status: 401 });
  client.setAccessToken("old");
  const refused = client.get("x");
  // The request has already left with the old token, so its 401 says nothing about the new one.
  // Clearing the token without comparing would end the session that has just begun.
  client.setAccessToken("new");
  await expect(refused).rejects.toMatchObject({ isOutdated: true });
  expect(client.getAccessToken()).toBe("new");
});

it("gives a search's matches with their Bundle, without the server's remarks", async () => {
  const match = { resourceType: "Patient", id: "1" };
  // Only the first entry is a match: the second is marked as an outcome, the third is an
  // OperationOutcome without a mark, and the last has no resource.
  const entry = [
    { resource: match, search: { mode: "match" } },
    { resource: { resourceType: "Patient", id: "2" }, search: { mode: "outcome" } },
    { resource: { resourceType: "OperationOutcome" } },
    {},
  ];
  const { client, sent } = setUp({ body: JSON.stringify({ resourceType: "Bundle", entry }) });
  const found = await client.searchResources("Patient", { name: "a b", page: undefined, _count: 5 });
  // The result is an array that also carries bundle, so it is spread into a plain one before
  // comparing. The bundle itself keeps all four entries.
  expect([...found]).toEqual([match]);
  expect(found.bundle?.entry).toHaveLength(4);
  await client.searchResources("Patient", { name: undefined });
  // Parameters that are undefined are left out, and when none remain there is no question mark
  // either.
  expect(sent.map(({ url }) => url.split("/base/")[1])).toEqual(["Patient?name=a+b&_count=5", "Patient"]);
});

describe("tenant environment", () => {
  it("takes the built-in values where the environment has none", () => {
    // A length of 0 counts as not set and gives 6.
    const tenant = setUp().client.clientToTenant([{ url: "pin-code-length", valueInteger: 0 }]);
    expect(tenant).toMatchObject({
      id: "tenant-patient",
      country: "",
      title: "",
      logo: { data: "/logo.svg" },
      theme: TENANT.patient.theme,
      extraSettings: { pinCodeLength: 6, cancellationNoticeHours: 24, vitalSigns: [] },
    });
    // Compares the key lists, so a colour key without a built-in dark value fails here.
    expect(Object.keys(tenant.theme.darkColors).sort()).toEqual([...COLOR_KEYS].sort());
  });

  it("reads colours, lists and the organization's name", () => {
    const primary = { url: "primary", valueString: "#123" };
    const organization = {
      reference: "Organization/1",
      resource: { resourceType: "Organization", name: "Clinic" },
    };
    const environment = (type: string) => [
      { url: "theme", extension: [{ url: "light", extension: [primary] }] },
      { url: "languages", extension: [{ url: "0", valueCode: "en" }] },
      { url: "cancellation-notice-hours", valueInteger: 0 },
      { url: "title", valueString: "Title" },
      { url: "type", valueCode: type },
      { url: "organization", valueReference: organization },
    ];
    const { client } = setUp();
    // The environment says "ehr" but the client was built as "patient", and the patient colours
    // below are the ones that fill the gaps. The id given as argument wins over the client's own.
    const tenant = client.clientToTenant(environment("ehr"), "given");
    expect(tenant).toMatchObject({ id: "given", languages: ["en"], title: "Clinic" });
    // Zero hours is a real setting here and must not turn into the default of 24.
    expect(tenant.extraSettings.cancellationNoticeHours).toBe(0);
    expect(tenant.theme.lightColors).toEqual({ ...TENANT.patient.theme.lightColors, primary: "#123" });
    expect(client.clientToTenant(environment("admin")).title).toBe("Title");
  });

  it("adopts another tenant only when the server knows it", async () => {
    // Only addresses containing "known" get an environment. Everything else is a 404, including
    // the client's first tenant, so getEnv fails as well.
    const { client, sent } = setUp((url) =>
      url.includes("known") ? { body: '[{"url":"default-language","valueCode":"pt"}]' } : { status: 404 },
    );
    const announced = jest.fn();
    client.on("env", announced);
    // Asking for the current tenant gives false without a request, as there is nothing to take
    // over.
    await expect(client.loadTenant("tenant-patient")).resolves.toBe(false);
    expect(sent).toEqual([]);
    await expect(client.loadTenant("missing")).resolves.toBe(false);
    await expect(client.getEnv()).rejects.toBeInstanceOf(FhirError);
    expect(announced).not.toHaveBeenCalled();
    await expect(client.loadTenant("known")).resolves.toBe(true);
    expect([client.tenantId, client.language]).toEqual(["known", "pt"]);
    // Neither the refused tenants nor the failed getEnv announced anything; the one call comes
    // from the tenant that was adopted.
    expect(announced).toHaveBeenCalledTimes(1);
  });
});

// Countries that share a code overwrite one another in list order, so 7 ends as KZ. One country
// can also stand under several codes, as PR does, and codes keep their spelling, with or without a
// plus sign.
it("maps dialling codes to the last country that has them", () => {
  const { client } = setUp();
  expect(client.countries).toHaveLength(250);
  expect(Object.keys(client.countryPhoneCodesByNames)).toHaveLength(236);
  expect(client.countryPhoneCodesByNames).toMatchObject({
    237: "Cameroon",
    590: "Saint Martin",
    "": "Antarctica",
  });
  expect(client.countryPhoneCodesByIso2).toMatchObject({ "+1-787": "PR", "1-939": "PR", 7: "KZ" });
});
