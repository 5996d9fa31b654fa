/*
 * Gathers a patient's start page in one answer: the next appointment, running treatments, orders
 * that still need a provider, and finished tests. Everything personal comes from the caller's own
 * records; only the facilities are the same for everyone.
 */
import type { ServiceRequest } from "fhir/r4";
import { isTest } from "#/fhir/categories";
import { getExtension } from "#/fhir/extensions";
import { awaitsProvider, getWorkflowStatus, isForbidden } from "#/fhir/orderWorkflow";
import type { Routes } from "../backend";
import { facilitiesIn } from "../clinic/facilities";
import { newestFirst } from "../clinic/newestFirst";
import { treatmentDate } from "./orders";
import { ownRecords } from "./ownRecords";

const ONGOING: ReadonlySet<string> = new Set(["accepted", "in-progress", "on-hold"]);

/** What a patient can expect to take place; a proposed time isn't even in their list. */
const EXPECTED: ReadonlySet<string> = new Set(["pending", "waitlist", "booked", "arrived", "checked-in"]);

/**
 * Results may lie in an extension or in a contained DiagnosticReport; either is enough.
 */
const hasResults = (test: ServiceRequest) =>
  getExtension(test, "results") !== undefined ||
  (test.contained?.some(({ resourceType }) => resourceType === "DiagnosticReport") ?? false);

export const dashboardRoutes: Routes = (api, backend) => {
  api.get("/patient/dashboard", (request) => {
    const { list, answer } = ownRecords(backend, request);
    // A missing start parses to NaN, which is never greater than now, so such an appointment is
    // left out.
    const isAhead = ({ start = "" }) => Date.parse(start) > backend.now();
    // Sorted with the earliest first; undefined when nothing lies ahead.
    const [nextAppointment] = list("Appointment")
      .filter((appointment) => EXPECTED.has(appointment.status) && isAhead(appointment))
      .sort((one, other) => Date.parse(one.start ?? "") - Date.parse(other.start ?? ""));
    const treatments = [...list("MedicationRequest"), ...list("VisionPrescription")].sort(
      newestFirst(treatmentDate),
    );
    const tests = list("ServiceRequest")
      .filter(isTest)
      .sort(newestFirst(({ authoredOn }) => authoredOn));

    // The filters keep the order from above, so prescriptionsToAssign has all tests before the
    // treatments, each group newest first.
    return answer({
      nextAppointment,
      ongoingTreatments: treatments.filter(
        (treatment) => ONGOING.has(getWorkflowStatus(treatment)) && !isForbidden(treatment),
      ),
      prescriptionsToAssign: [...tests, ...treatments].filter(awaitsProvider),
      availableTests: tests.filter((test) => getWorkflowStatus(test) === "completed" && hasResults(test)),
      providers: facilitiesIn(backend.storage),
    });
  });
};
