/*
 * Loads the user's own record, shows its patient data in an editable form and stores the changes.
 * What the server returns after a save goes into the query's data, so the form is given the stored
 * version without another read.
 */
import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { Demographics } from "#/components/patients/Demographics";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { fetch } from "#/services/fetch";
import { recordsService } from "#/services/recordsService";

/** The user's own administrative data. */
export function DemographicsPage() {
  const { t } = useTranslation();
  useAppTitle(t("demographics"));
  const context = useClient();
  const record = useQuery((sync) => recordsService.getSelf(sync)(), [], { readsOnFocus: true });

  // Takes the patient both as edited and as it was before, because the service's update asks for
  // the two.
  async function save(patient: Patient, before: Patient) {
    const saved = await fetch(() => recordsService.update(context)(patient, before));
    // The query holds more than the patient, so the other fields are copied over and only
    // `patient` is replaced. Without a saved result the data stays untouched, and the form learns
    // of it through the return value.
    if (saved && record.data) record.setData({ ...record.data, patient: saved });
    return saved;
  }

  return (
    <PageContent query={record} skeleton={<SkeletonDetail />}>
      {({ patient }) => (
        <Container scrollEnabled>
          <Demographics patient={patient} onSave={save} />
        </Container>
      )}
    </PageContent>
  );
}
