/*
 * Shows the patient's invoices as a list and lets the list ask for a single one again. The list
 * comes from `useQuery`, while a single invoice is read through `fhirSync` from the client, apart
 * from that query.
 */
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { fetch } from "#/services/fetch";
import { invoicesService } from "#/services/invoicesService";
import { PatientInvoiceList } from "./PatientInvoiceList";

export function InvoicesPage() {
  const { t } = useTranslation();
  useAppTitle(t("app_patient.invoices.title"));
  const { fhirSync } = useClient();
  const invoices = useQuery((service) => invoicesService.getInvoices(service)());
  // Until there is a `fhirSync` nothing is requested, and the caller gets that missing value back
  // in place of a promise.
  const read = (id = "") => fhirSync && fetch(() => invoicesService.readInvoice(fhirSync)(id));

  return (
    <PageContent query={invoices} skeleton={<SkeletonList />}>
      {(data) => (
        <Container id="apppatient-invoices">
          <PatientInvoiceList data={data} onRead={({ id }) => read(id)} />
        </Container>
      )}
    </PageContent>
  );
}
