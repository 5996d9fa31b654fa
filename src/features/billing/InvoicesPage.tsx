import type { Invoice } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { fetch } from "#/services/fetch";
import { invoicesService } from "#/services/invoicesService";
import { PatientInvoiceList } from "./PatientInvoiceList";

export function InvoicesPage() {
  const { t } = useTranslation();
  useAppTitle(t("app_patient.invoices.title"));
  const { fhirSync } = useClient();
  const { data } = useQuery((service) => fetch(invoicesService.getInvoices(service)));
  const read = ({ id = "" }: Invoice) => fhirSync && fetch(() => invoicesService.readInvoice(fhirSync)(id));

  if (!data) return <SkeletonList />;
  return (
    <Container id="apppatient-invoices">
      <PatientInvoiceList data={data} onRead={read} />
    </Container>
  );
}
