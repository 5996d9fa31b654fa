/*
 * Shows a moment as a line of text and opens a date picker to change it. The given kind turns the
 * stored text into a moment and back, so the same flow serves different formats. A pick is written
 * as text, shown at once and then reported; clearing does the same with an empty text.
 */
import dayjs, { type Dayjs } from "dayjs";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import type { InputProps } from "#/components/foundation/inputProps";
import { DatePicker } from "#/components/pickers/DatePicker";
import { PickerLine } from "#/components/pickers/PickerLine";
import { useResettingState } from "#/core/hooks/useResettingState";
import type { IconName } from "#/icons/Icon";

export type MomentInputProps = Omit<
  InputProps,
  "inputStyle" | "inputProps" | "transcript" | "transcriptVocabulary" | "required"
>;

/** What differs between the inputs of a time, and of a day with its time. */
interface MomentKind {
  /** A translation key. */
  hint: string;
  icon: IconName;
  /**
   * Gives nothing for a text it can't read; the input then shows that text unchanged.
   */
  read: (text: string) => Dayjs | undefined;
  write: (moment: Dayjs) => string;
  /** The shown form of a value that can be read. */
  display?: (moment: Dayjs) => string;
  timeOnly?: boolean;
  clearable?: boolean;
  hasFocusBorder?: boolean;
}

/** Picks a moment and reports it as a text; nothing is reported before the user picks. */
export function MomentInput({
  kind,
  value,
  onChange,
  label,
  placeholder,
  cancelSave = false,
  name: _name,
  ...rest
}: MomentInputProps & { kind: MomentKind }) {
  const { t } = useTranslation();
  const [shown, setShown] = useResettingState(value);
  const [isOpen, setIsOpen] = useState(false);
  // Becomes true with the first pick, even one that changes nothing, and marks the field as
  // touched.
  const [isPicked, setIsPicked] = useState(false);
  // The picker starts here when no moment can be read. It is held in state and renewed on opening,
  // so the picker's date doesn't move with each draw while it is open.
  const [opening, setOpening] = useState(() => dayjs());

  const moment = shown ? kind.read(shown) : undefined;
  // An empty value stays empty; a readable one takes the kind's display form; a kind without one,
  // or an unreadable value, falls back to the stored text.
  const text = shown && ((moment && kind.display?.(moment)) ?? shown);
  const title = label || placeholder;

  function open() {
    setOpening(dayjs());
    setIsOpen(true);
  }

  function pick(date: Date) {
    const picked = kind.write(dayjs(date));
    setIsPicked(true);
    // Compared as written, so a stored instant of 09:05:30 and a pick of 09:05 are the same for a
    // format without seconds. The stored text is then kept and nothing is reported.
    if (moment && picked === kind.write(moment)) return;
    setShown(picked);
    onChange?.(picked);
  }

  // Closes the picker itself, which pick leaves to the picker.
  function clear() {
    setIsOpen(false);
    setShown("");
    onChange?.("");
  }

  return (
    <>
      <FormInputWrapper
        {...rest}
        label={label}
        value={shown}
        onChange={onChange}
        touched={isPicked}
        hasFocus={kind.hasFocusBorder && isOpen}
        cancelSave={cancelSave ? { initialValue: value, setValue: setShown } : undefined}
      >
        <PickerLine
          id={rest.id}
          title={title}
          text={text}
          hint={t(kind.hint)}
          icon={kind.icon}
          isOpen={isOpen}
          onPress={open}
        />
      </FormInputWrapper>
      <DatePicker
        show={isOpen}
        setShow={setIsOpen}
        date={moment ?? opening}
        setDate={pick}
        timePicker
        timeOnly={kind.timeOnly}
        onClear={kind.clearable ? clear : undefined}
        placeholder={title}
      />
    </>
  );
}
