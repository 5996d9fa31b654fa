/** @jest-environment node */
import { CLARISSE, startTestServer, type TestServer, WITH_CLOSED_DEPENDENT } from "../testServer";

let server: TestServer;
let clarisse: Awaited<ReturnType<TestServer["signIn"]>>;
beforeAll(async () => {
  server = await startTestServer();
  clarisse = await server.signIn(...CLARISSE);
});
afterAll(() => server.stop());

const observation = (patientId: string, changes = {}) => ({
  resourceType: "Observation",
  status: "final",
  code: { text: "Weight" },
  subject: { reference: `Patient/${patientId}` },
  performer: [{ reference: `Patient/${patientId}` }],
  ...changes,
});

test("a resource is created, read, changed, found and deleted", async () => {
  const created = await clarisse.post("Observation", observation("patient-001"));
  expect(created.status).toBe(201);
  const { id } = created.body;
  const changed = { ...created.body, status: "corrected" };
  expect((await clarisse.put(`Observation/${id}`, changed)).body).toEqual(changed);
  const { body: found } = await clarisse.get(`Observation?patient=patient-001&status=corrected`);
  expect(found).toMatchObject({ total: 1, entry: [{ resource: { id }, search: { mode: "match" } }] });
  expect((await clarisse.delete(`Observation/${id}`)).body).toBeTruthy();
  expect((await clarisse.get(`Observation/${id}`)).status).toBe(404);
});

test.each([
  ["Organization?type=ins", 3],
  ["Organization?partof=Organization/organization-001&_count=1000", 11],
  ["PractitionerRole?practitioner=Practitioner/practitioner-019", 2],
  ["PractitionerRole?organization=Organization/organization-003&_count=1000", 3],
  ["Practitioner?_id=practitioner-004,practitioner-005", 2],
])("%s finds %i", async (query, total) => {
  expect((await clarisse.get(query)).body.total).toBe(total);
});

test("a category can be left out of a search", async () => {
  const total = async (filter: string) =>
    (await clarisse.get(`Observation?patient=patient-001${filter}`)).body.total as number;
  const vitalSigns = await total("&category=vital-signs");
  expect(vitalSigns).toBeGreaterThan(0);
  expect((await total("&category%3Ane=vital-signs")) + vitalSigns).toBe(await total(""));
});

test("a transaction is stored whole, its entries naming each other", async () => {
  const entry = (resource: object, fullUrl?: string) => ({
    fullUrl,
    resource,
    request: { method: "POST", url: "Observation" },
  });
  const member = "urn:uuid:7a3c0b1e-0000-4000-8000-000000000001";
  const { body } = await clarisse.post("", {
    resourceType: "Bundle",
    type: "transaction",
    entry: [
      entry(observation("patient-001", { hasMember: [{ reference: member }] })),
      entry(observation("patient-001"), member),
    ],
  });
  const [panel, part] = body.entry.map(({ resource }: { resource: object }) => resource);
  expect(panel.hasMember).toEqual([{ reference: `Observation/${part.id}` }]);
});

test("a transaction with one refused entry stores nothing; a batch stores the rest", async () => {
  const bundle = (type: string, text: string) => ({
    resourceType: "Bundle",
    type,
    entry: ["patient-001", "patient-104"].map((patientId) => ({
      resource: observation(patientId, { status: text }),
      request: { method: "POST", url: "Observation" },
    })),
  });
  expect((await clarisse.post("", bundle("transaction", "cancelled"))).status).toBe(403);
  expect((await clarisse.get("Observation?status=cancelled")).body.total).toBe(0);

  const { body } = await clarisse.post("", bundle("batch", "registered"));
  expect(body.entry.map((item: { response: object }) => item.response)).toMatchObject([
    { status: "201" },
    { status: "403" },
  ]);
});

test.each([
  ["another patient's record", "GET", "Patient/patient-104", undefined, 403],
  ["a write into another record", "POST", "Observation", observation("patient-104"), 403],
  ["a resource that belongs to nobody", "POST", "Observation", { resourceType: "Observation" }, 403],
  [
    "a prescription for oneself",
    "POST",
    "MedicationRequest",
    { ...observation("patient-001"), resourceType: "MedicationRequest" },
    403,
  ],
  ["the deletion of a diagnosis", "DELETE", "Condition/condition-001", undefined, 403],
  [
    "a change of what a doctor measured",
    "PUT",
    "Observation/weight-encounter-001",
    observation("patient-001", { id: "weight-encounter-001" }),
    403,
  ],
  [
    "a measurement in a doctor's name",
    "POST",
    "Observation",
    observation("patient-001", { performer: [{ reference: "Practitioner/practitioner-004" }] }),
    403,
  ],
  [
    "a change of the directory",
    "PUT",
    "Organization/organization-001",
    { resourceType: "Organization", id: "organization-001" },
    403,
  ],
  ["an unknown type", "POST", "Nonsense", { resourceType: "Nonsense" }, 404],
  ["a body of another type", "POST", "Observation", { resourceType: "Patient" }, 400],
  [
    "an element of the wrong form",
    "POST",
    "Observation",
    observation("patient-001", { code: { coding: "x" } }),
    400,
  ],
  [
    "an element that no resource has",
    "POST",
    "Observation",
    observation("patient-001", { toString: 1 }),
    400,
  ],
  ["another id in the body", "PUT", "Observation/a", { ...observation("patient-001"), id: "b" }, 400],
  ["an unknown search parameter", "GET", "Observation?colour=red", undefined, 400],
])("refuses %s", async (_name, method, address, body, status) => {
  const answer = await server.send(method, `/api/${address}`, body, clarisse.token);
  expect(answer.status).toBe(status);
  expect(typeof answer.body.error).toBe("string");
});

test("a record cannot be taken over by moving it to oneself", async () => {
  const other = await server.signIn(...WITH_CLOSED_DEPENDENT);
  const { body } = await other.post("Observation", observation("patient-103"));
  const moved = { ...observation("patient-001"), id: body.id };
  expect((await clarisse.put(`Observation/${body.id}`, moved)).status).toBe(403);
});

test("entries that name each other many times don't multiply without end", async () => {
  const naming = async (reference?: string) => {
    const derivedFrom = Array.from({ length: reference ? 300 : 0 }, () => ({ reference }));
    const { body } = await clarisse.post("Observation", observation("patient-001", { derivedFrom }));
    return `Observation/${body.id}`;
  };
  const ids = [await naming()];
  for (let depth = 0; depth < 3; depth++) ids.push(await naming(ids.at(-1)));
  const { status, body } = await clarisse.get("patient/records/patient-001");
  expect(status).toBe(200);
  expect(JSON.stringify(body).length).toBeLessThan(100_000_000);
  for (const id of ids) await clarisse.delete(id);
}, 60_000);

test("of other patients' appointments only the taken time shows", async () => {
  const { body } = await clarisse.get("Appointment?actor=PractitionerRole/practitionerrole-004");
  const foreign = body.entry.find(
    ({ resource }: { resource: { id: string } }) => resource.id === "upcoming-1-patient-104",
  );
  expect(foreign.resource).toEqual({
    resourceType: "Appointment",
    id: "upcoming-1-patient-104",
    status: "booked",
    start: expect.any(String),
    end: expect.any(String),
  });
});

test("other patients' appointments can't be found by the patient", async () => {
  const total = async (id: string) => (await clarisse.get(`Appointment?actor=Patient/${id}`)).body.total;
  expect(await total("patient-001")).toBeGreaterThan(0);
  expect(await total("patient-104")).toBe(0);
});

test("a created resource can't take the place of somebody else's", async () => {
  const entry = {
    resource: observation("patient-001"),
    request: { method: "POST", url: "Observation/weight-encounter-001-patient-104" },
  };
  const { status } = await clarisse.post("", { resourceType: "Bundle", type: "transaction", entry: [entry] });
  expect(status).toBe(400);
});

test("staff read the patients of their facility for as long as these share their record", async () => {
  const staff = await server.signInStaff("doctor@example.com");
  expect((await staff.get("Patient/patient-001")).status).toBe(200);
  expect((await staff.get("Patient/patient-103")).status).toBe(403);
  await clarisse.put("patient/sharing", { active: false });
  expect((await staff.get("Patient/patient-001")).status).toBe(403);
  await clarisse.put("patient/sharing", { active: true });
});
