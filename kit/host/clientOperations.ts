/*
 * Answers the calls that components make to a server from the records in memory. Single records
 * and searches by type are answered at once, while writes and the known addresses of `get` go
 * through `answerLater`, so they wait and can fail as the page's switch says. Their work is handed
 * over as a function that runs after the wait, so it sees the records as they are by then, and a
 * failing server changes nothing.
 */
import type { FhirResource, Patient } from "fhir/r4";
import type { ClientContext } from "#/core/ClientProvider";
import type { FhirStateSync, ProfileChanges } from "#/core/FhirStateSync";
import { general$ } from "#/core/stores";
import { parseReference } from "#/fhir/references";
import { branded, isBranding, isSetting, keepSetting, settingAt } from "./administration";
import { allRecords, dropRecord, type Kind, keepRecord, recordOf, recordsOf } from "./memory";
import { answerLater } from "./pace";
import { resolved, resolvedAppointment, resolvedRecord, resolvedRole } from "./resolved";

/** A record is found when it mentions all that is asked for, which is near enough for demo data. */
function search(type: string, params: Record<string, unknown> = {}) {
  // Commas separate alternatives: "booked,pending" asks for one of the two, but each parameter has
  // to be met. Names that begin with an underscore don't narrow the search.
  const wanted = Object.entries(params)
    .filter(([name, value]) => value !== undefined && !name.startsWith("_"))
    .map(([, value]) => String(value).split(","));
  const found = allRecords().filter((record) => {
    if (record.resourceType !== type) return false;
    // The closing quote marks the end of a value, so "Patient/12" doesn't find "Patient/123". The
    // name of the parameter plays no part: a match in another field counts too.
    const text = JSON.stringify(record);
    return wanted.every((choices) => choices.some((value) => text.includes(`${value}"`)));
  });
  return type === "Coverage" ? found.map(resolvedRecord) : found;
}

/** Lists that components read by themselves. */
const LISTS: Record<string, ((query: URLSearchParams) => unknown) | undefined> = {
  "ehr/patients": () => recordsOf("Patient"),
  "ehr/practitioner-roles": () => recordsOf("PractitionerRole").map(resolvedRole),
  "patient/records": () => ({ data: recordsOf("Patient") }),
  "patient/reviews": () => [],
  "ehr/dashboard": (query) => dashboardOf(query.get("role")?.split(",") ?? []),
};

/**
 * The end of the pattern leaves out addresses with a query. The text between may be empty, which
 * is why `get` compares with undefined.
 */
const PATIENT_SEARCH = /^ehr\/patients\/(.*)\/search$/;

/** By the number of their record, or by the id in their code. */
const patientKnownAs = (text: string) =>
  recordsOf("Patient").find(({ id, identifier = [] }) =>
    [id, ...identifier.map(({ value }) => value)].includes(decodeURIComponent(text)),
  );

const AVAILABILITY = /^patient\/directory\/doctors\/(.*)\/availability$/;

/** The free times in all of a doctor's roles. */
function availabilityOf(doctorId: string) {
  // Slots don't name the doctor, so the way leads from the doctor to the roles, from these to
  // their schedules and then to the free slots.
  const roles = recordsOf("PractitionerRole").filter(
    ({ practitioner }) => parseReference(practitioner)[1] === doctorId,
  );
  const schedules = recordsOf("Schedule").filter(({ actor }) =>
    actor.some((one) => roles.some(({ id }) => id === parseReference(one)[1])),
  );
  const slots = recordsOf("Slot").filter(
    ({ status, schedule }) =>
      status === "free" && schedules.some(({ id }) => id === parseReference(schedule)[1]),
  );
  return { slots, bookedStarts: [] };
}

/** What concerns these roles. */
const dashboardOf = (roles: string[]) => ({
  tasks: recordsOf("Task").map((task) => ({ ...task, for: resolved(task.for) })),
  roles: recordsOf("PractitionerRole").map(resolvedRole),
  appointments: recordsOf("Appointment")
    .filter(({ participant }) => participant.some(({ actor }) => roles.includes(actor?.reference ?? "")))
    .map(resolvedAppointment),
  allSlots: recordsOf("Slot").filter(({ status }) => status === "free"),
  schedules: recordsOf("Schedule"),
});

const operations = {
  // Being async, it turns the error that `recordOf` throws for an unknown id into a rejected
  // promise.
  readResource: async (type: Kind, id: string) => recordOf(type, id),
  // The result is an array that also has a `bundle` property. `search` builds a new array each
  // time, so the stored list isn't touched.
  searchResources: async (type: Kind, params?: object) =>
    Object.assign(search(type, params as Record<string, unknown>), { bundle: undefined }),
  // Creating and updating are the same here, since `keepRecord` tells by type and id whether it
  // replaces a record.
  createResource: (item: FhirResource) => answerLater(() => keepRecord(item)),
  updateResource: (item: FhirResource) => answerLater(() => keepRecord(item)),
  deleteResource: (resourceType: Kind, id: string) => answerLater(() => dropRecord({ resourceType, id })),
  // The method is ignored. An address that isn't known gets its own body back, and nothing is
  // stored.
  mutate: (address: string, _method: string, body?: unknown) =>
    answerLater((): unknown => {
      if (isSetting(address)) return keepSetting(address, body);
      if (address === "ehr/patients") return keepRecord(body as Patient);
      return isBranding(address) ? branded(address, body) : body;
    }),
  // Special addresses are tried before the lists, and the query is cut off only for the lists,
  // whose keys have none. An unknown address fails at once, without the wait.
  get: async (address: string) => {
    if (isSetting(address)) return answerLater(() => settingAt(address));
    const [, searched] = PATIENT_SEARCH.exec(address) ?? [];
    if (searched !== undefined) return answerLater(() => patientKnownAs(searched));
    const [, doctorId] = AVAILABILITY.exec(address) ?? [];
    if (doctorId !== undefined) return answerLater(() => availabilityOf(doctorId));
    const [path, query] = address.split("?");
    const list = LISTS[path];
    if (list) return answerLater(() => list(new URLSearchParams(query)));
    throw new Error(`The kit has no answer to ${address}`);
  },
};

function updateProfile(changes: ProfileChanges) {
  return answerLater(() => {
    // The profile is read after the wait, so that a second change made meanwhile builds on the
    // first instead of undoing it.
    const stored = general$.userProfile.get() ?? {};
    const profile = { ...stored, ...(typeof changes === "function" ? changes(stored) : changes) };
    general$.userProfile.set(profile);
    return profile;
  });
}

/** What components that read or send by themselves get in place of a server's answers. */
export const clientOperations = {
  ...operations,
  updateProfile,
  // Changes nothing in the profile, but waits and fails like any other request.
  changePassword: () => updateProfile({}),
  resolveReference: async (reference) => {
    const [type, id] = parseReference(reference);
    const resource = allRecords().find((record) => record.resourceType === type && record.id === id);
    // A reference to an unknown record gives an undefined resource, not an error. One that already
    // carries its resource keeps it, because it is spread last.
    return { resource, ...reference };
  },
  fhirSync: operations as unknown as FhirStateSync,
} as Partial<ClientContext>;
