/*
 * Shows a single invoice, whose id comes from the route, as a page of its own. One query feeds
 * both the title and the content: `PageContent` gets it with a skeleton and draws the detail from
 * the data it hands back.
 */
import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { resourceIdentifier } from "#/fhir/identifiers";
import { invoicesService } from "#/services/invoicesService";
import { PatientInvoiceDetail } from "./PatientInvoiceDetail";

export function InvoiceDetailPage() {
  const { t } = useTranslation();
  const { id } = useLocalSearchParams<{ id: string }>();
  const invoice = useQuery((service) => invoicesService.readInvoice(service)(id));
  // With `||` an empty identifier falls back to the general word too, not only an absent one.
  useAppTitle(resourceIdentifier(invoice.data) || t("invoice"));

  return (
    <PageContent query={invoice} skeleton={<SkeletonDetail />}>
      {(data) => (
        <Container detail>
          <PatientInvoiceDetail item={data} />
        </Container>
      )}
    </PageContent>
  );
}
