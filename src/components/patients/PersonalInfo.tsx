/*
 * Edits a person's demographic values in a draft and turns the outcome into a function that the
 * caller applies to the record. `personalValues` reads the record into `shown`, the inputs write
 * to `draft`, and `save` checks the draft before it calls `onSave`. Coded fields stay plain codes
 * while they are edited and become concepts only when the change is applied. The buttons get their
 * handlers only while the draft is edited.
 */
import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import type { InputProps } from "#/components/foundation/inputProps";
import { Section } from "#/components/foundation/Section";
import { SubmissionContext } from "#/components/foundation/submission";
import { TextInput } from "#/components/foundation/TextInput";
import { useDraftOf } from "#/components/foundation/useDraftOf";
import { RadioButton } from "#/components/inputs/RadioButton";
import { DateInput } from "#/components/pickers/DateInput";
import { dateInputSchema } from "#/components/pickers/dateInputSchema";
import { Select } from "#/components/pickers/Select";
import type { CodeSystemView } from "#/core/hooks/codeSystemView";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { displayCodeableConcept } from "#/fhir/display";
import { codedConcept } from "#/fhir/pickedCodings";
import { checkPatient } from "./demographicSchemas";
import { MultipleBirthInput } from "./MultipleBirthInput";
import { type Person, type PersonalValues, personalValues, withPersonalValues } from "./personalInfoValues";

interface PersonalInfoProps {
  patient: Person;
  /** Gets the change, to be made to the record as it then stands. */
  onSave: (edit: (person: Person) => Person) => unknown;
}

/**
 * Names of the values that are strings: each property maps to its own name or to `never`, and
 * indexing collects what is left. `multipleBirth` can be undefined, so it drops out and
 * `field("multipleBirth", ...)` doesn't compile. The intersection with `string` lets `field` call
 * `toLowerCase` on the name.
 */
type TextName = {
  [Name in keyof PersonalValues]: PersonalValues[Name] extends string ? Name : never;
}[keyof PersonalValues] &
  string;

/**
 * Takes both the check and the options from one view, so a code must be paired with the code
 * system from which it was picked.
 */
const conceptOf = (code: string, { contains, options }: Pick<CodeSystemView, "contains" | "options">) =>
  codedConcept(contains, code, displayCodeableConcept(code, options));

/**
 * Root of the element ids and also the name passed to `useDraftOf`, so changing it affects more
 * than the markup.
 */
const ID = "ui-demographics-personalinfo";

/** Edits who a person is: names, birth, marital status, occupation and origin. */
export function PersonalInfo({ patient, onSave }: PersonalInfoProps) {
  const { t } = useTranslation();
  const maritalStatuses = useCodeSystem("marital-status");
  const ethnicities = useCodeSystem("v3-Ethnicity");
  const races = useCodeSystem("v3-Race");
  // The baseline for everything below: the draft starts from it, the date check compares with it,
  // and `withPersonalValues` gets it next to the draft.
  const shown = personalValues(patient);
  const { draft, isEdited, change, reset } = useDraftOf(shown, (values) => values, ID);
  // The buttons sit in the section's addon, outside the form. This one ref goes to them directly
  // and to the inputs through `SubmissionContext`, which links the two sides.
  const submission = useRef<() => void>(undefined);
  // Set by the first attempt to save and not set back here, so no error shows before that, and
  // afterwards errors follow each edit. Cancelling still clears the date error, because a draft
  // equal to `shown` isn't refused.
  const [isChecked, setIsChecked] = useState(false);

  // Says what is wrong with the date, whether or not the user touched it; the comparison with
  // `shown` below decides if that matters. A stored date that the schema refuses, or an empty one,
  // doesn't block saving as long as it stays as it was. Clearing a stored "1950-03-01" does, with
  // the text for a required field.
  const dateFault = draft.birthdate
    ? dateInputSchema(t).safeParse(draft.birthdate).error?.issues[0].message
    : t("field_required");
  // Of many people only the year is known, or nothing: that is for nobody to invent.
  const isDateRefused = draft.birthdate !== shown.birthdate && dateFault !== undefined;
  // No order at all is fine and so is 2, but 1.5 or NaN is refused.
  const isWhole = draft.multipleBirth === undefined || Number.isInteger(draft.multipleBirth);

  function save() {
    // Comes before the checks, so that a refused attempt makes the errors visible.
    setIsChecked(true);
    if (isDateRefused || !isWhole) return;
    // The function closes over `shown` and `draft` as they are at this moment, so edits made while
    // saving don't slip into the change. The result of `onSave` is returned so that the caller of
    // `save` can wait for it.
    return onSave((person) =>
      withPersonalValues(person, shown, draft, {
        maritalStatus: conceptOf(draft.maritalStatus, maritalStatuses),
        ethnicity: conceptOf(draft.ethnicity, ethnicities),
        race: conceptOf(draft.race, races),
      }),
    );
  }

  // Props shared by the inputs with string values; "firstName" gets the id
  // "ui-demographics-personalinfo-firstname". Callers spread them first and add their own, such as
  // `options` or `error`.
  const field = (name: TextName, label: string, placeholder: string) =>
    ({
      bordered: true,
      id: `${ID}-${name.toLowerCase()}`,
      label,
      placeholder,
      value: draft[name],
      // TypeScript treats the computed key as an arbitrary string and wouldn't notice a wrong one,
      // so `TextName` is what keeps name and value in line.
      onChange: (value: string) => change({ [name]: value }),
    }) satisfies InputProps;

  // Multiple birth and marital status appear only for a record that `checkPatient` accepts, though
  // their hooks and checks run for others too. The multiple birth input changes its flag and its
  // order in a single `change`, so the draft doesn't hold one without the other.
  return (
    <Section
      borderless
      size="sm"
      id={ID}
      titleText={t("ui.demographics.personal_info.title")}
      addon={
        <CancelSaveDelete
          icons
          submission={submission}
          quiet
          id="ui-demographics-cancelsave"
          onCancel={isEdited ? reset : undefined}
          onSave={isEdited ? save : undefined}
        />
      }
    >
      <Form id={`${ID}-form`}>
        <SubmissionContext value={submission}>
          <RadioButton
            borderless
            id={`${ID}-gender`}
            label={t("ui.demographics.personal_info.gender.label")}
            options={{ male: t("male"), female: t("female") }}
            value={draft.gender}
            onChange={(gender) => change({ gender })}
          />
          <TextInput
            {...field(
              "firstName",
              t("ui.demographics.personal_info.first_name.label"),
              t("ui.demographics.personal_info.first_name.placeholder"),
            )}
          />
          <TextInput
            {...field(
              "lastName",
              t("ui.demographics.personal_info.last_name.label"),
              t("ui.demographics.personal_info.last_name.placeholder"),
            )}
          />
          <FieldRow>
            <DateInput
              {...field(
                "birthdate",
                t("ui.demographics.personal_info.birthdate.label"),
                t("ui.demographics.personal_info.birthdate.placeholder"),
              )}
              maxDate={new Date()}
              touched={isChecked}
              error={isChecked && isDateRefused ? dateFault : undefined}
            />
            {checkPatient(patient) && (
              <MultipleBirthInput
                id={ID}
                isMultiple={draft.multipleBirthBoolean}
                order={draft.multipleBirth}
                onChange={(multipleBirthBoolean, multipleBirth) =>
                  change({ multipleBirthBoolean, multipleBirth })
                }
                error={
                  isChecked && !isWhole ? t("ui.demographics.personal_info.multiple_birth.error") : undefined
                }
              />
            )}
          </FieldRow>
          <FieldRow>
            {checkPatient(patient) && (
              <Select
                {...field(
                  "maritalStatus",
                  t("ui.demographics.personal_info.marital_status.label"),
                  t("ui.demographics.personal_info.marital_status.placeholder"),
                )}
                options={maritalStatuses.options}
              />
            )}
            <TextInput
              {...field(
                "occupation",
                t("ui.demographics.personal_info.occupation.label"),
                t("ui.demographics.personal_info.occupation.placeholder"),
              )}
            />
          </FieldRow>
          <FieldRow>
            <Select
              {...field(
                "ethnicity",
                t("ui.demographics.personal_info.ethnicity.label"),
                t("ui.demographics.personal_info.ethnicity.placeholder"),
              )}
              options={ethnicities.options}
            />
            <Select
              {...field(
                "race",
                t("ui.demographics.personal_info.race.label"),
                t("ui.demographics.personal_info.race.placeholder"),
              )}
              options={races.options}
            />
          </FieldRow>
        </SubmissionContext>
      </Form>
    </Section>
  );
}
