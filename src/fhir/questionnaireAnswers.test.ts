import type { Questionnaire, QuestionnaireResponse } from "fhir/r4";
import { answeredResponse, readAnswer } from "./questionnaireAnswers";

const template: Questionnaire = {
  resourceType: "Questionnaire",
  id: "fever",
  status: "active",
  item: [
    {
      linkId: "g",
      text: "Fever",
      type: "group",
      item: [
        { linkId: "days", text: "Days", type: "integer" },
        { linkId: "chills", text: "Chills", type: "boolean" },
      ],
    },
    { linkId: "signs", type: "choice" },
    { linkId: "note", text: "Note", type: "display" },
  ],
};

test("a new response has an entry for each item, answered or not", () => {
  expect(answeredResponse(template, undefined, { days: 0, chills: false, signs: ["a", "b"] })).toEqual({
    resourceType: "QuestionnaireResponse",
    questionnaire: "fever",
    status: "in-progress",
    item: [
      {
        linkId: "g",
        text: "Fever",
        item: [
          { linkId: "days", text: "Days", answer: [{ valueInteger: 0 }] },
          { linkId: "chills", text: "Chills", answer: [{ valueBoolean: false }] },
        ],
      },
      { linkId: "signs", answer: [{ valueString: ["a", "b"] }] },
      { linkId: "note", text: "Note" },
    ],
  });
});

test("a template taken without answers can be answered later", () => {
  const taken: QuestionnaireResponse = {
    resourceType: "QuestionnaireResponse",
    id: "r",
    questionnaire: "Questionnaire/fever",
    status: "in-progress",
    item: [],
  };
  const { item, ...response } = answeredResponse(template, taken, { days: 3 });
  expect(response).toEqual({ ...taken, item: undefined });
  expect(item?.[0].item?.[0].answer).toEqual([{ valueInteger: 3 }]);
});

test("an edit leaves all other answers as they are stored", () => {
  const stored: QuestionnaireResponse = {
    resourceType: "QuestionnaireResponse",
    id: "r",
    language: "fr",
    questionnaire: "fever",
    status: "completed",
    item: [
      { linkId: "gone", answer: [{ valueString: "kept" }] },
      { linkId: "g", item: [{ linkId: "chills", answer: [{ valueCoding: { code: "Y" } }] }] },
      { linkId: "signs", answer: [{ valueCoding: { code: "a" } }, { valueString: "b" }] },
    ],
  };
  expect(answeredResponse(template, stored, { days: 2 })).toEqual({
    ...stored,
    status: "in-progress",
    item: [
      stored.item?.[0],
      {
        linkId: "g",
        item: [{ linkId: "days", text: "Days", answer: [{ valueInteger: 2 }] }, stored.item?.[1].item?.[0]],
      },
      stored.item?.[2],
      { linkId: "note", text: "Note" },
    ],
  });
  expect(readAnswer({ linkId: "signs", type: "choice" }, stored.item?.[2])).toEqual(["a", "b"]);
});
