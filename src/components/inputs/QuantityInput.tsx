/*
 * Joins a number field and a unit picker into one value. Either part reports a whole quantity: the
 * number with the current unit, or the new unit with the current number. The last unit chosen is
 * also kept here, for a caller that doesn't hold it.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Select } from "#/components/pickers/Select";
import type { OptionsMap } from "#/fhir/display";
import { NumberInput, type NumberInputProps } from "./NumberInput";

export interface QuantityValue {
  value?: number;
  unit?: string;
}

type QuantityInputProps = Omit<NumberInputProps, "value" | "onChange"> & {
  value?: QuantityValue;
  onChange?: (quantity: QuantityValue) => unknown;
  /** Unit code → label. */
  units?: OptionsMap;
};

/**
 * One shared object, so an omitted units keeps its identity from render to render.
 */
const NO_UNITS: OptionsMap = {};

export function QuantityInput({ id, value, onChange, units = NO_UNITS, ...rest }: QuantityInputProps) {
  const { t } = useTranslation();
  const [chosenUnit, setChosenUnit] = useState(value?.unit);
  // A caller may hold nothing while the number is empty; the unit then waits for the next one.
  const unit = value?.unit || chosenUnit;

  // Reports even without a number; choosing "mg" first gives a value of undefined and the unit
  // "mg".
  function chooseUnit(code: string) {
    setChosenUnit(code);
    return onChange?.({ value: value?.value, unit: code });
  }

  return (
    <NumberInput
      id={id}
      value={value?.value}
      onChange={(number) => onChange?.({ value: number, unit })}
      append={
        <Select
          id={id && `${id}-unit`}
          name="unit"
          type="clear"
          placeholder={t("ui.quantity_input.unit.placeholder")}
          options={units}
          value={unit}
          onChange={chooseUnit}
        />
      }
      {...rest}
    />
  );
}
