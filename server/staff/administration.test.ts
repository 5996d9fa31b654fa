/** @jest-environment node */
import { CLARISSE, startTestServer, type TestServer } from "../testServer";

/**
 * One server serves the whole file, so what a test saves is still there for the next.
 */
let server: TestServer;
let doctor: ReturnType<TestServer["withToken"]>;
let administrator: typeof doctor;

beforeAll(async () => {
  server = await startTestServer();
  doctor = await server.signInStaff("doctor@example.com");
  administrator = await server.signInStaff("admin@example.com");
});
afterAll(() => server.stop());

test.each([
  ["permissions", { nurse: { patients: { view: true, unknown: false } } }, { nurse: { patients: true } }],
  ["operating-hours", [{ day: "monday", open: true, from: "08:00", to: "17:00" }], [{ day: 1 }]],
])("%s are kept whole, and changed by administrators alone", async (name, settings, senseless) => {
  const path = `ehr/admin/${name}`;
  // Nothing has been saved under this name yet, and the answer is a written null, not an empty
  // body.
  expect((await doctor.get(path)).body).toBeNull();
  const put = (person: typeof doctor, body: object) => person.put(path, body as Record<string, unknown>);
  // The settings are valid here, so the refusal can only come from the doctor's role.
  expect((await put(doctor, settings)).status).toBe(403);
  // The senseless bodies fail by type: true stands where an object of features belongs, and the
  // day is a number.
  expect((await put(administrator, senseless)).status).toBe(400);
  expect((await put(administrator, settings)).body).toEqual(settings);
  expect((await doctor.get(path)).body).toEqual(settings);
});

test("changes of a portal's look add up, and show to everybody", async () => {
  const colors = Object.fromEntries(
    ["primary", "secondary", "warning", "success", "error", "disabled"].map((key) => [key, "#00aa00"]),
  );
  await administrator.post("env/tenant-ehr/theme", colors);
  const { body } = await administrator.post("env/tenant-ehr/title", { title: "Hôpital des Manguiers" });
  expect(body).toContainEqual({ url: "title", valueString: "Hôpital des Manguiers" });
  // The title was sent after the colours and without them, so finding a colour here shows that the
  // second change kept the first.
  expect(JSON.stringify(body)).toContain("#00aa00");
  expect((await server.anonymous.get("env/tenant-ehr")).body).toEqual(body);

  const patient = await server.signIn(...CLARISSE);
  for (const person of [doctor, patient])
    expect((await person.post("env/tenant-ehr/title", { title: "Mine" })).status).toBe(403);
  // Being an administrator isn't enough: the id in the path must also be that of their own tenant.
  expect((await administrator.post("env/tenant-patient/title", { title: "Mine" })).status).toBe(403);
});
