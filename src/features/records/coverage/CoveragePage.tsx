/*
 * Shows the one coverage whose id stands in the route. The query gives orListed two sources, a
 * direct read by id and the reader of the whole list. What comes of them goes to CoverageDetail.
 */
import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { CoverageDetail } from "#/components/insurance/CoverageDetail";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { orListed } from "#/services/orListed";
import { recordsService } from "#/services/recordsService";

export function CoveragePage() {
  const { t } = useTranslation();
  useAppTitle(t("coverage"));
  const { id } = useLocalSearchParams<{ id: string }>();
  // Both sources are passed as functions that haven't been called, so orListed decides which of
  // them runs and when.
  const coverage = useQuery((service) =>
    orListed(id, () => recordsService.readCoverage(service)(id), recordsService.getCoverages(service)),
  );

  return (
    <PageContent query={coverage} skeleton={<SkeletonDetail />}>
      {(data) => (
        <Container detail>
          <CoverageDetail coverage={data} />
        </Container>
      )}
    </PageContent>
  );
}
