import type { Extension, QuestionnaireItem, QuestionnaireItemAnswerOption } from "fhir/r4";

type Extras = Partial<QuestionnaireItem>;

const option = (code: string, display = code): QuestionnaireItemAnswerOption => ({
  valueCoding: { code, display },
});

export const options = (codes: Record<string, string>) =>
  Object.entries(codes).map(([code, display]) => option(code, display));

export const yesNo = (key: string) => [option(`${key}-Yes`, "Yes"), option(`${key}-No`, "No")];

export const lastPart = (linkId: string) => linkId.slice(linkId.lastIndexOf(".") + 1);

export const group = (
  linkId: string,
  text: string,
  item: QuestionnaireItem[],
  extras?: Extras,
): QuestionnaireItem => ({ linkId, text, type: "group", ...extras, item });

export const freeText = (linkId: string, text: string, extras?: Extras): QuestionnaireItem => ({
  linkId,
  text,
  type: "text",
  ...extras,
});

export type Question = {
  /** What its answer codes begin with; the last part of the link id unless given. */
  key?: string;
  /** The answer that opens the description; "any" for a condition without an answer. */
  describe?: "Yes" | "No" | "any";
  /** Link id of the description where it isn't the question's own with ".area". */
  detail?: string;
  prompt?: string;
  extras?: Extras;
};

/** A yes/no finding with a free text to describe it. */
export function question(
  linkId: string,
  text: string,
  { key = lastPart(linkId), describe, detail = `${linkId}.area`, prompt, extras }: Question = {},
): QuestionnaireItem {
  const answer = describe === "any" ? {} : { answerCoding: { code: `${key}-${describe}` } };
  const enableWhen = describe && [{ question: linkId, operator: "=" as const, ...answer }];
  return {
    linkId,
    text,
    type: "choice",
    answerOption: yesNo(key),
    ...extras,
    item: [freeText(detail, prompt ?? "Describe the finding", enableWhen && { enableWhen })],
  };
}

export const CHECKBOX: { extension: Extension[] } = {
  extension: [{ url: "", valueCoding: { code: "Checkbox", display: "Checkbox" } }],
};

export const CHECK_BOX_UNIT: { extension: Extension[] } = {
  extension: [
    {
      url: "http://hl7.org/fhir/StructureDefinition/questionnaire-unit",
      valueCoding: { code: "check-box", display: "check box" },
    },
  ],
};
