/*
 * Lets whoever hands out a treatment add and edit its dispenses. The list opens one of two
 * editors, which share the props but have separate flags, so adding never picks up the dispense
 * edited before.
 */
import { useState } from "react";
import type { ListStore } from "#/components/billing/dispense/ListStore";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";
import { DispenseEditor } from "./DispenseEditor";
import type { Dispense } from "./dispenses";
import { TreatmentDispenseList } from "./TreatmentDispenseList";

interface TreatmentDispensesProps {
  treatment: TreatmentOrder;
  dispenses: Dispense[];
  setDispenses: ListStore<Dispense>;
}

/** What was handed out for a treatment, for whoever hands it out. */
export function TreatmentDispenses(props: TreatmentDispensesProps) {
  const [isAdding, setIsAdding] = useState(false);
  const [isEditing, setIsEditing] = useState(false);
  // Stays set after the dialog closes, so the editor remains mounted, merely hidden.
  const [edited, setEdited] = useState<Dispense>();

  function edit(dispense: Dispense) {
    setEdited(dispense);
    setIsEditing(true);
  }

  // The key gives each dispense a fresh editor: going from one to another discards the state of
  // the first.
  return (
    <>
      <TreatmentDispenseList
        editable
        data={props.dispenses}
        onAdd={() => setIsAdding(true)}
        onDetail={edit}
      />
      <DispenseEditor {...props} show={isAdding} setShow={setIsAdding} />
      {edited && (
        <DispenseEditor
          {...props}
          key={edited.id}
          dispense={edited}
          show={isEditing}
          setShow={setIsEditing}
        />
      )}
    </>
  );
}
