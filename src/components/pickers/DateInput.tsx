/*
 * Shows a date as one line in a form field and lets it be chosen in a calendar sheet. Pressing the
 * line opens the sheet; a chosen day goes through `pick`, a cleared one straight to `change`,
 * which closes the sheet, shows the new value and reports it. The shown text is state of its own
 * beside `value`, so a choice is visible even where it isn't reported.
 */
import dayjs from "dayjs";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import type { InputProps } from "#/components/foundation/inputProps";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useResettingState } from "#/core/hooks/useResettingState";
import { formatDate, readDate } from "#/fhir/dates";
import { DatePicker, type DatePickerProps } from "./DatePicker";
import { isDateEntry } from "./isDateEntry";
import { PickerLine } from "./PickerLine";

export type DateInputProps = Omit<
  InputProps,
  "onChange" | "inputStyle" | "inputProps" | "transcript" | "transcriptVocabulary" | "required"
> &
  Pick<DatePickerProps, "minDate" | "maxDate"> & {
    /** What is known instead of a day, shown until one is picked. */
    stated?: string;
    /** Shows the error before anything was picked. */
    touched?: boolean;
    /** Off where there must be a date. */
    clearable?: boolean;
    /** Gets "YYYY-MM-DD", or "" when the date is cleared. */
    onChange: (day: string) => unknown;
  };

export function DateInput({
  value,
  onChange,
  label,
  placeholder,
  stated,
  minDate,
  maxDate,
  cancelSave = false,
  touched = false,
  clearable = true,
  name: _name,
  ...rest
}: DateInputProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const [isOpen, setIsOpen] = useState(false);
  // Set by a pick and not by clearing; from then on the wrapper counts as touched, whatever the
  // caller says.
  const [isPicked, setIsPicked] = useState(false);
  const [shown, setShown] = useResettingState(value);

  function pick(date: Date) {
    // Formatted in local time: a local midnight at UTC+2 is still 22:00 of the day before in UTC,
    // so an ISO string would name the wrong day.
    const day = dayjs(date).format("YYYY-MM-DD");
    setIsPicked(true);
    change(day);
  }

  function change(day: string) {
    setIsOpen(false);
    setShown(day);
    // With `cancelSave` the caller hears nothing here; the wrapper gets the initial value and the
    // setter of the shown one instead.
    if (!cancelSave) onChange(day);
  }

  // Also read for a year or a month alone, so that the calendar opens there. With nothing shown it
  // stays undefined, and the calendar falls back to today or the nearest offered day.
  const shownDay = shown ? readDate(shown)?.toDate() : undefined;
  // Of a year or a month no day is marked.
  const marked = isDateEntry(shown ?? "") ? { date: shownDay } : { opensOn: shownDay };
  return (
    <>
      <FormInputWrapper
        {...rest}
        label={label}
        value={shown}
        onChange={onChange}
        touched={isPicked || touched}
        hasFocus={isOpen}
        cancelSave={cancelSave ? { initialValue: value, setValue: setShown } : undefined}
      >
        <PickerLine
          id={rest.id}
          title={label || placeholder}
          text={dateText(shown)}
          hint={stated || t("ui.date_input.hint")}
          icon="calendar"
          isOpen={isOpen}
          onPress={() => setIsOpen(true)}
        />
      </FormInputWrapper>
      <DatePicker
        show={isOpen}
        setShow={setIsOpen}
        {...marked}
        setDate={pick}
        minDate={minDate}
        maxDate={maxDate}
        onClear={clearable ? () => change("") : undefined}
        placeholder={label || placeholder}
      />
    </>
  );
}
