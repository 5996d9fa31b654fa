/*
 * Shows the parties to an order as captioned blocks. partiesOf first resolves them from what is
 * embedded in the order, which evens out the differences between the resource types, and the
 * department's name is looked up separately. The patient's block is always drawn; the others
 * depend on what the order names, and the assigned provider also on the type of tenant.
 */
import { useTranslation } from "react-i18next";
import { Organization } from "#/components/cards/catalogueCards";
import { Doctor } from "#/components/cards/Doctor";
import { Consultation } from "#/components/clinical/clinicalCards";
import { Captioned, Parties } from "#/components/foundation/Captioned";
import { Typography } from "#/components/foundation/Typography";
import { Coverage } from "#/components/insurance/Coverage";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { useConfig } from "#/core/hooks/useConfig";
import { displayCodeableConcept } from "#/fhir/display";
import type { Order } from "#/fhir/orderWorkflow";
import { useFacilityDepartments } from "#/services/facility/useFacilityDepartments";
import { assignedProviderOf, partiesOf } from "./partiesOf";

/** Whom an order is for, who pays, who asks for it, and where. */
export function OrderParties({ order }: { order: Order }) {
  const { t } = useTranslation();
  const { options } = useFacilityDepartments();
  // The destination is only a reference string, and it is absent for a VisionPrescription or an
  // order without a performer. The default gives the lookup below a string in those cases too.
  const { patient, coverage, prescriber, destination = "", consultation } = partiesOf(order);
  const department = displayCodeableConcept(destination, options);
  // The provider is shown to patients alone. The hook stands in the condition itself, so it runs
  // on every render whatever the type turns out to be.
  const provider = useConfig().type === "patient" ? assignedProviderOf(order) : undefined;
  // This changes nothing but the caption above the doctor.
  const isTest = order.resourceType === "ServiceRequest";

  // A prescriber may be a person, a facility or both, so each has its own condition. If the
  // reference resolves to an Organization, `isKnown` is true and only the facility is drawn; for a
  // practitioner alone, only the doctor. If nothing could be resolved, `isKnown` is false and both
  // blocks appear with an undefined item, so that a named but unknown prescriber isn't passed over
  // in silence.
  return (
    <Parties>
      <Captioned label={t("feature_record.record_treatment_detail.patient")}>
        <PatientIdentity item={patient} />
      </Captioned>
      {coverage && (
        <Captioned label={t("feature_record.record_treatment_detail.coverage")}>
          <Coverage {...coverage} />
        </Captioned>
      )}
      {prescriber && (prescriber.facility || !prescriber.isKnown) && (
        <Captioned label={t("feature_record.record_treatment_detail.provider")}>
          <Organization item={prescriber.facility} />
        </Captioned>
      )}
      {prescriber && (prescriber.practitioner || !prescriber.isKnown) && (
        <Captioned
          label={t(
            isTest
              ? "feature_record.record_test_detail.performer"
              : "feature_record.record_treatment_detail.prescriber",
          )}
        >
          <Doctor item={prescriber.practitioner} />
        </Captioned>
      )}
      {provider && (
        <Captioned label={t("assigned_provider")}>
          <Organization item={provider} />
        </Captioned>
      )}
      {department && (
        <Captioned label={t("destination_service")}>
          <Typography selectable>{department}</Typography>
        </Captioned>
      )}
      {consultation && (
        <Captioned label={t("feature_record.record_treatment_detail.consultation")}>
          <Consultation {...consultation} />
        </Captioned>
      )}
    </Parties>
  );
}
