import type { Extension } from "fhir/r4";
import { getExtension } from "#/fhir/helpers";
import type { Routes } from "../backend";
import { facilitiesIn } from "../clinic/facilities";
import { isLive } from "../clinic/freeSlots";
import { newestFirst } from "../clinic/newestFirst";
import { isTest, treatmentDate } from "./orders";
import { ownRecords } from "./ownRecords";

const isActive = ({ status }: { status?: string }) => status === "active";

export const dashboardRoutes: Routes = (api, backend) => {
  api.get("/patient/dashboard", (request) => {
    const { list, answer } = ownRecords(backend, request);
    const isAhead = ({ start = "" }) => Date.parse(start) > backend.now();
    const [nextAppointment] = list("Appointment")
      .filter((appointment) => isLive(appointment) && isAhead(appointment))
      .sort((one, other) => Date.parse(one.start ?? "") - Date.parse(other.start ?? ""));
    const treatments = [...list("MedicationRequest"), ...list("VisionPrescription")]
      .filter(isActive)
      .sort(newestFirst(treatmentDate));
    const tests = list("ServiceRequest")
      .filter(isTest)
      .sort(newestFirst(({ authoredOn }) => authoredOn));
    const hasResults = (test: (typeof tests)[number]) =>
      getExtension(test, "results") !== undefined ||
      (test.contained?.some(({ resourceType }) => resourceType === "DiagnosticReport") ?? false);
    const isUnassigned = (order: { extension?: Extension[] }) => !getExtension(order, "assigned-provider");

    return answer({
      nextAppointment,
      ongoingTreatments: treatments,
      prescriptionsToAssign: [
        ...tests.filter((test) => isActive(test) && !hasResults(test)),
        ...treatments,
      ].filter(isUnassigned),
      availableTests: tests.filter(hasResults),
      providers: facilitiesIn(backend.storage),
    });
  });
};
