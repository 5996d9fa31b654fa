/*
 * Draws the template form in a wide window and presses its buttons as a user would, checking what
 * reaches `onSelect` and `onAdd`. The tests cover three paths: answers kept across a reload, a
 * refused template whose orders must not linger, and typing in one template before choosing
 * another. The outcome is read from the mocks and, in the last test, from the unsaved work itself.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { PlanDefinition, Questionnaire } from "fhir/r4";
import { createUnsavedWork, UnsavedWorkContext } from "#/components/clinical/block/unsavedWork";
import { draw, openAt } from "#/testing/draw";
import { HealthTemplateForm } from "./HealthTemplateForm";

const template: Questionnaire = {
  resourceType: "Questionnaire",
  id: "habits",
  title: "Habits",
  status: "active",
  item: [{ linkId: "beer", type: "integer", text: "Beers a week" }],
};

// The second row expects undefined, which the optional chain at the end also gives when `onSelect`
// was never called.
test.each([
  ["3", [expect.objectContaining({ answer: [{ valueInteger: 3 }] })]],
  ["2/3", undefined],
])(
  "after a reload a template is used with the answers kept, if they are plain: %s",
  async (typed, stored) => {
    openAt(1400);
    const onSelect = jest.fn();
    // Each call makes a new unsaved work, so the second drawing can't take the answers from the
    // first one's memory. What the two share is the draft id "visit" and the template.
    const open = () =>
      draw(
        <UnsavedWorkContext value={createUnsavedWork()}>
          <HealthTemplateForm
            show
            setShow={jest.fn()}
            data={[template]}
            draftId="visit"
            onSelect={onSelect}
          />
        </UnsavedWorkContext>,
      );
    open();
    fireEvent.changeText(screen.getByLabelText("Beers a week"), typed);
    screen.unmount();
    open();
    await act(async () => void fireEvent.press(screen.getByText("Use")));
    expect(onSelect.mock.lastCall?.[0].item).toEqual(stored);
  },
);

const fever: Questionnaire = { resourceType: "Questionnaire", id: "fever", title: "Fever", status: "active" };
/**
 * Both templates have a "Use" button, so `place` picks one by its position in `data`. The async
 * act lets the promises started by the press settle before the test goes on.
 */
const press = (text: string, place = 0) =>
  act(async () => void fireEvent.press(screen.getAllByText(text)[place]));

test("the orders of a template that was refused don't come with the one chosen after it", async () => {
  openAt(1400);
  const orderSet: PlanDefinition = {
    resourceType: "PlanDefinition",
    status: "active",
    contained: [{ resourceType: "ActivityDefinition", status: "active", kind: "ServiceRequest" }],
  };
  const onAdd = jest.fn().mockResolvedValue("stored");
  // The first call answers false, a refusal; later ones answer undefined.
  const onSelect = jest.fn().mockResolvedValueOnce(false);
  draw(
    <HealthTemplateForm
      show
      setShow={jest.fn()}
      data={[fever, template]}
      consultation={{ resourceType: "Encounter", id: "visit", status: "arrived", class: {} }}
      orderSetOf={({ questionnaire }) => (questionnaire === "fever" ? orderSet : undefined)}
      {...{ onAdd, onSelect }}
    />,
  );
  // Place 0 is fever, the one template with an order set. Its order is already noted as missing
  // when the refusal comes, so the next choice has to replace it.
  await press("Use", 0);
  await press("Use", 1);
  expect(onSelect).toHaveBeenCalledTimes(2);
  expect(onAdd).not.toHaveBeenCalled();
});

test("what was typed in one template isn't given up for another one unasked", async () => {
  openAt(1400);
  const work = createUnsavedWork();
  const onSelect = jest.fn();
  draw(
    <UnsavedWorkContext value={work}>
      <HealthTemplateForm show setShow={jest.fn()} data={[template, fever]} {...{ onSelect }} />
    </UnsavedWorkContext>,
  );
  fireEvent.changeText(screen.getByLabelText("Beers a week"), "3");
  await press("Use", 1);
  expect(onSelect).not.toHaveBeenCalled();
  await press("Confirm");
  expect(onSelect).toHaveBeenCalledWith(expect.objectContaining({ questionnaire: "fever" }));
  // Confirming stores fever and takes back what was typed in habits, so its entry stays but holds
  // nothing typed.
  expect(work.entries["QuestionnaireResponse/habits"].typed.get()).toBeUndefined();
});
