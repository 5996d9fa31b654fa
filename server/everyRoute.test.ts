/** @jest-environment node */
import { CLARISSE, startTestServer, type TestServer, WITH_PIN } from "./testServer";

interface Route {
  method: string;
  url: string;
}
type Person = Awaited<ReturnType<TestServer["signIn"]>>;

/** By what they do, these answer without a session. */
const OPEN = /^(GET \/api\/env\/|POST \/api\/(patient\/(login|register|otp)|auth\/login))/;

/** As the record's owner and her children are named and known. */
const OWNERS = /ESSOMBA|Patient\/patient-00\d|"patient-00\d"/;

let server: TestServer;
let routes: Route[];
let owner: Person;
let stranger: Person;
beforeAll(async () => {
  server = await startTestServer();
  routes = (await server.control("GET", "routes")).body;
  owner = await server.signIn(...CLARISSE);
  stranger = await server.signIn(...WITH_PIN);
});
afterAll(() => server.stop());

const withId = (url: string, id: string) => url.replace(/:\w+/g, id);
const read = async (person: Pick<Person, "get">, url: string) =>
  JSON.stringify((await person.get(url.replace("/api/", ""))).body ?? "");

test("no path but those that lead in answers without a session", async () => {
  const answering: string[] = [];
  for (const { method, url } of routes) {
    const { status } = await server.send(method, withId(url, "x"));
    if (status !== 401) answering.push(`${method} ${url}`);
  }
  expect(answering.filter((route) => !OPEN.test(route))).toEqual([]);
});

/** All that the owner can read, by address. */
async function addressesOfOwner() {
  const reads = routes.filter(({ method }) => method === "GET").map(({ url }) => url);
  const lists = reads.filter((url) => !url.includes(":"));
  const types = [
    "Appointment",
    "Claim",
    "Communication",
    "Condition",
    "Coverage",
    "Encounter",
    "Observation",
  ];
  lists.push(...types.map((type) => `/api/${type}`), "/api/patient/export?format=json");
  const ids = new Set<string>();
  for (const url of lists)
    for (const [, id] of (await read(owner, url)).matchAll(/"id":"([^"]+)"/g)) ids.add(id);
  const items = reads.filter((url) => url.includes(":") && !url.includes(":type"));
  items.push(...types.map((type) => `/api/${type}/:id`));
  return [...lists, ...items.flatMap((url) => [...ids].map((id) => withId(url, id)))];
}

test("no path tells a stranger or an excluded facility's staff anything of a record", async () => {
  const staff = await server.signInStaff("doctor@example.com");
  for (const patientId of ["patient-001", "patient-002", "patient-003", "patient-004"])
    await owner.put("patient/sharing", { patientId, exclusions: ["tenant-ehr"] });

  const leaks: string[] = [];
  let shownToOwner = 0;
  for (const url of await addressesOfOwner()) {
    if (!OWNERS.test(await read(owner, url))) continue;
    shownToOwner++;
    if (OWNERS.test(await read(stranger, url))) leaks.push(`a stranger: ${url}`);
    if (OWNERS.test(await read(staff, url))) leaks.push(`staff: ${url}`);
  }
  expect(leaks).toEqual([]);
  expect(shownToOwner).toBeGreaterThan(100);
}, 60_000);

const own = { reference: "Patient/patient-102" };
let deep: unknown = {};
for (let depth = 0; depth < 3_000; depth++) deep = { a: deep };

const BODIES: unknown[] = [
  "text",
  [null],
  { id: {}, user: 1, pin: {}, login: [], ticket: {}, code: [], phoneNumber: {}, birthDate: [], patientId: 1 },
  { phoneNumber: "9".repeat(100_000), type: "mandate", facility: "x", document: [] },
  { resourceType: "Appointment", id: "upcoming-1-patient-102", start: "x", participant: [null] },
  { resourceType: "Patient", id: "patient-102", name: [{ family: "x" }], telecom: "x" },
  {
    resourceType: "Claim",
    patient: own,
    insurance: [],
    item: [null],
    supportingInfo: [{ valueAttachment: 3 }],
  },
  { resourceType: "Coverage", beneficiary: own, payor: [{}] },
  { resourceType: "Observation", subject: own, performer: own, component: {}, category: "x" },
  { resourceType: "Bundle", type: "batch", entry: [null, { request: { method: "GET", url: "/" } }] },
  { resourceType: "Observation", subject: own, performer: [own], extension: [deep] },
];
const IDS = ["..", "%2e%2e%2f", "__proto__", "'", "%00", "x".repeat(5_000), "patient-102"];

test("nothing that is sent makes the backend fail", async () => {
  const failures: string[] = [];
  const log = jest.spyOn(console, "error").mockImplementation(() => undefined);
  for (const { method, url } of routes) {
    const bodies = method === "POST" || method === "PUT" ? BODIES : [undefined];
    const addresses = url.includes(":type")
      ? ["Appointment", "Patient", "Claim", "Coverage", "Observation"].map((type) =>
          withId(url.replace(":type", type), "x"),
        )
      : IDS.map((id) => withId(url, id));
    for (const address of new Set(addresses)) {
      for (const body of bodies) {
        const { status } = await server.send(
          method,
          address,
          body as Record<string, unknown>,
          stranger.token,
        );
        if (status >= 500) failures.push(`${method} ${address} ${JSON.stringify(body)?.slice(0, 80)}`);
      }
    }
  }
  log.mockRestore();
  expect(failures).toEqual([]);
}, 60_000);
