import { randomUUID } from "node:crypto";
import type { Attachment } from "fhir/r4";
import type { Routes } from "../backend";
import { newestFirst } from "../clinic/newestFirst";
import { DAY } from "../dates";
import { readResource } from "../fhir/readResource";
import { idOf } from "../fhir/references";
import { HttpError, notFound } from "../httpError";
import type { ResourceOf } from "../storage";
import { ownRecords } from "./ownRecords";

/** Where a request stands with the insurer. */
interface Exchange {
  routed: boolean;
  kind: "claim";
  circuit: "reimbursement";
  status: "submitted";
}
type RoutedClaim = ResourceOf<"Claim"> & { exchange?: Exchange };

/** Files are fetched one by one: a list with all of them would take minutes on a slow phone. */
const withoutFiles = (claim: RoutedClaim): RoutedClaim => ({
  ...claim,
  supportingInfo: claim.supportingInfo?.map((info) => {
    if (!info.valueAttachment) return info;
    const { data: _data, url: _url, ...description } = info.valueAttachment;
    return { ...info, valueAttachment: description };
  }),
});

export const reimbursementRoutes: Routes = (api, backend) => {
  const { storage, now } = backend;

  const summary = (claim: RoutedClaim) => {
    const ageDays = Math.floor((now() - Date.parse(claim.created)) / DAY);
    const { exchange } = claim;
    return {
      ...withoutFiles(claim),
      ...(exchange && { exchange: { ...exchange, ageDays, overdue: ageDays > 30 } }),
    };
  };

  api.get("/patient/reimbursements", (request) => {
    const { list, answer } = ownRecords(backend, request);
    return answer(
      list("Claim")
        .sort(newestFirst(({ created }) => created))
        .map(summary),
    );
  });

  api.get<{ Params: { id: string } }>("/patient/reimbursements/:id", (request) => {
    const { read, answer } = ownRecords(backend, request);
    return answer(summary(read("Claim", request.params.id)));
  });

  api.get<{ Params: { id: string; position: string } }>(
    "/patient/reimbursements/:id/attachments/:position",
    (request): Attachment => {
      const { supportingInfo = [] } = ownRecords(backend, request).read("Claim", request.params.id);
      const files = supportingInfo.flatMap(({ valueAttachment }) => valueAttachment ?? []);
      const file = /^\d+$/.test(request.params.position) && files[Number(request.params.position)];
      if (!file) throw notFound();
      return file;
    },
  );

  api.post("/patient/reimbursements", (request) => {
    const { checkOwner, read, answer } = ownRecords(backend, request);
    const claim = readResource("Claim", request.body);
    checkOwner(claim, claim.patient);
    const coverage = read("Coverage", idOf(claim.insurance?.[0]?.coverage?.reference));
    if (coverage.beneficiary.reference !== claim.patient.reference)
      throw new HttpError(422, "coverage_of_another_patient");
    if (!claim.item?.every(({ net }) => typeof net?.value === "number" && net.value > 0))
      throw new HttpError(422, "invalid_amount");
    const stored: RoutedClaim = {
      ...claim,
      id: randomUUID(),
      status: "active",
      created: new Date(now()).toISOString(),
      exchange: { routed: true, kind: "claim", circuit: "reimbursement", status: "submitted" },
    };
    return answer(summary(storage.write(stored)));
  });
};
