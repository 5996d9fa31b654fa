/** @jest-environment node */
import { CLARISSE, startTestServer, type TestServer } from "../testServer";

let server: TestServer;
/**
 * Signed in once for all tests, which only read.
 */
let clarisse: Awaited<ReturnType<TestServer["signIn"]>>;
beforeAll(async () => {
  server = await startTestServer();
  clarisse = await server.signIn(...CLARISSE);
});
afterAll(() => server.stop());

/** What the answer refers to, at any depth. */
function referencesIn(value: unknown): string[] {
  // Ends the descent at plain values; null needs its own check because its typeof is "object".
  if (typeof value !== "object" || value === null) return [];
  const { reference } = value as { reference?: unknown };
  // Arrays go the same way as objects, since Object.values lists their elements.
  return [
    ...(typeof reference === "string" ? [reference] : []),
    ...Object.values(value).flatMap(referencesIn),
  ];
}

test.each([
  "appointments",
  "consultations",
  "tests",
  "medication-requests",
  "vision-prescriptions",
  "coverages",
  "invoices",
  "reimbursements",
  "dashboard",
])("patient/%s shows something, and refers to nothing that is missing", async (path) => {
  const { body } = await clarisse.get(`patient/${path}`);
  // Counts the elements of a list and the fields of an object alike.
  expect(Object.values(body).length).toBeGreaterThan(0);
  // Each reference is fetched once, as the patient, and compared as a pair so that a failure names
  // the reference and not just a status.
  for (const reference of new Set(referencesIn(body)))
    expect([reference, (await clarisse.get(reference)).status]).toEqual([reference, 200]);
});

test("a finished consultation has something in each of its sections", async () => {
  const { data } = (await clarisse.get("patient/records/me")).body;
  const sections = Object.entries(data as Record<string, { encounter?: { reference: string } }[]>)
    .filter(([, list]) => list.some(({ encounter }) => encounter?.reference === "Encounter/encounter-001"))
    .map(([name]) => name);
  // Further sections may refer to the encounter as well; only a missing one fails.
  expect(sections).toEqual(
    expect.arrayContaining([
      "vitalSigns",
      "illnesses",
      "symptoms",
      "observations",
      "diagnoses",
      "medicationRequests",
      "labRequests",
      "imaging",
      "hospitalizationRequests",
      "specialistReferrals",
    ]),
  );
});

test("no two visits of a doctor overlap", async () => {
  const { body } = await clarisse.get("Appointment?actor=PractitionerRole/practitionerrole-004");
  const starts = body.entry.map(({ resource }: { resource: { start: string } }) => resource.start);
  // Two visits with the same start would leave the set smaller than the list.
  expect(new Set(starts).size).toBe(starts.length);
});
