import type { Patient } from "fhir/r4";
import type { Routes } from "../backend";
import { ownPatientId } from "../clinic/accounts";
import { HttpError } from "../httpError";
import type { ResourceOf } from "../storage";
import { patientCaller } from "./ownRecords";

/** What facilities need for their statistics and nobody's name stands on. */
const anonymous = ({
  resourceType,
  id,
  gender,
  birthDate,
}: ResourceOf<"Patient">): Patient & { id: string } => ({
  resourceType,
  id,
  active: false,
  gender,
  birthDate: birthDate?.slice(0, 4),
});

/** Leaving. */
export const accountRoutes: Routes = (api, backend) => {
  const { storage, accounts, sessions, codes } = backend;

  api.post("/patient/account/deletion-code", (request) => {
    const { id, phone } = patientCaller(request);
    return { success: true, ...codes.send("account-deletion", id, phone, id) };
  });

  // Facilities keep what they wrote, as the law asks of them, but no longer know whom it is about.
  api.delete<{ Body: { code?: unknown } | null }>("/patient/account", (request) => {
    const account = patientCaller(request);
    const { id } = account;
    const code = request.body?.code;
    if (typeof code !== "string" || !codes.redeem("account-deletion", id, code, id))
      throw new HttpError(422, "invalid_code");
    storage.transaction(() => {
      sessions.closeAll(id);
      accounts.delete(id);
      const own = storage.read("Patient", ownPatientId(account));
      // Somebody else may look after the same person.
      const isManaged = accounts
        .patients()
        .some(({ dependents }) => dependents.some(({ patientId }) => patientId === own?.id));
      if (own && !isManaged) storage.write(anonymous(own));
    });
    return { success: true };
  });
};
