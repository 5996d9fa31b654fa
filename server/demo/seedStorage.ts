import type { Appointment, FhirResource } from "fhir/r4";
import { getFhirData } from "#/seed/index";
import { accessRequestsIn } from "../clinic/accessRequests";
import type { Accounts } from "../clinic/accounts";
import { DAY, dateOf } from "../dates";
import { patientIdsOf } from "../fhir/access";
import type { ResourceOf, Storage, StoredResource } from "../storage";
import { DEMO_PATIENTS, patientAccount, staffAccount, writePatients } from "./people";
import { openSchedules } from "./schedules";
import { shiftDates } from "./shiftDates";

/** The day on which the seed's clinical history ends: it becomes the day before the first start. */
const LAST_SEED_DAY = "2025-04-26";

/** Not events in the network's life: qualifications, and forms with their dates of publication. */
const TIMELESS: ReadonlySet<string> = new Set(["Practitioner", "PlanDefinition", "Questionnaire"]);

const isAhead = ({ start = "" }: Appointment, now: number) => Date.parse(start) > now;

function historyUntil(now: number): StoredResource[] {
  const days = Math.round((Date.parse(dateOf(now)) - DAY - Date.parse(LAST_SEED_DAY)) / DAY);
  return (getFhirData() as FhirResource[]).map((resource) => {
    const moved = TIMELESS.has(resource.resourceType) ? resource : shiftDates(resource, days);
    const isYetToCome = moved.resourceType === "Appointment" && isAhead(moved, now);
    return { ...moved, ...(isYetToCome && { status: "booked" }) } as StoredResource;
  });
}

/** Gives a second patient the same history, under ids of its own. */
function copyRecord(storage: Storage, history: StoredResource[], from: string, to: string) {
  const owned = history.filter(
    (resource) => resource.resourceType !== "Patient" && patientIdsOf(resource).join() === from,
  );
  const names = new Map(owned.map(({ resourceType, id }) => [`${resourceType}/${id}`, `${id}-${to}`]));
  names.set(`Patient/${from}`, to);
  const rename = (key: string, value: unknown) => {
    const id = key === "reference" && names.get(value as string);
    return id ? `${(value as string).split("/")[0]}/${id}` : value;
  };
  for (const resource of owned)
    storage.write({ ...JSON.parse(JSON.stringify(resource), rename), id: `${resource.id}-${to}` });
}

const at = (now: number, days: number, time: string) =>
  new Date(`${dateOf(now + days * DAY)}T${time}:00+01:00`).toISOString();

function upcomingAppointment(
  now: number,
  { id, patientId, days, isConfirmed }: { id: string; patientId: string; days: number; isConfirmed: boolean },
): ResourceOf<"Appointment"> {
  return {
    resourceType: "Appointment",
    id,
    status: isConfirmed ? "booked" : "pending",
    start: at(now, days, "09:00"),
    end: at(now, days, "09:30"),
    created: new Date(now).toISOString(),
    appointmentType: { text: "Follow Up", coding: [{ display: "Follow Up" }] },
    participant: [
      { actor: { reference: "PractitionerRole/practitionerrole-004" }, status: "accepted" },
      {
        actor: { reference: `Patient/${patientId}` },
        status: isConfirmed ? "accepted" : "needs-action",
      },
    ],
    extension: [{ url: "organization", valueString: "TALVO Facility" }],
  };
}

function writeNotifications(storage: Storage, now: number, patientId: string, isRead: boolean) {
  const suffix = isRead ? "" : `-${patientId}`;
  const messages = [
    ["appointment_confirmed", `Appointment/upcoming-1${suffix}`],
    ["laboratory_results_ready", `ServiceRequest/servicerequest-001${suffix}`],
    ["medication_prescription_accepted", `MedicationRequest/medicationrequest-001${suffix}`],
    ["invoice_issued", `Invoice/invoice-001${suffix}`],
    ["claim_in_review", `Claim/claim-001${suffix}`],
  ];
  for (const [index, [contentString, reference]] of messages.entries()) {
    const sent = new Date(now - (index + 1) * 5 * 3_600_000).toISOString();
    storage.write({
      resourceType: "Communication",
      id: `notification-${patientId}-${index + 1}`,
      status: "completed",
      sent,
      ...(isRead && { received: sent }),
      recipient: [{ reference: `Patient/${patientId}` }],
      about: [{ reference }],
      payload: [{ contentString }],
    });
  }
}

/** Fills an empty storage with the demo network, whose days are counted from now. */
export function seedStorage(storage: Storage, accounts: Accounts, now: number) {
  const state = storage.collection<string>("state");
  storage.transaction(() => {
    if (!state.get("seeded")) {
      const history = historyUntil(now);
      for (const resource of history) storage.write(resource);
      writePatients(storage);
      copyRecord(storage, history, "patient-001", "patient-104");

      for (const [suffix, patientId] of [
        ["", "patient-001"],
        ["-patient-104", "patient-104"],
      ]) {
        const first = { id: `upcoming-1${suffix}`, patientId, days: 3, isConfirmed: true };
        const second = { id: `upcoming-2${suffix}`, patientId, days: 10, isConfirmed: false };
        for (const visit of [first, second]) storage.write(upcomingAppointment(now, visit));
      }
      writeNotifications(storage, now, "patient-001", true);
      writeNotifications(storage, now, "patient-104", false);
      const accessRequest = { id: "request-1", patientId: "patient-001", tenantId: "organization-200" };
      accessRequestsIn(storage).set(accessRequest.id, accessRequest);

      for (const [id, person] of Object.entries(DEMO_PATIENTS))
        accounts.save(patientAccount(id, person, now));
      accounts.save(staffAccount());
      state.set("seeded", new Date(now).toISOString());
    }
    openSchedules(storage, now);
  });
}
