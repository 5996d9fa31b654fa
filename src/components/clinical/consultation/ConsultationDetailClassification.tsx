/*
 * Shows the reason and the priority of a consultation, each as a coded field that is saved by
 * itself. Both use the same entry component and differ in the codes offered, the function that
 * reads the concept from the consultation and the one that writes it back. The entry keeps its
 * pending value and its save and cancel actions in useConsultationEntry, and turns into plain text
 * when the consultation isn't editable.
 */
import type { CodeableConcept } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Facts } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { TextArea } from "#/components/inputs/TextArea";
import { Select } from "#/components/pickers/Select";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { withPriority, withReason } from "#/fhir/consultationChanges";
import { CONSULTATION_PRIORITIES, CONSULTATION_REASONS } from "#/fhir/consultationStatus";
import { displayCodeableConcept } from "#/fhir/display";
import { conceptKey, withStoredOption } from "#/fhir/pickedCodings";
import { codeOptions } from "./codeOptions";
import type { ConsultationFieldName } from "./consultationFields";
import { type ConsultationEditing, useConsultationEntry } from "./useConsultationEntry";
import { visitText } from "./visitText";

type Props = ConsultationEditing & Omit<SectionProps, "children">;

/** Why the patient comes, and how urgently. */
export function ConsultationDetailClassification({ consultation, editable, onSave, ...section }: Props) {
  const { t } = useTranslation();
  const editing = { consultation, editable, onSave };
  const fields = (
    <FieldRow>
      <CodeEntry
        {...editing}
        id="featureconsultation-consultationdetail-reason"
        name="reason"
        label={t("feature_consultation.consultation_detail.classification.reason")}
        codes={CONSULTATION_REASONS}
        conceptOf={reasonOf}
        write={withReason}
      />
      <CodeEntry
        {...editing}
        id="featureconsultation-consultationdetail-classification-priority"
        name="priority"
        label={t("priority")}
        codes={CONSULTATION_PRIORITIES}
        conceptOf={priorityOf}
        write={withPriority}
      />
    </FieldRow>
  );
  // The same fields serve both cases: CodeEntry picks between text and select for itself, and only
  // the wrapper changes here.
  return (
    <Section titleText={t("feature_consultation.consultation_detail.classification.title")} {...section}>
      {editable ? fields : <Facts>{fields}</Facts>}
    </Section>
  );
}

/**
 * Reads the first reason only. A missing or empty list gives undefined, and further reasons don't
 * show in this field.
 */
const reasonOf = ({ reasonCode }: ConsultationEncounter) => reasonCode?.[0];
const priorityOf = ({ priority }: ConsultationEncounter) => priority;

interface CodeEntryProps extends ConsultationEditing {
  id: string;
  name: ConsultationFieldName;
  label: string;
  codes: readonly string[];
  conceptOf: (consultation: ConsultationEncounter) => CodeableConcept | undefined;
  /**
   * Every writer passed here must share this signature, since CodeEntry calls it with a code and
   * its text without knowing which field it serves.
   */
  write: typeof withReason;
}

function CodeEntry({ id, name, label, codes, conceptOf, write, ...editing }: CodeEntryProps) {
  const { t } = useTranslation();
  // Follows the record and so can change after a save, while `first` below keeps what was there
  // when the entry was mounted.
  const stored = conceptOf(editing.consultation);
  // What stood there at first can be chosen again, also while something else is being saved.
  const [first] = useState(stored);
  const textOf = useLocalized(visitText);
  // Two passes over the standard codes: the first takes in the stored concept, the second the
  // initial one, each building on the options before it. If the reason was A at mount and is B
  // now, both A and B go through withStoredOption. Either concept may be undefined, as when no
  // reason was recorded.
  const options = [stored, first].reduce(
    (known, concept) => withStoredOption(known, conceptKey(concept), textOf(concept)),
    codeOptions(codes, t),
  );
  // The text written along with a code is looked up in `options`, so these must be complete before
  // this call. A code that isn't among them would be written with an empty text.
  const { value, change, actions } = useConsultationEntry(editing, name, (code) =>
    write(code, options[code] ?? ""),
  );
  // Stands after the hooks, so that a switch between reading and editing doesn't change the order
  // in which they are called.
  if (!editing.editable) {
    return <TextArea bordered id={id} label={label} value={displayCodeableConcept(value, options)} />;
  }
  return (
    <Select
      bordered
      id={id}
      name={name}
      label={label}
      value={value}
      options={options}
      onChange={change}
      append={<CancelSaveDelete icons id={`${id}-cancelsavedelete`} {...actions} />}
    />
  );
}
