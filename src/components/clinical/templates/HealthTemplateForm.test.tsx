import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Questionnaire } from "fhir/r4";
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

test.each([
  ["3", [expect.objectContaining({ answer: [{ valueInteger: 3 }] })]],
  ["2/3", undefined],
])(
  "after a reload a template is used with the answers kept, if they are plain: %s",
  async (typed, stored) => {
    openAt(1400);
    const onSelect = jest.fn();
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
