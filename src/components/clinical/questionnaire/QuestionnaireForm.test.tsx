/*
 * Draws the questionnaire form over stored answers, edits it through its controls, and checks what
 * reaches `onConfirm` or whether Cancel can be pressed. An answer that was taken away must leave
 * its question in the response without an `answer`. Presses on save run in an async `act`, so that
 * work started by the press settles before the checks.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { draw } from "#/testing/draw";
import { QuestionnaireForm } from "./QuestionnaireForm";

test("a question that was removed again is stored without its answer, and a count as a whole number", async () => {
  const onConfirm = jest.fn();
  const question = { linkId: "beer", type: "integer", text: "Beers a week" } as const;
  const answered = { linkId: "beer", answer: [{ valueInteger: 4 }] };
  draw(
    <QuestionnaireForm
      item={{
        resourceType: "Questionnaire",
        status: "active",
        item: [
          question,
          { linkId: "habits", type: "choice", item: [{ ...question, linkId: "wine", text: "Wine" }] },
        ],
      }}
      response={{
        resourceType: "QuestionnaireResponse",
        status: "in-progress",
        item: [answered, { linkId: "habits", item: [{ ...answered, linkId: "wine" }] }],
      }}
      onConfirm={onConfirm}
    />,
  );
  const save = () =>
    act(async () => void fireEvent.press(screen.getByTestId("ui-questionnaireform-cancelsavedelete-save")));
  // `wine` is on view from the start because it has a stored answer; its button takes its id from
  // the link id.
  fireEvent.press(screen.getByTestId("wine-delete"));
  fireEvent.changeText(screen.getByLabelText("Beers a week"), "2.5");
  expect(screen.getByText("Enter a whole number, such as 3")).toBeTruthy();
  await save();
  // 2.5 is no whole number, so the form gives its save button no handler and the press must not
  // get through.
  expect(onConfirm).not.toHaveBeenCalled();
  fireEvent.changeText(screen.getByLabelText("Beers a week"), "2");
  await save();
  // The 4 stored for `wine` is gone but its item stays, and the text "2" arrives as the number 2.
  expect(onConfirm.mock.lastCall[0].item).toEqual([
    { linkId: "beer", answer: [{ valueInteger: 2 }] },
    { linkId: "habits", item: [{ linkId: "wine" }] },
  ]);
});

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
  // `useAnswer` turns the empty text into `undefined`, so no empty string is stored in place of
  // 2001.
  fireEvent.changeText(screen.getByLabelText("Since"), "");
  await act(async () => fireEvent.press(screen.getByText("Save")));
  expect(onConfirm).toHaveBeenCalledWith(
    expect.objectContaining({ item: [{ linkId: "smokes" }, { linkId: "since" }] }),
  );
});

test("an answer that was typed and rubbed out again is none", () => {
  const question = { linkId: "since", type: "string", text: "Since" } as const;
  draw(
    <QuestionnaireForm
      item={{ resourceType: "Questionnaire", status: "active", item: [question] }}
      onConfirm={jest.fn()}
    />,
  );
  // The form gets no `onCancel` here, so Cancel has a handler only while there are edits to take
  // back.
  const cancel = () => screen.getByRole("button", { name: "Cancel" });
  fireEvent.changeText(screen.getByLabelText("Since"), "2001");
  expect(cancel()).toBeEnabled();
  fireEvent.changeText(screen.getByLabelText("Since"), "");
  expect(cancel()).toBeDisabled();
});
