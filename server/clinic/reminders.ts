import type { Backend } from "../backend";
import { DAY } from "../dates";
import { idOf } from "../fhir/references";
import { actorsOf, isLive } from "./freeSlots";

/** Reminds patients of an appointment on the day before; once more when it is moved. */
export function sendReminders({
  storage,
  notifications,
  now,
}: Pick<Backend, "storage" | "notifications" | "now">) {
  /** From the id of an appointment to the start that its patient was reminded of. */
  const reminded = storage.collection<string>("reminder");
  for (const appointment of storage.list("Appointment")) {
    const { id, start = "" } = appointment;
    const timeLeft = Date.parse(start) - now();
    if (!isLive(appointment) || !(timeLeft > 0 && timeLeft <= DAY) || reminded.get(id) === start) continue;
    storage.transaction(() => {
      reminded.set(id, start);
      for (const patient of actorsOf(appointment).filter((actor) => actor.startsWith("Patient/")))
        notifications.send(idOf(patient), "appointment_reminder", `Appointment/${id}`);
    });
  }
}
