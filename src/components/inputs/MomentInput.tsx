import dayjs, { type Dayjs } from "dayjs";
import { useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import type { InputProps } from "#/components/foundation/inputProps";
import { Typography } from "#/components/foundation/Typography";
import { DatePicker } from "#/components/pickers/DatePicker";
import { useConfig } from "#/core/hooks/useConfig";
import { useResettingState } from "#/core/hooks/useResettingState";
import { Icon, type IconName } from "#/icons/Icon";

export type MomentInputProps = Omit<
  InputProps,
  "inputStyle" | "inputProps" | "transcript" | "transcriptVocabulary" | "required"
>;

/** What differs between the inputs of a time, and of a day with its time. */
interface MomentKind {
  hint: string;
  icon: IconName;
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
  const { getColor } = useConfig();
  const [shown, setShown] = useResettingState(value);
  const [isOpen, setIsOpen] = useState(false);
  const [isPicked, setIsPicked] = useState(false);
  const [opening, setOpening] = useState(() => dayjs());

  const moment = shown ? kind.read(shown) : undefined;
  const text = shown && ((moment && kind.display?.(moment)) ?? shown);
  const title = label || placeholder;

  function open() {
    setOpening(dayjs());
    setIsOpen(true);
  }

  function pick(date: Date) {
    const picked = kind.write(dayjs(date));
    setIsPicked(true);
    if (moment && picked === kind.write(moment)) return;
    setShown(picked);
    onChange?.(picked);
  }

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
        <Pressable
          role="button"
          aria-label={[title, text || kind.hint].filter(Boolean).join(": ")}
          aria-expanded={isOpen}
          onPress={open}
          style={styles.line}
        >
          <Typography numberOfLines={1} style={!text && { color: getColor("disabled") }}>
            {text || kind.hint}
          </Typography>
          <Icon name={kind.icon} size={20} style={styles.icon} />
        </Pressable>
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

const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 4 },
  icon: { opacity: 0.6 },
});
