/*
 * Supplies the operations that a record's page hands to MedicalRecord: reading an entry, saving,
 * and reviewing a consultation. A save goes to a service of the client, and its stored answer is
 * merged into the record that the query holds at that time. Reviews leave the record untouched and
 * report their own outcome to the user.
 */
import type { Coverage, Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { useLatest } from "#/components/foundation/useLatest";
import type { Review } from "#/components/inputs/ReviewInput";
import { useClient } from "#/core/ClientProvider";
import type { QueryState } from "#/core/hooks/useQuery";
import { showDone, showFailed } from "#/core/showOutcome";
import type { Order } from "#/fhir/orderWorkflow";
import type { PatientRecord, PatientRecordData } from "#/fhir/patientRecord";
import { fetch } from "#/services/fetch";
import { recordsService } from "#/services/recordsService";
import { reviewsService } from "#/services/reviewsService";
import { entryPathOf, type RecordEntry } from "./recordSections";

/**
 * Builds new objects and lists instead of changing the old ones; a record without coverages gets a
 * list of one.
 */
const withCoverage = (data: PatientRecordData, coverage: Coverage): PatientRecordData => ({
  ...data,
  coverages: [...(data.coverages ?? []), coverage],
});

/**
 * Puts a stored order in the place of its earlier version, in whichever list holds it. An order
 * found in none is not added, and an absent list becomes an empty one.
 */
function withOrder(data: PatientRecordData, order: Order): PatientRecordData {
  // Ids are unique only within a resource type, so both are compared: a ServiceRequest "7" leaves
  // a MedicationRequest "7" alone.
  const replaced = <T extends Order>(orders: T[] = []) =>
    orders.map((each) =>
      each.id === order.id && each.resourceType === order.resourceType ? (order as T) : each,
    );
  return {
    ...data,
    labRequests: replaced(data.labRequests),
    imaging: replaced(data.imaging),
    medicationRequests: replaced(data.medicationRequests),
    visionPrescriptions: replaced(data.visionPrescriptions),
  };
}

/** What a record's page reads and stores for it. The page shows what a save answered. */
export function useRecordHost(recordId: string, record: QueryState<PatientRecord>) {
  const { t } = useTranslation();
  const client = useClient();
  // Two saves can be under way at once; each changes the record as it then stands.
  const latest = useLatest(record.data);

  // Merges a change into the newest record, not the one from when the save began. If a test and
  // the demographics are saved together, the second answer thus keeps what the first one changed.
  // Without a record nothing is set.
  const showing = (change: (shown: PatientRecord) => Partial<PatientRecord>) => {
    if (latest.current) record.setData({ ...latest.current, ...change(latest.current) });
  };
  // Takes the service's update first and gives back a save for one order, so tests and treatments
  // share the same handling. The fetch here is the app's own, not the global one.
  const saveOrder =
    <T extends Order>(update: (order: T) => Promise<T>) =>
    (order: T) =>
      fetch(
        () => update(order),
        (saved) => showing(({ data }) => ({ data: withOrder(data, saved) })),
      );

  // Answers with the stored review, or with false after a failure, on which the form keeps what
  // was written.
  async function addReview(encounterId: string, review: Review) {
    try {
      const stored = await reviewsService.create(client)({ encounterId, ...review });
      showDone(stored, t("ui.review_input.success"));
      return stored;
    } catch (error) {
      // A repeated review gets its own message, since sending it again can't help.
      const isRepeated = (error as { code?: string }).code === "already_reviewed";
      showFailed(t(isRepeated ? "ui.review_input.already" : "unexpected_error"));
      return false;
    }
  }

  return {
    /** Entries come whole with their record, so one that can't be read anew is no failure for the user. */
    onRead: async <Entry extends RecordEntry | Coverage>(entry: Entry) => {
      // Gives undefined for a type without a path, or an entry without an id; openResolved then
      // leaves the entry as it was listed.
      const path = entryPathOf(entry);
      if (!path || !entry.id) return undefined;
      return recordsService.readEntry(client)<Entry>(recordId, path, entry.id);
    },
    // Only the patient is replaced; the lists of the record stay as they are.
    onSaveDemographics: (patient: Patient, before: Patient) =>
      fetch(
        () => recordsService.update(client)(patient, before),
        (saved) => showing(() => ({ patient: saved })),
      ),
    onSaveCoverage: (coverage: Coverage) =>
      fetch(
        () => recordsService.createCoverage(client)(coverage),
        (stored) => showing(({ data }) => ({ data: withCoverage(data, stored) })),
      ),
    onSaveTest: saveOrder(recordsService.updateTest(client)),
    onSaveTreatment: saveOrder(recordsService.updateTreatment(client)),
    onAddReview: addReview,
    // Only an explicit false counts as reviewed, so an answer that lacks the field still lets the
    // user write one.
    onCheckReviewed: async (encounterId: string) =>
      (await reviewsService.canReview(client)(encounterId)).canReview === false,
  };
}
