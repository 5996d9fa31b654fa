/*
 * Edits one qualification in a numbered card with fields for name, institution, start year and end
 * year. The fields write to a draft taken from the item, and nothing reaches the list until save
 * merges the draft into the item and calls onSave. Cancel resets the draft, while delete goes
 * straight to the caller.
 */
import type { PractitionerQualification } from "fhir/r4";
import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { SubmissionContext } from "#/components/foundation/submission";
import { TextInput } from "#/components/foundation/TextInput";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import { qualificationEntries, withEntries } from "./qualification";

interface QualificationItemProps {
  item: PractitionerQualification;
  /**
   * Counts from 0; the title adds one, so the first entry is "#1".
   */
  index: number;
  id: string;
  /**
   * Gets the whole qualification with the draft worked in, not just the changed fields.
   */
  onSave: (qualification: PractitionerQualification) => unknown;
  onDelete: () => unknown;
}

/** One entry of a practitioner's training. */
export function QualificationItem({ item, index, id, onSave, onDelete }: QualificationItemProps) {
  const { t } = useTranslation();
  // The two flags serve different buttons: isEdited allows cancel and isUnsaved allows save.
  // Keeping them apart lets an entry be saved even when there is no edit to take back.
  const { draft, isEdited, isUnsaved, change, reset } = useEntryDraft(item, qualificationEntries);
  // Links the form with the buttons, which lie in the card's header outside of it.
  // CancelSaveDelete gets the ref directly and the fields get it through SubmissionContext; both
  // must share this one ref. Changing it doesn't draw the card again.
  const submission = useRef<() => void>(undefined);
  // Starts from the item and adds the draft, so that the result is based on the qualification as
  // it was given. Undefined when there is nothing to save.
  const save = isUnsaved ? () => onSave(withEntries(item, draft)) : undefined;
  // Serves as an example in both year fields and is never saved; an untouched year stays as it is
  // in the draft.
  const thisYear = String(new Date().getFullYear());

  // Each field changes its own key of the draft, so typing a start year leaves the diploma,
  // university and end year alone. The years are kept as text while they are typed.
  return (
    <Card
      id={id}
      size="sm"
      title={`#${index + 1}`}
      addon={
        <CancelSaveDelete
          icons
          submission={submission}
          id="doctorprofile-addqualification-cancelsave"
          onCancel={isEdited ? reset : undefined}
          onSave={save}
          onDelete={onDelete}
        />
      }
    >
      <Form id="ui-qualification-form">
        <SubmissionContext value={submission}>
          <TextInput
            bordered
            transcript
            id="ui-qualification-name"
            name="qualificationName"
            label={t("ui.add_qualification.qualification_name.label")}
            placeholder={t("ui.add_qualification.qualification_name.placeholder")}
            value={draft.diploma}
            onChange={(diploma) => change({ diploma })}
          />
          <TextInput
            bordered
            transcript
            id="ui-qualification-institution"
            name="institution"
            label={t("ui.add_qualification.qualification_institution.label")}
            placeholder={t("ui.add_qualification.qualification_institution.label")}
            value={draft.university}
            onChange={(university) => change({ university })}
          />
          <FieldRow>
            <TextInput
              bordered
              id="ui-qualification-startyear"
              name="startYear"
              label={t("ui.add_qualification.start_year.label")}
              placeholder={thisYear}
              value={draft.startYear}
              onChange={(startYear) => change({ startYear })}
            />
            <TextInput
              bordered
              id="ui-qualification-endyear"
              name="endYear"
              label={t("ui.add_qualification.end_year.label")}
              placeholder={thisYear}
              value={draft.endYear}
              onChange={(endYear) => change({ endYear })}
            />
          </FieldRow>
        </SubmissionContext>
      </Form>
    </Card>
  );
}
