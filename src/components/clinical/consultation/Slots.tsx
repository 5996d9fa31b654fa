/*
 * Connects one slot of a consultation to its button and form. What fills the slot is read from the
 * shared slots object and a new choice is written back there under the same slot name, so these
 * components keep nothing but whether their form is open.
 */
import { useState } from "react";
import type { OrderSetSlot, TemplateSlot } from "#/fhir/consultationChanges";
import type { KnownConsultation } from "#/fhir/consultationNotes";
import { ConsultationHealthTemplate, ConsultationOrderSet } from "./SlotButtons";
import { templatesForSpecialty } from "./specialty";
import type { useConsultationHost } from "./useConsultationHost";
import type { useSlots } from "./useSlots";

interface Props<Slot> extends Pick<ReturnType<typeof useConsultationHost>, "items"> {
  slot: Slot;
  slots: ReturnType<typeof useSlots>;
  data: KnownConsultation;
  /**
   * Passed on as it is; together with what the slot holds it decides whether a button appears at
   * all.
   */
  editable: boolean;
}

/** The health template of one section of the notes. */
export function TemplateButton({ slot, slots, data, editable, items }: Props<TemplateSlot>) {
  const [show, setShow] = useState(false);
  // The draft id joins consultation and slot, so that two sections of one consultation don't share
  // a draft: consultation e with slot HPI gives e-HPI.
  return (
    <ConsultationHealthTemplate
      {...{ show, setShow, editable }}
      draftId={`${data.consultation.id}-${slot}`}
      consultation={data.consultation}
      data={templatesForSpecialty(data.healthTemplates)}
      response={slots.responseIn(slot)}
      onSave={(response) => slots.storeResponse(slot, response)}
      orderSetOf={slots.orderSetOf}
      onAdd={items.onAdd}
    />
  );
}

/** The order set of one section of the notes. */
export function OrderSetButton({ slot, slots, data, editable, items }: Props<OrderSetSlot>) {
  const [show, setShow] = useState(false);
  // Records created from the order set go to items.onAdd, while the choice of the set itself is
  // noted in the slot through onSelect.
  return (
    <ConsultationOrderSet
      {...{ show, setShow, editable }}
      draftId={`${data.consultation.id}-${slot}`}
      consultation={data.consultation}
      data={data.orderSets}
      item={slots.orderSetIn(slot)}
      onAdd={items.onAdd}
      onSelect={(orderSet) => slots.noteOrderSet(slot, orderSet)}
    />
  );
}
