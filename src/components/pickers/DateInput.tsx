import dayjs from "dayjs";
import { useState } from "react";
import { Pressable, StyleSheet, type TextStyle } from "react-native";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import type { InputProps } from "#/components/foundation/inputProps";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useResettingState } from "#/core/hooks/useResettingState";
import { readDate } from "#/fhir/dates";
import { Icon } from "#/icons/Icon";
import { DatePicker, type DatePickerProps } from "./DatePicker";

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
  const { getColor } = useConfig();
  const { input } = useInputStyles();
  const [calendarDay, setCalendarDay] = useState(() => dayjs(maxDate).toDate());
  const [isOpen, setIsOpen] = useState(false);
  const [isPicked, setIsPicked] = useState(false);
  const [shown, setShown] = useResettingState(value);

  function pick(date: Date) {
    const day = dayjs(date).format("YYYY-MM-DD");
    setIsPicked(true);
    setCalendarDay(date);
    setShown(day);
    setIsOpen(false);
    onChange(day);
  }

  function clear() {
    setIsOpen(false);
    onChange("");
  }

  const text = shown ? (readDate(shown)?.format(SHOWN_FORMAT) ?? shown) : SHOWN_FORMAT;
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
        <Pressable
          role="button"
          aria-label={[label || placeholder, text].filter(Boolean).join(": ")}
          aria-expanded={isOpen}
          onPress={() => setIsOpen(true)}
          style={styles.line}
        >
          <Typography numberOfLines={1} style={[textOf(input), !shown && { color: getColor("disabled") }]}>
            {text}
          </Typography>
          <Icon name="calendar" size={20} style={styles.icon} />
        </Pressable>
      </FormInputWrapper>
      <DatePicker
        show={isOpen}
        setShow={setIsOpen}
        date={calendarDay}
        setDate={pick}
        minDate={minDate}
        maxDate={maxDate}
        onClear={clear}
        placeholder={label || placeholder}
      />
    </>
  );
}

const textOf = ({ fontSize, fontFamily, color }: TextStyle) => ({ fontSize, fontFamily, color });

const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 4 },
  icon: { opacity: 0.6 },
});
