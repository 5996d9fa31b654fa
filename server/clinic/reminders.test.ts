/** @jest-environment node */
import type { Communication } from "fhir/r4";
import { CLARISSE, startTestServer, type TestServer } from "../testServer";

const HOUR = 3_600_000;

let server: TestServer;
beforeAll(async () => {
  server = await startTestServer();
});
afterAll(() => server.stop());

test("a patient is reminded of an appointment once, on the day before", async () => {
  const { get } = await server.signIn(...CLARISSE);
  const { id, start } = (await get("patient/dashboard")).body.nextAppointment;
  const reminders = async () => {
    const { body } = await (await server.signIn(...CLARISSE)).get("patient/notifications");
    return body.filter(
      ({ payload, about }: Communication) =>
        payload?.[0].contentString === "appointment_reminder" && about?.[0].reference === `Appointment/${id}`,
    ).length;
  };
  const pass = (ms: number) => server.control("POST", "clock", { ms });

  // Leaves 25 hours until the start, one more than the window in which sendReminders acts.
  await pass(Date.parse(start) - Date.now() - 25 * HOUR);
  expect(await reminders()).toBe(0);
  // With 23 hours left the appointment is inside the window.
  await pass(2 * HOUR);
  expect(await reminders()).toBe(1);
  // 22 hours are still inside it, but the start stored with the first reminder equals the
  // appointment's, so no second one goes out.
  await pass(HOUR);
  expect(await reminders()).toBe(1);
});
