/*
 * Lists and reads a patient's prescriptions and tests, and lets the patient assign who carries
 * them out. Medication requests have routes of their own, since their list also holds vision
 * prescriptions; the other two types use addOwnReads. The PUT routes share one handler, which
 * takes no more than id and provider from the body and writes the provider onto the stored order.
 */
import type { MedicationRequest, VisionPrescription } from "fhir/r4";
import { isTest } from "#/fhir/categories";
import { getExtension } from "#/fhir/extensions";
import { withAssignedProvider } from "#/fhir/orderWorkflow";
import type { Routes } from "../backend";
import { facilitiesIn } from "../clinic/facilities";
import { newestFirst } from "../clinic/newestFirst";
import { readResource } from "../fhir/readResource";
import { referenceTexts } from "../fhir/references";
import { HttpError } from "../httpError";
import type { ResourceOf } from "../storage";
import { addOwnReads } from "./ownReads";
import { ownRecords } from "./ownRecords";

type Order = ResourceOf<"ServiceRequest" | "MedicationRequest" | "VisionPrescription">;

const providerOf = (order: Order) =>
  getExtension(order, "assigned-provider", "ref")?.valueReference?.reference;

/**
 * The two types keep their date in different fields; this gives their common list one order.
 */
export const treatmentDate = (order: MedicationRequest | VisionPrescription) =>
  order.resourceType === "MedicationRequest" ? order.authoredOn : order.created;

/** Tests and treatments as prescribed; the patient chooses who carries them out. */
export const orderRoutes: Routes = (api, backend) => {
  const { storage } = backend;

  api.get("/patient/medication-requests", (request) => {
    const { list, answer } = ownRecords(backend, request);
    const treatments = [...list("MedicationRequest"), ...list("VisionPrescription")];
    return answer(treatments.sort(newestFirst(treatmentDate)));
  });

  api.get<{ Params: { id: string } }>("/patient/medication-requests/:id", (request) => {
    const { read, answer } = ownRecords(backend, request);
    return answer(read("MedicationRequest", request.params.id));
  });

  api.get<{ Params: { id: string } }>("/patient/medication-requests/:id/dispenses", (request) => {
    const { read, list, answer } = ownRecords(backend, request);
    // Dispenses come from two places: contained in the prescription itself, and stored as records
    // that refer to it.
    const { id, contained = [] } = read("MedicationRequest", request.params.id);
    const handedOut = list("MedicationDispense").filter(({ authorizingPrescription }) =>
      referenceTexts(authorizingPrescription).includes(`MedicationRequest/${id}`),
    );
    return answer([
      ...contained.filter(({ resourceType }) => resourceType === "MedicationDispense"),
      ...handedOut,
    ]);
  });

  addOwnReads(api, backend, "/patient/vision-prescriptions", {
    type: "VisionPrescription",
    date: ({ created }) => created,
  });
  addOwnReads(api, backend, "/patient/tests", {
    type: "ServiceRequest",
    date: ({ authoredOn }) => authoredOn,
    includes: isTest,
  });

  const PATHS = {
    tests: "ServiceRequest",
    "medication-requests": "MedicationRequest",
    "vision-prescriptions": "VisionPrescription",
  } as const;

  for (const [path, type] of Object.entries(PATHS)) {
    api.put(`/patient/${path}`, (request) => {
      const { read, answer } = ownRecords(backend, request);
      const order = readResource(type, request.body) as Order;
      // `read` makes sure that the order is the patient's own. What is written later builds on
      // this stored version, not on the body.
      const stored: Order = read(type, order.id);
      const wanted = providerOf(order);
      // Stands before the check for acceptance, so that repeating the same choice still succeeds
      // once the provider has accepted; a different one then gives 409.
      if (wanted === providerOf(stored)) return answer(stored);
      if (getExtension(stored, "assigned-provider", "accepted")?.valueBoolean)
        throw new HttpError(409, "already_accepted");
      // An order without a provider is no error: nothing is found, and withAssignedProvider gets
      // undefined.
      const facility = facilitiesIn(storage).find(({ id }) => `Organization/${id}` === wanted);
      if (wanted && !facility) throw new HttpError(422, "unknown_facility");
      return answer(storage.write(withAssignedProvider(stored, facility)));
    });
  }
};
