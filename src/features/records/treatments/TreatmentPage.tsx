/*
 * Shows the one treatment named in the route, with its intake log where `FollowedTreatment` finds
 * one due. `OrderPage` takes the read and update functions and hands over the treatment, the
 * providers and the save callback.
 */
import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { orListed } from "#/services/orListed";
import { recordsService } from "#/services/recordsService";
import { OrderPage } from "../orders/OrderPage";
import { FollowedTreatment } from "./FollowedTreatment";

export function TreatmentPage() {
  const { t } = useTranslation();
  useAppTitle(t("treatment"));
  // `type` may be missing, as in the paths that `TreatmentsPage` builds, and then reaches
  // `readTreatment` as undefined.
  const { id, type } = useLocalSearchParams<{ id: string; type?: string }>();

  return (
    <OrderPage
      read={(service) =>
        orListed(
          id,
          () => recordsService.readTreatment(service)(id, type),
          recordsService.getTreatments(service),
        )
      }
      update={recordsService.updateTreatment}
    >
      {(treatment, { providers, save }) => (
        <FollowedTreatment treatment={treatment} providers={providers} setTreatment={save} />
      )}
    </OrderPage>
  );
}
