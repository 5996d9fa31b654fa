/*
 * Serves the records that a patient's account lists as dependents: searching them, opening one,
 * reading a single entry, changing, adding and removing. Routes that open or change a record by
 * its id call checkOpen from ownRecords before they touch storage, while adding and removing work
 * on the account returned by patientCaller. A record is a Patient resource in storage, and the
 * account's dependents list decides whose list it appears in. Adding therefore writes both in one
 * transaction, and deleting changes the account alone.
 */
import { randomUUID } from "node:crypto";
import { isDeepStrictEqual } from "node:util";
import type { Patient } from "fhir/r4";
import { isAdultBirthDate } from "#/fhir/adulthood";
import { normalizeSearch } from "#/fhir/normalizeSearch";
import type { Routes } from "../backend";
import { ownPatientId, profileOf } from "../clinic/accounts";
import { dateOf, isDate } from "../dates";
import { patientIdsOf } from "../fhir/access";
import { readResource } from "../fhir/readResource";
import { idOf } from "../fhir/references";
import { forbidden, HttpError, notFound } from "../httpError";
import type { ResourceOf } from "../storage";
import { addOwnReads } from "./ownReads";
import { ownRecords, patientCaller } from "./ownRecords";
import { recordDataOf, repeatedParties } from "./recordData";

const PAGE = 100;

/** Path segment of one entry in a record → its type. */
const SECTIONS = {
  consultations: "Encounter",
  coverages: "Coverage",
  "medication-requests": "MedicationRequest",
  tests: "ServiceRequest",
  "vision-prescriptions": "VisionPrescription",
} as const;

/**
 * Gender and practitioner may each hold several values parted by commas, and one match among them
 * is enough.
 */
interface RecordFilters {
  search?: string;
  gender?: string;
  practitioner?: string;
  birthdateStart?: string;
  birthdateEnd?: string;
}

/**
 * A patient must pass every filter that is given. Search words are looked up one by one in the
 * joined names and identifiers, so they match in any order and inside longer words. Dates are
 * compared as text. A missing birth date counts as empty text, which fails any given start but
 * passes when there is only an end.
 */
function passes(patient: Patient, filters: RecordFilters, practitioners: string[]) {
  const { search = "", gender, practitioner, birthdateStart = "", birthdateEnd } = filters;
  const { name = [], identifier = [], birthDate = "" } = patient;
  const words = [
    ...name.flatMap(({ given = [], family = "" }) => [...given, family]),
    ...identifier.map(({ value = "" }) => value),
  ];
  const searched = normalizeSearch(words.join(" "));
  return (
    normalizeSearch(search)
      .split(/\s+/)
      .every((word) => searched.includes(word)) &&
    (!gender || gender.split(",").includes(patient.gender ?? "")) &&
    (!practitioner || practitioner.split(",").some((id) => practitioners.includes(id))) &&
    birthDate >= birthdateStart &&
    (!birthdateEnd || birthDate <= birthdateEnd)
  );
}

/** What other systems have stored, as a year of birth alone, doesn't stand in the way of other changes. */
function checkChanges({ name, birthDate }: Patient, today: string, stored?: Patient) {
  // One family name, one given name or a plain text is enough to count as named. Without any of
  // these, the name passes only if it equals the stored one.
  const isNamed = name?.some(({ family, given, text }) => family || given?.length || text);
  if (!isNamed && !isDeepStrictEqual(name, stored?.name)) throw new HttpError(422, "name_required");
  // Leaving the birth date out is valid. A given one may be today at the latest, and
  // year-month-day texts sort in the order of their dates.
  const isValid = birthDate === undefined || (isDate(birthDate) && birthDate <= today);
  if (!isValid && birthDate !== stored?.birthDate) throw new HttpError(422, "invalid_birth_date");
}

export const recordRoutes: Routes = (api, backend) => {
  const { storage, accounts, now } = backend;

  const recordOf = (patientId: string) => {
    const patient = storage.read("Patient", patientId);
    if (!patient) throw notFound();
    return { patient, data: recordDataOf(storage, patientId) };
  };

  // A general practitioner may be referenced through a role or directly. Where a role with that id
  // is stored, its practitioner's id is taken, otherwise the id of the reference itself, so the
  // filter compares practitioner ids in both cases.
  const practitionersOf = ({ generalPractitioner = [] }: Patient) =>
    generalPractitioner.map(({ reference = "" }) => {
      const role = storage.read("PractitionerRole", idOf(reference));
      return idOf(role?.practitioner?.reference ?? reference);
    });

  api.get<{ Querystring: RecordFilters }>("/patient/records", (request) => {
    const { account, mayOpen } = ownRecords(backend, request);
    // Dependents without a stored Patient drop out. Closed records are cut down to their cover
    // before the filters run, so a search can't reveal their identifiers or practitioners by
    // matching on them.
    const matching = account.dependents
      .flatMap(({ patientId }) => storage.read("Patient", patientId) ?? [])
      .map((patient): Patient => (mayOpen(patient.id) ? patient : coverOf(patient)))
      .filter((patient) => passes(patient, request.query, practitionersOf(patient)));
    // The total counts the matches before the cut: 230 matches give 100 rows, a total of 230 and
    // overflow true, while exactly 100 give overflow false.
    return { data: matching.slice(0, PAGE), total: matching.length, overflow: matching.length > PAGE };
  });

  api.get("/patient/records/me", (request) => {
    const { account, answer } = ownRecords(backend, request);
    const record = recordOf(ownPatientId(account));
    return answer(record, repeatedParties(record.data));
  });

  api.get<{ Params: { id: string } }>("/patient/records/:id", (request) => {
    const { checkOpen, answer } = ownRecords(backend, request);
    checkOpen(request.params.id);
    const record = recordOf(request.params.id);
    return answer(record, repeatedParties(record.data));
  });

  api.get<{ Params: { id: string; section: string; item: string } }>(
    "/patient/records/:id/:section/:item",
    (request) => {
      const { id, section, item } = request.params;
      const { checkOpen, read, answer } = ownRecords(backend, request);
      checkOpen(id);
      // Looks at own keys only, so a path segment such as "constructor" isn't taken for a section
      // through the object's prototype.
      if (!Object.hasOwn(SECTIONS, section)) throw notFound();
      const entry = read(SECTIONS[section as keyof typeof SECTIONS], item);
      // The caller may read other records as well, but not under this one's address.
      if (!patientIdsOf(entry).includes(id)) throw notFound();
      return answer(entry);
    },
  );

  api.put("/patient/records", (request) => {
    const patient = readResource("Patient", request.body);
    const { checkOpen, answer } = ownRecords(backend, request);
    const { id = "" } = patient;
    checkOpen(id);
    // The stored patient is passed along so that old values sent back unchanged are let through.
    // The write below replaces the whole resource, so a field missing from the body is gone
    // afterwards.
    checkChanges(patient, dateOf(now()), storage.read("Patient", id));
    return answer(storage.write({ ...patient, id }));
  });

  api.post("/patient/records", (request) => {
    const account = patientCaller(request);
    const patient = readResource("Patient", request.body);
    checkChanges(patient, dateOf(now()));
    // The new id and the active flag come after the spread and so win over whatever the body holds
    // for them.
    const record: ResourceOf<"Patient"> = { ...patient, id: randomUUID(), active: true };
    // Sent again after its answer was lost: one person has one record.
    const known = account.dependents
      .flatMap(({ patientId, self }) => (!self && storage.read("Patient", patientId)) || [])
      .find((other) => isSamePerson(other, patient));
    // Answers in the same shape as a fresh addition but writes nothing. The account's own record
    // is left out of the comparison above.
    if (known) return { record: known, user: profileOf(account) };
    // Whoever leaves the age out may speak of an adult.
    const isClosed = !record.birthDate || isAdultBirthDate(record.birthDate, new Date(now()));
    // An adult, or a person without a birth date, starts as pending. For a child, spreading false
    // adds nothing, so the entry has no accessStatus at all.
    const dependent = {
      patientId: record.id,
      ...(isClosed && { accessStatus: "pending" as const }),
      active: true,
      self: false,
    };
    // Both writes succeed or neither does. Otherwise a record could exist that this account
    // doesn't list, or the list could name a record that isn't there.
    return storage.transaction(() => {
      storage.write(record);
      const changed = accounts.save({ ...account, dependents: [...account.dependents, dependent] });
      return { record, user: profileOf(changed) };
    });
  });

  addOwnReads(api, backend, "/patient/consultations", {
    type: "Encounter",
    date: ({ period }) => period?.start,
  });

  // Facilities keep what they wrote: the record only leaves the user's list.
  api.delete<{ Params: { id: string } }>("/patient/records/:id", (request) => {
    const account = patientCaller(request);
    const dependent = account.dependents.find(({ patientId }) => patientId === request.params.id);
    if (!dependent) throw notFound();
    // The account's own record can't be taken off its list.
    if (dependent.self) throw forbidden();
    const dependents = account.dependents.filter((other) => other !== dependent);
    return { user: profileOf(accounts.save({ ...account, dependents })) };
  });
};

/**
 * Compares strictly, so the same names in another order make another person, while a field missing
 * on both sides counts as equal. The handlers above may use this constant because they run only
 * after the module has loaded.
 */
const isSamePerson = (one: Patient, other: Patient) =>
  (["name", "gender", "birthDate", "telecom"] as const).every((field) =>
    isDeepStrictEqual(one[field], other[field]),
  );

/** What is shown of a record that is still closed: whom it belongs to. */
const coverOf = ({ resourceType, id, name, gender, birthDate }: ResourceOf<"Patient">) => ({
  resourceType,
  id,
  name,
  gender,
  birthDate,
});
