/*
 * Reads the user's own record through useQuery and frames whatever the caller draws from it with
 * an app title and a scrolling container. PageContent gets the query and a skeleton, and passes
 * the loaded record to `children`, whose type therefore has no undefined to deal with.
 */
import type { ReactNode } from "react";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import type { PatientRecord } from "#/fhir/patientRecord";
import { recordsService } from "#/services/recordsService";

interface OwnRecordPageProps {
  title: string;
  children: (record: PatientRecord) => ReactNode;
}

/** A page that shows a part of the user's own record. */
export function OwnRecordPage({ title, children }: OwnRecordPageProps) {
  useAppTitle(title);
  const record = useQuery((service) => recordsService.getSelf(service)());
  return (
    <PageContent query={record} skeleton={<SkeletonDetail />}>
      {(data) => <Container scrollEnabled>{children(data)}</Container>}
    </PageContent>
  );
}
