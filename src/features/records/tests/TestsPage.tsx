/*
 * Lists the tests and opens one on its own page. `OrdersPage` is given the service functions and
 * passes its props to `TestList`, to which this page adds the navigation by the id of the chosen
 * test.
 */
import { useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { recordsService } from "#/services/recordsService";
import { OrdersPage } from "../orders/OrdersPage";
import { TestList } from "./TestList";

export function TestsPage() {
  const { t } = useTranslation();
  useAppTitle(t("tests"));
  const { push } = useRouter();

  return (
    <OrdersPage
      list={recordsService.getTests}
      read={recordsService.readTest}
      update={recordsService.updateTest}
    >
      {(host) => <TestList {...host} onDetail={({ id }) => push(`/records/tests/${id}`)} />}
    </OrdersPage>
  );
}
