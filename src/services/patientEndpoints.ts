/*
 * Gathers the relative paths that the services pass to `get` and `mutate`. Fixed paths are plain
 * strings; a path with a variable part is a function that builds it with the `pathTo` template
 * tag. The sharing service also compares these strings with the addresses of queued writes and
 * looks up a cached reply by one, so the same ids have to give the same string at each call.
 */
import { pathTo } from "#/core/pathTo";

/** Paths of the patient API below the API's base address. Ids are given as they are and encoded here. */
export const patientEndpoints = {
  dashboard: "patient/dashboard",
  appointments: {
    base: "patient/appointments",
    // `a/b` becomes `patient/appointments/a%2Fb`, so a slash within an id doesn't open a further
    // path segment.
    byId: (id: string) => pathTo`patient/appointments/${id}`,
    slots: (id: string) => pathTo`patient/appointments/${id}/slots`,
  },
  directory: {
    facilities: "patient/directory/facilities",
    facilityDoctors: "patient/directory/facility-doctors",
    doctors: "patient/directory/doctors",
    availability: (practitionerId: string) =>
      pathTo`patient/directory/doctors/${practitionerId}/availability`,
  },
  records: {
    list: "patient/records",
    me: "patient/records/me",
    byId: (id: string) => pathTo`patient/records/${id}`,
    // `section` is a segment of the address itself; `RecordSection` in the records service holds
    // the accepted spellings.
    entry: (id: string, section: string, entryId: string) =>
      pathTo`patient/records/${id}/${section}/${entryId}`,
    guardianship: (id: string) => pathTo`patient/records/${id}/guardianship`,
    guardianshipCode: (id: string) => pathTo`patient/records/${id}/guardianship/verify`,
  },
  consultations: {
    list: "patient/consultations",
  },
  coverages: {
    list: "patient/coverages",
    byId: (id: string) => pathTo`patient/coverages/${id}`,
  },
  tests: {
    list: "patient/tests",
    byId: (id: string) => pathTo`patient/tests/${id}`,
  },
  treatments: {
    intakes: (id: string) => pathTo`patient/treatments/${id}/intakes`,
  },
  visionPrescriptions: {
    list: "patient/vision-prescriptions",
    byId: (id: string) => pathTo`patient/vision-prescriptions/${id}`,
  },
  medicationRequests: {
    list: "patient/medication-requests",
    byId: (id: string) => pathTo`patient/medication-requests/${id}`,
    dispenses: (id: string) => pathTo`patient/medication-requests/${id}/dispenses`,
  },
  reimbursements: {
    base: "patient/reimbursements",
    byId: (id: string) => pathTo`patient/reimbursements/${id}`,
    attachment: (id: string, position: number) =>
      pathTo`patient/reimbursements/${id}/attachments/${position}`,
  },
  invoices: {
    list: "patient/invoices",
    byId: (id: string) => pathTo`patient/invoices/${id}`,
  },
  notifications: {
    list: "patient/notifications",
  },
  reviews: {
    base: "patient/reviews",
    byPractitioner: (practitionerId: string) => pathTo`patient/reviews?practitioner=${practitionerId}`,
    eligibility: (encounterId: string) => pathTo`patient/reviews/eligibility?encounter=${encounterId}`,
  },
  sharing: {
    base: "patient/sharing",
    requests: "patient/sharing/requests",
    // The sharing service leaves out a request when a queued write has exactly this path as its
    // `url`.
    request: (requestId: string) => pathTo`patient/sharing/requests/${requestId}`,
    // Without an id, or with an empty one, the path equals `base`. Writes go to `base` for
    // whichever patient, so those that wait are told apart by the `patientId` in their body, not
    // by address.
    forPatient: (patientId?: string) =>
      patientId ? pathTo`patient/sharing?patientId=${patientId}` : "patient/sharing",
  },
  account: {
    base: "patient/account",
    deletionCode: "patient/account/deletion-code",
    export: "patient/export",
    pin: "me/pin",
    pinCheck: "me/pin/verify",
  },
};
