/*
 * Opens a dependent's record that is still closed to the caller, in one of two ways through the
 * same POST. With a phone number a code is sent, which the verify route redeems; without one a
 * declaration naming a facility is stored and the access becomes pending. The dependent's
 * accessStatus carries the state: with any status the record counts as closed, without one as
 * open. Codes and declarations are kept under account id and patient id together, so each pair has
 * its own.
 */
import type { Routes } from "../backend";
import {
  type Dependent,
  isReachable,
  ownPatientId,
  type PatientAccount,
  profileOf,
  spelledPhone,
} from "../clinic/accounts";
import { facilitiesIn, tenantIdOf } from "../clinic/facilities";
import { badRequest, HttpError, notFound } from "../httpError";
import { patientCaller } from "./ownRecords";

const TYPES = ["legal-guardian", "mandate", "family-carer"];

interface GuardianshipBody {
  phoneNumber?: unknown;
  type?: unknown;
  facility?: unknown;
  relationship?: unknown;
  document?: unknown;
}

/**
 * Stored under `accountId:patientId`, so a later declaration replaces the earlier one.
 */
interface Declaration {
  patientId: string;
  accountId: string;
  type: string;
  facility: string;
  relationship?: unknown;
  document?: unknown;
  /** Declared again after a refusal. */
  followsRefusal: boolean;
}

interface Request {
  Params: { id: string };
  Body: GuardianshipBody | null | undefined;
}

/** An adult's record opens with a code sent to the adult, or once a facility has confirmed the guardianship. */
export const guardianshipRoutes: Routes = (api, { storage, accounts, sharing, codes }) => {
  /** Open without a status. */
  const withAccess = (account: PatientAccount, patientId: string, accessStatus?: "pending") =>
    accounts.save({
      ...account,
      dependents: account.dependents.map((dependent) => {
        if (dependent.patientId !== patientId) return dependent;
        // The key is removed, not set to undefined, and comes back only with a new status:
        // "refused" turns into "pending" when that is passed, and into no status at all when
        // nothing is.
        const { accessStatus: _former, ...rest } = dependent;
        return { ...rest, ...(accessStatus && { accessStatus }) };
      }),
    });

  const declarations = storage.collection<Declaration>("guardianship");

  // One's own record is in the list of dependents as well, marked self; it gives 404 here like an
  // id that isn't listed.
  const dependentOf = (account: PatientAccount, id: string): Dependent => {
    const dependent = account.dependents.find(({ patientId, self }) => patientId === id && !self);
    if (!dependent) throw notFound();
    return dependent;
  };

  // Declaring again overwrites "refused" with "pending", so the status alone would forget the
  // refusal. The stored flag passes it on: refused, then declared gives true, and declaring once
  // more still gives true, because the earlier declaration is asked.
  const wasRefused = (account: PatientAccount, { patientId, accessStatus }: Dependent) =>
    accessStatus === "refused" || declarations.get(`${account.id}:${patientId}`)?.followsRefusal === true;

  /**
   * A record that names a phone is opened with that phone alone. Whoever was refused can't name one: it might be
   * their own.
   */
  const sendCode = (account: PatientAccount, dependent: Dependent, phoneNumber: string) => {
    const { patientId } = dependent;
    const phone = spelledPhone(phoneNumber);
    if (!isReachable(phone)) throw new HttpError(422, "invalid_phone");
    // A patient without telecom, or one that isn't stored, counts as a record that names no phone.
    const telecom = storage.read("Patient", patientId)?.telecom ?? [];
    const known = telecom
      .filter(({ system }) => system === "phone")
      .map(({ value = "" }) => spelledPhone(value));
    // A refusal matters only where no phone is on record: someone refused may still have the code
    // sent to a number that the record names.
    const isTrusted = known.length ? known.includes(phone) : !wasRefused(account, dependent);
    if (!isTrusted) throw new HttpError(422, "other_phone");
    const sent = codes.send("guardianship", `${account.id}:${patientId}`, phone, account.id);
    return { status: "pending", ...sent };
  };

  const declare = (account: PatientAccount, dependent: Dependent, body: GuardianshipBody) => {
    const { patientId } = dependent;
    const { type, facility, relationship, document } = body;
    if (typeof type !== "string" || !TYPES.includes(type)) throw badRequest("type expected");
    if (typeof facility !== "string" || !facility) throw new HttpError(422, "facility_required");
    if (!facilitiesIn(storage).some((known) => tenantIdOf(known) === facility))
      throw new HttpError(422, "unknown_facility");
    // Being listed in the sharing state isn't enough. The facility needs an appointment with, or
    // an authorization from, the guardian's own record or the dependent's.
    const isRelated = [ownPatientId(account), patientId]
      .flatMap((id) => sharing.stateOf(id).facilities)
      .some(({ tenantId, appointment, authorized }) => tenantId === facility && (appointment || authorized));
    if (!isRelated) throw new HttpError(422, "facility_not_related");
    // wasRefused must be asked before the set below, which replaces the declaration that remembers
    // an earlier refusal.
    const declaration = {
      accountId: account.id,
      patientId,
      type,
      facility,
      relationship,
      document,
      followsRefusal: wasRefused(account, dependent),
    };
    declarations.set(`${account.id}:${patientId}`, declaration);
    withAccess(account, patientId, "pending");
    return { status: "pending" };
  };

  api.post<Request>("/patient/records/:id/guardianship", (request) => {
    const account = patientCaller(request);
    const dependent = dependentOf(account, request.params.id);
    if (!dependent.accessStatus) return { status: "granted" };
    const body = request.body ?? {};
    // Only a missing phoneNumber leads to a declaration; null is not undefined and ends with 400
    // on the next line.
    if (body.phoneNumber === undefined) return declare(account, dependent, body);
    if (typeof body.phoneNumber !== "string") throw badRequest("phoneNumber must be a text");
    return sendCode(account, dependent, body.phoneNumber);
  });

  api.post<{ Params: { id: string }; Body: { code?: unknown } | null }>(
    "/patient/records/:id/guardianship/verify",
    (request) => {
      const account = patientCaller(request);
      const { patientId, accessStatus } = dependentOf(account, request.params.id);
      const code = request.body?.code;
      if (typeof code !== "string") throw badRequest("code expected");
      // Sent again after its answer was lost: the code is spent, and the record open.
      if (!accessStatus) return { status: "granted", user: profileOf(account) };
      // Purpose, key and account id must be the same as in sendCode. A code that isn't accepted is
      // no error: the answer stays pending and the record closed.
      if (!codes.redeem("guardianship", `${account.id}:${patientId}`, code, account.id))
        return { status: "pending" };
      // The profile is made from the account that withAccess returns, because `account` still
      // holds the former status.
      return { status: "granted", user: profileOf(withAccess(account, patientId)) };
    },
  );
};
