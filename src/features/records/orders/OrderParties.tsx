import { useTranslation } from "react-i18next";
import { Organization } from "#/components/cards/catalogueCards";
import { Doctor } from "#/components/cards/Doctor";
import { Consultation } from "#/components/clinical/clinicalCards";
import { Text } from "#/components/foundation/Text";
import { Coverage } from "#/components/insurance/Coverage";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { displayCodeableConcept } from "#/fhir/display";
import type { Order } from "#/fhir/orderWorkflow";
import { useFacilityDepartments } from "#/services/facility/useFacilityDepartments";
import { DetailSection } from "../DetailSection";
import { partiesOf } from "./partiesOf";

/** Whom an order is for, who pays, who asks for it, and where. */
export function OrderParties({ order }: { order: Order }) {
  const { t } = useTranslation();
  const { options } = useFacilityDepartments();
  const { patient, coverage, prescriber, destination = "", consultation } = partiesOf(order);
  const department = displayCodeableConcept(destination, options);
  const isTest = order.resourceType === "ServiceRequest";

  return (
    <>
      <DetailSection title={t("feature_record.record_treatment_detail.patient")}>
        <PatientIdentity item={patient} />
      </DetailSection>
      {coverage && (
        <DetailSection title={t("feature_record.record_treatment_detail.coverage")}>
          <Coverage {...coverage} />
        </DetailSection>
      )}
      {prescriber && (
        <>
          {(prescriber.facility || !prescriber.isKnown) && (
            <DetailSection title={t("feature_record.record_treatment_detail.provider")}>
              <Organization item={prescriber.facility} />
            </DetailSection>
          )}
          <DetailSection
            title={t(
              isTest
                ? "feature_record.record_test_detail.performer"
                : "feature_record.record_treatment_detail.prescriber",
            )}
          >
            <Doctor item={prescriber.practitioner} />
          </DetailSection>
        </>
      )}
      {department && (
        <DetailSection title={t("destination_service")}>
          <Text label={t("destination_service")} value={department} />
        </DetailSection>
      )}
      {consultation && (
        <DetailSection title={t("feature_record.record_treatment_detail.consultation")}>
          <Consultation {...consultation} />
        </DetailSection>
      )}
    </>
  );
}
