/*
 * Fetches the patient's dashboard in a single GET and hands the answer on as it came; all its
 * fields are optional, so a screen must cope with the absence of each.
 */
import type {
  Appointment,
  MedicationRequest,
  Organization,
  ServiceRequest,
  VisionPrescription,
} from "fhir/r4";
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet } from "./requestContext";

interface PatientDashboard {
  /** Some of it couldn't be gathered. */
  degraded?: boolean;
  nextAppointment?: Appointment;
  ongoingTreatments?: (MedicationRequest | VisionPrescription)[];
  prescriptionsToAssign?: (ServiceRequest | MedicationRequest | VisionPrescription)[];
  availableTests?: ServiceRequest[];
  providers?: Organization[];
}

export const dashboardService = {
  getDashboard: (context: CanGet) => () => context.get<PatientDashboard>(patientEndpoints.dashboard),
};
