/*
 * Turns a FHIR record into a list of labelled facts in the reader's language. recordFacts picks
 * the function for the record's type, which gives texts by fact name, adds the notes that any type
 * may have, and drops whatever is empty. Each of these functions can therefore state all its facts
 * without checking which are present. The facts appear in the order in which the function for the
 * type writes them, with the notes last.
 */
import type {
  AllergyIntolerance,
  Annotation,
  Condition,
  DiagnosticReport,
  DomainResource,
  Encounter,
  FamilyMemberHistory,
  FhirResource,
  Immunization,
  ImmunizationProtocolApplied,
  MedicationDispense,
  MedicationRequest,
  Procedure,
  ServiceRequest,
} from "fhir/r4";
import { formatDate, formatPeriod, shortMoment } from "./dates";
import { codeableConceptDisplay, labelsOf } from "./display";
import { type Bilingual, inLanguage } from "./inLanguage";
import { medicineStrength } from "./medicines";
import { narrativeOf } from "./narrative";
import { formatQuantity } from "./numbers";
import { modifiersText, referredText } from "./observationReading";
import { resultStatusText } from "./observationWords";
import { withdrawnOrderText, withdrawnVisitText } from "./orderNames";
import { ownEntry } from "./ownEntry";
import { statedPosology } from "./statedPosology";
import { joinPresent } from "./tidyText";

/**
 * Labels as English and French pairs. The order here has no effect on the order in which facts are
 * shown.
 */
const NAMES = {
  kind: ["Kind", "Type"],
  status: ["Status", "Statut"],
  lastReaction: ["Last reaction", "Dernière réaction"],
  diagnoses: ["Diagnoses", "Diagnostics"],
  discharge: ["Discharge", "Sortie"],
  stage: ["Stage", "Stade"],
  evidence: ["Evidence", "Éléments en faveur"],
  reason: ["Reason", "Motif"],
  bodySite: ["Body site", "Partie du corps"],
  outcome: ["Outcome", "Résultat"],
  complications: ["Complications", "Complications"],
  device: ["Device", "Dispositif"],
  followUp: ["Follow-up", "Suivi"],
  dose: ["Dose", "Dose"],
  effect: ["Effect", "Effet"],
  reaction: ["Reaction", "Réaction"],
  strength: ["Strength", "Dosage"],
  substitution: ["Substitution", "Substitution"],
  urgency: ["Urgency", "Urgence"],
  when: ["When", "Quand"],
  details: ["Details", "Précisions"],
  toKnow: ["To be known", "À savoir"],
  performer: ["Performed by", "Réalisé par"],
  source: ["Source", "Source"],
  validity: ["Valid", "Valable"],
  notes: ["Notes", "Notes"],
} as const;

/**
 * The keys proposal and plan must stay equal to the FHIR intent codes, because intentText looks
 * the words up by the code itself.
 */
const WORDS = {
  intolerance: ["Intolerance, not an allergy", "Intolérance, pas une allergie"],
  subpotent: ["Not fully effective", "Efficacité insuffisante"],
  proposal: ["Only proposed", "Seulement proposé"],
  plan: ["Only planned", "Seulement prévu"],
  reported: ["Reported, not a prescription", "Déclaré, pas une ordonnance"],
  substituted: ["Given in place of what was prescribed", "Remis à la place de ce qui était prescrit"],
  noSubstitute: ["No substitute", "Ne pas substituer"],
} as const;

/**
 * The priority routine has no entry, so an ordinary request states no urgency.
 */
const URGENCIES: Record<string, Bilingual> = {
  urgent: ["Urgent", "Urgent"],
  asap: ["As soon as possible", "Dès que possible"],
  stat: ["Immediately", "Immédiatement"],
};

/**
 * Ties each fact to a label: a name that is missing from NAMES doesn't compile.
 */
type FactName = keyof typeof NAMES;
/**
 * False is allowed so that a fact can be written as a condition followed by its text; recordFacts
 * drops it like an empty text.
 */
type Facts = Partial<Record<FactName, string | false>>;

/** One thing that is known of a record. */
export interface RecordFact {
  name: FactName;
  label: string;
  text: string;
}

export const notesText = (notes: readonly Annotation[] = []) => notes.map(({ text }) => text).join("\n");

/**
 * Only an intolerance is pointed out. A record of type allergy, or without a type, gets no kind.
 */
const allergyFacts = ({ type, lastOccurrence }: AllergyIntolerance): Facts => ({
  kind: type === "intolerance" && inLanguage(WORDS.intolerance),
  lastReaction: formatDate(lastOccurrence, "L"),
});

/**
 * Codes and details are taken together for each piece of evidence, so what belongs to one piece
 * stays side by side.
 */
const conditionFacts = ({ stage, evidence }: Condition): Facts => ({
  stage: labelsOf(stage?.map(({ summary }) => summary)),
  evidence: joinPresent(
    evidence?.flatMap(({ code, detail }) => [labelsOf(code), referredText(detail)]) ?? [],
  ),
});

/**
 * The reason for the procedure's status comes before the reasons for doing it, and all of them
 * share one fact. Devices are likewise gathered from three fields: those worked on, the codes of
 * what was used and the references to it.
 */
const procedureFacts = (procedure: Procedure): Facts => ({
  reason: joinPresent([
    codeableConceptDisplay(procedure.statusReason),
    labelsOf(procedure.reasonCode),
    referredText(procedure.reasonReference),
  ]),
  bodySite: labelsOf(procedure.bodySite),
  outcome: codeableConceptDisplay(procedure.outcome),
  complications: joinPresent([labelsOf(procedure.complication), referredText(procedure.complicationDetail)]),
  device: joinPresent([
    referredText(procedure.focalDevice?.map(({ manipulated }) => manipulated)),
    labelsOf(procedure.usedCode),
    referredText(procedure.usedReference),
  ]),
  performer: referredText(procedure.performer?.map(({ actor }) => actor)),
  followUp: labelsOf(procedure.followUp),
});

function doseText(protocol: ImmunizationProtocolApplied) {
  // FHIR lets the dose and the series each be a text or a number; the text wins if both are there.
  // Dose 2 in a series of 3 reads "2 / 3".
  const dose = protocol.doseNumberString ?? protocol.doseNumberPositiveInt;
  const series = protocol.seriesDosesString ?? protocol.seriesDosesPositiveInt;
  return joinPresent([dose, series], " / ");
}

/** Of a vaccine that was given and doesn't protect. */
export const ineffectiveText = ({ isSubpotent }: Immunization) =>
  isSubpotent ? inLanguage(WORDS.subpotent) : "";

/**
 * A vaccination may follow several protocols, each with its own dose text. A reaction is named by
 * the display of its reference, with its date in brackets only where one is recorded.
 */
const immunizationFacts = (immunization: Immunization): Facts => ({
  source: codeableConceptDisplay(immunization.reportOrigin),
  dose: joinPresent(immunization.protocolApplied?.map(doseText) ?? []),
  effect: joinPresent([ineffectiveText(immunization), labelsOf(immunization.subpotentReason)]),
  reaction: joinPresent(
    immunization.reaction?.map(({ date, detail }) =>
      joinPresent([detail?.display, date && `(${formatDate(date, "L")})`], " "),
    ) ?? [],
  ),
  bodySite: codeableConceptDisplay(immunization.site),
  reason: joinPresent([codeableConceptDisplay(immunization.statusReason), labelsOf(immunization.reasonCode)]),
});

const relativeFacts = ({ dataAbsentReason }: FamilyMemberHistory): Facts => ({
  reason: codeableConceptDisplay(dataAbsentReason),
});

/** Nobody has ordered it yet. */
const intentText = ({ intent }: MedicationRequest | ServiceRequest) =>
  intent === "proposal" || intent === "plan" ? inLanguage(WORDS[intent]) : "";

/** Nobody prescribed what a patient or another facility only tells of. */
const reportedText = ({ reportedBoolean, reportedReference }: MedicationRequest) =>
  reportedBoolean || reportedReference
    ? joinPresent(
        [inLanguage(WORDS.reported), reportedReference?.display && `(${reportedReference.display})`],
        " ",
      )
    : "";

/**
 * The status joins up to three statements: that the order was withdrawn, that it is only proposed
 * or planned, and the recorded reason. Substitution is mentioned only where it is expressly
 * forbidden; an absent value, or a code in place of the boolean, says nothing.
 */
const prescriptionFacts = (request: MedicationRequest): Facts => ({
  kind: joinPresent([reportedText(request), codeableConceptDisplay(request.courseOfTherapyType)]),
  validity: formatPeriod(request.dispenseRequest?.validityPeriod),
  toKnow: referredText(request.detectedIssue),
  status: joinPresent([
    withdrawnOrderText(request),
    intentText(request),
    codeableConceptDisplay(request.statusReason),
  ]),
  strength: medicineStrength(request),
  reason: joinPresent([labelsOf(request.reasonCode), referredText(request.reasonReference)]),
  substitution:
    request.substitution?.allowedBoolean === false &&
    joinPresent([inLanguage(WORDS.noSubstitute), codeableConceptDisplay(request.substitution.reason)]),
});

function momentOf({ occurrenceDateTime, occurrencePeriod, occurrenceTiming }: ServiceRequest) {
  // A single date comes first, then the start of a period, whose end isn't shown. Without either,
  // a repeated timing is put in words as the timing of a dosage would be.
  const day = occurrenceDateTime ?? occurrencePeriod?.start;
  return day ? shortMoment(day) : statedPosology({ timing: occurrenceTiming });
}

/**
 * A priority that is absent or not among the urgencies falls back to a pair of empty texts, which
 * leaves the urgency out of the list.
 */
const requestFacts = (request: ServiceRequest): Facts => ({
  status: joinPresent([withdrawnOrderText(request), intentText(request)]),
  urgency: inLanguage(ownEntry(URGENCIES, request.priority ?? "") ?? ["", ""]),
  when: momentOf(request),
  details: joinPresent([
    labelsOf(request.orderDetail),
    referredText(request.specimen),
    formatQuantity(request.quantityQuantity),
    codeableConceptDisplay(request.performerType),
  ]),
  reason: joinPresent([labelsOf(request.reasonCode), referredText(request.reasonReference)]),
  toKnow: referredText(request.supportingInfo),
});

/**
 * Only a substitution that was really made is told, with its reasons. A dispense that records
 * wasSubstituted as false gets no such fact.
 */
const dispenseFacts = (dispense: MedicationDispense): Facts => ({
  strength: medicineStrength(dispense),
  substitution:
    dispense.substitution?.wasSubstituted === true &&
    joinPresent([inLanguage(WORDS.substituted), labelsOf(dispense.substitution.reason)]),
  reason: codeableConceptDisplay(dispense.statusReasonCodeableConcept),
});

const visitFacts = (visit: Encounter): Facts => ({
  status: withdrawnVisitText(visit),
  reason: referredText(visit.reasonReference),
  diagnoses: referredText(visit.diagnosis?.map(({ condition }) => condition)),
  discharge: codeableConceptDisplay(visit.hospitalization?.dischargeDisposition),
});

/**
 * The specimen stands under the details, as it does for a request.
 */
const reportFacts = (report: DiagnosticReport): Facts => ({
  status: resultStatusText(report.status),
  details: referredText(report.specimen),
  performer: referredText(report.performer),
});

/**
 * The resource type narrows the record, so each function gets the type it reads. A new type needs
 * a case here; until then it falls to the default and still shows its notes.
 */
function factsOf(record: FhirResource): Facts {
  switch (record.resourceType) {
    case "AllergyIntolerance":
      return allergyFacts(record);
    case "Condition":
      return conditionFacts(record);
    case "Procedure":
      return procedureFacts(record);
    case "Immunization":
      return immunizationFacts(record);
    case "FamilyMemberHistory":
      return relativeFacts(record);
    case "MedicationRequest":
      return prescriptionFacts(record);
    case "ServiceRequest":
      return requestFacts(record);
    case "Encounter":
      return visitFacts(record);
    case "MedicationDispense":
      return dispenseFacts(record);
    case "DiagnosticReport":
      return reportFacts(record);
    case "VisionPrescription":
      return { status: withdrawnOrderText(record) };
    default:
      return {};
  }
}

/** What other systems record beyond the fields of our cards, and a doctor has to know. */
export function recordFacts(record: FhirResource): RecordFact[] {
  // Not every resource type has a note field, hence the cast. Where it is absent, notesText falls
  // back to an empty list and gives an empty text.
  const { note } = record as { note?: Annotation[] };
  const notes = [notesText(note), narrativeOf(record), modifiersText(record as DomainResource)];
  // Spreading first puts the notes at the end, since Object.entries keeps the order in which the
  // names were added. None of the functions above sets notes, so nothing is overwritten.
  const facts = { ...factsOf(record), notes: joinPresent(notes, "\n") };
  // An empty array removes the fact from the result, while a single object is added as it is.
  // Undefined, false and the empty text are all left out this way.
  return (Object.entries(facts) as [FactName, string | false][]).flatMap(([name, text]) =>
    text ? { name, label: inLanguage(NAMES[name]), text } : [],
  );
}
