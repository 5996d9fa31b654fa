/*
 * Shows the one consultation whose id stands in the route. The page picks it out of the
 * consultation list and hands it to ReadConsultation, which reads the patient's record in a query
 * of its own. The card of a withdrawn visit is drawn outside that second query, so it doesn't wait
 * for the record.
 */
import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { Consultation } from "#/components/clinical/clinicalCards";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { isWithdrawnVisit } from "#/fhir/consultationStatus";
import { recordsService } from "#/services/recordsService";
import { ReadConsultation } from "./ReadConsultation";

export function ConsultationPage() {
  const { t } = useTranslation();
  useAppTitle(t("consultation"));
  const { id } = useLocalSearchParams<{ id: string }>();
  // The list is there without a connection once it was seen, a single consultation isn't.
  const consultation = useQuery(async (service) => {
    const consultations = await recordsService.getConsultations(service)();
    // An id that isn't in the list gives undefined rather than an error, and PageContent decides
    // what is shown then.
    return consultations.find((each) => each.id === id);
  });

  return (
    <PageContent query={consultation} skeleton={<SkeletonDetail />}>
      {(data) => (
        <Container detail scrollEnabled>
          {/* Its card says before all else that it never took place. */}
          {isWithdrawnVisit(data) && <Consultation item={data} style={ABOVE} />}
          <ReadConsultation consultation={data} />
        </Container>
      )}
    </PageContent>
  );
}

const ABOVE = { marginBottom: space.md };
