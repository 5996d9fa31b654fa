/*
 * Joins a consultation with its patient's record: the subject's reference gives the patient id, a
 * query reads the record, and RecordConsultationDetail gets both merged.
 */
import type { Encounter } from "fhir/r4";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { parseReference } from "#/fhir/references";
import { recordsService } from "#/services/recordsService";
import { RecordConsultationDetail } from "./RecordConsultationDetail";

/** A consultation that is known without its patient's record, which holds what was found and prescribed. */
export function ReadConsultation({ consultation }: { consultation: Encounter }) {
  const [, patientId] = parseReference(consultation.subject);
  // The patient id is a dependency, so a consultation of another patient leads to another read.
  const record = useQuery((service) => recordsService.readRecord(service)(patientId), [patientId]);
  return (
    <PageContent query={record} skeleton={<SkeletonDetail />}>
      {({ data }) => <RecordConsultationDetail data={{ ...data, consultation }} />}
    </PageContent>
  );
}
