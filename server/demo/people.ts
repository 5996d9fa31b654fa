import type { HumanName } from "fhir/r4";
import { hashSecret } from "../auth/secrets";
import { personExtensions } from "../auth/signIn";
import type { Dependent, PatientAccount, StaffAccount } from "../clinic/accounts";
import { DAY } from "../dates";
import type { ResourceOf, Storage } from "../storage";

interface DemoPatient {
  /** What the account is there to show. */
  shows: string;
  phone: string;
  birthDate: string;
  firstName: string;
  lastName: string;
  gender: "female" | "male";
  consentAge: number;
  pin?: string;
  dependents: Dependent[];
}

const own = (patientId: string): Dependent => ({ patientId, active: true, self: true });
const other = (patientId: string): Dependent => ({ patientId, active: true, self: false });

export const DEMO_PIN = process.env.DEMO_PIN || "246810";
export const DEMO_STAFF = {
  email: "doctor@example.com",
  password: process.env.DEMO_PASSWORD || "demo-password",
};

const DEPENDENT_PHONE = "237612345613";

export const DEMO_PATIENTS: Record<string, DemoPatient> = {
  "user-021": {
    shows: "a full record and two dependents",
    phone: "237612345678",
    birthDate: "1988-12-12",
    firstName: "Clarisse",
    lastName: "ESSOMBA",
    gender: "female",
    consentAge: 1,
    dependents: [own("patient-001"), other("patient-002"), other("patient-003")],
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
    shows: `a dependent whose record is still closed: it opens with a code to +${DEPENDENT_PHONE}`,
    phone: "237612345603",
    birthDate: "1990-03-03",
    firstName: "Junior",
    lastName: "TALLA",
    gender: "male",
    consentAge: 1,
    dependents: [own("patient-103"), { ...other("patient-113"), accessStatus: "pending" }],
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

export const staffAccount = (): StaffAccount => ({
  type: "ehr",
  id: "user-004",
  tenantId: "tenant-ehr",
  email: DEMO_STAFF.email,
  passwordHash: hashSecret(DEMO_STAFF.password),
  roles: ["Doctor"],
  features: ["patients", "appointments", "consultations"],
  role: "PractitionerRole/practitionerrole-004",
  practitioner: "Practitioner/practitioner-004",
  profile: { firstName: "Solange", lastName: "MBALLA", email: DEMO_STAFF.email },
});

/** The records of the accounts that the seed knows nothing of. */
export function writePatients(storage: Storage) {
  const write = (
    id: string,
    name: HumanName,
    birthDate: string,
    gender: "female" | "male",
    phone?: string,
  ) => {
    const patient: ResourceOf<"Patient"> = {
      resourceType: "Patient",
      id,
      active: true,
      name: [name],
      birthDate,
      gender,
      ...(phone && { telecom: [{ system: "phone", value: `+${phone}` }] }),
    };
    storage.write(patient);
  };
  for (const { dependents, firstName, lastName, birthDate, gender, phone } of Object.values(DEMO_PATIENTS)) {
    const [{ patientId }] = dependents;
    if (storage.read("Patient", patientId)) continue;
    write(patientId, { family: lastName, given: [firstName] }, birthDate, gender, phone);
  }
  write("patient-113", { family: "TALLA", given: ["Odette"] }, "1962-05-05", "female", DEPENDENT_PHONE);
}
