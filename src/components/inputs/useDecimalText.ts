import { useState } from "react";
import { useTranslation } from "react-i18next";
import { noteTyping } from "#/components/foundation/typing";
import { useLocalized } from "#/core/hooks/useLocalized";
import { writeDecimal } from "#/fhir/numbers";
import { isBeginning, readAmount, readNumber } from "#/fhir/typedNumbers";
import { unclearNumber, unclearText } from "#/fhir/unclearNumbers";
import { useNumberError } from "./useNumberError";

interface DecimalField {
  value: number | undefined;
  /** Gets an `unclearNumber` while the text isn't plain. */
  onChange?: (value: number | undefined) => unknown;
  limit?: (value: number) => number;
  /** Of an amount of money, whose digits may be grouped. */
  currency?: string;
  /** There is something of it, or no number: a 0 waits for what follows. */
  positive?: boolean;
  /** It counts what has no parts. */
  whole?: boolean;
}

const heldText = (value: number | undefined) => unclearText(value) ?? writeDecimal(value);

/**
 * The text of a field that holds a number, and what is wrong with it. While somebody types it is theirs: a digit must
 * never join what the caller has put there meanwhile. What the caller holds shows again once they have left.
 */
export function useDecimalText(field: DecimalField) {
  const { value, onChange, limit = (number) => number, currency, positive = false, whole = false } = field;
  const { t } = useTranslation();
  const [typed, setTyped] = useState<string>();
  const textOf = useLocalized(heldText);
  const amountsIn = useLocalized(readAmount);
  const numberIn = useLocalized(readNumber);
  const numbersIn = (entry: string) => {
    const numbers = currency ? amountsIn(entry, currency) : numberIn(entry);
    return numbers.filter((number) => (!positive || number > 0) && (!whole || Number.isInteger(number)));
  };
  const errorOf = useNumberError();

  const leave = () => setTyped(undefined);

  function edit(entry: string) {
    setTyped(entry);
    noteTyping(leave);
    if (!entry.trim()) return onChange?.(undefined);
    const numbers = numbersIn(entry);
    return onChange?.(numbers.length === 1 ? limit(numbers[0]) : unclearNumber(entry));
  }

  const shown = typed ?? textOf(value);
  const numbers = numbersIn(shown);
  const isPlain = !shown.trim() || numbers.length === 1 || (typed !== undefined && isBeginning(typed));
  const most = typed !== undefined && numbers.length === 1 ? limit(numbers[0]) : Number.POSITIVE_INFINITY;
  const tooMuch = numbers[0] > most ? t("ui.number_input.most", { most: textOf(most) }) : undefined;
  return { text: shown, edit, leave, error: isPlain ? tooMuch : errorOf(numbers, whole) };
}
