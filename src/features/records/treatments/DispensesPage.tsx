/*
 * Lists what was handed out for the treatment in the route, and opens a dispense on its own page.
 * The list gets neither `editable` nor `onAdd`, so nothing can be added from here.
 */
import { useLocalSearchParams, useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { recordsService } from "#/services/recordsService";
import { TreatmentDispenseList } from "./TreatmentDispenseList";

export function DispensesPage() {
  const { t } = useTranslation();
  useAppTitle(t("dispenses"));
  const { push } = useRouter();
  // This id is the treatment's. It is needed twice: to read the dispenses, and to build the path
  // of a chosen one, which holds both ids.
  const { id } = useLocalSearchParams<{ id: string }>();
  const dispenses = useQuery((service) => recordsService.getDispenses(service)(id));

  return (
    <PageContent query={dispenses} skeleton={<SkeletonList />}>
      {(data) => (
        <Container>
          <TreatmentDispenseList
            data={data}
            onDetail={(dispense) => push(`/records/treatments/${id}/dispenses/${dispense.id}`)}
          />
        </Container>
      )}
    </PageContent>
  );
}
