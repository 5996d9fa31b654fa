/*
 * Tests handing out medicines and glasses, both through the plain functions and through the two
 * drawn forms. The medicine tests share one request for 10 quinine and 3 iron and one earlier
 * dispense of 4 each. The optician's tests build invoices from entries, read them back and check
 * that untouched lines, taxes and currencies survive an edit.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { MedicationDispense, MedicationRequest, VisionPrescription } from "fhir/r4";
import { useState } from "react";
import Toast from "react-native-toast-message";
import { draw } from "#/testing/draw";
import { dispenseEntries, dispenseItems, withDispenseEntries } from "./dispenseItems";
import { MedicationDispenseAdd } from "./MedicationDispenseAdd";
import { completedDispense, itemsToEdit, remainingQuantities } from "./medicationDispenses";
import { VisionDispenseAdd } from "./VisionDispenseAdd";
import { type VisionDispenseInvoice, visionDispense, visionEntries, withLinePrice } from "./visionDispenses";

const prescribed = (id: string, quantity: number): MedicationRequest => ({
  resourceType: "MedicationRequest",
  id,
  status: "active",
  intent: "order",
  subject: {},
  medicationCodeableConcept: { text: id },
  extension: [{ url: "quantity", valuePositiveInt: quantity }],
});
/**
 * The second prescription is contained in the first, so one request stands for two medicines.
 */
const request = { ...prescribed("quinine", 10), contained: [prescribed("iron", 3)] };
/**
 * Gives both medicines the same quantity, whatever was prescribed.
 */
const priced = (quantity: number) =>
  itemsToEdit(undefined, request).map((item) => withDispenseEntries(item, { quantity, price: 100 }));
const handedOut = completedDispense({ items: priced(4), total: "" });

test("what is left to hand out counts every dispense but the edited one", () => {
  // Quinine has 10 - 4 = 6 left. For iron 3 - 4 would be -1, which is held at 0.
  expect([...remainingQuantities(request, [handedOut])]).toEqual([
    ["MedicationRequest/quinine", 6],
    ["MedicationRequest/iron", 0],
  ]);
  // Passed as the edited dispense, it is left out by its id, so the full 10 are free again.
  expect(remainingQuantities(request, [handedOut], handedOut).get("MedicationRequest/quinine")).toBe(10);
});

/** As other systems write a dispense. */
const plain: MedicationDispense = {
  resourceType: "MedicationDispense",
  id: "d",
  status: "completed",
  contained: [{ resourceType: "Medication", id: "med", code: { text: "Quinine 300 mg" } }],
  medicationReference: { reference: "#med" },
  quantity: { value: 4, unit: "tablet" },
  authorizingPrescription: [{ reference: "MedicationRequest/quinine" }],
};

test("a dispense without items of ours counts, and keeps its medicine when its quantity is corrected", () => {
  // It has no item extensions, so itemsOf builds one from the standard's fields: 10 - 4 = 6.
  expect(remainingQuantities(request, [plain]).get("MedicationRequest/quinine")).toBe(6);
  const items = itemsToEdit(plain, request).map((item) =>
    withDispenseEntries(item, { quantity: 5, price: 100 }),
  );
  // The items and the time of preparing are written anew at each save, so they are taken out
  // before the rest is compared.
  const {
    extension: _items,
    whenPrepared: _now,
    ...saved
  } = completedDispense({ items, total: "", stored: plain });
  // The medicine is unchanged, so its reference stays and no concept is written beside it. The
  // quantity takes the new value and keeps its unit.
  expect(saved).toEqual({ ...plain, quantity: { value: 5, unit: "tablet" } });
});

test("the amount is also known by the standard's field, and without one nothing is held back", () => {
  const { extension: _quantity, ...ordered } = prescribed("iron", 1);
  // A quantity extension without a value sets no limit: the prescription gets no entry in the map,
  // which isn't the same as 0 left.
  expect(remainingQuantities({ ...ordered, extension: [{ url: "quantity" }] }).size).toBe(0);
  const standard = { ...ordered, dispenseRequest: { quantity: { value: 30 } } };
  expect(remainingQuantities(standard).get("MedicationRequest/iron")).toBe(30);
});

const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)));
/**
 * Finds fields by their placeholder, which several may share; `place` picks one in the order they
 * are drawn.
 */
const type = (id: string, text: string, place = 0) =>
  act(async () => fireEvent.changeText(screen.getAllByPlaceholderText(id)[place], text));
const toast = jest.spyOn(Toast, "show");
// The spy is shared by the tests, so calls from one would otherwise count in the next.
beforeEach(() => toast.mockClear());

function Pharmacy({ list }: { list: { current: MedicationDispense[] } }) {
  const [isShown, setIsShown] = useState(true);
  return (
    <MedicationDispenseAdd
      request={request}
      existingDispenses={[handedOut]}
      setData={(update) => {
        // The form hands over a function from the old list to the new one. Keeping the result in a
        // plain object lets the test read it after the save.
        list.current = update(list.current);
      }}
      show={isShown}
      setShow={setIsShown}
    />
  );
}

test("a pharmacy hands out what is left, and no more", async () => {
  const list = { current: [handedOut] };
  draw(<Pharmacy list={list} />);
  // Takes iron, the second item, out of the dispense, as none of it is left.
  await press("ui-medicationdispenseadd-1-selected");
  await press("ui-medicationdispense-save");
  // The price is still missing here, and saving tells no error.
  expect(toast).not.toHaveBeenCalled();

  await type("Enter unit price", "250");
  await press("ui-medicationdispense-save");
  // The item starts with the prescribed 10, which is more than the 6 that are left.
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ type: "error" }));
  expect(list.current).toHaveLength(1);

  await type("Enter quantity", "6");
  await press("ui-medicationdispense-save");
  const [, added] = list.current;
  expect(added).toMatchObject({
    status: "completed",
    authorizingPrescription: [{ reference: "MedicationRequest/quinine" }],
    medicationCodeableConcept: { text: "quinine" },
  });
  // 6 units at 250 make 1,500. The total comes before the items among the extensions.
  expect(added.extension?.[0]).toEqual({ url: "total", valueString: "1,500 XAF" });
  expect(dispenseItems(added).map(dispenseEntries)).toMatchObject([{ quantity: 6, price: 250 }]);
  // A successful save also closes the form through setShow.
  expect(screen.queryByTestId("ui-medicationdispense-save")).toBeNull();
});

const glasses: VisionPrescription = {
  resourceType: "VisionPrescription",
  id: "v",
  status: "active",
  created: "2025-01-01",
  dateWritten: "2025-01-01",
  patient: { reference: "Patient/p" },
  prescriber: {},
  lensSpecification: [],
};

test("an optician's dispense has a line for each part and their total", async () => {
  const list: VisionDispenseInvoice[] = [];
  // Each update starts from an empty list, so what is pushed is just the newly made dispense.
  const setData = (update: (list: VisionDispenseInvoice[]) => VisionDispenseInvoice[]) =>
    void list.push(...update([]));
  draw(<VisionDispenseAdd show setShow={() => undefined} request={glasses} setData={setData} />);
  await press("ui-visiondispense-save");
  expect(list).toHaveLength(0);

  await type("Enter price", "15000.5");
  // With the product off its price field is gone, so the second "Enter price" further down belongs
  // to the treatment.
  await press("ui-visiondispenseadd-product-active");
  await press("ui-visiondispenseadd-treatments-add");
  await type("Enter description", "Coating");
  await type("Enter price", "5000", 1);
  expect(screen.getByText("20,000.5 XAF")).toBeOnTheScreen();
  await press("ui-visiondispense-save");
  expect(list[0]).toMatchObject({
    status: "draft",
    subject: { reference: "Patient/p" },
    totalNet: { value: 20000.5, currency: "XAF" },
    lineItem: [
      { extension: [{ valueId: "frame" }] },
      {
        extension: [{ valueId: "treatment-0" }],
        chargeItemCodeableConcept: { coding: [{ display: "Coating" }] },
      },
    ],
  });
});

test("an edited optician's dispense keeps what wasn't changed", () => {
  const entries = { ...visionEntries(), framePrice: 10, productType: "lens", productPrice: 20 };
  const made = visionDispense({ entries, request: glasses });
  const stored = {
    ...made,
    note: [{ text: "kept" }],
    lineItem: made.lineItem?.map((line) => ({ ...line, id: "l" })),
  };
  // Entries that are read from a stored dispense and written back unchanged must give the same
  // invoice, with its note and line ids.
  expect(visionDispense({ entries: visionEntries(stored), request: glasses, stored })).toEqual(stored);
  const withoutFrame = { ...visionEntries(stored), frameActive: false };
  const edited = visionDispense({ entries: withoutFrame, request: glasses, stored });
  // The line of the part that was switched off is dropped, and the other stays as stored, leaving
  // a total of 20.
  expect(edited.lineItem).toEqual([stored.lineItem?.[1]]);
  expect(edited.totalNet?.value).toBe(20);
});

test("a new price leaves an optician's dispense its other lines and its currency, and takes its taxes along", () => {
  const eur = (value: number) => ({ value, currency: "EUR" as const });
  // An empty ref makes a line without the extension, as one that the form doesn't know.
  const line = (ref: string, ...amounts: [type: "base" | "tax", value: number][]) => ({
    ...(ref && { extension: [{ url: "ref", valueId: ref }] }),
    priceComponent: amounts.map(([type, value]) => ({ type, amount: eur(value) })),
  });
  const lineItem = [
    line("", ["base", 5]),
    line("frame", ["base", 100], ["tax", 20]),
    line("repair", ["base", 7]),
    line("treatment-0", ["base", 40], ["tax", 8]),
  ];
  // The total is 5 + 120 + 7 + 48 = 180, taxes included.
  const stored: VisionDispenseInvoice = {
    resourceType: "Invoice",
    status: "draft",
    lineItem,
    totalNet: eur(180),
  };
  const entries = visionEntries(stored);
  expect(visionDispense({ entries, request: glasses, stored })).toMatchObject(stored);
  // The field is emptied before the new price is typed.
  const typed = [undefined, 2, 20];
  // Each step changes the base price alone. Were the tax scaled here too, the emptied field would
  // bring it to 0 and no later price could bring it back.
  const treatments = entries.treatments.map((treatment) =>
    typed.reduce((latest, price) => withLinePrice(latest, price, "EUR"), treatment),
  );
  const changed = { ...entries, framePrice: 50, treatments };
  const edited = visionDispense({ entries: changed, request: glasses, stored });
  // The frame goes from 100 to 50, so its tax of 20 becomes 10; the treatment goes from 40 to 20
  // and its tax from 8 to 4.
  expect(edited.lineItem).toEqual([
    lineItem[0],
    line("frame", ["base", 50], ["tax", 10]),
    lineItem[2],
    line("treatment-0", ["base", 20], ["tax", 4]),
  ]);
  // 5 + 60 + 7 + 24 = 96.
  expect(edited.totalNet).toEqual(eur(96));
});
