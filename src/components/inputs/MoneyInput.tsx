/*
 * Edits the amount of a FHIR Money through NumberInput, with the currency shown behind it in a
 * select. Each new amount is joined with the currency held in state before it is reported. The
 * step buttons are off.
 */
import type { Money } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { InputProps } from "#/components/foundation/inputProps";
import { space } from "#/components/foundation/spacing";
import { Select } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
import { NumberInput } from "./NumberInput";

type MoneyInputProps = Omit<InputProps, "value" | "onChange" | "append"> & {
  value?: Money;
  /** Gets the amount, absent when the field is emptied, in the currency that the input started with. */
  onChange?: (money: Money) => unknown;
};

export function MoneyInput({ id, value, onChange, inputProps, ...rest }: MoneyInputProps) {
  const { t } = useTranslation();
  const { defaultCurrency } = useConfig();
  // Read on the first draw alone: the value's currency, then the configured default, then "XAF".
  // An empty text is passed over like a missing one. A value that arrives later in another
  // currency doesn't change it.
  const [currency, setCurrency] = useState(() => value?.currency || defaultCurrency || "XAF");

  return (
    <NumberInput
      {...rest}
      id={id}
      value={value?.value}
      onChange={(amount) => onChange?.({ value: amount, currency: currency as Money["currency"] })}
      controls={false}
      currency={currency}
      inputProps={{ keyboardType: "numeric", ...inputProps }}
      append={
        <Select
          id={id && `${id}-currency`}
          name="currency"
          type="clear"
          label={t("ui.money_input.currency")}
          placeholder=""
          options={{ [currency]: currency }}
          value={currency}
          onChange={setCurrency}
          inputStyle={{ flexShrink: 0, marginLeft: space.sm }}
        />
      }
    />
  );
}
