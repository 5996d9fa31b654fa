/*
 * Lists coverages and lets the user add one in a dialog on the same page. The patients and
 * insurers to choose from are loaded here and passed to the form as options. Saving creates the
 * coverage, reads the list again and then answers the form, which in turn leads on to the stored
 * coverage.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { retryOf } from "#/core/hooks/retryOf";
import { useOptionsById } from "#/core/hooks/useOptionsById";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { useLeadOn } from "#/features/useLeadOn";
import { directoryService } from "#/services/directoryService";
import { fetch } from "#/services/fetch";
import { recordsService } from "#/services/recordsService";
import { useOpenRecords } from "#/services/useOpenRecords";
import { CoverageList } from "./CoverageList";
import { PatientCoverageAdd } from "./PatientCoverageAdd";

/** The coverages of the user and of everybody whose record the user manages. */
export function CoveragesPage() {
  const { t } = useTranslation();
  useAppTitle(t("coverage"));
  const leadOn = useLeadOn();
  const client = useClient();
  const [isAdding, setIsAdding] = useState(false);
  const { patients, retry } = useOpenRecords();
  // The data may still be missing when the form is drawn; the form then falls back to an empty set
  // of options.
  const insurers = useOptionsById(directoryService.getInsurers(client));
  // The empty dependency list stands there to reach the third argument, the options.
  const coverages = useQuery((service) => recordsService.getCoverages(service)(), [], {
    readsOnFocus: true,
  });

  /** The form asks again for what a bad connection has kept from it. */
  function add() {
    // Both retries are optional calls, so a source that offers none is passed over and the form
    // opens all the same.
    retry?.();
    retryOf(insurers)?.();
    setIsAdding(true);
  }

  return (
    <PageContent query={coverages} skeleton={<SkeletonList />}>
      {(data) => (
        <Container>
          <PatientCoverageAdd
            show={isAdding}
            setShow={setIsAdding}
            patientOptions={patients}
            insurerOptions={insurers.data}
            onSave={async (coverage) => {
              // `fetch` is the imported service function, not the global one. Its answer is kept
              // until the list was read again, so the form doesn't close over a list that still
              // lacks the new coverage.
              const stored = await fetch(() => recordsService.createCoverage(client)(coverage));
              await coverages.refetch();
              return stored;
            }}
            onDetail={({ id }) => leadOn(`/records/coverage/${id}`)}
          />
          <CoverageList
            data={data}
            onRead={({ id = "" }) => recordsService.readCoverage(client)(id)}
            onAdd={add}
          />
        </Container>
      )}
    </PageContent>
  );
}
