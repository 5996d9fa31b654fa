import type { MedicationDispense as Dispense, FhirResource, Invoice, MedicationRequest } from "fhir/r4";
import { useState } from "react";
import { MedicationDispense } from "#/components/billing/dispense/MedicationDispense";
import { MedicationDispenseAdd } from "#/components/billing/dispense/MedicationDispenseAdd";
import { VisionDispense } from "#/components/billing/dispense/VisionDispense";
import { VisionDispenseAdd } from "#/components/billing/dispense/VisionDispenseAdd";
import type { ListSetter } from "#/components/clinical/block/useClinicalList";
import { MedicationRequest as MedicationRequestCard } from "#/components/clinical/medications/MedicationRequest";
import { AddButton } from "#/components/foundation/AddButton";
import { Container } from "#/components/foundation/Container";
import { Section } from "#/components/foundation/Section";
import { VisionPrescription } from "#/components/orders/VisionPrescription";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

const isDispense = (record: FhirResource): record is Dispense => record.resourceType === "MedicationDispense";

/** Which dispense an editor shows, if any. */
function useEditor<Item>() {
  const [item, setItem] = useState<Item>();
  const [show, setShow] = useState(false);
  function open(opened?: Item) {
    setItem(opened);
    setShow(true);
  }
  return { open, editor: { item, show, setShow } };
}

function Pharmacy({ request }: { request: MedicationRequest }) {
  const { onSave } = useHost("MedicationRequest");
  const { open, editor } = useEditor<Dispense>();
  const contained = request.contained ?? [];
  const dispenses = contained.filter(isDispense);
  // The server knows whose prescription it is.
  const store: ListSetter<Dispense> = (update) =>
    void onSave({
      ...request,
      contained: [
        ...contained.filter((record) => !isDispense(record)),
        ...update(dispenses).map((dispense) => ({ ...dispense, subject: request.subject })),
      ],
    });

  return (
    <Section borderless titleText="Pharmacy" addon={<AddButton onPress={() => open()} />}>
      <MedicationRequestCard item={request} />
      {dispenses.map((dispense) => (
        <MedicationDispense key={dispense.id} index={1} item={dispense} onPress={() => open(dispense)} />
      ))}
      <MedicationDispenseAdd {...editor} request={request} existingDispenses={dispenses} setData={store} />
    </Section>
  );
}

function Optician() {
  const [request] = useHost("VisionPrescription").data;
  const { open, editor } = useEditor<Invoice>();
  const [dispenses, setDispenses] = useState<Invoice[]>([]);
  return (
    <Section borderless titleText="Optician" addon={<AddButton onPress={() => open()} />}>
      <VisionPrescription item={request} />
      {dispenses.map((dispense) => (
        <VisionDispense
          key={dispense.id}
          index={1}
          item={dispense}
          request={request}
          onPress={() => open(dispense)}
        />
      ))}
      <VisionDispenseAdd {...editor} request={request} setData={setDispenses} />
    </Section>
  );
}

function Dispensing() {
  const [request] = useHost("MedicationRequest").data;
  return (
    <Container scrollEnabled>
      <Pharmacy request={request} />
      <Optician />
    </Container>
  );
}

export const screen: Screen = { title: "Dispensing", tenants: ["ehr"], Component: Dispensing };
