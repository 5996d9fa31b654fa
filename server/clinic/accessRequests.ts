import type { Storage } from "../storage";

interface AccessRequest {
  id: string;
  patientId: string;
  tenantId: string;
}

/** Facilities' requests that wait for the patient's answer. */
export const accessRequestsIn = (storage: Storage) => storage.collection<AccessRequest>("access-request");
