import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { recordsService, type Treatment } from "#/services/recordsService";
import { OrderPage } from "../orders/OrderPage";
import { readOrListed } from "../readOrListed";
import { IntakeFollowUp } from "./IntakeFollowUp";
import { RecordTreatmentDetail } from "./RecordTreatmentDetail";

/** Somebody takes the medicine at present, whatever its workflow says. */
const isTaken = (treatment: Treatment): treatment is Treatment & { id: string } =>
  treatment.resourceType === "MedicationRequest" && treatment.status === "active" && !!treatment.id;

export function TreatmentPage() {
  const { t } = useTranslation();
  useAppTitle(t("treatment"));
  const { id, type } = useLocalSearchParams<{ id: string; type?: string }>();

  return (
    <OrderPage
      read={(service) =>
        readOrListed(
          id,
          () => recordsService.readTreatment(service)(id, type),
          recordsService.getTreatments(service),
        )
      }
      update={recordsService.updateTreatment}
    >
      {(treatment, { providers, save }) => (
        <View style={{ gap: space.xl }}>
          {isTaken(treatment) && <IntakeFollowUp treatmentId={treatment.id} />}
          <RecordTreatmentDetail treatment={treatment} providers={providers} setTreatment={save} />
        </View>
      )}
    </OrderPage>
  );
}
