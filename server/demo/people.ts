/*
 * Holds the people who can sign in to the demo, and turns them into accounts and patient records.
 * Patients come from one table that feeds both patientAccount() and writePatients(), so that an
 * account and its own record agree on name, birth date and phone. Staff accounts are built
 * separately and point to practitioners and roles that doctors.ts creates. Accounts are returned
 * for the caller to save, while patient records are written straight to the storage.
 */
import type { Patient } from "fhir/r4";
import { USERS } from "#/seed/users";
import { hashSecret } from "../auth/secrets";
import { personExtensions } from "../auth/signIn";
import type { Dependent, PatientAccount, StaffAccount } from "../clinic/accounts";
import { PIN_LENGTH } from "../clinic/tenants";
import { DAY } from "../dates";
import type { ResourceOf, Storage } from "../storage";
import { concept, reference } from "./coded";

interface Person {
  /**
   * Digits with the country code but no plus sign. The account keeps it like this; writePatients()
   * adds the plus for the record.
   */
  phone: string;
  birthDate: string;
  firstName: string;
  lastName: string;
  gender: "female" | "male";
}

interface DemoPatient extends Person {
  /** What the account is there to show. */
  shows: string;
  /**
   * Days since consent was given, counted back from the time of seeding: 1 means yesterday, 90
   * means ninety days ago.
   */
  consentAge: number;
  pin?: string;
  /**
   * The person's own record must come first, because writePatients() takes the id of that record
   * from the first entry.
   */
  dependents: Dependent[];
}

/**
 * Marks the record as the account holder's own; other() marks one that belongs to somebody else.
 * Both start as active, and a closed record gets its accessStatus on top.
 */
const own = (patientId: string): Dependent => ({ patientId, active: true, self: true });
const other = (patientId: string): Dependent => ({ patientId, active: true, self: false });

/**
 * The fallback is cut to PIN_LENGTH, while a value from the environment is used as it is.
 */
const DEMO_PIN = process.env.DEMO_PIN || "2468101214".slice(0, PIN_LENGTH);
export const DEMO_PASSWORD = process.env.DEMO_PASSWORD || "demo-password";
export const DEMO_STAFF = { doctor: "doctor@example.com", administrator: "admin@example.com" };

/**
 * Used twice: in the description of the account that shows closed records, and as the phone of the
 * relative's record in writePatients(). The two have to agree for the description to hold.
 */
const DEPENDENT_PHONE = "237612345613";

/**
 * The keys are the account ids. Records 002 to 004 are listed as dependents of the first account,
 * but writePatients() doesn't write them.
 */
export const DEMO_PATIENTS: Record<string, DemoPatient> = {
  "user-021": {
    shows: "a full record and three children",
    phone: "237612345678",
    birthDate: "1988-12-12",
    firstName: "Clarisse",
    lastName: "ESSOMBA",
    gender: "female",
    consentAge: 1,
    dependents: [own("patient-001"), other("patient-002"), other("patient-003"), other("patient-004")],
  },
  "user-101": {
    shows: "consent that is due again",
    phone: "237612345601",
    birthDate: "1990-01-01",
    firstName: "Arnaud",
    lastName: "BIKOKO",
    gender: "male",
    consentAge: 90,
    dependents: [own("patient-101")],
  },
  "user-102": {
    shows: `a PIN lock (${DEMO_PIN})`,
    phone: "237612345602",
    birthDate: "1990-02-02",
    firstName: "Estelle",
    lastName: "NGONO",
    gender: "female",
    consentAge: 1,
    pin: DEMO_PIN,
    dependents: [own("patient-102")],
  },
  "user-103": {
    shows: `dependents whose records are closed: the mother's opens with a code to +${DEPENDENT_PHONE}`,
    phone: "237612345603",
    birthDate: "1990-03-03",
    firstName: "Junior",
    lastName: "TALLA",
    gender: "male",
    consentAge: 1,
    dependents: [
      own("patient-103"),
      { ...other("patient-113"), accessStatus: "pending" },
      { ...other("patient-114"), accessStatus: "refused" },
    ],
  },
  "user-104": {
    shows: "unread notifications",
    phone: "237612345604",
    birthDate: "1990-04-04",
    firstName: "Mireille",
    lastName: "ABENA",
    gender: "female",
    consentAge: 1,
    dependents: [own("patient-104")],
  },
};

/**
 * The account of one entry of DEMO_PATIENTS. A PIN is kept as a hash, and without one the pinHash
 * field is absent. The consent date is computed from now: with a consentAge of 90 it lies 90 × DAY
 * before it.
 */
export function patientAccount(id: string, person: DemoPatient, now: number): PatientAccount {
  const { phone, birthDate, firstName, lastName, consentAge, pin, dependents } = person;
  return {
    type: "patient",
    id,
    tenantId: "tenant-patient",
    phone,
    birthDate,
    dependents,
    ...(pin && { pinHash: hashSecret(pin) }),
    profile: {
      firstName,
      lastName,
      extension: personExtensions(person, new Date(now - consentAge * DAY).toISOString()),
    },
  };
}

/** A doctor, and the administrator of the facility. */
export function staffAccounts(): StaffAccount[] {
  // The password is hashed once, so both accounts carry the same hash.
  const common = { type: "ehr" as const, tenantId: "tenant-ehr", passwordHash: hashSecret(DEMO_PASSWORD) };
  const { doctor, administrator } = DEMO_STAFF;
  // The numbers must match doctors.ts: practitioner 004 holds role 004, and practitioner 001 holds
  // role 001. The features are taken from the seed users of the same ids, or are empty if those
  // list none.
  return [
    {
      ...common,
      id: "user-004",
      email: doctor,
      roles: ["Doctor"],
      features: USERS["user-004"].features ?? [],
      role: "PractitionerRole/practitionerrole-004",
      practitioner: "Practitioner/practitioner-004",
      profile: { firstName: "Solange", lastName: "MBALLA", email: doctor },
    },
    {
      ...common,
      id: "user-001",
      email: administrator,
      roles: ["Admin"],
      features: USERS["user-001"].features ?? [],
      role: "PractitionerRole/practitionerrole-001",
      practitioner: "Practitioner/practitioner-001",
      profile: { firstName: "Emmanuelle", lastName: "ATANGANA", email: administrator },
    },
  ];
}

/** What a record says of its owner beside the name. */
const personalDetails = (): Partial<Patient> => ({
  identifier: [{ value: "20250101-001" }],
  maritalStatus: concept("M", "Married", "http://terminology.hl7.org/CodeSystem/v3-MaritalStatus"),
  generalPractitioner: [reference("PractitionerRole/practitionerrole-004")],
  communication: [
    { language: concept("fr", "French", "urn:ietf:bcp:47"), preferred: true },
    { language: concept("ewo", "Ewondo", "urn:ietf:bcp:47") },
  ],
  address: [
    {
      type: "physical",
      use: "home",
      line: ["14, rue des Manguiers"],
      district: "Bastos",
      city: "Yaoundé",
      state: "Centre",
      country: "CM",
    },
  ],
  contact: [
    {
      relationship: [concept("HUSB", "Husband")],
      name: { family: "ESSOMBA", given: ["Patrick"] },
      telecom: [{ system: "phone", value: "+237612345699" }],
    },
  ],
});

/**
 * The same two patients get the full history in seedStorage(). The details are built anew for
 * each, so the records share no objects.
 */
const RECORDS_WITH_DETAILS = ["patient-001", "patient-104"];

/** The own record of every account, and the closed ones of relatives. */
export function writePatients(storage: Storage) {
  // The phone is optional here, unlike in Person, since one of the closed records has none; its
  // telecom is then left out.
  const write = (
    id: string,
    { firstName, lastName, birthDate, gender, phone }: Omit<Person, "phone"> & { phone?: string },
  ) => {
    const patient: ResourceOf<"Patient"> = {
      resourceType: "Patient",
      id,
      active: true,
      name: [{ use: "official", family: lastName, given: [firstName] }],
      birthDate,
      gender,
      ...(phone && { telecom: [{ system: "phone", value: `+${phone}`, use: "mobile" }] }),
      ...(RECORDS_WITH_DETAILS.includes(id) && personalDetails()),
    };
    storage.write(patient);
  };
  // Passing the whole person is fine, as write() picks the fields it needs and the PIN and consent
  // never reach the record.
  for (const person of Object.values(DEMO_PATIENTS)) write(person.dependents[0].patientId, person);
  // The two relatives have no account, so what they have in common is given here.
  const parent = { lastName: "TALLA", birthDate: "1962-05-05" };
  write("patient-113", { ...parent, firstName: "Odette", gender: "female", phone: DEPENDENT_PHONE });
  write("patient-114", { ...parent, firstName: "Samuel", gender: "male" });
}
