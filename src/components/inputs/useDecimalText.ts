import { useState } from "react";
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

const textOf = (value: number | undefined) => unclearText(value) ?? writeDecimal(value);

/** The text of a field that holds a number, as it is typed, and what is wrong with it. */
export function useDecimalText(field: DecimalField) {
  const { value, onChange, limit = (number) => number, currency, positive = false, whole = false } = field;
  const [text, setText] = useState(() => textOf(value));
  const [isTyping, setIsTyping] = useState(false);
  /** What the caller was last told, and what it last held. */
  const [reported, setReported] = useState(value);
  const [followed, setFollowed] = useState(value);
  const amountsIn = useLocalized(readAmount);
  const numberIn = useLocalized(readNumber);
  const numbersIn = (entry: string) => {
    const numbers = currency ? amountsIn(entry, currency) : numberIn(entry);
    return numbers.filter((number) => (!positive || number > 0) && (!whole || Number.isInteger(number)));
  };
  const errorOf = useNumberError();

  if (!Object.is(followed, value)) {
    setFollowed(value);
    setReported(value);
    if (!Object.is(reported, value)) setText(textOf(value));
  }

  function report(number: number | undefined) {
    setReported(number);
    return onChange?.(number);
  }

  function edit(entry: string) {
    setIsTyping(true);
    setText(entry);
    if (!entry.trim()) return report(undefined);
    const numbers = numbersIn(entry);
    if (numbers.length !== 1) return report(unclearNumber(entry));

    const [typed] = numbers;
    const limited = limit(typed);
    // A number below its limit may still grow into it with the next digit; one beyond it can't shrink.
    if (Math.abs(limited) < Math.abs(typed)) setText(writeDecimal(limited));
    return report(limited);
  }

  /** The user is through with the field, which from now on shows what is held. */
  function leave() {
    setIsTyping(false);
    setText(textOf(value));
  }

  const numbers = numbersIn(text);
  const isPlain = !text.trim() || numbers.length === 1 || (isTyping && isBeginning(text));
  return { text, edit, leave, error: isPlain ? undefined : errorOf(numbers, whole) };
}
