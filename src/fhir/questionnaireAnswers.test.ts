/*
 * Checks that form answers survive the way from a stored response to the controls and back. The
 * reading functions turn stored items into a flat map of keys and values, and answeredResponse
 * takes a template, a response and changes under the same keys and gives the response to store.
 * The first tests fix whole results for a new, an empty and an older response. The table then runs
 * each kind of question through one round trip: what is shown, that no change alters nothing, and
 * that a change touches only its own field.
 */
import type {
  Questionnaire,
  QuestionnaireItem,
  QuestionnaireResponse,
  QuestionnaireResponseItem,
} from "fhir/r4";
import { answeredResponse } from "./answeredResponse";
import { readAnswer, readAnswers } from "./questionnaireAnswers";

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

// The values 0 and false are answers here, not blanks. The choice offers no coded options, so its
// picks are stored as strings, and the display item gets an entry without an answer.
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
      { linkId: "signs", answer: [{ valueString: "a" }, { valueString: "b" }] },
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
  // Taking item out leaves the rest of the response to compare. An undefined item in the expected
  // value counts as absent for toEqual.
  const { item, ...response } = answeredResponse(template, taken, { days: 3 });
  expect(response).toEqual({ ...taken, item: undefined });
  expect(item?.[0].item?.[0].answer).toEqual([{ valueInteger: 3 }]);
});

// Holds what a template can't account for: an item it no longer has, a coding under a boolean
// question, and a choice stored half as coding and half as string. The new days entry goes before
// chills, as in the template, and the completed response is in progress again.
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
  // Codings and plain strings in one list are both read as codes.
  expect(readAnswer({ linkId: "signs", type: "choice" }, stored.item?.[2].answer ?? [])).toEqual(["a", "b"]);
});

/** Where two values differ, down to the single field. */
function differences(before: unknown, after: unknown, path = ""): string[] {
  // A value that exists on one side only ends the descent here, so an answer that was removed is
  // reported as one path, such as 0.answer.1, and not field by field.
  if (typeof before !== "object" || typeof after !== "object" || !before || !after) {
    return before === after ? [] : [path];
  }
  // Names from both sides are needed to see additions as well as removals. Array indexes are names
  // too, which gives paths such as 0.answer.0.valueString.
  const names = new Set([...Object.keys(before), ...Object.keys(after)]);
  return [...names].flatMap((name) =>
    differences(
      (before as Record<string, unknown>)[name],
      (after as Record<string, unknown>)[name],
      path ? `${path}.${name}` : name,
    ),
  );
}

const question = (linkId: string, type: QuestionnaireItem["type"], fields = {}): QuestionnaireItem => ({
  linkId,
  type,
  ...fields,
});
const coded = (code: string, display: string) => ({
  valueCoding: { system: "http://loinc.org", code, display },
});
/**
 * The stored display of F differs from this one in a case below, and must stay as it was stored.
 */
const symptoms = question("symptoms", "choice", {
  repeats: true,
  answerOption: [coded("F", "Fever"), coded("C", "Cough")],
});
/**
 * The follow-up question may be stored inside the answer or beside it; both have cases, and both
 * are read under the key perDay.
 */
const smoking = question("smokes", "boolean", { item: [question("perDay", "integer")] });
const relatives = question("relative", "group", {
  item: [question("who", "string"), question("ages", "integer", { repeats: true })],
});

/**
 * The stored entries lack a link id because the test adds that of the question asked. Keys in
 * shown and changed are those of readAnswers, and paths in differing start with the place in the
 * item list.
 */
type Case = [
  name: string,
  asked: QuestionnaireItem,
  stored: Omit<QuestionnaireResponseItem, "linkId">[],
  shown: Record<string, unknown>,
  changed: Record<string, unknown>,
  differing: string[],
];

// The first occurrence and the first answer add nothing to a key; later ones add their place,
// counted from 0. The second age of the second relative is thus ages, then /relative:1 for the
// group and /ages.1 for the answer: "ages/relative:1/ages.1".
test.each<Case>([
  [
    "one of several answers",
    question("drugs", "string", { repeats: true }),
    [{ answer: [{ valueString: "aspirin" }, { valueString: "insulin" }] }],
    { drugs: "aspirin", "drugs/drugs.1": "insulin" },
    { drugs: "aspirin 100 mg" },
    ["0.answer.0.valueString"],
  ],
  [
    "an answer taken back beside another",
    question("drugs", "string", { repeats: true }),
    [{ answer: [{ valueString: "aspirin" }, { valueString: "insulin" }] }],
    { drugs: "aspirin", "drugs/drugs.1": "insulin" },
    { "drugs/drugs.1": "" },
    ["0.answer.1"],
  ],
  [
    "an answer with questions of its own",
    smoking,
    [{ answer: [{ valueBoolean: true, item: [{ linkId: "perDay", answer: [{ valueInteger: 20 }] }] }] }],
    { smokes: true, perDay: 20 },
    { smokes: false },
    ["0.answer.0.valueBoolean"],
  ],
  [
    "a question of an answer",
    smoking,
    [{ answer: [{ valueBoolean: true, item: [{ linkId: "perDay", answer: [{ valueInteger: 20 }] }] }] }],
    { smokes: true, perDay: 20 },
    { perDay: 5 },
    ["0.answer.0.item.0.answer.0.valueInteger"],
  ],
  [
    "a question beside its answer",
    smoking,
    [{ answer: [{ valueBoolean: true }], item: [{ linkId: "perDay", answer: [{ valueInteger: 20 }] }] }],
    { smokes: true, perDay: 20 },
    { perDay: 5 },
    ["0.item.0.answer.0.valueInteger"],
  ],
  [
    "a choice more, beside one that is no longer offered",
    symptoms,
    [{ answer: [coded("F", "High fever"), coded("Z9", "Night sweats"), { valueString: "tired" }] }],
    { symptoms: ["F", "Z9", "tired"] },
    { symptoms: ["F", "Z9", "tired", "C"] },
    ["0.answer.3"],
  ],
  [
    "a choice without a code",
    symptoms,
    [{ answer: [{ valueCoding: { display: "Chills" } }, coded("F", "Fever")] }],
    { symptoms: ["Chills", "F"] },
    { symptoms: ["Chills"] },
    ["0.answer.1"],
  ],
  [
    "a question of the second relative",
    relatives,
    [
      { item: [{ linkId: "who", answer: [{ valueString: "Father" }] }, { linkId: "ages" }] },
      {
        item: [
          { linkId: "who", answer: [{ valueString: "Mother" }] },
          { linkId: "ages", answer: [{ valueInteger: 40 }, { valueInteger: 52 }] },
        ],
      },
    ],
    {
      who: "Father",
      ages: undefined,
      "who/relative:1": "Mother",
      "ages/relative:1": 40,
      "ages/relative:1/ages.1": 52,
    },
    { "ages/relative:1/ages.1": 53 },
    ["1.item.1.answer.1.valueInteger"],
  ],
  [
    "an amount, which keeps its coded unit",
    question("dose", "quantity"),
    [
      {
        answer: [
          { valueQuantity: { value: 5, unit: "mg", system: "http://unitsofmeasure.org", code: "mg" } },
        ],
      },
    ],
    { dose: expect.objectContaining({ value: 5, unit: "mg" }) },
    { dose: { value: 10, unit: "mg" } },
    ["0.answer.0.valueQuantity.value"],
  ],
  [
    "an address",
    question("site", "url"),
    [{ answer: [{ valueUri: "http://a.example" }] }],
    { site: "http://a.example" },
    { site: "http://b.example" },
    ["0.answer.0.valueUri"],
  ],
])("%s: all is shown, and the change alone is stored", (_, asked, stored, shown, changed, differing) => {
  const { linkId } = asked;
  // The id, the text and the entry with an unknown link id are there to be kept. A response
  // rebuilt from the template alone would lose them and fail the checks below.
  const items = [
    ...stored.map((item) => ({ linkId, id: "own", text: "As it was asked", ...item })),
    { linkId: "unknown", answer: [{ valueReference: { reference: "Patient/1" } }] },
  ];
  const asking: Questionnaire = { resourceType: "Questionnaire", status: "active", item: [asked] };
  // The unknown entry isn't shown, since reading follows the questions of the template.
  expect(Object.fromEntries(readAnswers(asking.item, items))).toEqual(shown);
  const response: QuestionnaireResponse = {
    resourceType: "QuestionnaireResponse",
    status: "in-progress",
    item: items,
  };
  // Saving without a change must give back an equal response.
  expect(answeredResponse(asking, response, {})).toEqual(response);
  const { item } = answeredResponse(asking, response, changed);
  expect(differences(items, item)).toEqual(differing);
});
