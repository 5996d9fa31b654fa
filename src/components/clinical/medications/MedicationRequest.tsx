/*
 * Turns a medication request into the content of a record card: medicine, reasons, date and
 * status, with quantity and dosages as facts below. recordCard receives this as a function of the
 * request and the translator.
 */
import type * as Fhir from "fhir/r4";
import { recordCard } from "#/components/cards/recordCard";
import { StatusBadge } from "#/components/cards/StatusBadge";
import { FactColumns } from "#/components/foundation/FactColumns";
import { withUnits } from "#/components/foundation/lineBreaks";
import { formatDate } from "#/fhir/dates";
import { labelsOf } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { formatQuantity } from "#/fhir/numbers";
import { medicineName } from "#/fhir/orderNames";
import { dosagesText } from "#/fhir/posology";

export const MedicationRequest = recordCard<Fhir.MedicationRequest>((request, { t }) => {
  // The number of packages in the extension goes before the dispensed quantity: with 2 there, "2"
  // is shown whatever dispenseRequest says. If neither gives anything, a dash stands below.
  const quantity =
    getExtension(request, "quantity")?.valuePositiveInt ?? formatQuantity(request.dispenseRequest?.quantity);
  return {
    icon: "medication-request",
    title: medicineName(request),
    subtitle: labelsOf(request.reasonCode),
    date: formatDate(request.authoredOn, "LL"),
    addon: request.status && <StatusBadge recordId={request.id} code={request.status} />,
    children: (
      <FactColumns
        facts={[
          { label: t("quantity"), value: quantity || "—" },
          { value: withUnits(dosagesText(request.dosageInstruction)) },
        ]}
      />
    ),
  };
});
