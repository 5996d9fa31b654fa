/*
 * Shows prescriptions for lenses and for medicines in one list, lenses first, though the host
 * keeps them in two collections. Saving parts them again by resource type.
 */
import { Container } from "#/components/foundation/Container";
import type { HostAnswer } from "#/components/foundation/succeeds";
import { TreatmentList } from "#/features/records/treatments/TreatmentList";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";
import { resolvedRecord } from "../../host/resolved";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

/** The prescriptions that pharmacies and opticians carry out. */
function Treatments() {
  const medicines = useHost("MedicationRequest");
  const lenses = useHost("VisionPrescription");
  // Whatever is not a VisionPrescription goes to the medicines, so a further kind of treatment
  // would need its own branch.
  const save = (treatment: TreatmentOrder): HostAnswer<TreatmentOrder> =>
    treatment.resourceType === "VisionPrescription" ? lenses.onSave(treatment) : medicines.onSave(treatment);
  return (
    <Container>
      <TreatmentList data={[...lenses.data, ...medicines.data].map(resolvedRecord)} onSave={save} />
    </Container>
  );
}

export const screen: Screen = { title: "Treatments", tenants: ["ehr"], Component: Treatments };
