/*
 * Shows a medication request and a vision prescription, with the dispenses made for them and a
 * form to add or change one. Dispenses lie inside their prescription, so saving one means
 * rewriting the prescription: the form hands an update function to storeOf, which applies it to
 * the stored record. Both halves share useEditor for the state of their form.
 */
import type { Invoice, MedicationDispense as MedicationDispenseRecord, MedicationRequest } from "fhir/r4";
import { useState } from "react";
import type { ListStore } from "#/components/billing/dispense/ListStore";
import { MedicationDispense } from "#/components/billing/dispense/MedicationDispense";
import { MedicationDispenseAdd } from "#/components/billing/dispense/MedicationDispenseAdd";
import { VisionDispense } from "#/components/billing/dispense/VisionDispense";
import { VisionDispenseAdd } from "#/components/billing/dispense/VisionDispenseAdd";
import { MedicationRequest as MedicationRequestCard } from "#/components/clinical/medications/MedicationRequest";
import { AddButton } from "#/components/foundation/AddButton";
import { Container } from "#/components/foundation/Container";
import { Section } from "#/components/foundation/Section";
import { VisionPrescription } from "#/components/orders/VisionPrescription";
import { type Dispense, dispensesOf, withDispenses } from "#/features/records/treatments/dispenses";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";
import { fetch } from "#/services/fetch";
import { changeRecord } from "../../host/memory";
import { answerLater } from "../../host/pace";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

/** The server knows whose prescription it is, and puts the change into it as it then stands. */
const storeOf =
  <Item extends Dispense>({ resourceType, id = "" }: TreatmentOrder): ListStore<Item> =>
  (update) =>
    fetch(() =>
      answerLater(() =>
        changeRecord(resourceType, id, (stored) => {
          // The two kinds of prescription name their patient in different fields.
          const subject = stored.resourceType === "VisionPrescription" ? stored.patient : stored.subject;
          // The update works on the dispenses in the stored record, not on those drawn when the
          // form opened, so dispenses added in between are kept in its input.
          const dispenses = update(dispensesOf(stored) as Item[]);
          // The subject comes last in the spread, so the prescription's patient replaces whatever
          // subject the form set.
          return withDispenses(
            stored,
            dispenses.map((dispense) => ({ ...dispense, subject })),
          );
        }),
      ),
    );

/** Which dispense an editor shows, if any. */
function useEditor<Item>() {
  const [item, setItem] = useState<Item>();
  const [show, setShow] = useState(false);
  // Without an argument this clears the item left by an earlier edit, so the form starts empty.
  // The add buttons therefore call open() through an arrow function, which keeps a press argument
  // from being taken for a dispense.
  function open(opened?: Item) {
    setItem(opened);
    setShow(true);
  }
  // The editor's keys are named after props of the add forms, into which they are spread.
  return { open, editor: { item, show, setShow } };
}

function Pharmacy({ request }: { request: MedicationRequest }) {
  const { open, editor } = useEditor<MedicationDispenseRecord>();
  const dispenses = dispensesOf(request) as MedicationDispenseRecord[];

  return (
    <Section borderless titleText="Pharmacy" addon={<AddButton onPress={() => open()} />}>
      <MedicationRequestCard item={request} />
      {dispenses.map((dispense) => (
        <MedicationDispense key={dispense.id} index={1} item={dispense} onPress={() => open(dispense)} />
      ))}
      <MedicationDispenseAdd
        {...editor}
        request={request}
        existingDispenses={dispenses}
        setData={storeOf(request)}
      />
    </Section>
  );
}

function Optician() {
  // Takes the first vision prescription without a check, so the list must not be empty.
  const [request] = useHost("VisionPrescription").data;
  const { open, editor } = useEditor<Invoice>();
  // What an optician dispenses is recorded as an invoice, hence the cast to another type than in
  // Pharmacy.
  const dispenses = dispensesOf(request) as Invoice[];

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
      <VisionDispenseAdd {...editor} request={request} setData={storeOf(request)} />
    </Section>
  );
}

function Dispensing() {
  // The first medication request is shown, and the list needs at least one.
  const [request] = useHost("MedicationRequest").data;
  return (
    <Container scrollEnabled>
      <Pharmacy request={request} />
      <Optician />
    </Container>
  );
}

export const screen: Screen = { title: "Dispensing", tenants: ["ehr"], Component: Dispensing };
