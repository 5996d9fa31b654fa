const query = (name: string, value: string) => `?${name}=${encodeURIComponent(value)}`;

/** Paths of the patient API below the API's base address. An id from outside is to be encoded by the caller. */
export const patientEndpoints = {
  appointments: {
    base: "patient/appointments",
    byId: (id: string) => `patient/appointments/${id}`,
    slots: (id: string) => `patient/appointments/${id}/slots`,
  },
  records: {
    list: "patient/records",
    me: "patient/records/me",
  },
  consultations: {
    list: "patient/consultations",
  },
  coverages: {
    list: "patient/coverages",
    byId: (id: string) => `patient/coverages/${id}`,
  },
  tests: {
    list: "patient/tests",
    byId: (id: string) => `patient/tests/${id}`,
  },
  visionPrescriptions: {
    byId: (id: string) => `patient/vision-prescriptions/${id}`,
  },
  medicationRequests: {
    list: "patient/medication-requests",
    byId: (id: string) => `patient/medication-requests/${id}`,
    dispenses: (id: string) => `patient/medication-requests/${id}/dispenses`,
  },
  reimbursements: {
    base: "patient/reimbursements",
    byId: (id: string) => `patient/reimbursements/${id}`,
  },
  invoices: {
    list: "patient/invoices",
    byId: (id: string) => `patient/invoices/${id}`,
  },
  notifications: {
    list: "patient/notifications",
  },
  reviews: {
    base: "patient/reviews",
    byPractitioner: (practitionerId: string) => `patient/reviews${query("practitioner", practitionerId)}`,
    eligibility: (encounterId: string) => `patient/reviews/eligibility${query("encounter", encounterId)}`,
  },
  sharing: {
    base: "patient/sharing",
    requests: "patient/sharing/requests",
    request: (requestId: string) => `patient/sharing/requests/${encodeURIComponent(requestId)}`,
    forPatient: (patientId?: string) => `patient/sharing${patientId ? query("patientId", patientId) : ""}`,
  },
};
