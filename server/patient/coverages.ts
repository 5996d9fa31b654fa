/*
 * Lets patients read their insurance coverages and add new ones. A new coverage has to belong to
 * the caller and name a stored insurer before it is written under a fresh id.
 */
import { randomUUID } from "node:crypto";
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
    const { checkOwner, findAdded, answer } = ownRecords(backend, request);
    const coverage = readResource("Coverage", request.body);
    checkOwner(coverage, coverage.beneficiary);
    // The same coverage sent again is answered with the one already there, without looking up its
    // insurer again.
    const known = findAdded("Coverage", coverage);
    if (known) return answer(known);
    const insurer = storage.read("Organization", idOf(coverage.payor?.[0]?.reference));
    if (!insurer || !hasType(insurer, "ins")) throw new HttpError(422, "unknown_insurer");
    return answer(storage.write({ ...coverage, id: randomUUID() }));
  });
};
