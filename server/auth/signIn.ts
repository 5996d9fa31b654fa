/*
 * Signs people in and registers new patients, on routes that need no session. A patient orders a
 * code by login or registration, and redeeming it finds, moves or creates the account and answers
 * with a ticket and a token. A password or a ticket can also be exchanged for a code, and that
 * code for a token. Until a phone is proven, registrations and number changes wait in storage
 * under the number's one spelling.
 */
import { randomUUID } from "node:crypto";
import { isAdultBirthDate } from "#/fhir/adulthood";
import { type Backend, OPEN, type Routes } from "../backend";
import {
  type Account,
  digitsOf,
  isReachable,
  type PatientAccount,
  profileOf,
  spelledPhone,
} from "../clinic/accounts";
import { isDate } from "../dates";
import { badRequest, HttpError } from "../httpError";
import { Attempts } from "./attempts";
import { matchesSecret } from "./secrets";

const FAILED_SIGN_INS = 10;

/** Kept until the code proves that the phone number is the person's own. */
interface Registration {
  phone: string;
  birthDate: string;
  gender: "male" | "female";
  firstName?: string;
  lastName: string;
}

type Body = Record<string, unknown> | null | undefined;

const text = (body: Body, field: string) => {
  const value = body?.[field];
  if (typeof value !== "string" || !value.trim()) throw badRequest(`${field} expected`);
  return value.trim();
};

function readRegistration(body: Body, now: number): Registration {
  const phone = spelledPhone(text(body, "phone"));
  const birthDate = text(body, "birthDate");
  const gender = body?.gender;
  if (!isReachable(phone)) throw new HttpError(422, "invalid_phone");
  // The date's form is checked first, so the age is only worked out for a real date. The age is
  // taken at the backend's clock, not the system's.
  if (!isDate(birthDate) || !isAdultBirthDate(birthDate, new Date(now)))
    throw new HttpError(422, "invalid_birth_date");
  if (gender !== "male" && gender !== "female") throw new HttpError(422, "invalid_gender");
  if (body?.terms !== true) throw new HttpError(422, "terms_not_accepted");
  // A missing or empty first name is allowed and becomes undefined. One of blanks alone counts as
  // given, so text refuses it.
  const firstName = body.firstName ? text(body, "firstName") : undefined;
  return { phone, birthDate, gender, firstName, lastName: text(body, "lastName") };
}

/**
 * Creates the Patient record and an account whose own dependent points to it by patientId. It is
 * called inside the transaction of the code route, after the phone is proven.
 */
function openAccount({ storage, accounts }: Backend, registration: Registration): PatientAccount {
  const { phone, birthDate, gender, firstName, lastName } = registration;
  const patientId = randomUUID();
  storage.write({
    resourceType: "Patient",
    id: patientId,
    active: true,
    name: [{ family: lastName, given: firstName ? [firstName] : [] }],
    gender,
    birthDate,
    telecom: [{ system: "phone", value: `+${phone}` }],
  });
  return accounts.save({
    type: "patient",
    id: randomUUID(),
    tenantId: "tenant-patient",
    phone,
    birthDate,
    dependents: [{ patientId, active: true, self: true }],
    profile: {
      firstName,
      lastName,
      extension: personExtensions(registration),
    },
  });
}

/** What a profile says of its person. The four answers are always there, so that the application finds a place to write them. */
export const personExtensions = (
  { phone, birthDate, gender }: Pick<Registration, "phone" | "birthDate" | "gender">,
  agreed?: string,
) => [
  { url: "phone-number", valueString: `+${phone}` },
  { url: "birth-date", valueDate: birthDate },
  { url: "gender", valueCode: gender },
  ...(agreed ? [{ url: "consent-last-updated", valueDateTime: agreed }] : []),
  { url: "consent-authorization-1", valueBoolean: true },
  { url: "consent-authorization-2", valueBoolean: true },
  { url: "consent-authorization-3", valueBoolean: false },
  { url: "consent-authorization-4", valueBoolean: false },
];

export const signInRoutes: Routes = (api, backend) => {
  const { storage, accounts, sessions, codes, now } = backend;
  const registrations = storage.collection<Registration>("registration");
  /** From a number that isn't proven yet to the account that it is to be the new one of. */
  const moves = storage.collection<string>("phone-move");
  const attempts = new Attempts(FAILED_SIGN_INS, now);

  api.post<{ Body: Body }>("/patient/login", OPEN, ({ body, ip }) => {
    const phone = digitsOf(text(body, "phoneNumber"));
    const birthDate = text(body, "birthDate");
    const spelled = spelledPhone(phone);
    attempts.check(spelled, ip);
    const known = accounts.withPhone(phone) ?? registrations.get(spelled);
    // Looked up only when neither an account nor a registration has the number, so naming
    // somebody's number in a profile never takes it over.
    const moving = known ? undefined : accounts.movingTo(spelled, birthDate);
    // An unknown number and a wrong birth date end here alike: with nothing known, undefined
    // differs from any date sent. Both count as a failure and get the same answer.
    if (!moving && known?.birthDate !== birthDate) {
      attempts.count(spelled, ip);
      return { success: false };
    }
    // The code route receives no birth date, so the account found by it must be remembered here
    // under the new number.
    if (moving) moves.set(spelled, moving.id);
    return { success: true, ...codes.send("sign-in", phone, spelled, ip) };
  });

  api.post<{ Body: Body }>("/patient/register", OPEN, ({ body, ip }) => {
    const registration = readRegistration(body, now());
    attempts.check(registration.phone, ip);
    if (accounts.withPhone(registration.phone)) throw new HttpError(409, "already_registered");
    registrations.set(registration.phone, registration);
    // The code goes by the digits as typed, since that is how it is redeemed, while the
    // registration goes by the one spelling. For "33 0612345671" these are 330612345671 and
    // 33612345671.
    const key = digitsOf(text(body, "phone"));
    return { success: true, ...codes.send("sign-in", key, registration.phone, ip) };
  });

  api.post<{ Body: Body }>("/patient/otp", OPEN, ({ body, ip }) => {
    const phone = digitsOf(text(body, "user"));
    const pin = text(body, "pin");
    // A wrong code returns before anything is deleted, so the registration or move is still there
    // for the next try.
    if (!codes.redeem("sign-in", phone, pin, ip)) return { success: false };
    const spelled = spelledPhone(phone);
    attempts.clear(spelled);

    const account = storage.transaction(() => {
      const registration = registrations.get(spelled);
      const moving = accounts.get(moves.get(spelled) ?? "");
      registrations.delete(spelled);
      moves.delete(spelled);
      // Looked up again because an account may have come to this number since the code was
      // ordered. An existing account wins over a registration, and a registration over a move; the
      // waiting entries are gone in each case.
      const known = accounts.withPhone(phone);
      if (known) return known;
      if (registration) return openAccount(backend, registration);
      // Only now does the new number replace the old one. The id stays, so the account keeps its
      // record and settings.
      return moving?.type === "patient" ? accounts.save({ ...moving, phone: spelled }) : undefined;
    });
    if (!account) return { success: false };
    return {
      success: true,
      credentials: { login: account.id, ticket: sessions.issueTicket(account.id) },
      user: profileOf(account),
      accessToken: sessions.open(account.id),
    };
  });

  const accountOf = (body: Body): Account | undefined => {
    // A ticket decides alone; e-mail and password are read only when none is sent. Reading it uses
    // it up.
    if (body?.ticket !== undefined) return accounts.get(sessions.redeemTicket(text(body, "ticket")) ?? "");
    const account = accounts.withEmail(text(body, "login"));
    const isRight = account?.passwordHash && matchesSecret(text(body, "password"), account.passwordHash);
    return isRight ? account : undefined;
  };

  api.post<{ Body: Body }>("/auth/login", OPEN, ({ body, ip }) => {
    const login = text(body, "login");
    attempts.check(login, ip);
    const account = accountOf(body);
    if (!account) {
      attempts.count(login, ip);
      throw new HttpError(401, "invalid_credentials");
    }
    // The code is itself a new ticket, so it works once and expires after ten minutes.
    return { login: account.id, code: sessions.issueTicket(account.id) };
  });

  api.post<{ Params: { code: string } }>("/auth/login/:code", OPEN, ({ params: { code } }) => {
    const accountId = sessions.redeemTicket(code);
    if (!accountId) throw new HttpError(401, "invalid_code");
    return { access_token: sessions.open(accountId) };
  });
};
