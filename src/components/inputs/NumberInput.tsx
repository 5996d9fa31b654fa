import { useTranslation } from "react-i18next";
import type { TextInputKeyPressEvent } from "react-native";
import { Button } from "#/components/foundation/Button";
import { FormInput } from "#/components/foundation/FormInput";
import type { InputProps } from "#/components/foundation/inputProps";
import { isUnclear } from "#/fhir/unclearNumbers";
import { selectOnFocus } from "#/platform/selectOnFocus";
import { useDecimalText } from "./useDecimalText";

export type NumberInputProps = Omit<InputProps, "value" | "onChange"> & {
  value?: number;
  /**
   * Gets nothing when the field is emptied, and an `unclearNumber` while it isn't plain which number is meant. The
   * caller holds that like any other, and saves nothing for which `holdsUnclear` is true.
   */
  onChange?: (value: number | undefined) => unknown;
  min?: number;
  max?: number;
  /** There is something of it: neither 0 nor less. */
  positive?: boolean;
  /** It counts what has no parts. */
  whole?: boolean;
  step?: number;
  /** Shows the buttons that take off and add a step. */
  controls?: boolean;
  /** Of an amount of money, which may be typed with its digits grouped: "25,000". */
  currency?: string;
};

export function NumberInput({
  id,
  value,
  onChange,
  min = Number.NEGATIVE_INFINITY,
  max = Number.POSITIVE_INFINITY,
  positive,
  whole,
  step = 1,
  controls = true,
  currency,
  prepend,
  append,
  inputProps,
  inputStyle,
  ...rest
}: NumberInputProps) {
  const { t } = useTranslation();
  const limit = (number: number) => Math.max(min, Math.min(max, number));
  const {
    text,
    edit,
    leave,
    error: ownError,
  } = useDecimalText({ value, onChange, limit, currency, positive, whole });

  function stepBy(change: number) {
    if (isUnclear(value)) return;
    const next = limit((value ?? 0) + change);
    if (!positive || next > 0) onChange?.(next);
  }
  const keySteps: Record<string, number> = { ArrowUp: step, ArrowDown: -step };

  function handleKey(event: TextInputKeyPressEvent) {
    // Saves, and may leave the user in the field.
    if (event.nativeEvent.key === "Enter") return leave();
    const change = keySteps[event.nativeEvent.key];
    if (!controls || !change) return;
    event.preventDefault();
    leave();
    stepBy(change);
  }

  const stepButton = (title: "-" | "+", name: "minus" | "plus", label: string, change: number) =>
    controls && (
      <Button
        id={id && `${id}-${name}`}
        size="sm"
        title={title}
        aria-label={label}
        // On a keyboard the arrows do the same, and each field is one stop.
        tabIndex={-1}
        onPress={() => stepBy(change)}
        buttonStyle={STEP_BUTTON}
        titleStyle={STEP_TITLE}
      />
    );

  return (
    <FormInput
      {...rest}
      id={id}
      value={text}
      onChange={edit}
      // A digit typed into the proposed "1" would make it ten times as much.
      {...selectOnFocus.around}
      onBlur={leave}
      fault={ownError}
      inputProps={{
        keyboardType: "decimal-pad",
        ...selectOnFocus.field,
        onKeyPress: handleKey,
        ...inputProps,
      }}
      inputStyle={[{ textAlign: "right" }, inputStyle]}
      prepend={
        <>
          {prepend}
          {stepButton("-", "minus", t("ui.number_input.decrease"), -step)}
        </>
      }
      append={
        <>
          {stepButton("+", "plus", t("ui.number_input.increase"), step)}
          {append}
        </>
      }
    />
  );
}

const STEP_BUTTON = { width: 32, paddingHorizontal: 0, paddingVertical: 0 };
const STEP_TITLE = { fontSize: 24, lineHeight: 28 };
