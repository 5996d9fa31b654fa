/*
 * Checks the steps that lead a consultation from planned to finished or cancelled, mostly by
 * pressing buttons on its list item and looking at what onUpdate gets. The finishing tests prepare
 * unsaved work, running writes and waiting dictations through the same shared registers the page
 * uses, keyed by consultation id. Since these registers outlive a single test, many tests use an
 * id of their own. The last test fills in the form for a new consultation.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import type { Encounter, PractitionerRole } from "fhir/r4";
import Toast from "react-native-toast-message";
import { enqueueDictation, pendingDictations$ } from "#/core/dictationQueue";
import { type EntryEvent, newEntry, storedEntry } from "#/core/entry";
import { general$, temp$ } from "#/core/stores";
import { withAdditionName } from "#/fhir/additionName";
import { withHealthTemplate } from "#/fhir/consultationChanges";
import { draw } from "#/testing/draw";
import { resumeWork, tell, type WorkEntry } from "../block/unsavedWork";
import { ConsultationBody } from "./ConsultationBody";
import { ConsultationForm } from "./ConsultationForm";
import { ConsultationListItem } from "./ConsultationListItem";
import { withChangedRecord, writesOf } from "./consultationWrites";
import { unsavedEntries } from "./unsavedEntries";

/**
 * The async act also waits for promises that the press sets off, so expectations can follow
 * directly.
 */
const press = (name: string) => act(async () => void fireEvent.press(screen.getByText(name)));
const doctor = { individual: { reference: "PractitionerRole/1" } };

const consultation = (fields: Partial<Encounter>): Encounter => ({
  resourceType: "Encounter",
  id: "e",
  class: {},
  status: "planned",
  ...fields,
});

// Forgets the messages of earlier tests, which toasts() would otherwise count.
beforeEach(() => {
  jest.spyOn(Toast, "show").mockReset();
});
const toasts = () => jest.mocked(Toast.show).mock.calls.map(([toast]) => toast.text1);

// Each row names a status, the button it offers and the status sent. An unknown status offers
// Start as well, but is sent on unchanged.
test.each([
  ["arrived", "Triage", "triaged"],
  ["triaged", "Start", "in-progress"],
  ["in-progress", "Finish", "finished"],
  ["unknown", "Start", "unknown"],
] as const)("from %s, %s leads to %s", async (status, step, next) => {
  const onUpdate = jest.fn();
  const item = consultation({ status, participant: [doctor] });
  draw(<ConsultationListItem item={item} onUpdate={onUpdate} />);
  await press(step);
  expect(onUpdate.mock.calls).toEqual([[{ ...item, status: next }]]);
});

describe("finishing", () => {
  const malaria = { resourceType: "Condition" as const, id: "m", subject: {}, code: { text: "Malaria" } };
  const item = consultation({ status: "in-progress", contained: [malaria] });
  const finished = { ...item, status: "finished" };
  beforeEach(() => temp$.set({}));

  test("tells what was typed and not saved, and leads back to it", async () => {
    // Puts typed fields into the register as an edit of a stored item, without drawing a card for
    // it.
    const type = (consultationId: string, key: string, item: object, fields: object) => {
      const work = resumeWork(consultationId);
      tell(work, key, { type: "typed", fields: { ...fields } }, storedEntry(item));
    };
    type("e", "Condition/m", malaria, { onsetString: "May" });
    type("e", "Encounter/e-chief-complaint", { value: "" }, { value: "Fever" });
    type(
      "other",
      "Condition/other",
      { ...malaria, id: "other", code: { text: "Flu" } },
      { onsetString: "May" },
    );
    // Recorded before, and changed in the medical history.
    const suture = { resourceType: "Procedure", id: "p", code: { text: "Suture" } };
    // The suture isn't among the consultation's contained records, and still has to be asked
    // about, because it was edited during this consultation.
    type("e", "Procedure/p", suture, { status: "completed" });
    const [onUpdate, onPress] = [jest.fn(), jest.fn()];
    draw(<ConsultationListItem {...{ item, onUpdate, onPress }} />);
    await press("Finish");
    expect(screen.getByText("• Malaria")).toBeTruthy();
    expect(screen.getByText("• Chief complaint")).toBeTruthy();
    expect(screen.getByText("• Suture")).toBeTruthy();
    expect(screen.queryByText("• Flu")).toBeNull();
    await press("Go back to them");
    // Going back opens the consultation through onPress and sends nothing.
    expect(onPress).toHaveBeenCalledTimes(1);
    expect(onUpdate).not.toHaveBeenCalled();

    await press("Finish");
    await press("Finish without them");
    expect(onUpdate.mock.calls).toEqual([[finished]]);
    // Finishing without them drops the unsaved work of this consultation, and leaves the one entry
    // of the other.
    expect(unsavedEntries(item)).toEqual([]);
    expect(unsavedEntries({ ...item, id: "other" })).toHaveLength(1);
  });

  test.each<[string, WorkEntry, EntryEvent<object>[]]>([
    [
      "the host refused that after the page was left",
      storedEntry(malaria),
      [{ type: "deleting" }, { type: "not deleted" }],
    ],
    [
      "nobody had heard that it was stored",
      newEntry(malaria),
      [
        { type: "saving", from: malaria, to: malaria },
        { type: "refused" },
        { type: "deleting" },
        { type: "deleted" },
      ],
    ],
  ])("leaves out what was deleted, though %s", async (id, entry, events) => {
    // The title of the case is the consultation's id, so the two histories don't meet in one
    // register.
    for (const event of events) tell(resumeWork(id), "Condition/m", event, entry);
    const onUpdate = jest.fn();
    draw(<ConsultationListItem item={{ ...item, id }} onUpdate={onUpdate} />);
    await press("Finish");
    // The item still contains the malaria, so an empty list shows that the deletion known to the
    // register was applied on top of it.
    expect(onUpdate.mock.calls).toEqual([[{ ...finished, id, contained: [] }]]);
  });

  test("leaves out answers that were stored without their section, and keeps the others", async () => {
    const answers = (id: string, section: string) =>
      withAdditionName(
        { resourceType: "QuestionnaireResponse" as const, id, status: "completed" as const },
        `answered-${section}`,
      );
    // Ties answer 1 to the section HPI. Answer 2 is named for PE, but no section refers to it, so
    // it must not be sent.
    const placed = withHealthTemplate("HPI", "1")({ ...item, id: "answered" });
    const onUpdate = jest.fn();
    const contained = [answers("1", "HPI"), answers("2", "PE")];
    draw(<ConsultationListItem item={{ ...placed, contained }} onUpdate={onUpdate} />);
    await press("Finish");
    expect(onUpdate.mock.lastCall?.[0].contained).toEqual([contained[0]]);
  });

  const weight = {
    resourceType: "Observation" as const,
    id: "vital-weight",
    status: "registered" as const,
    code: {},
  };
  const vital = { ...item, id: "vital" };

  test("holds a required vital sign that was saved for the first time", async () => {
    const onUpdate = jest.fn();
    draw(<ConsultationListItem item={vital} onUpdate={onUpdate} />);
    // Notes a write that has already succeeded, together with the change it made. The list item
    // was drawn before it and isn't given a new consultation.
    await writesOf("vital").record(
      async () => undefined,
      () => withChangedRecord(weight),
    );
    await press("Finish");
    // The weight can't come from the item's props, which contain only malaria; it comes from the
    // noted write.
    expect(onUpdate.mock.lastCall?.[0].contained).toEqual([malaria, weight]);
  });

  test("doesn't ask about a result that was stored though its answer was lost", () => {
    const work = resumeWork("vital");
    const taken = { ...weight, valueQuantity: { value: 70 } };
    // The form tells what record the typed fields would make, which lets them be compared with
    // what is stored.
    work.forms.set("Observation/vital-weight", { build: () => taken });
    tell(work, "Observation/vital-weight", { type: "typed", fields: { value: 70 } }, storedEntry(weight));
    tell(work, "Observation/vital-weight", { type: "saving", from: weight, to: taken });
    // Refused stands here for a save whose answer never came, so the register can't know whether
    // 70 was stored.
    tell(work, "Observation/vital-weight", { type: "refused" });
    // What is stored decides: without the value the entry is unsaved, and with a record equal to
    // the one that was sent there is nothing left to ask.
    expect(unsavedEntries({ ...vital, contained: [weight] })).toHaveLength(1);
    expect(unsavedEntries({ ...vital, contained: [taken] })).toEqual([]);
  });

  test("lets nobody type in the consultation until it is known whether that succeeded", async () => {
    let refuse = () => {};
    const onUpdate = () =>
      new Promise<false>((resolve) => {
        // Keeps the answer back, so the test can look at the page while finishing is under way.
        refuse = () => resolve(false);
      });
    const consultation = { ...item, id: "finishing" };
    // List item and page are drawn side by side, as the page has to learn from the register that
    // the item is finishing the consultation.
    draw(
      <>
        <ConsultationListItem item={consultation} onUpdate={onUpdate} />
        <ConsultationBody data={{ consultation }} onSave={jest.fn()} />
      </>,
    );
    const saveButton = () => screen.queryByTestId(/additionalinfo-cancelsavedelete-save$/);
    expect(saveButton()).toBeTruthy();
    await press("Finish");
    // The save button goes while the answer is awaited, and comes back once the host has refused
    // with false.
    expect(saveButton()).toBeNull();
    await act(async () => refuse());
    expect(saveButton()).toBeTruthy();
  });

  test("asks about what is typed on a page that was open before the patient came", async () => {
    const onUpdate = jest.fn();
    const screens = (status: Encounter["status"]) => {
      const consultation = { ...item, id: "awaited", status };
      return (
        <>
          <ConsultationListItem item={consultation} onUpdate={onUpdate} />
          <ConsultationBody data={{ consultation }} onSave={jest.fn()} />
        </>
      );
    };
    const { rerender } = draw(screens("planned"));
    // The same page stays mounted while the status changes, so it has to become editable, and its
    // typing known to the list item, without being opened again.
    rerender(screens("in-progress"));
    fireEvent.changeText(screen.getByLabelText("Additional information"), "Travels a lot");
    await press("Finish");
    expect(screen.getByText("• Additional information")).toBeTruthy();
    expect(onUpdate).not.toHaveBeenCalled();
  });

  test("asks about words that are still to be transcribed, once for each entry", async () => {
    const asthma = newEntry({ ...malaria, id: "a", code: { text: "Asthma" } });
    tell(resumeWork("e"), "Condition/a", { type: "typed", fields: { onsetString: "May" } }, asthma);
    const records = ["Condition/m/onset", "Condition/a/onset", "Immunization/earlier/note"];
    // Each key leads to one name. The second field belongs to the physical examination, m is a
    // contained record, a is known from unsaved work alone, and the immunization is in neither and
    // counts as medical history.
    for (const field of ["chief-complaint", "e-PE/skin/colour", ...records])
      enqueueDictation({ fieldId: `Encounter/e/${field}`, lang: "en-US", blobKey: field });
    const onUpdate = jest.fn();
    draw(<ConsultationListItem {...{ item, onUpdate }} />);
    await press("Finish");
    const names = ["Asthma", "Chief complaint", "Malaria", "Medical history", "Physical examination"];
    for (const name of names) expect(screen.getByText(`• ${name}`)).toBeTruthy();
    // Asthma is both typed and dictated but may be listed once, which makes five lines and not
    // six.
    expect(screen.getAllByText(/^• /)).toHaveLength(names.length);
    expect(onUpdate).not.toHaveBeenCalled();

    await press("Finish without them");
    expect(onUpdate).toHaveBeenCalledTimes(1);
    // Finishing without them also gives up the dictations of this consultation that were still
    // waiting.
    expect(pendingDictations$.get()).toEqual({});
  });

  test.each([
    ["is made to the consultation with it", true],
    ["isn't sent if that failed", false],
  ])("waits for what is still being stored, and %s", async (_, isStored) => {
    const onUpdate = jest.fn();
    const card = (fields: Partial<Encounter>) => (
      <ConsultationListItem item={{ ...item, ...fields }} onUpdate={onUpdate} />
    );
    const { rerender } = draw(card({}));
    let answer: (stored: boolean) => void = () => undefined;
    // Gives the change to apply if the write succeeded, here none, or undefined to say that it
    // failed.
    const isDone = (wasStored: boolean) => (wasStored ? (latest: Encounter) => latest : undefined);
    writesOf("e").record(() => new Promise<boolean>((resolve) => (answer = resolve)), isDone);
    await press("Finish");
    expect(onUpdate).not.toHaveBeenCalled();

    const reasonCode = [{}, { text: "Fever" }];
    // The host shows its new consultation before the write is answered. Finishing has to build on
    // this one, or the reason would be overwritten by the older item.
    if (isStored) rerender(card({ reasonCode }));
    await act(async () => {
      answer(isStored);
      // Real timers run in this test, so it waits 20 ms for finishing to go on after the answer.
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
    expect(onUpdate.mock.calls).toEqual(isStored ? [[{ ...finished, reasonCode }]] : []);
    // After a failed write nothing is sent, and one message tells the user so.
    expect(toasts()).toHaveLength(isStored ? 0 : 1);
  });

  test("waits for the saves that stand behind another one", async () => {
    const onUpdate = jest.fn();
    draw(<ConsultationListItem item={item} onUpdate={onUpdate} />);
    const answers: (() => void)[] = [];
    const wait = () => new Promise<void>((resolve) => answers.push(resolve));
    const save = (text: string) =>
      writesOf("e").whole((latest) => ({ ...latest, type: [...(latest.type ?? []), { text }] }), wait);
    // The second save enters only when the first is done, so waiting once for what is running at
    // the press would miss it.
    save("a").then(() => save("b"));
    await press("Finish");
    const answer = () =>
      act(async () => {
        answers.shift()?.();
        await new Promise((resolve) => setTimeout(resolve, 20));
      });
    await answer();
    // The first answer lets b begin, and finishing still has to hold back.
    expect(onUpdate).not.toHaveBeenCalled();
    await answer();
    // Both additions are in the update although the item's props hold neither, so each change was
    // made on top of the last.
    expect(onUpdate.mock.calls).toEqual([[{ ...finished, type: [{ text: "a" }, { text: "b" }] }]]);
  });
});

test("a step that the host breaks off says so", async () => {
  // A rejected promise, unlike an answer of false, has to be caught by the step and turned into a
  // message.
  const onUpdate = jest.fn().mockRejectedValue(new Error("Refused"));
  draw(<ConsultationListItem item={consultation({ status: "triaged" })} onUpdate={onUpdate} />);
  await press("Start");
  expect(toasts()).toEqual(["Something went wrong. Please try again."]);
});

test("nobody is sent to triage without a doctor", async () => {
  const onUpdate = jest.fn();
  // A reference to a Practitioner doesn't count as an assigned doctor; the tests above that get
  // past triage refer to a PractitionerRole.
  const participant = [{ individual: { reference: "Practitioner/1" } }];
  draw(<ConsultationListItem item={consultation({ status: "arrived", participant })} onUpdate={onUpdate} />);
  await press("Triage");
  expect(onUpdate).not.toHaveBeenCalled();
  expect(toasts()).toEqual(["Assign a doctor before sending this consultation to triage."]);
});

test("a cancelled consultation says why", async () => {
  const onUpdate = jest.fn();
  const item = consultation({ extension: [{ url: "coverage" }] });
  draw(<ConsultationListItem item={item} onUpdate={onUpdate} />);
  await press("Cancel");
  await press("Other");
  fireEvent.changeText(screen.getByLabelText("Reason"), "Patient didn't come");
  await press("Confirm");
  // The reason is added behind the extensions that were there, so the coverage must survive.
  expect(onUpdate).toHaveBeenCalledWith({
    ...item,
    status: "cancelled",
    extension: [{ url: "coverage" }, { url: "encounter-cancel-reason", valueString: "Patient didn't come" }],
  });
});

test("a doctor plans a consultation of their own", async () => {
  // The profile names both the role of doctor and the PractitionerRole, from which the form takes
  // the participant without anybody choosing one.
  general$.userProfile.set({
    extension: [
      { url: "roles", valueCode: "Doctor" },
      { url: "role", valueReference: { reference: "PractitionerRole/1" } },
    ],
  });
  const role = { resourceType: "PractitionerRole", id: "1", code: [{ coding: [{ code: "doctor" }] }] };
  // Fails at the first call and gives undefined from then on, so saving again can succeed.
  const onSave = jest.fn().mockRejectedValueOnce(new Error("offline"));
  jest.spyOn(console, "warn").mockReturnValue(undefined);
  const setShow = jest.fn();
  draw(
    <ConsultationForm
      show
      setShow={setShow}
      onSave={onSave}
      patient={{ resourceType: "Patient", id: "p" }}
      practitionerOptions={{ 1: role as PractitionerRole }}
    />,
  );
  await act(async () => fireEvent.changeText(screen.getByLabelText("Chief complaint"), "Fever"));
  await press("Save");
  await waitFor(() => expect(onSave).toHaveBeenCalledTimes(1));
  expect(toasts()).toEqual(["Something went wrong. Please try again."]);
  // The form stays open after the failure and keeps what was typed, as the second press saves
  // Fever without typing it again.
  expect(setShow).not.toHaveBeenCalled();
  await press("Save");
  await waitFor(() => expect(setShow).toHaveBeenCalledWith(false));
  // Only the complaint was typed; routine and walk-in are filled in by the form. The reason for
  // the visit comes first in reasonCode and the complaint second. No services are offered, so the
  // empty type list is accepted.
  expect(onSave).toHaveBeenLastCalledWith({
    resourceType: "Encounter",
    status: "planned",
    class: {},
    period: { start: expect.any(String) },
    subject: { reference: "Patient/p" },
    participant: [doctor],
    priority: { coding: [{ code: "routine", display: "Routine" }] },
    reasonCode: [{ coding: [{ code: "walk-in", display: "Walk-in" }] }, { text: "Fever" }],
    type: [],
    extension: [],
  });
});
