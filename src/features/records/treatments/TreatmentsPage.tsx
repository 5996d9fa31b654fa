/*
 * Lists the treatments and opens the chosen one on its own page. `OrdersPage` is given the service
 * functions and hands its props to `TreatmentList`; the path pushed here carries the id but no
 * type.
 */
import { useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { recordsService } from "#/services/recordsService";
import { OrdersPage } from "../orders/OrdersPage";
import { TreatmentList } from "./TreatmentList";

export function TreatmentsPage() {
  const { t } = useTranslation();
  useAppTitle(t("treatments"));
  const { push } = useRouter();

  return (
    <OrdersPage
      list={recordsService.getTreatments}
      read={recordsService.readTreatment}
      update={recordsService.updateTreatment}
    >
      {(host) => <TreatmentList {...host} onDetail={({ id }) => push(`/records/treatments/${id}`)} />}
    </OrdersPage>
  );
}
