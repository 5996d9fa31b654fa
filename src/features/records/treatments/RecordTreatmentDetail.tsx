import type { Organization as OrganizationRecord } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Treatment } from "#/components/orders/Treatment";
import { useConfig } from "#/core/hooks/useConfig";
import { getTreatmentStatus, isTreatmentEditable, type TreatmentOrder } from "#/fhir/orderWorkflow";
import { DetailSection } from "../DetailSection";
import { OrderDetail } from "../orders/OrderDetail";
import { OrderParties } from "../orders/OrderParties";
import { orderActions, type SaveOrder } from "../orders/orderActions";
import { PrescriptionContent } from "./PrescriptionContent";
import { TreatmentDispenseList } from "./TreatmentDispenseList";
import { TreatmentDispenses } from "./TreatmentDispenses";
import { useDispenses } from "./useDispenses";

interface RecordTreatmentDetailProps {
  treatment?: TreatmentOrder;
  setTreatment?: SaveOrder<TreatmentOrder>;
  /** Among whom the patient may choose. */
  providers?: readonly OrganizationRecord[];
}

const HAS_DISPENSES = ["in-progress", "on-hold", "completed"];

/** One treatment: what was prescribed, and what was handed out for it. */
export function RecordTreatmentDetail({ treatment, ...host }: RecordTreatmentDetailProps) {
  const isTreatment =
    treatment?.resourceType === "MedicationRequest" || treatment?.resourceType === "VisionPrescription";
  return isTreatment ? <TreatmentDetail {...host} treatment={treatment} /> : null;
}

function TreatmentDetail({
  treatment,
  setTreatment,
  providers = [],
}: RecordTreatmentDetailProps & { treatment: TreatmentOrder }) {
  const { t } = useTranslation();
  const { type: tenantType } = useConfig();
  const [dispenses, setDispenses] = useDispenses(treatment, setTreatment);
  const hasDispenses = HAS_DISPENSES.includes(getTreatmentStatus(treatment)) || dispenses.length > 0;

  return (
    <OrderDetail
      banner={
        <Treatment
          item={treatment}
          actions={orderActions(treatment, { tenantType, providers, save: setTreatment })}
        />
      }
      detailsLabel="feature_record.record_treatment_detail.details"
      details={
        <>
          <OrderParties order={treatment} />
          <DetailSection title={t("feature_record.record_treatment_detail.prescription")}>
            <PrescriptionContent treatment={treatment} />
          </DetailSection>
        </>
      }
      outcomeLabel="feature_record.record_treatment_detail.dispense"
      outcome={
        hasDispenses &&
        (tenantType === "ehr" && isTreatmentEditable(treatment) ? (
          <TreatmentDispenses treatment={treatment} dispenses={dispenses} setDispenses={setDispenses} />
        ) : (
          <TreatmentDispenseList data={dispenses} />
        ))
      }
    />
  );
}
