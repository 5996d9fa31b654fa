import type * as Fhir from "fhir/r4";
import { recordCard } from "#/components/cards/recordCard";
import { labelsOf } from "#/components/cards/recordTexts";
import { StatusBadge } from "#/components/cards/StatusBadge";
import { FactColumns } from "#/components/foundation/FactColumns";
import { formatDate } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { formatQuantity } from "#/fhir/numbers";

export const MedicationRequest = recordCard<Fhir.MedicationRequest>((request, { t }) => {
  const [dosage] = request.dosageInstruction ?? [];
  const quantity =
    getExtension(request, "quantity")?.valuePositiveInt ?? formatQuantity(request.dispenseRequest?.quantity);
  return {
    icon: "medication-request",
    title: codeableConceptDisplay(request.medicationCodeableConcept),
    subtitle: labelsOf(request.reasonCode),
    date: formatDate(request.authoredOn, "LL"),
    addon: request.status && <StatusBadge recordId={request.id} code={request.status} />,
    children: (
      <FactColumns
        facts={[
          { label: t("quantity"), value: quantity || "—" },
          { value: dosage?.text ?? dosage?.patientInstruction },
        ]}
      />
    ),
  };
});
