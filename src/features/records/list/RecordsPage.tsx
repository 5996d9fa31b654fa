/*
 * Lists the records and lets the user search, open, add and remove them. The search runs in a
 * circle: the list reports a query, recordFilters turns it into filters, the changed filters make
 * useQuery search again, and the result comes back to the list as `data`, `total` and `overflow`.
 * Adding happens in a dialog beside the list, whose visibility is kept here.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { SkeletonPatientList } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useDependents } from "#/core/hooks/useDependents";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { PatientManagementList } from "#/features/patients/PatientManagementList";
import { useLeadOn } from "#/features/useLeadOn";
import { type RecordFilters, recordsService } from "#/services/recordsService";
import { NewDependent } from "../dependents/NewDependent";
import { useDependentRecords } from "../dependents/useDependentRecords";
import { recordFilters } from "./recordFilters";

/** The records that the user may open: their own and their dependents'. */
export function RecordsPage() {
  const { t } = useTranslation();
  useAppTitle(t("app_patient.records.title"));
  const { push } = useRouter();
  const leadOn = useLeadOn();
  const { create, remove } = useDependentRecords();
  const [isAdding, setIsAdding] = useState(false);
  // Empty filters make the first search an unrestricted one.
  const [filters, setFilters] = useState<RecordFilters>({});
  // The filters are a new object after each query of the list, so they are compared by content, as
  // a JSON string. The dependents are in the same string, which is why a change to them searches
  // again with unchanged filters.
  const records = useQuery(
    (service) => recordsService.searchRecords(service)(filters),
    // The user's menu adds and opens records too.
    [JSON.stringify([filters, useDependents()])],
  );

  return (
    <PageContent query={records} skeleton={<SkeletonPatientList />}>
      {({ data, total, overflow }) => (
        <>
          <PatientManagementList
            serverMode
            loading={records.loading}
            // Those of the last search don't answer this one.
            data={records.error ? [] : data}
            total={total}
            overflow={overflow}
            onQuery={(query) => setFilters(recordFilters(query))}
            onDetail={({ id }) => push(`/records/${id}`)}
            onAdd={() => setIsAdding(true)}
            onDelete={async (patient) => {
              // The removal must be settled before the refetch starts, or the new search could
              // still find the removed record.
              const isRemoved = await remove(patient);
              // A failed removal may have reached the server all the same.
              records.refetch();
              // The refetch isn't awaited: the list learns the outcome of the removal without
              // waiting for the new search.
              return isRemoved;
            }}
          />
          <NewDependent
            show={isAdding}
            setShow={setIsAdding}
            create={create}
            onOpen={(id) => leadOn(`/records/${id}`)}
          />
        </>
      )}
    </PageContent>
  );
}
