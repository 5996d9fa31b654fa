/*
 * Answers a patient's notifications and notes when one was opened. An update takes just the id and
 * the time from the body; the rest comes from the stored Communication, so other changes are
 * dropped.
 */
import type { Communication } from "fhir/r4";
import type { Routes } from "../backend";
import { badRequest } from "../httpError";
import { ownRecords, patientCaller } from "./ownRecords";

export const notificationRoutes: Routes = (api, backend) => {
  api.get("/patient/notifications", (request) => backend.notifications.of(patientCaller(request)));

  // The time of opening is the only thing that a patient can change.
  api.put<{ Body: Communication | null }>("/patient/notifications", (request) => {
    const { id, received } = request.body ?? {};
    if (typeof id !== "string" || typeof received !== "string" || Number.isNaN(Date.parse(received)))
      throw badRequest("a notification with the time of receipt expected");
    // Another patient's notification ends here with 404, before anything is written.
    const notification = ownRecords(backend, request).read("Communication", id);
    return backend.storage.write({ ...notification, received });
  });
};
