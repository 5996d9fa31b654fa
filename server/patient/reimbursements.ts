/*
 * Takes reimbursement claims from patients and shows them again later. A new claim is checked
 * against its coverage, then stored without the content of its attachments. That content goes to a
 * collection of its own, where the attachments route finds it by claim id and position. Claims are
 * answered through withAge with the current time, whether listed, read or just sent.
 */
import { randomUUID } from "node:crypto";
import type { Attachment, Claim } from "fhir/r4";
import type { Routes } from "../backend";
import { hasType } from "../clinic/facilities";
import { newestFirst } from "../clinic/newestFirst";
import { readResource } from "../fhir/readResource";
import { idOf } from "../fhir/references";
import { HttpError, notFound } from "../httpError";
import type { Storage } from "../storage";
import { type RoutedClaim, withAge } from "./claimExchange";
import { ownRecords } from "./ownRecords";

/**
 * Entries without an attachment are skipped, so a position counts files and not supportingInfo
 * entries: a note followed by two photographs gives positions 0 and 1.
 */
const filesOf = ({ supportingInfo = [] }: Claim) =>
  supportingInfo.flatMap(({ valueAttachment }) => valueAttachment ?? []);

/**
 * Drops the bytes and the url and keeps the remaining description, such as title and content type.
 */
const withoutContent = ({ data: _data, url: _url, ...description }: Attachment): Attachment => description;

/** Apart from the claims: a list with all its photographs would take minutes on a slow phone. */
export const claimFilesIn = (storage: Storage) => storage.collection<Attachment>("claim-file");
/**
 * Writing passes a number and the route passes text from the path. Both give the same key, as 0
 * and "0" turn into the same text.
 */
export const fileKey = (claimId: string, position: number | string) => `${claimId}/${position}`;

export const reimbursementRoutes: Routes = (api, backend) => {
  const { storage, now } = backend;
  const files = claimFilesIn(storage);

  api.get("/patient/reimbursements", (request) => {
    const { list, answer } = ownRecords(backend, request);
    const claims: RoutedClaim[] = list("Claim").sort(newestFirst(({ created }) => created));
    return answer(claims.map((claim) => withAge(claim, now())));
  });

  api.get<{ Params: { id: string } }>("/patient/reimbursements/:id", (request) => {
    const { read, answer } = ownRecords(backend, request);
    return answer(withAge(read("Claim", request.params.id), now()));
  });

  api.get<{ Params: { id: string; position: string } }>(
    "/patient/reimbursements/:id/attachments/:position",
    (request) => {
      // The claim is read through ownRecords first, and the file is fetched only with the id of
      // the claim that came back.
      const { id } = ownRecords(backend, request).read("Claim", request.params.id);
      const file = files.get(fileKey(id, request.params.position));
      if (!file) throw notFound();
      return file;
    },
  );

  api.post("/patient/reimbursements", (request) => {
    const { checkOwner, findAdded, read, answer } = ownRecords(backend, request);
    const claim = readResource("Claim", request.body);
    checkOwner(claim, claim.patient);
    // A claim found as already added is answered as it was stored, before the coverage and amount
    // checks, and no second one is written.
    const known = findAdded("Claim", claim);
    if (known) return answer(withAge(known, now()));
    const coverage = read("Coverage", idOf(claim.insurance?.[0]?.coverage?.reference));
    if (coverage.beneficiary.reference !== claim.patient.reference)
      throw new HttpError(422, "coverage_of_another_patient");
    if (coverage.status !== "active") throw new HttpError(422, "coverage_inactive");
    // A single item with a missing, zero or negative net amount refuses the whole claim, and so
    // does an empty list of items.
    if (
      !claim.item?.length ||
      !claim.item.every(({ net }) => typeof net?.value === "number" && net.value > 0)
    )
      throw new HttpError(422, "invalid_amount");
    // Collected from the claim as sent, because the stored copy below no longer holds the content.
    const sentFiles = filesOf(claim);
    if (!sentFiles.length) throw new HttpError(422, "attachment_required");

    const payor = coverage.payor[0]?.reference;
    const insurer = storage.read("Organization", idOf(payor));
    // An insurer that isn't stored, or lacks the "ins" type, doesn't stop the claim: it is still
    // stored, but as off-network and not routed.
    const isKnown = insurer !== undefined && hasType(insurer, "ins");
    const id = randomUUID();
    // What follows the spread replaces what the patient sent, including id, status and creation
    // time. An id starting with 3fa85f64 gives the identifier RB-3FA85F64.
    const stored: RoutedClaim = {
      ...claim,
      id,
      identifier: [{ value: `RB-${id.slice(0, 8).toUpperCase()}` }],
      status: "active",
      created: new Date(now()).toISOString(),
      insurer: { reference: payor, display: insurer?.name },
      supportingInfo: claim.supportingInfo?.map((info) =>
        info.valueAttachment ? { ...info, valueAttachment: withoutContent(info.valueAttachment) } : info,
      ),
      exchange: {
        routed: isKnown,
        kind: "claim",
        circuit: "reimbursement",
        status: isKnown ? "submitted" : "off-network",
      },
    };
    // Claim and files are stored together, so no claim is left describing a file that was never
    // saved.
    storage.transaction(() => {
      storage.write(stored);
      sentFiles.forEach((file, position) => {
        files.set(fileKey(id, position), file);
      });
    });
    return answer(withAge(stored, now()));
  });
};
