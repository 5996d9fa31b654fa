/*
 * Lists the patient's notifications and marks one as received by sending the whole `Communication`
 * back to the path of the list, not to an address of its own.
 */
import type { Communication } from "fhir/r4";
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet, CanMutate } from "./requestContext";

const { notifications } = patientEndpoints;

export const notificationsService = {
  getNotifications: (context: CanGet) => () => context.get<Communication[]>(notifications.list),

  /** The caller has set `received` to the current time. */
  markReceived: (context: CanMutate) => (notification: Communication) =>
    context.mutate<Communication>(notifications.list, "PUT", notification, { keepsTrying: true }),
};
