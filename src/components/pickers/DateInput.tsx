import dayjs from "dayjs";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import type { InputProps } from "#/components/foundation/inputProps";
import { useResettingState } from "#/core/hooks/useResettingState";
import { readDate } from "#/fhir/dates";
import { DatePicker, type DatePickerProps } from "./DatePicker";
import { PickerLine } from "./PickerLine";

const SHOWN_FORMAT = "DD/MM/YYYY";

export type DateInputProps = Omit<
  InputProps,
  "onChange" | "inputStyle" | "inputProps" | "transcript" | "transcriptVocabulary" | "required"
> &
  Pick<DatePickerProps, "minDate" | "maxDate"> & {
    /** Gets "YYYY-MM-DD", or "" when the date is cleared. */
    onChange: (day: string) => unknown;
  };

export function DateInput({
  value,
  onChange,
  label,
  placeholder,
  minDate,
  maxDate,
  cancelSave = false,
  name: _name,
  ...rest
}: DateInputProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const [isPicked, setIsPicked] = useState(false);
  const [shown, setShown] = useResettingState(value);

  function pick(date: Date) {
    const day = dayjs(date).format("YYYY-MM-DD");
    setIsPicked(true);
    setShown(day);
    setIsOpen(false);
    onChange(day);
  }

  function clear() {
    setIsOpen(false);
    onChange("");
  }

  const text = shown && (readDate(shown)?.format(SHOWN_FORMAT) ?? shown);
  return (
    <>
      <FormInputWrapper
        {...rest}
        label={label}
        value={shown}
        onChange={onChange}
        touched={isPicked}
        hasFocus={isOpen}
        cancelSave={cancelSave ? { initialValue: value, setValue: setShown } : undefined}
      >
        <PickerLine
          id={rest.id}
          title={label || placeholder}
          text={text}
          hint={t("ui.date_input.hint")}
          icon="calendar"
          isOpen={isOpen}
          onPress={() => setIsOpen(true)}
        />
      </FormInputWrapper>
      <DatePicker
        show={isOpen}
        setShow={setIsOpen}
        date={shown ? readDate(shown)?.toDate() : undefined}
        setDate={pick}
        minDate={minDate}
        maxDate={maxDate}
        onClear={clear}
        placeholder={label || placeholder}
      />
    </>
  );
}
