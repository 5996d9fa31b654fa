/*
 * Leads through a facility's invoices: a list, the detail of an opened one, and a form to add
 * another. Records and saving come from useBillingHost, while this component keeps which invoice
 * is open and what the form starts from.
 */
import type { Encounter, Invoice } from "fhir/r4";
import { useState } from "react";
import { View } from "react-native";
import { newInvoice } from "#/components/billing/invoiceReferences";
import { EHRInvoiceAdd } from "#/features/billing/facility/EHRInvoiceAdd";
import { EHRInvoiceDetail } from "#/features/billing/facility/EHRInvoiceDetail";
import { EHRInvoiceList } from "#/features/billing/facility/EHRInvoiceList";
import { getReferenceString, parseReference } from "#/fhir/references";
import { BackButton } from "../../page/BackButton";
import type { Screen } from "../../screen";
import { useBillingHost } from "./useBillingHost";

/** A facility's invoices from what they bill to their publication. */
function Invoices() {
  const { invoices, care, toBill, patientOptions, store } = useBillingHost();
  // Keeps the id and not the invoice, so the detail shows the current record after each save. An
  // id that isn't in the list falls back to the list.
  const [openedId, setOpenedId] = useState<string>();
  const [isAdding, setIsAdding] = useState(false);
  const [begun, setBegun] = useState<Invoice>();
  const opened = invoices.find(({ id }) => id === openedId);

  // Without an encounter the draft is reset to undefined, so nothing remains of an earlier one.
  // With an encounter the form starts from an invoice for its patient that refers to it.
  function add(encounter?: Encounter) {
    const patientId = parseReference(encounter?.subject)[1];
    setBegun(encounter && newInvoice(patientId, [{ reference: getReferenceString(encounter) }]));
    setIsAdding(true);
  }

  // Opens the new invoice once it has an id. An empty result leaves the list in place and is
  // passed on to the form.
  async function create(invoice: Invoice) {
    const stored = await store(invoice);
    if (stored) setOpenedId(stored.id);
    return stored;
  }

  return (
    <View style={{ flex: 1, minHeight: 0 }}>
      {opened ? (
        <>
          <BackButton list="invoices" onPress={() => setOpenedId(undefined)} />
          <EHRInvoiceDetail {...care} item={opened} onUpdate={store} />
        </>
      ) : (
        <EHRInvoiceList
          data={invoices}
          onAdd={() => add()}
          onDetail={({ id }) => setOpenedId(id)}
          onEdit={store}
          toBill={toBill}
          onBill={add}
          patientOptions={patientOptions}
        />
      )}
      <EHRInvoiceAdd {...care} item={begun} show={isAdding} setShow={setIsAdding} onSave={create} />
    </View>
  );
}

export const screen: Screen = { title: "Invoices", tenants: ["ehr"], Component: Invoices };
