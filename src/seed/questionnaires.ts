/*
 * Builds two questionnaires, a diabetes physical examination of ten sections and a fever history,
 * out of nested groups, choices and text fields. Each examination section is a constant assembled
 * from the imported builders and a few local ones, and the exported array at the end strings them
 * together. All of it runs once, when the module loads, so a constant or arrow function has to
 * stand above the first section that uses it. Questions, conditions and descriptions are tied
 * together by link ids and answer codes alone, so renaming one means renaming its partners.
 */
import type { Questionnaire, QuestionnaireItem } from "fhir/r4";
import {
  CHECK_BOX_UNIT,
  CHECKBOX,
  freeText,
  group,
  lastPart,
  options,
  type Question,
  question,
  yesNo,
} from "./questionnaireItems";

/**
 * Spread into a group or question, this marks that one item and isn't passed down to the items
 * nested inside it.
 */
const REQUIRED = { required: true };

/** A question with a follow-up choice, and a field for what the choice doesn't name. */
function classified(
  linkId: string,
  text: string,
  key: string,
  choices: Record<string, string>,
  otherType: "string" | "integer",
): QuestionnaireItem {
  // For "Constitutional.4" with the key "Weight", the answers are Weight-Yes and Weight-No, the
  // choice is "Constitutional.4.area" and the extra field "Constitutional.4.other". The extra
  // field opens on the code "Other" in the choice, so choices has to contain exactly that key, or
  // nothing could open it. The choice has no condition of its own and is offered whatever the
  // first answer is. otherType sets what can be entered: text for the weight, a whole number for
  // the age.
  return {
    linkId,
    text,
    type: "choice",
    answerOption: yesNo(key),
    ...CHECKBOX,
    item: [
      {
        linkId: `${linkId}.area`,
        text: "Choose what fits best",
        type: "choice",
        answerOption: options(choices),
        ...CHECKBOX,
      },
      {
        linkId: `${linkId}.other`,
        text: "Other",
        type: otherType,
        required: false,
        enableWhen: [{ question: `${linkId}.area`, operator: "=", answerCoding: { code: "Other" } }],
        enableBehavior: "all",
      },
    ],
  };
}

/**
 * The keys give codes such as Appearing-Yes; without them the last part of the link id would make
 * it 1-Yes. The three plain questions pass no describe, so their description fields carry no
 * condition.
 */
const CONSTITUTIONAL = group(
  "Constitutional",
  "Constitutional",
  [
    question("Constitutional.1", "Well appearing", {
      key: "Appearing",
      extras: { ...CHECKBOX, ...REQUIRED },
    }),
    question("Constitutional.2", "Well nourished", { key: "Nourished", extras: CHECKBOX }),
    question("Constitutional.3", "In distress", { key: "Distress", extras: CHECKBOX }),
    classified(
      "Constitutional.4",
      "Unusual weight",
      "Weight",
      {
        OverWeight: "OverWeight",
        MorbidObesity: "Morbidly Obese",
        Cachetic: "Cachetic",
        Obese: "Obese",
        Thin: "Thin",
        Other: "Other",
      },
      "string",
    ),
    classified(
      "Constitutional.5",
      "Looks older or younger than the stated age",
      "Age",
      {
        "Older than staded age": "Older than staded age",
        "Younger than staded age": "Younger than staded age",
        Other: "Other",
      },
      "integer",
    ),
    freeText("Constitutional.6", "Other general findings"),
  ],
  { ...REQUIRED, repeats: false },
);

/**
 * A link id without a dot is its own last part, so "EOMI" gives EOMI-Yes and EOMI-No. PERRLA names
 * its description itself: it is "PERRLA.area", not "Pupils.PERRLA.area", and it opens on
 * PERRLA-No. The key on "Fundoscopic.Normal" makes its codes Fundoscopic-Yes and Fundoscopic-No
 * instead of Normal-Yes and Normal-No.
 */
const EYES = group(
  "Eyes",
  "Eyes",
  [
    group(
      "Pupils",
      "Pupils and eye movements",
      [
        question("Pupils.PERRLA", "Pupils equal, round and reactive to light and accommodation", {
          detail: "PERRLA.area",
          describe: "No",
        }),
        question("Anisocoria", "Pupils of different size"),
        question("EOMI", "Eye movements intact"),
        question("Strabismus", "Squint"),
        question("Nystagmus", "Nystagmus"),
        question("Deconjugated", "Eyes move apart"),
      ],
      REQUIRED,
    ),
    group(
      "Fundoscopic",
      "Fundoscopic examination",
      [
        question("Fundoscopic.Normal", "Normal fundus", { key: "Fundoscopic" }),
        question("Fundoscopic.Vessels", "Changed blood vessels"),
        question("Fundoscopic.Papilledema", "Swollen optic disc"),
        question("Fundoscopic.Exudates", "Exudates"),
        question("Fundoscopic.Hemorrhages", "Haemorrhages"),
        question("Fundoscopic.LP", "Laser scars"),
        freeText("Fundoscopic.Other", "Other findings"),
      ],
      REQUIRED,
    ),
  ],
  { ...REQUIRED, repeats: false },
);

/**
 * describe follows the wording of each question: a lesion is described on Yes, but clear nasal
 * passages on No, when they aren't clear. "N.EL" and "E.EL" both end in EL and so share the codes
 * EL-Yes and EL-No. Only the link id tells nose from ear, so an answer can't be read by its code
 * alone.
 */
const NOSE_AND_EARS = group(
  "Nose & Ears",
  "Nose",
  [
    group(
      "N",
      "Nose",
      [
        question("N.EL", "External lesions", { describe: "Yes" }),
        question("N.ND", "Nasal discharge", { describe: "Yes" }),
        question("N.NP", "Nasal passages clear", { describe: "No" }),
        question("N.SM", "Septum in the middle", { describe: "No" }),
        question("N.TN", "Turbinates normal", { describe: "No" }),
        freeText("N.Other", "Other findings"),
      ],
      REQUIRED,
    ),
    group(
      "E",
      "Ears",
      [
        question("E.EL", "External lesions", { describe: "Yes" }),
        question("E.EACs", "Ear canals clear", { describe: "No" }),
        question("E.TMs", "Eardrums normal", { describe: "No" }),
        freeText("E.Other", "Other findings"),
      ],
      REQUIRED,
    ),
  ],
  REQUIRED,
);

/**
 * Spreading CHECK_BOX_UNIT copies the reference to its extension array, not the array, so the
 * items marked with it, here and in later sections, hold the same one. Editing it in place through
 * one item would change them all. To give one question a further extension, build a new array,
 * since a second extension key replaces the first.
 */
const MOUTH = group(
  "Mouth",
  "Mouth ",
  [
    question("Mouth.LU", "Lesions or ulcers", { extras: CHECK_BOX_UNIT }),
    question("Mouth.Mucous", "Moist mucous membranes", { extras: CHECK_BOX_UNIT }),
    question("Mouth.Tongue", "Tongue normal", { extras: { ...CHECK_BOX_UNIT, ...REQUIRED } }),
    question("Mouth.Dentition", "Teeth in good condition", { extras: CHECK_BOX_UNIT }),
    freeText("Mouth.Other", "Other findings"),
  ],
  REQUIRED,
);

/**
 * The mucosa question passes no describe, so its description has no enableWhen at all, unlike
 * those of the four questions after it.
 */
const OROPHARYNX = group(
  "Oropharynx",
  "Oropharynx ",
  [
    question("Oropharynx.Mucosa", "Mucosa normal"),
    question("Oropharynx.Tonsils", "Enlarged tonsils", { describe: "any", extras: CHECK_BOX_UNIT }),
    question("Oropharynx.Exudates", "Exudates", { describe: "any", extras: CHECK_BOX_UNIT }),
    question("Oropharynx.Cyanosis", "Cyanosis", { describe: "any", extras: CHECK_BOX_UNIT }),
    question("Oropharynx.Pallor", "Pallor", { describe: "any", extras: CHECK_BOX_UNIT }),
    freeText("Oropharynx.Other", "Other findings"),
  ],
  REQUIRED,
);

/**
 * A deeper link id still yields a short code: "Neck.CA.JVD" gives JVD-Yes, which opens
 * "Neck.CA.JVD.area". Thyroid is a text item with questions beneath it, passed through extras
 * because freeText has no parameter for children. Both of these questions end in "Enlarged" and
 * share the codes Enlarged-Yes and Enlarged-No, but their link ids and description ids differ,
 * which keeps the answers apart.
 */
const NECK = group(
  "Neck",
  "Neck",
  [
    question("Neck.Supple", "Supple", { describe: "No", extras: CHECK_BOX_UNIT }),
    question("Neck.FROM", "Full range of movement", { describe: "No", extras: CHECK_BOX_UNIT }),
    question("Neck.Mass", "Mass", { describe: "Yes", extras: CHECK_BOX_UNIT }),
    question("Neck.TM", "Trachea in the middle", { describe: "No", extras: CHECK_BOX_UNIT }),
    group("Neck.CA", "Neck vessels", [
      question("Neck.CA.B", "Carotid bruit", { describe: "Yes" }),
      question("Neck.CA.JV", "Raised jugular pressure", { describe: "Yes" }),
      question("Neck.CA.JVD", "Distended jugular veins", { describe: "Yes" }),
      question("Neck.CA.HR", "No hepatojugular reflux", { describe: "No" }),
    ]),
    group("Neck.CLN", "Cervical lymph nodes", [
      question("Neck.CLN.E", "Enlarged", { describe: "Yes" }),
      question("Neck.CLN.T", "Tender"),
      question("Neck.CLN.AC", "Anterior cervical", { describe: "Yes" }),
      question("Neck.CLN.PC", "Posterior cervical", { describe: "Yes" }),
      question("Neck.CLN.S", "Submandibular", { describe: "Yes" }),
      question("Neck.CLN.SU", "Supraclavicular"),
      question("Neck.CLN.Pr", "Preauricular"),
    ]),
    freeText("Neck.T", "Thyroid", {
      item: [
        question("Neck.T.Enlarged", "Enlarged"),
        question("Neck.Thyroid.Enlarged", "Enlarged with nodules"),
      ],
    }),
    freeText("Neck.Other", "Other findings"),
  ],
  REQUIRED,
);

/**
 * The codes come from the last part of the link id, so "Respiratory.NAMU" gives NAMU-Yes and
 * NAMU-No. The description carries no enableWhen; its "If yes" is an instruction to the reader.
 */
const breathing = (linkId: string, text: string): QuestionnaireItem => ({
  linkId,
  text,
  type: "string",
  answerOption: yesNo(lastPart(linkId)),
  item: [freeText(`${linkId}.area`, "If yes, describe")],
});

/**
 * The findings are listed in the order written here, which object keys keep as long as none looks
 * like a whole number; such a key would move to the front.
 */
const RESPIRATORY = group(
  "Respiratory",
  "Respiratory system",
  [
    breathing("Respiratory.Dyspnea", "Shortness of breath"),
    breathing("Respiratory.R", "Retractions"),
    breathing("Respiratory.NAMU", "Use of accessory muscles"),
    {
      linkId: "Respiratory.Aus",
      text: "Auscultation and percussion",
      type: "choice",
      ...REQUIRED,
      answerOption: options({
        LSC: "Lung Sounds Clear",
        GAM: "Good air movement",
        Rales: "Rales",
        R: "Rhonchi",
        W: "Wheezing",
        Per: "Percussion",
        Hp: "Hyperresonance",
        Dull: "Dullness",
        "Resp.other": "Other",
      }),
      item: [freeText("Respiratory.Aus.area", "Describe another finding")],
    },
  ],
  REQUIRED,
);

/** Heart findings offer "No" first. */
function heartQuestion(linkId: string, text: string, details: Question = {}): QuestionnaireItem {
  // details goes through unchanged, so key, describe and detail mean the same as in question. A
  // description's condition compares codes, not positions, so the new order of answers can't upset
  // it.
  const item = question(linkId, text, details);
  // reverse works in place, so it is given a copy and the built item keeps its own list. For
  // "Cardio.PE.Tr" the options Tr-Yes, Tr-No come out as Tr-No, Tr-Yes. The empty list is there
  // because the type leaves answerOption optional. Options handed in through extras would be
  // reversed as well.
  return { ...item, answerOption: [...(item.answerOption ?? [])].reverse() };
}

/** The descriptions of the heart sounds are filed under the physical examination. */
const heartSound = (key: string, text: string) =>
  heartQuestion(`Cardio.Aus.${key}`, text, { detail: `Cardio.PE.${key}.area` });

/**
 * There are no answers to pick here: the reply is typed in, and the description beneath it has no
 * condition.
 */
const described = (linkId: string, text: string, type: "string" | "integer"): QuestionnaireItem => ({
  linkId,
  text,
  type,
  item: [freeText(`${linkId}.area`, "Describe the finding")],
});

/**
 * The section is answered once, while its three groups may repeat. The third sound has the link id
 * "Cardio.Aus.S3" but the description "Cardio.PE.S3.area", which is nested under the sound all the
 * same, so find it by nesting and not by prefix. The two rhythm questions set a key because their
 * last parts would give the bare codes Normal-Yes and Irregular-Yes.
 */
const CARDIO = group(
  "Cardio",
  "Cardiovascular system",
  [
    group(
      "Cardio.PE",
      "Physical examination",
      [
        heartQuestion("Cardio.PE.ECA", "Oedema, cyanosis or cold arms and legs"),
        heartQuestion("Cardio.PE.Tr", "Thrill"),
        heartQuestion("Cardio.PE.PMIv", "Visible apex beat"),
        heartQuestion("Cardio.PE.PMId", "Displaced apex beat"),
        group("Cardio.PE.HRR", "Heart rate and rhythm", [
          heartQuestion("HRR.Normal", "Normal", { key: "HRR-Normal" }),
          heartQuestion("HRR.Irregular", "Irregular", { key: "HRR-Irregular" }),
        ]),
      ],
      { repeats: true },
    ),
    group(
      "Cardio.Aus",
      "Auscultation",
      [
        heartSound("S", "Normal first and second sound"),
        heartSound("SNI", "Sounds of normal intensity"),
        heartSound("S3", "Third sound"),
        heartSound("S4", "Fourth sound"),
        heartSound("Gallops", "Gallop rhythm"),
        {
          ...heartSound("Rubs", "Friction rub"),
          answerOption: options({ "S-No": "No", "Rubs-Yes": "Yes" }),
        },
      ],
      { repeats: true },
    ),
    group(
      "Cardio.Murmur",
      "Murmur",
      [
        heartQuestion("Murmur.SD", "Systolic or diastolic murmur"),
        described("Murmur.Grade", "Grade, from 1 to 6", "integer"),
        described("Murmur.Location", "Where it is loudest", "string"),
        described("Murmur.Radiation", "Where it spreads to", "string"),
        described("Murmur.Desc", "What it sounds like", "string"),
        freeText("Murmur.Other", "Other findings"),
      ],
      { repeats: true },
    ),
  ],
  { ...REQUIRED, repeats: false },
);

/**
 * Soft is the expected state, so its description opens on Soft-No; the other three questions ask
 * for a problem and open theirs on Yes.
 */
const ABDOMEN = group(
  "Abdomen",
  "Abdomen",
  [
    question("Abdomen.Soft", "Soft", { describe: "No" }),
    question("Abdomen.Tender", "Tender", { describe: "Yes" }),
    question("Abdomen.Liver", "Enlarged liver", { describe: "Yes" }),
    question("Abdomen.Injection", "Hardened injection sites", { describe: "Yes" }),
    freeText("Abdomen.Other", "Other findings"),
  ],
  REQUIRED,
);

/**
 * Turning a question's wording round means switching describe too: "Skin intact" opens
 * "Feet.Skin.area" on Skin-No, while "Ulcer" opens "Feet.Ulcer.area" on Ulcer-Yes.
 */
const FEET = group(
  "Feet",
  "Feet",
  [
    question("Feet.Skin", "Skin intact", { describe: "No" }),
    question("Feet.Ulcer", "Ulcer", { describe: "Yes" }),
    question("Feet.Pulses", "Pulses felt on both feet", { describe: "No" }),
    question("Feet.Touch", "Light touch felt on both soles", { describe: "No" }),
    freeText("Feet.Other", "Other findings"),
  ],
  REQUIRED,
);

/**
 * The order of item is the order of the sections in the form. Fever.Treatment replaces the
 * standard description prompt with its own. Fever.Days is written out as a plain object because it
 * needs neither fixed answers nor a description.
 */
export const QUESTIONNAIRES: Questionnaire[] = [
  {
    resourceType: "Questionnaire",
    id: "DPE",
    title: "Diabetes HPI Template",
    status: "active",
    subjectType: ["Patient"],
    date: "2025-01-30",
    description:
      "Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris nisi ut aliquip ex ea commodo consequat.",
    identifier: [{ value: "template-001" }],
    purpose: " Diabetes Physical Exam (PE)",
    item: [CONSTITUTIONAL, EYES, NOSE_AND_EARS, MOUTH, OROPHARYNX, NECK, RESPIRATORY, CARDIO, ABDOMEN, FEET],
  },
  {
    resourceType: "Questionnaire",
    id: "fever-history",
    title: "Fever History Template",
    status: "active",
    subjectType: ["Patient"],
    date: "2025-02-12",
    description: "What to ask a patient who comes with fever, malaria first.",
    identifier: [{ value: "template-002" }],
    purpose: "History of present illness (HPI)",
    item: [
      group(
        "Fever",
        "Fever",
        [
          { linkId: "Fever.Days", text: "Days since the fever began", type: "integer" },
          question("Fever.Chills", "Chills", { describe: "Yes" }),
          question("Fever.Vomiting", "Vomiting", { describe: "Yes" }),
          question("Fever.Treatment", "Medicine already taken", {
            describe: "Yes",
            prompt: "Which medicine, and since when?",
          }),
          question("Fever.Net", "Sleeps under a treated mosquito net"),
          freeText("Fever.Other", "Anything else the patient noticed"),
        ],
        REQUIRED,
      ),
    ],
  },
];
