import { randomUUID } from "node:crypto";
import type { Coverage } from "fhir/r4";
import type { Routes } from "../backend";
import { idOf, withoutEmbedded } from "../fhir/references";
import { badRequest, HttpError } from "../httpError";
import { hasType } from "./facilities";
import { addOwnReads } from "./ownReads";
import { ownRecords } from "./ownRecords";

export const coverageRoutes: Routes = (api, backend) => {
  const { storage } = backend;
  addOwnReads(api, backend, "/patient/coverages", { type: "Coverage", date: ({ period }) => period?.start });

  api.post<{ Body: Coverage | null }>("/patient/coverages", (request) => {
    const { checkOpen, answer } = ownRecords(backend, request);
    const coverage = request.body;
    if (coverage?.resourceType !== "Coverage") throw badRequest("Coverage expected");
    checkOpen(idOf(coverage.beneficiary?.reference));
    const insurer = storage.read("Organization", idOf(coverage.payor?.[0]?.reference));
    if (!insurer || !hasType(insurer, "ins")) throw new HttpError(422, "unknown_insurer");
    return answer(storage.write({ ...withoutEmbedded(coverage), id: randomUUID() }));
  });
};
