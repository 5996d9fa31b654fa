/*
 * Shows a treatment with its banner, its prescription and its dispenses. `RecordTreatmentDetail`
 * filters out what is not a treatment, and `TreatmentDetail` does the rest. Changes to the
 * dispenses and the actions in the banner go through the same `save`, which ends in the host's
 * `setTreatment`.
 */
import type { Organization as OrganizationRecord } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { useRecordSaves } from "#/components/foundation/useRecordSaves";
import { Treatment } from "#/components/orders/Treatment";
import { useConfig } from "#/core/hooks/useConfig";
import { getTreatmentStatus, isTreatmentEditable, type TreatmentOrder } from "#/fhir/orderWorkflow";
import { DetailSection } from "../DetailSection";
import { OrderDetail } from "../orders/OrderDetail";
import { OrderParties } from "../orders/OrderParties";
import { orderActions, type SaveOrder } from "../orders/orderActions";
import { type Dispense, dispensesOf, withDispenses } from "./dispenses";
import { PrescriptionContent } from "./PrescriptionContent";
import { TreatmentDispenseList } from "./TreatmentDispenseList";
import { TreatmentDispenses } from "./TreatmentDispenses";

interface RecordTreatmentDetailProps {
  treatment?: TreatmentOrder;
  /**
   * When absent, the banner's actions get no save function.
   */
  setTreatment?: SaveOrder<TreatmentOrder>;
  /** Among whom the patient may choose. */
  providers?: readonly OrganizationRecord[];
}

const HAS_DISPENSES = ["in-progress", "on-hold", "completed"];

/** One treatment: what was prescribed, and what was handed out for it. */
export function RecordTreatmentDetail({ treatment, ...host }: RecordTreatmentDetailProps) {
  // The resource type is checked at run time too, so an undefined treatment or another resource
  // renders nothing.
  const isTreatment =
    treatment?.resourceType === "MedicationRequest" || treatment?.resourceType === "VisionPrescription";
  // The hooks live in the inner component, which is therefore mounted only with a treatment at
  // hand.
  return isTreatment ? <TreatmentDetail {...host} treatment={treatment} /> : null;
}

function TreatmentDetail({
  treatment,
  setTreatment,
  providers = [],
}: RecordTreatmentDetailProps & { treatment: TreatmentOrder }) {
  const { t } = useTranslation();
  const { type: tenantType } = useConfig();
  const save = useRecordSaves(treatment, (changed: TreatmentOrder) => setTreatment?.(changed));
  const dispenses = dispensesOf(treatment);
  // The update is applied to the dispenses of `current`, the record that `save` passes in, not to
  // those of this render. Other contained resources are kept by `withDispenses`.
  const setDispenses = (update: (dispenses: Dispense[]) => Dispense[]) =>
    save((current) => withDispenses(current, update(dispensesOf(current))));
  // An "in-progress" treatment with no dispenses still gets the section, so that a first one can
  // be added. With a status outside the list, a single dispense is enough: 1 > 0.
  const hasDispenses = HAS_DISPENSES.includes(getTreatmentStatus(treatment)) || dispenses.length > 0;

  // Editing needs both the "ehr" tenant type and an editable treatment; otherwise the same
  // dispenses appear in the plain list.
  return (
    <OrderDetail
      banner={
        <Treatment
          item={treatment}
          actions={orderActions(treatment, { tenantType, providers, save: setTreatment && save })}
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
