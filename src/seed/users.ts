/*
 * Builds the accounts of a demo user directory and exports them as a record keyed by account id.
 * Hospital accounts go through `staff`, which derives name, email and references from a
 * practitioner number and then lays the given details over them; the insurer's and the patient's
 * accounts are written out in full. Everything is computed once, when the module loads, from the
 * names and role permissions it imports.
 */
import { PERMISSIONS, type PermissionCode, type UserRole } from "#/fhir/roles";
import { emailAddress, humanName, type PersonId } from "./names";

/** One account of the demo user directory. */
export type DemoUser = {
  /**
   * Key of the account in `USERS`, so it must be unique.
   */
  id: string;
  active: boolean;
  country: string;
  firstName: string;
  lastName: string;
  gender: "female" | "male";
  email?: string;
  emailVerified?: boolean;
  phoneNumber?: string;
  phoneNumberVerified?: boolean;
  birthDate?: string;
  roles: UserRole[];
  /**
   * A copy of the role's permissions at load time. The account from `superAdministrator` has no
   * such field, so readers must handle its absence.
   */
  permissions?: PermissionCode[];
  settings: { language: "en" | "fr"; notifications: { sms: boolean; email: boolean } };
  /**
   * Absent for the assistants and the patient, which is not the same as an empty list.
   */
  features?: string[];
  tenantId: "tenant-ehr" | "tenant-insurer" | "tenant-patient";
  roleReference?: string;
  practitionerReference?: string;
  /**
   * Plain strings whose last part is an account id, as in "Reference/user-022". One assistant may
   * serve several doctors: user-025 is named by user-007 and user-008.
   */
  assistantReference?: string[];
  /**
   * The holder's own record is listed too, marked by `self`; in user-021 it has rank 1.
   */
  patientDependents?: { rank: number; active: boolean; self: boolean; patientId: PersonId }[];
  created?: string;
  lastUpdated?: string;
};

const DOCTOR_FEATURES = ["patients", "appointments", "consultations", "reporting-analytics", "staff"];

/**
 * Takes two booleans in a row, so mind the order: SMS first, then email. `settings("fr", true,
 * false)` means SMS only.
 */
const settings = (language: "en" | "fr", sms: boolean, email: boolean): DemoUser["settings"] => ({
  language,
  notifications: { sms, email },
});

/**
 * Copies the list so that changing one account can't alter `PERMISSIONS` or another account. A
 * role without an entry gets an empty list.
 */
const permissionsOf = (role: UserRole) => [...(PERMISSIONS[role] ?? [])];

/**
 * `gender` is required because `staff` has no default for it; any other field given here replaces
 * the derived one.
 */
type Details = Partial<DemoUser> & Pick<DemoUser, "gender">;

/** A member of the hospital's staff, named after the practitioner unless the details say otherwise. */
function staff(
  number: string,
  role: UserRole,
  practitioner: string,
  roleId: string,
  details: Details,
): DemoUser {
  // The cast silences the compiler, so a number that belongs to no known person isn't caught at
  // this point. Check it against the names when adding an account.
  const person = `practitioner-${practitioner}` as PersonId;
  // Both parts are optional in the name, so the defaults turn a missing one into an empty string.
  // Several given names are joined with spaces.
  const { given = [], family = "" } = humanName(person);
  return {
    id: `user-${number}`,
    active: true,
    country: "CM",
    firstName: given.join(" "),
    lastName: family,
    email: emailAddress(person),
    emailVerified: true,
    roles: [role],
    permissions: permissionsOf(role),
    settings: settings("en", false, true),
    tenantId: "tenant-ehr",
    roleReference: `PractitionerRole/practitionerrole-${roleId}`,
    practitionerReference: `Practitioner/${person}`,
    ...details,
  };
}

/**
 * `features` stands before the spread, so details may replace the usual list. The copy keeps the
 * doctors from sharing one array.
 */
function doctor(number: string, practitioner: string, roleId: string, details: Details): DemoUser {
  return staff(number, "Doctor", practitioner, roleId, { features: [...DOCTOR_FEATURES], ...details });
}

function superAdministrator(): DemoUser {
  // Pulls `permissions` out so that the key is missing from `account` altogether, rather than
  // present and undefined. `staff` always sets it, so it has to be removed afterwards.
  const { permissions: _, ...account } = staff("026", "Admin", "713", "713", {
    gender: "male",
    phoneNumber: "237 660002600",
    phoneNumberVerified: true,
    birthDate: "1985-02-11",
    settings: settings("fr", true, false),
    features: [
      "patients",
      "appointments",
      "consultations",
      "pharmacy",
      "laboratory",
      "imaging",
      "optician",
      "billing",
      "claims",
      "reporting-analytics",
      "staff",
      "administration",
    ],
    created: "2025-03-24",
    lastUpdated: "2025-03-24",
  });
  return account;
}

const ACCOUNTS: DemoUser[] = [
  staff("001", "Admin", "001", "001", {
    gender: "female",
    firstName: "Emmanuelle",
    features: ["patients", "reporting-analytics", "staff", "administration"],
  }),
  staff("002", "Cashier", "002", "002", {
    gender: "male",
    features: ["patients", "billing", "reporting-analytics", "staff"],
  }),
  staff("003", "Receptionist", "003", "003", {
    gender: "male",
    features: ["patients", "appointments", "reporting-analytics", "staff"],
  }),
  doctor("004", "004", "004", { gender: "female", assistantReference: ["Reference/user-022"] }),
  doctor("005", "005", "005", { gender: "female" }),
  doctor("006", "006", "006", { gender: "female", assistantReference: ["Reference/user-023"] }),
  doctor("007", "007", "100", { gender: "male", assistantReference: ["Reference/user-025"] }),
  doctor("008", "008", "008", { gender: "male", assistantReference: ["Reference/user-025"] }),
  doctor("009", "100", "024", { gender: "female" }),
  doctor("010", "101", "025", { gender: "female" }),
  doctor("011", "102", "026", { gender: "male", firstName: "Patrick" }),
  doctor("012", "013", "020", { gender: "male" }),
  doctor("013", "014", "017", { gender: "female" }),
  doctor("014", "015", "011", { gender: "female" }),
  doctor("015", "016", "023", { gender: "male", firstName: "Roger" }),
  doctor("016", "017", "101", { gender: "female" }),
  doctor("017", "018", "019", { gender: "male" }),
  doctor("018", "019", "015", { gender: "male", firstName: "Laurent" }),
  doctor("019", "020", "016", { gender: "male" }),
  {
    id: "user-020",
    active: true,
    country: "CM",
    firstName: "Martial",
    lastName: "BIYONG",
    gender: "male",
    email: "martial.biyong@example.com",
    phoneNumber: "237 660002000",
    birthDate: "1979-07-23",
    roles: ["Admin"],
    permissions: permissionsOf("Admin"),
    settings: settings("en", true, false),
    features: [
      "policies",
      "agreements",
      "claims",
      "network",
      "reporting-analytics",
      "staff",
      "administration",
    ],
    tenantId: "tenant-insurer",
  },
  {
    id: "user-021",
    active: true,
    country: "CM",
    firstName: "Clarisse",
    lastName: "ESSOMBA",
    gender: "female",
    phoneNumber: "237 660002100",
    birthDate: "1988-12-12",
    roles: ["Patient"],
    permissions: permissionsOf("Patient"),
    settings: settings("en", true, false),
    tenantId: "tenant-patient",
    patientDependents: [
      { rank: 1, active: true, self: true, patientId: "patient-001" },
      { rank: 2, active: true, self: false, patientId: "patient-002" },
      { rank: 3, active: true, self: false, patientId: "patient-003" },
    ],
  },
  staff("022", "Assistant", "030", "030", {
    gender: "female",
    phoneNumber: "237 660002200",
    phoneNumberVerified: true,
    birthDate: "1994-04-17",
    settings: settings("fr", true, true),
    created: "2024-06-10",
    lastUpdated: "2025-02-18",
  }),
  staff("023", "Assistant", "031", "031", {
    gender: "male",
    phoneNumber: "237 660002300",
    phoneNumberVerified: true,
    birthDate: "1996-09-02",
    settings: settings("fr", false, true),
    created: "2023-12-01",
    lastUpdated: "2025-02-18",
  }),
  staff("024", "Assistant", "033", "033", {
    gender: "male",
    lastName: "Moukoko",
    emailVerified: false,
    phoneNumber: "237 660002400",
    phoneNumberVerified: true,
    birthDate: "1990-01-30",
    created: "2024-05-20",
    lastUpdated: "2025-02-18",
  }),
  staff("025", "Assistant", "032", "032", {
    gender: "female",
    emailVerified: false,
    phoneNumber: "237 660002500",
    phoneNumberVerified: false,
    birthDate: "1993-11-08",
    settings: settings("fr", true, false),
    created: "2024-08-15",
    lastUpdated: "2025-02-18",
  }),
  superAdministrator(),
];

/**
 * If two accounts had the same id, the later one would silently replace the earlier. An unknown id
 * gives undefined at run time.
 */
export const USERS: Record<string, DemoUser> = Object.fromEntries(
  ACCOUNTS.map((account) => [account.id, account]),
);
