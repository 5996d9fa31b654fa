/*
 * Draws filled-in questionnaires to read and looks for their words on the screen. One comes with
 * its template, which gives chosen answers their labels; the other has none, so its labels must
 * come from the response itself.
 */
import { screen } from "@testing-library/react-native";
import type { Questionnaire } from "fhir/r4";
import { draw } from "#/testing/draw";
import { QuestionnaireResponseForm } from "./QuestionnaireResponseForm";

const template: Questionnaire = {
  resourceType: "Questionnaire",
  id: "fever",
  status: "active",
  item: [
    { linkId: "pain", type: "choice", answerOption: [{ valueCoding: { code: "2", display: "Severe" } }] },
    { linkId: "days", type: "integer" },
  ],
};

test("a number is no choice of another question", () => {
  // Both answers read as "2", but only `pain` has an option with that code. Options are looked up
  // by link id, so `days` stays 2; one table for all questions would show "Severe" twice.
  const item = [
    { linkId: "pain", answer: [{ valueString: "2" }] },
    { linkId: "days", answer: [{ valueInteger: 2 }] },
  ];
  draw(
    <QuestionnaireResponseForm
      template={template}
      item={{ resourceType: "QuestionnaireResponse", status: "completed", questionnaire: "fever", item }}
    />,
  );
  expect(screen.getAllByText("Severe")).toHaveLength(1);
  expect(screen.getByText("2")).toBeTruthy();
});

test("reads every answer with the questions that followed from it, whatever names the questionnaire", () => {
  draw(
    <QuestionnaireResponseForm
      item={{
        resourceType: "QuestionnaireResponse",
        status: "completed",
        item: [
          {
            linkId: "smokes",
            text: "Smokes",
            answer: [
              {
                valueBoolean: true,
                item: [{ linkId: "perDay", text: "A day", answer: [{ valueInteger: 20 }] }],
              },
            ],
          },
          {
            linkId: "drugs",
            text: "Drugs",
            answer: [{ valueString: "aspirin" }, { valueCoding: { display: "insulin" } }],
          },
        ],
      }}
    />,
  );
  // The two drugs have no questions below them, so they share one field with a line break between;
  // "A day" stands below the answer it followed from.
  for (const text of ["Yes", "A day", "20", "aspirin\ninsulin"]) expect(screen.getByText(text)).toBeTruthy();
});
