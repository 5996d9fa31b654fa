/*
 * Lists the consultations of a single query and opens the chosen one by its id on a route of its
 * own. The list is given neither patient data nor review callbacks. Its cards therefore carry the
 * patient's name, and its details read the record of each consultation's patient.
 */
import { useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { recordsService } from "#/services/recordsService";
import { RecordConsultationList } from "./RecordConsultationList";

/** The consultations of everybody whose record the user may open. */
export function ConsultationsPage() {
  const { t } = useTranslation();
  useAppTitle(t("consultations"));
  const { push } = useRouter();
  const consultations = useQuery((service) => recordsService.getConsultations(service)());

  return (
    <PageContent query={consultations} skeleton={<SkeletonList />}>
      {(data) => (
        <Container>
          <RecordConsultationList data={data} onDetail={({ id }) => push(`/records/consultations/${id}`)} />
        </Container>
      )}
    </PageContent>
  );
}
