/** @jest-environment node */
import { DEMO_PATIENTS } from "../demo/people";
import { CLARISSE, startTestServer, type TestServer } from "../testServer";

// Shortens the PIN in a copy of the tenant and leaves its other settings. This has to be in place
// before the server's modules load, because the table of code lengths takes PIN_LENGTH once, at
// that moment.
jest.mock("#/core/tenant", () => {
  const { TENANT } = jest.requireActual("#/core/tenant");
  const extraSettings = { ...TENANT.patient.extraSettings, pinCodeLength: 4 };
  return { TENANT: { ...TENANT, patient: { ...TENANT.patient, extraSettings } } };
});

let server: TestServer;
beforeAll(async () => {
  server = await startTestServer();
});
afterAll(() => server.stop());

test("where PINs have four digits the sign-in code has four too, and that of a dialog six", async () => {
  const [phoneNumber, birthDate] = CLARISSE;
  const { body } = await server.anonymous.post("patient/login", { phoneNumber, birthDate });
  expect(body.devCode).toMatch(/^\d{4}$/);
  const clarisse = await server.signIn(phoneNumber, birthDate);
  const deletion = await clarisse.post("patient/account/deletion-code");
  expect(deletion.body.devCode).toMatch(/^\d{6}$/);
  // The demo patient's PIN has to fit the shorter length too.
  expect(DEMO_PATIENTS["user-102"].pin).toHaveLength(4);
});
