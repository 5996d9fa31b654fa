/*
 * Shows one dispense of a treatment on a page of its own. The route carries two ids: the
 * treatment's, by which the dispenses are fetched, and the dispense's, by which one is picked from
 * them.
 */
import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { recordsService } from "#/services/recordsService";
import { TreatmentDispenseDetail } from "./TreatmentDispenseDetail";

export function DispensePage() {
  const { t } = useTranslation();
  useAppTitle(t("feature_record.record_treatment_detail.dispense"));
  const { id, dispense: dispenseId } = useLocalSearchParams<{ id: string; dispense: string }>();
  // All dispenses of the treatment are read and then searched. When none has the id from the
  // route, the query yields undefined, not an error.
  const dispense = useQuery(async (service) => {
    const dispenses = await recordsService.getDispenses(service)(id);
    return dispenses.find((each) => each.id === dispenseId);
  });

  return (
    <PageContent query={dispense} skeleton={<SkeletonDetail />}>
      {(data) => (
        <Container detail>
          <TreatmentDispenseDetail dispense={data} />
        </Container>
      )}
    </PageContent>
  );
}
