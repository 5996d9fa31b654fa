import { useState } from "react";
import { writeDecimal } from "#/fhir/numbers";
import { isDecimalText, plainAmount, readDecimal } from "./decimalText";

interface DecimalField {
  value: number | undefined;
  onChange?: (value: number | undefined) => unknown;
  limit?: (value: number) => number;
  /** Of an amount of money, whose digits may be grouped. */
  currency?: string;
}

/** The text of a field that holds a number: "3." and "-" are on their way to one. */
export function useDecimalText({ value, onChange, limit = (number) => number, currency }: DecimalField) {
  const [text, setText] = useState(() => writeDecimal(value));
  /** What the caller was last told, and what it last held. */
  const [reported, setReported] = useState(value);
  const [followed, setFollowed] = useState(value);

  if (!Object.is(followed, value)) {
    setFollowed(value);
    setReported(value);
    if (!Object.is(reported, value)) setText(writeDecimal(value));
  }

  function edit(entry: string) {
    const plain = currency ? plainAmount(entry, currency) : entry;
    if (plain === undefined || !isDecimalText(plain)) return;

    const typed = readDecimal(plain);
    const limited = typed === undefined ? undefined : limit(typed);
    // A number below its limit may still grow into it with the next digit; one beyond it can't shrink.
    const isBeyond = Math.abs(limited ?? 0) < Math.abs(typed ?? 0);
    setText(isBeyond ? writeDecimal(limited) : entry);
    setReported(limited);
    return onChange?.(limited);
  }

  /** The user is through with the field, which from now on shows the number that is held. */
  const leave = () => setText(writeDecimal(value));

  return { text, edit, leave };
}
