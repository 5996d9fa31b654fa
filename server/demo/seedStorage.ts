/*
 * Puts the whole demo together in a storage: the network of facilities, staff and services, the
 * patients with their histories, and the accounts. The builders in the other files mostly return
 * plain data, and this code decides where it goes: FHIR resources through storage.write(), the
 * rest into collections of their own. A flag in the state collection makes the seeding happen
 * once, whereas the doctors' free times are topped up on every call.
 */
import { PLAN_DEFINITIONS } from "#/seed/planDefinitions";
import { QUESTIONNAIRES } from "#/seed/questionnaires";
import { accessRequestsIn } from "../clinic/accessRequests";
import type { Accounts } from "../clinic/accounts";
import { intakesIn } from "../patient/intakes";
import { claimFilesIn, fileKey } from "../patient/reimbursements";
import { reviewsIn } from "../patient/reviews";
import type { Storage, StoredResource } from "../storage";
import { daysFrom } from "./days";
import { bills } from "./family/bills";
import { childRecords } from "./family/children";
import { claims } from "./family/claims";
import { checkUpName, checkUps, malariaVisit, otherVisits } from "./family/consultations";
import { lifelongHistory } from "./family/history";
import { type Owner, ownerOf } from "./family/owner";
import { tests } from "./family/tests";
import { treatments } from "./family/treatments";
import { coverage, visits } from "./family/visits";
import { messages } from "./messages";
import { doctors } from "./network/doctors";
import { facilities } from "./network/facilities";
import { services } from "./network/services";
import { DEMO_PATIENTS, patientAccount, staffAccounts, writePatients } from "./people";
import { reviews } from "./reviews";
import { openSchedules } from "./schedules";

/**
 * The first coverage runs from -300 to 430 and so includes today; the second ended at -190 and is
 * flagged as over.
 */
const fullRecord = (owner: Owner): StoredResource[] => [
  coverage(owner, { name: "coverage-001", number: "SAH-2024-00187", insurer: "027", from: -300, to: 430 }),
  coverage(owner, {
    name: "coverage-002",
    number: "NKS-2022-04410",
    insurer: "028",
    from: -900,
    to: -190,
    isOver: true,
  }),
  ...lifelongHistory(owner),
  ...malariaVisit(owner),
  ...otherVisits(owner),
  ...checkUps(owner),
  ...tests(owner),
  ...treatments(owner),
  ...visits(owner),
  ...bills(owner),
];

/** None near the edge of the week that is counted: the count would change during the day. */
const DAYS_WITH_INTAKE = [-1, -2, -3, -5, -6, -8];

/**
 * Stores one patient's history. Claim files, intakes and the review aren't written as resources
 * but set in their own collections, each under a key that its readers must build the same way.
 */
function writeHistory(storage: Storage, owner: Owner) {
  for (const resource of fullRecord(owner)) storage.write(resource);
  // Each claim has a single file, stored under the claim's id and index 0.
  for (const { claim, file } of claims(owner)) {
    storage.write(claim);
    claimFilesIn(storage).set(fileKey(claim.id, 0), file);
  }
  for (const day of DAYS_WITH_INTAKE) {
    // The day brings its own minus sign, so day -1 gives the name intake-1.
    const id = owner.id(`intake${day}`);
    const effectiveDateTime = owner.days.at(day, "07:15");
    intakesIn(storage).set(id, { id, effectiveDateTime, treatmentId: owner.id("medicationrequest-001") });
  }
  // Stored under the encounter, not under its own id, and tied to the first check-up by
  // checkUpName(0).
  const id = owner.id("review-own");
  const encounterId = owner.id(checkUpName(0));
  reviewsIn(storage).set(encounterId, {
    id,
    encounterId,
    practitionerId: "practitioner-004",
    date: owner.days.at(-30, "20:00"),
    rating: 5,
    comment: "Je me sens bien suivie.",
  });
}

/** Fills an empty storage with the demo network, whose days are counted from now. */
export function seedStorage(storage: Storage, accounts: Accounts, now: number) {
  // The flag is read and set in the same transaction as the data it stands for.
  const state = storage.collection<string>("state");
  storage.transaction(() => {
    if (!state.get("seeded")) {
      const days = daysFrom(now);
      const network = [...facilities(), ...doctors(), ...services(), ...PLAN_DEFINITIONS, ...QUESTIONNAIRES];
      for (const resource of network) storage.write(resource as StoredResource);
      writePatients(storage);

      const clarisse = ownerOf("patient-001", days);
      // Her doctor can't receive both at once.
      const mireille = ownerOf("patient-104", daysFrom(now, 60), "-patient-104");
      // The first patient's messages are read and the second's unread, which is what the account
      // of patient-104 is there to show.
      for (const owner of [clarisse, mireille]) {
        writeHistory(storage, owner);
        for (const message of messages(owner, now, owner === clarisse)) storage.write(message);
      }
      for (const resource of childRecords(days)) storage.write(resource);
      for (const review of reviews(days)) reviewsIn(storage).set(review.encounterId, review);

      // The id is the one that the message about a sharing request in messages.ts refers to.
      const accessRequest = { id: "request-1", patientId: "patient-001", tenantId: "organization-200" };
      accessRequestsIn(storage).set(accessRequest.id, accessRequest);
      for (const [id, person] of Object.entries(DEMO_PATIENTS))
        accounts.save(patientAccount(id, person, now));
      for (const account of staffAccounts()) accounts.save(account);
      // Later calls find this value and skip the block above, so the history keeps the dates of
      // the first seeding.
      state.set("seeded", new Date(now).toISOString());
    }
    // Outside the condition on purpose: a storage seeded days ago still needs free times for the
    // coming days, and slots that already exist are skipped.
    openSchedules(storage, now);
  });
}
