import { randomUUID } from "node:crypto";
import type { Coverage } from "fhir/r4";
import type { Routes } from "../backend";
import { hasType } from "../clinic/facilities";
import { readResource } from "../fhir/readResource";
import { idOf } from "../fhir/references";
import { HttpError } from "../httpError";
import { addOwnReads } from "./ownReads";
import { ownRecords } from "./ownRecords";

export const coverageRoutes: Routes = (api, backend) => {
  const { storage } = backend;
  addOwnReads(api, backend, "/patient/coverages", { type: "Coverage", date: ({ period }) => period?.start });

  api.post("/patient/coverages", (request) => {
    const { checkOwner, list, answer } = ownRecords(backend, request);
    const coverage = readResource("Coverage", request.body);
    checkOwner(coverage, coverage.beneficiary);
    const insurer = storage.read("Organization", idOf(coverage.payor?.[0]?.reference));
    if (!insurer || !hasType(insurer, "ins")) throw new HttpError(422, "unknown_insurer");
    // One policy stands once in a record, however often it was sent. A cancelled one can be taken out again.
    const isSame = ({ status, subscriberId, beneficiary, payor }: Coverage) =>
      status !== "cancelled" &&
      subscriberId !== undefined &&
      subscriberId === coverage.subscriberId &&
      beneficiary.reference === coverage.beneficiary.reference &&
      payor[0]?.reference === coverage.payor[0].reference;
    return answer(list("Coverage").find(isSame) ?? storage.write({ ...coverage, id: randomUUID() }));
  });
};
