/*
 * Shows the one test whose id stands in the route. `OrderPage` gets the functions that read and
 * update it, and passes the test it has read, with the providers and a save callback, to the
 * render function.
 */
import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { orListed } from "#/services/orListed";
import { recordsService } from "#/services/recordsService";
import { OrderPage } from "../orders/OrderPage";
import { RecordTestDetail } from "./RecordTestDetail";

export function TestPage() {
  const { t } = useTranslation();
  useAppTitle(t("app_patient.dashboard.test_detail"));
  // The same `id` goes to `orListed` and to the direct read.
  const { id } = useLocalSearchParams<{ id: string }>();

  return (
    <OrderPage
      read={(service) =>
        orListed(id, () => recordsService.readTest(service)(id), recordsService.getTests(service))
      }
      update={recordsService.updateTest}
    >
      {(test, { providers, save }) => <RecordTestDetail item={test} providers={providers} setItem={save} />}
    </OrderPage>
  );
}
