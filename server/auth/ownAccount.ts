/*
 * Lets signed-in callers read and change their own account: start data, profile, PIN and password.
 * Each change builds a new account object from the caller, stores it through accounts.save and
 * answers with profileOf, which leaves the hashes out. PIN checks and password changes share one
 * attempts counter but count under different keys.
 */
import type { FastifyRequest } from "fastify";
import type { Routes } from "../backend";
import { type Account, profileOf, withProfile } from "../clinic/accounts";
import { PIN_LENGTH } from "../clinic/tenants";
import { badRequest, forbidden, HttpError } from "../httpError";
import { Attempts } from "./attempts";
import { hashSecret, matchesSecret } from "./secrets";

const WRONG_PINS = 5;
const MIN_PASSWORD_LENGTH = 8;

export const tokenOf = ({ headers }: FastifyRequest) =>
  /^Bearer (\S+)$/.exec(headers.authorization ?? "")?.[1];

interface PinRequest {
  Body: { pin?: unknown } | null | undefined;
}

/** What signed-in users do with their own account, whichever kind it is. */
export const ownAccountRoutes: Routes = (api, { accounts, sessions, notifications, now }) => {
  const attempts = new Attempts(WRONG_PINS, now);

  const bootstrap = (account: Account) => ({
    profile: profileOf(account),
    notifications: account.type === "patient" ? notifications.unread(account) : [],
  });

  for (const type of ["patient", "ehr"] as const) {
    api.get(`/${type}/bootstrap`, ({ caller }) => {
      if (caller.type !== type) throw forbidden();
      return bootstrap(caller);
    });
  }

  api.get("/auth/me", ({ caller }) => ({ user: profileOf(caller) }));

  api.put("/me/user", ({ caller, body }) => profileOf(accounts.save(withProfile(caller, body))));

  api.put<PinRequest>("/me/pin", ({ caller, body }) => {
    const pin = body?.pin;
    if (typeof pin !== "string" || !/^\d+$/.test(pin) || pin.length !== PIN_LENGTH)
      throw new HttpError(422, "invalid_pin");
    attempts.clear(caller.id);
    return profileOf(accounts.save({ ...caller, pinHash: hashSecret(pin) }));
  });

  // Taking pinHash out of the object, instead of blanking it, is what turns the PIN off: profileOf
  // reports pin-enabled by whether the field is undefined.
  api.delete("/me/pin", ({ caller: { pinHash: _forgotten, ...account } }) =>
    profileOf(accounts.save(account as Account)),
  );

  api.post<PinRequest>("/me/pin/verify", ({ caller, body }) => {
    if (typeof body?.pin !== "string") throw badRequest("pin expected");
    // Comes before the comparison, so after five wrong PINs even the right one is refused until
    // the count is cleared.
    attempts.check(caller.id);
    const valid = caller.pinHash !== undefined && matchesSecret(body.pin, caller.pinHash);
    if (valid) attempts.clear(caller.id);
    else attempts.count(caller.id);
    return { valid };
  });

  api.put<{ Body: { oldPassword?: unknown; password?: unknown } | null }>(
    "/me/change-password",
    (request) => {
      const { caller, body } = request;
      const { oldPassword, password } = body ?? {};
      if (typeof oldPassword !== "string" || typeof password !== "string")
        throw badRequest("passwords expected");
      // The prefix keeps wrong passwords apart from wrong PINs, which count under the bare account
      // id.
      const key = `password:${caller.id}`;
      attempts.check(key);
      if (!caller.passwordHash || !matchesSecret(oldPassword, caller.passwordHash)) {
        attempts.count(key);
        throw new HttpError(422, "wrong_password");
      }
      if (password.length < MIN_PASSWORD_LENGTH) throw new HttpError(422, "password_too_short");
      // Reached only once the old password matched and the new one is long enough, so a refused
      // change ends no session. The caller's own token stays valid.
      sessions.closeAll(caller.id, tokenOf(request));
      return profileOf(accounts.save({ ...caller, passwordHash: hashSecret(password) }));
    },
  );
};
