/*
 * Tests the consultation page against a small host that keeps the encounter in React state and
 * answers after a delay. Fake timers let a test stop between two writes, and two module flags make
 * the host refuse or fall silent from that moment on. The tests then compare the last stored
 * encounter with what should have survived: concurrent saves, half-applied order sets and
 * templates, and refused drafts. The last two tests cover reading a finished consultation and need
 * no such host.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Encounter, FhirResource, Observation, PlanDefinition, Questionnaire } from "fhir/r4";
import { useState } from "react";
import { temp$ } from "#/core/stores";
import type { ConsultationData } from "#/fhir/consultationNotes";
import { draw, openAt } from "#/testing/draw";
import { forgetWork } from "../block/unsavedWork";
import { ConsultationBody } from "./ConsultationBody";
import { unsavedEntries } from "./unsavedEntries";

/**
 * A change is a function of the latest encounter, so that writes which overlap build on each
 * other.
 */
type Store = (change: (latest: Encounter) => Encounter) => void;

const arrived: Encounter = {
  resourceType: "Encounter",
  id: "e",
  class: {},
  status: "arrived",
  subject: { reference: "Patient/1" },
};

/**
 * Two orders are the least that can be interrupted halfway. Tests rely on their sequence, Quinine
 * before Artesunate.
 */
const orderSet: PlanDefinition = {
  resourceType: "PlanDefinition",
  id: "malaria",
  status: "active",
  title: "Malaria",
  contained: [
    { resourceType: "ActivityDefinition", status: "active", kind: "MedicationRequest", title: "Quinine" },
    { resourceType: "ActivityDefinition", status: "active", kind: "MedicationRequest", title: "Artesunate" },
  ],
};

/** The host stores nothing, and has told the user so. */
let isRefusing = false;
/** The application ends before the host's answers are heard. */
let isUnheard = false;

/** A host that needs a moment for everything, and stores each consultation exactly as it gets it. */
function Host({ data, onStored }: { data?: ConsultationData; onStored: (consultation: Encounter) => void }) {
  // The consultation in data is only the starting point; afterwards this state replaces it in what
  // the page receives.
  const [consultation, setConsultation] = useState(data?.consultation ?? arrived);
  const store: Store = (change) =>
    setConsultation((latest) => {
      // onStored is called with the result of each change, so its last call holds the newest
      // stored encounter.
      const stored = change(latest);
      onStored(stored);
      return stored;
    });
  // Advances only when a test moves the fake clock.
  const wait = () => new Promise((resolve) => setTimeout(resolve, 50));
  const add = async (item: FhirResource) => {
    await wait();
    // Checked after the wait, so a request already on its way is refused too if the flag is set in
    // the meantime.
    if (isRefusing) return undefined;
    // A new id for each call makes an item that is sent twice show up as two items.
    const id = `stored-${Math.random()}`;
    store((latest) => ({
      ...latest,
      contained: [...(latest.contained ?? []), { ...item, id } as Observation],
    }));
    // The item is already stored at this point, but the caller waits forever for its id.
    if (isUnheard) await new Promise(() => undefined);
    return id;
  };
  return (
    <ConsultationBody
      data={{ ...data, consultation }}
      onSave={async (changed) => {
        await wait();
        if (isRefusing) return false;
        // Replaces the whole encounter without merging. A page that sent a change based on an
        // outdated encounter would thereby wipe out an earlier save, which the first test would
        // notice.
        store(() => changed);
      }}
      onAddItem={add}
      onDeleteItem={async ({ id }) =>
        store((latest) => ({ ...latest, contained: latest.contained?.filter((item) => item.id !== id) }))
      }
    />
  );
}

beforeEach(() => {
  isRefusing = false;
  isUnheard = false;
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

/**
 * One second leaves room for about twenty host steps of 50 ms in a row. The async form also lets
 * promises continue between timers, so that waits begun by an earlier answer run as well.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
/**
 * Lets React and pending promises catch up but doesn't move the clock, so the host hasn't answered
 * yet when this returns.
 */
const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)));
const openTab = (name: string) => act(async () => void fireEvent.press(screen.getByRole("tab", { name })));
const COMPLAINT = "featureconsultation-consultationdetail-reasons-chiefcomplaint";
const INFO = "featureconsultation-consultationdetail-reasons-additionalinfo";

const draws = async (data?: ConsultationData) => {
  const onStored = jest.fn();
  openAt(1400);
  draw(<Host data={data} onStored={onStored} />, { tenant: { type: "ehr" } });
  await settle();
  // A function, because the value changes during a test. It gives undefined as long as nothing was
  // stored.
  return { stored: () => onStored.mock.lastCall?.[0] as Encounter };
};

test("entries saved one right after the other are all stored", async () => {
  const { stored } = await draws();
  fireEvent.changeText(screen.getByLabelText("Chief complaint"), "Fever");
  fireEvent.changeText(screen.getByLabelText("Additional information"), "Travels a lot");
  // Leaving the tab and coming back shows that both drafts outlive their fields.
  await openTab("Notes");
  await openTab("General info");
  await press(`${COMPLAINT}-cancelsavedelete-save`);
  // No time passes between the two presses, so this save starts while the first is still waiting
  // in the host.
  await press(`${INFO}-cancelsavedelete-save`);
  await settle();
  // The chief complaint belongs at index 1 of the reasons, with index 0 left empty.
  expect(stored()).toEqual({
    ...arrived,
    reasonCode: [undefined, { text: "Fever" }],
    extension: [{ url: "additional-info", valueString: "Travels a lot" }],
  });
  expect(screen.getByTestId(`${COMPLAINT}-cancelsavedelete-save`)).toBeDisabled();
});

test("an order set pressed twice is applied once, and each order lies in the consultation", async () => {
  const { stored } = await draws({ orderSets: [orderSet] });
  await openTab("Notes");
  await act(async () => void fireEvent.press(screen.getAllByText("Order set")[0]));
  const select = screen.getByTestId("featurequestion-ordersetform-select");
  // Both presses share one act, so the second arrives before React has redrawn the button.
  // Disabling it in the next render would come too late.
  await act(async () => {
    fireEvent.press(select);
    fireEvent.press(select);
  });
  await settle();
  // Anything that isn't a medication request appears by its resource type, so a stray item would
  // break the comparison.
  const drugs = stored().contained?.map((item) =>
    item.resourceType === "MedicationRequest" ? item.medicationCodeableConcept?.text : item.resourceType,
  );
  expect(drugs).toEqual(["Quinine", "Artesunate"]);
  expect(stored().extension).toEqual([
    { url: "order-set", id: "MR", valueReference: { reference: "PlanDefinition/malaria" } },
  ]);
});

test("an order set that failed halfway is completed from its own dialog", async () => {
  const { stored } = await draws({ orderSets: [orderSet] });
  await openTab("Notes");
  await act(async () => void fireEvent.press(screen.getAllByText("Order set")[0]));
  await press("featurequestion-ordersetform-select");
  // The choice and the first order take 50 ms each.
  await act(() => jest.advanceTimersByTimeAsync(120));
  // At 120 ms the choice (50) and Quinine (100) are stored, and Artesunate is due at 150. It is
  // therefore the one refused.
  isRefusing = true;
  await settle();
  expect(stored().contained).toHaveLength(1);
  // The entry's id joins the consultation's id and the slot: e and MR.
  expect(unsavedEntries(stored())).toMatchObject([{ id: "e-MR" }]);

  isRefusing = false;
  await press("featurequestion-ordersetform-retry");
  await settle();
  // The lengths must match as well, so this also proves that Quinine wasn't ordered a second time.
  expect(stored().contained).toMatchObject([
    { medicationCodeableConcept: { text: "Quinine" } },
    { medicationCodeableConcept: { text: "Artesunate" } },
  ]);
  expect(screen.queryByTestId("featurequestion-ordersetform-retry")).toBeNull();
  expect(unsavedEntries(stored())).toEqual([]);
});

test("the orders of a health template that failed halfway are completed from its own dialog", async () => {
  const template: Questionnaire = {
    resourceType: "Questionnaire",
    id: "fever",
    status: "active",
    title: "Fever",
    item: [{ linkId: "onset", type: "string", text: "Since when?" }],
    extension: [{ url: "order-bundle", valueReference: { reference: "PlanDefinition/malaria" } }],
  };
  const { stored } = await draws({ orderSets: [orderSet], healthTemplates: [template] });
  await openTab("Notes");
  await act(async () => void fireEvent.press(screen.getAllByText("Health template")[0]));
  // On a wide window the form stands beside the list.
  fireEvent.changeText(screen.getByLabelText("Since when?"), "Monday");
  await act(async () => void fireEvent.press(screen.getByText("Use")));
  // The answers, their place in the notes and the first order take 50 ms each, and the notes build on the answers.
  await act(() => jest.advanceTimersByTimeAsync(50));
  await act(() => jest.advanceTimersByTimeAsync(120));
  // The clock stands at 170 ms: answers at 50, their place at 100, Quinine at 150. Artesunate
  // would follow at 200 and is refused, which leaves two contained items.
  isRefusing = true;
  await settle();
  expect(stored().contained).toHaveLength(2);

  isRefusing = false;
  await press("featurequestion-healthtemplateform-retry");
  await settle();
  expect(stored().contained).toMatchObject([
    { resourceType: "QuestionnaireResponse", item: [{ answer: [{ valueString: "Monday" }] }] },
    { medicationCodeableConcept: { text: "Quinine" } },
    { medicationCodeableConcept: { text: "Artesunate" } },
  ]);
  expect(screen.queryByTestId("featurequestion-healthtemplateform-retry")).toBeNull();
  expect(unsavedEntries(stored())).toEqual([]);
});

test("an order set that was being applied when the application ended is completed, without what was deleted", async () => {
  const id = "ended";
  const { stored } = await draws({ consultation: { ...arrived, id }, orderSets: [orderSet] });
  await openTab("Notes");
  await act(async () => void fireEvent.press(screen.getAllByText("Order set")[0]));
  // Quinine gets stored but its answer never comes, so Artesunate isn't requested before the page
  // is unmounted.
  isUnheard = true;
  await press("featurequestion-ordersetform-select");
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  screen.unmount();
  expect(stored().contained).toHaveLength(1);
  const left = stored();

  isUnheard = false;
  // Stands for the restart. The unfinished order set must still be reported for the encounter as
  // it was stored.
  forgetWork(id);
  expect(unsavedEntries(left)).toMatchObject([{ id: `${id}-MR` }]);
  const reopened = await draws({ consultation: left, orderSets: [orderSet] });
  await openTab("Notes");
  // Deletes Quinine before the retry. The retry must add the missing Artesunate without bringing
  // back what the doctor removed.
  await press("ui-medicationrequestform-canccelsave-delete");
  await act(async () => void fireEvent.press(screen.getAllByText("Order set")[0]));
  await press("featurequestion-ordersetform-retry");
  await settle();
  expect(reopened.stored().contained).toMatchObject([{ medicationCodeableConcept: { text: "Artesunate" } }]);
  expect(unsavedEntries(reopened.stored())).toEqual([]);
});

test("answers whose place in the notes wasn't stored are there once after the next try", async () => {
  const template: Questionnaire = {
    resourceType: "Questionnaire",
    id: "fever",
    status: "active",
    title: "Fever",
  };
  const { stored } = await draws({ consultation: { ...arrived, id: "twice" }, healthTemplates: [template] });
  await openTab("Notes");
  await act(async () => void fireEvent.press(screen.getAllByText("Health template")[0]));
  await act(async () => void fireEvent.press(screen.getByText("Use")));
  // At 60 ms the answers are stored, and the write of their place, due at 100, runs into the
  // refusal.
  await act(() => jest.advanceTimersByTimeAsync(60));
  isRefusing = true;
  await settle();
  isRefusing = false;
  await act(async () => void fireEvent.press(screen.getByText("Use")));
  await settle();
  // Ids are random, so the test takes the one that is there. It holds whether the second try
  // reuses the first answers or replaces them, provided that one set remains and the extension
  // points to it.
  const [answers, ...others] = stored().contained ?? [];
  expect(others).toEqual([]);
  expect(stored().extension).toMatchObject([
    {
      url: "health-template",
      id: "HPI",
      valueReference: { reference: `QuestionnaireResponse/${answers.id}` },
    },
  ]);
});

test("what the host refuses doesn't pass for stored", async () => {
  const { stored } = await draws({ orderSets: [orderSet] });
  isRefusing = true;
  fireEvent.changeText(screen.getByLabelText("Chief complaint"), "Fever");
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  await press(`${COMPLAINT}-cancelsavedelete-save`);
  await settle();
  // Still a draft, which outlasts the page.
  expect(Object.values(temp$.Encounter.get() ?? {})).toMatchObject([
    { reasonCode: [undefined, { text: "Fever" }] },
  ]);

  await openTab("Notes");
  await act(async () => void fireEvent.press(screen.getAllByText("Order set")[0]));
  await press("featurequestion-ordersetform-select");
  await settle();
  // The host never stored anything, neither the complaint nor an order, so there is no last call
  // to read.
  expect(stored()).toBeUndefined();
});

test("a finished consultation can only be read, and shows what refers to it", async () => {
  openAt(1400);
  // The id is used for the encounter reference too: the symptom called e belongs to the
  // consultation with that id, while other points elsewhere.
  const symptom = (id: string, text: string) =>
    ({
      resourceType: "Condition",
      id,
      subject: {},
      code: { text },
      encounter: { reference: `Encounter/${id}` },
    }) as const;
  const answers = {
    resourceType: "QuestionnaireResponse",
    status: "completed",
    questionnaire: "fever",
    item: [{ linkId: "days", answer: [{ valueInteger: 3 }] }],
  };
  // The answers travel inside the reference, so they can be shown although nothing is contained in
  // the encounter.
  const valueReference = { reference: "QuestionnaireResponse/1", resource: answers };
  const extension = [{ url: "health-template", id: "HPI", valueReference }];
  const data = {
    consultation: { ...arrived, status: "finished" as const, extension },
    symptoms: [symptom("e", "Cough"), symptom("other", "Itch")],
  };
  // Drawn without any handler for saving, adding or deleting.
  draw(<ConsultationBody medicalRecord data={data} />);
  expect(screen.queryByRole("tab", { name: "Medical history" })).toBeNull();
  // Nobody was noted as the doctor, which is no reason to wait.
  expect(screen.getByTestId(/doctor-section-placeholder/)).toHaveTextContent("N/A");
  await openTab("Notes");
  expect(screen.getByText("Cough")).toBeTruthy();
  expect(screen.queryByText("Itch")).toBeNull();
  expect(screen.queryByText("Add")).toBeNull();
  await act(async () => void fireEvent.press(screen.getByText("Health template")));
  expect(screen.getByText("3")).toBeTruthy();
});

test("words that weren't saved before the end of a consultation don't read as part of it", async () => {
  openAt(1400);
  // Both renders give the same component in the same place, so React keeps its state and only the
  // status differs. The typed word is still unsaved at the change and must vanish from view.
  const body = (status: Encounter["status"]) => (
    <ConsultationBody data={{ consultation: { ...arrived, status } }} onSave={jest.fn()} />
  );
  const { rerender } = draw(body("arrived"));
  await settle();
  fireEvent.changeText(screen.getByLabelText("Chief complaint"), "Fever");
  rerender(body("finished"));
  expect(screen.queryByText("Fever")).toBeNull();
});
