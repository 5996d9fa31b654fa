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
