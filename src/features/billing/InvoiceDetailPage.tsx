import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { fetch } from "#/services/fetch";
import { invoicesService } from "#/services/invoicesService";
import { PatientInvoiceDetail } from "./PatientInvoiceDetail";

export function InvoiceDetailPage() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <InvoiceById key={id} id={id} />;
}

function InvoiceById({ id }: { id: string }) {
  const { t } = useTranslation();
  useAppTitle(t("invoice"));
  const { data } = useQuery((service) => fetch(() => invoicesService.readInvoice(service)(id)));
  if (!data) return <SkeletonDetail />;
  return (
    <Container scrollEnabled>
      <PatientInvoiceDetail item={data} />
    </Container>
  );
}
