/*
 * Lets patients see and change how a record is shared, and decide on facilities' requests for
 * access. The routes check the input and that the caller may open the record, then leave the state
 * itself to backend.sharing. A request waits in its own collection until it is decided: either
 * decision deletes it, and approval also admits the facility.
 */
import type { Routes } from "../backend";
import { accessRequestsIn } from "../clinic/accessRequests";
import { ownPatientId } from "../clinic/accounts";
import { facilitiesIn, tenantIdOf } from "../clinic/facilities";
import type { SharingChoices } from "../clinic/sharing";
import { badRequest, notFound } from "../httpError";
import { ownRecords } from "./ownRecords";

const isIdList = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every((id) => typeof id === "string");

/**
 * A field may be left out, but null is refused like any other wrong type.
 */
function readChanges(body: Record<string, unknown>): Partial<SharingChoices> {
  const { active, exclusions, authorized } = body;
  if (active !== undefined && typeof active !== "boolean") throw badRequest("active must be true or false");
  for (const list of [exclusions, authorized])
    if (list !== undefined && !isIdList(list)) throw badRequest("lists of tenant ids expected");
  // Passes on only what was sent: { active: false } stays exactly that, without keys for the two
  // lists. An empty list is a value and is kept.
  return Object.fromEntries(
    Object.entries({ active, exclusions, authorized }).filter(([, value]) => value !== undefined),
  );
}

export const sharingRoutes: Routes = (api, backend) => {
  const { storage, sharing } = backend;
  const accessRequests = accessRequestsIn(storage);

  api.get<{ Querystring: { patientId?: string } }>("/patient/sharing", (request) => {
    const { account, checkOpen } = ownRecords(backend, request);
    // An empty patientId in the query also means the caller's own record.
    const patientId = request.query.patientId || ownPatientId(account);
    checkOpen(patientId);
    return sharing.stateOf(patientId);
  });

  api.put<{ Body: Record<string, unknown> | null }>("/patient/sharing", (request) => {
    const { account, checkOpen } = ownRecords(backend, request);
    const body = request.body ?? {};
    const patientId = body.patientId ?? ownPatientId(account);
    if (typeof patientId !== "string") throw badRequest("patientId must be a text");
    checkOpen(patientId);
    // The body is checked while the arguments are built, so a malformed one throws before anything
    // changes.
    sharing.change(patientId, readChanges(body));
    return sharing.stateOf(patientId);
  });

  api.get("/patient/sharing/requests", (request) => {
    const { mayOpen } = ownRecords(backend, request);
    // Read once for the whole answer. A request whose tenant matches no facility is still listed,
    // without a name.
    const facilities = facilitiesIn(storage);
    return accessRequests
      .all()
      .filter(({ patientId }) => mayOpen(patientId))
      .map(({ id, patientId, tenantId }) => ({
        id,
        patientId,
        name: facilities.find((facility) => tenantIdOf(facility) === tenantId)?.name,
      }));
  });

  api.put<{ Params: { id: string }; Body: { decision?: unknown } | null }>(
    "/patient/sharing/requests/:id",
    (request) => {
      const { checkOpen } = ownRecords(backend, request);
      const accessRequest = accessRequests.get(request.params.id);
      if (!accessRequest) throw notFound();
      // Whose record is meant is known only from the stored request, so this check has to follow
      // the lookup.
      checkOpen(accessRequest.patientId);
      const decision = request.body?.decision;
      if (decision !== "approve" && decision !== "deny") throw badRequest("decision must be approve or deny");
      // Should admitting fail, the deletion is undone too and the request can be decided again.
      storage.transaction(() => {
        accessRequests.delete(accessRequest.id);
        if (decision === "approve") sharing.admit(accessRequest.patientId, accessRequest.tenantId);
      });
      return { decision };
    },
  );
};
