import { act, fireEvent, screen } from "@testing-library/react-native";
import { draw } from "#/testing/draw";
import { QuestionnaireForm } from "./QuestionnaireForm";

test("answers can be taken back", async () => {
  const onConfirm = jest.fn();
  draw(
    <QuestionnaireForm
      item={{
        resourceType: "Questionnaire",
        id: "visit",
        status: "active",
        item: [
          { linkId: "smokes", type: "boolean", text: "Smokes" },
          { linkId: "since", type: "string", text: "Since" },
        ],
      }}
      response={{
        resourceType: "QuestionnaireResponse",
        status: "in-progress",
        item: [
          { linkId: "smokes", answer: [{ valueBoolean: true }] },
          { linkId: "since", answer: [{ valueString: "2001" }] },
        ],
      }}
      onConfirm={onConfirm}
    />,
  );
  fireEvent.press(screen.getByText("N/A"));
  fireEvent.changeText(screen.getByLabelText("Since"), "");
  await act(async () => fireEvent.press(screen.getByText("Save")));
  expect(onConfirm).toHaveBeenCalledWith(
    expect.objectContaining({ item: [{ linkId: "smokes" }, { linkId: "since" }] }),
  );
});
