import type { Extension } from "fhir/r4";
import { parsePhoneNumberFromString } from "libphonenumber-js";
import { isAdultBirthDate } from "#/fhir/adulthood";
import { getUserPhoneNumber } from "#/fhir/profileExtensions";
import type { UserProfile } from "#/fhir/userProfile";
import { isDate } from "../dates";
import { badRequest } from "../httpError";
import type { Collection, Storage } from "../storage";

/** One record that an account manages. A closed one shows in its list but cannot be opened. */
export interface Dependent {
  patientId: string;
  accessStatus?: "pending" | "refused";
  active: boolean;
  self: boolean;
}

interface CommonAccount {
  id: string;
  tenantId: string;
  /** What the application keeps in the profile; what the server itself decides stands in the other fields. */
  profile: UserProfile;
  passwordHash?: string;
  pinHash?: string;
}

export interface PatientAccount extends CommonAccount {
  type: "patient";
  /** The number that was proven with a code, as digits; the profile's takes its place with the first sign-in. */
  phone: string;
  /** Asked for at sign-in; follows the profile's as long as that is an adult's. */
  birthDate: string;
  dependents: Dependent[];
}

export interface StaffAccount extends CommonAccount {
  type: "ehr";
  email: string;
  roles: string[];
  features: string[];
  role: string;
  practitioner: string;
}

export type Account = PatientAccount | StaffAccount;

export const digitsOf = (phone: string) => phone.replace(/\D/g, "");

/** The digits of a number in its one spelling, without a zero that is dialled at home alone. */
export function spelledPhone(phone: string) {
  const digits = digitsOf(phone);
  const number = parsePhoneNumberFromString(`+${digits}`);
  return number?.isValid() ? digitsOf(number.number) : digits;
}

/** Whether a code can be sent to the number, given as digits with its country's. */
export const isReachable = (phone: string) => parsePhoneNumberFromString(`+${phone}`)?.isValid() ?? false;

/** A patient's own record and the dependents' whose access was granted. */
export const openPatientIds = (account: PatientAccount) =>
  account.dependents.filter(({ accessStatus }) => !accessStatus).map(({ patientId }) => patientId);

export const ownPatientId = (account: PatientAccount) =>
  account.dependents.find(({ self }) => self)?.patientId ?? "";

export class Accounts {
  private readonly accounts: Collection<Account>;

  constructor(storage: Storage) {
    this.accounts = storage.collection("account");
  }

  get(id: string) {
    return this.accounts.get(id);
  }

  save<Saved extends Account>(account: Saved): Saved {
    this.accounts.set(account.id, account);
    return account;
  }

  delete(id: string) {
    this.accounts.delete(id);
  }

  patients() {
    return this.accounts.all().filter((account): account is PatientAccount => account.type === "patient");
  }

  /** Some accounts are older than the one spelling, and a person may have one under each. */
  withPhone(phone: string) {
    const patients = this.patients();
    const spelled = spelledPhone(phone);
    return (
      patients.find((account) => account.phone === digitsOf(phone)) ??
      patients.find((account) => spelledPhone(account.phone) === spelled)
    );
  }

  /** Whose profile names a new number, which no code has proven yet. */
  movingTo(spelled: string, birthDate: string) {
    return this.patients().find(
      (account) =>
        account.birthDate === birthDate &&
        spelledPhone(getUserPhoneNumber(account.profile) ?? "") === spelled &&
        isReachable(spelled),
    );
  }

  withEmail(email: string) {
    return this.accounts
      .all()
      .find((account): account is StaffAccount => account.type === "ehr" && account.email === email);
  }
}

/** Extensions that only the server writes: what a user may reach must not depend on what the user sends. */
const SERVER_OWNED = new Set([
  "tenant-id",
  "patient-dependents",
  "pin-enabled",
  "roles",
  "role",
  "practitioner",
  "features",
  "permissions",
]);

function serverExtensions(account: Account): Extension[] {
  const common: Extension[] = [
    { url: "tenant-id", valueString: account.tenantId },
    { url: "pin-enabled", valueBoolean: account.pinHash !== undefined },
  ];
  if (account.type === "patient") {
    return [
      ...common,
      { url: "roles", valueCode: "Patient" },
      ...account.dependents.map((dependent) => ({
        url: "patient-dependents",
        valueString: JSON.stringify(dependent),
      })),
    ];
  }
  return [
    ...common,
    ...account.roles.map((valueCode) => ({ url: "roles", valueCode })),
    ...account.features.map((valueCode) => ({ url: "features", valueCode })),
    { url: "role", valueReference: { reference: account.role } },
    { url: "practitioner", valueReference: { reference: account.practitioner } },
  ];
}

/** The profile record as the application sees it. */
export const profileOf = (account: Account): UserProfile => ({
  ...account.profile,
  id: account.id,
  extension: [...serverExtensions(account), ...(account.profile.extension ?? [])],
});

export function withProfile<Changed extends Account>(account: Changed, sent: unknown): Changed {
  if (typeof sent !== "object" || sent === null || Array.isArray(sent)) throw badRequest("profile expected");
  const { firstName, lastName, email, extension = [] } = sent as UserProfile;
  const names = [firstName, lastName, email];
  if (names.some((name) => name !== undefined && name !== null && typeof name !== "string"))
    throw badRequest("names must be texts");
  if (!Array.isArray(extension) || extension.some((entry) => typeof entry?.url !== "string"))
    throw badRequest("extension must be a list of extensions");
  const birthDate = extension.find(({ url }) => url === "birth-date")?.valueDate;
  return {
    ...account,
    ...(account.type === "patient" && isDate(birthDate) && isAdultBirthDate(birthDate) && { birthDate }),
    profile: {
      firstName,
      lastName,
      email,
      extension: extension.filter(({ url }) => !SERVER_OWNED.has(url)),
    },
  };
}
