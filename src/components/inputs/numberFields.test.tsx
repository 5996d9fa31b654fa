/*
 * Corrects the content of number fields key by key, in forms that may answer with another number
 * than the one typed. Each kind of field is brought to the same plain number props, and Host sits
 * between the field and the form's answer, which it gives one render late. The danger tested is
 * that this answer overwrites a text the user is still typing. The last test covers the opposite
 * case, where a button, a key or a reset must change the text at once.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { type ComponentType, useEffect, useState } from "react";
import { useForm } from "react-hook-form";
import { Button } from "#/components/foundation/Button";
import { draw } from "#/testing/draw";
import { typeKeys, typeOver } from "#/testing/typeKeys";
import { FormField } from "./FormField";
import { MoneyInput } from "./MoneyInput";
import { NumberInput } from "./NumberInput";
import { QuantityInput } from "./QuantityInput";

const field = () => screen.getByTestId("FormInput-TextInput");
const leave = () => fireEvent(screen.getByTestId("FormInput"), "blur");

/**
 * The start value, the keys, and the number that the user means to end with.
 */
type Correction = [start: number, correct: () => void, meant: number];
/**
 * The texts in between are often empty or out of range. With "5⌫⌫5" the field goes from 80 to 805,
 * back to 80, to 8 and then to 85, and 805 is far above the percentage's limit.
 */
const WHOLE: Correction[] = [
  [12, () => typeKeys(field, "⌫⌫40"), 40],
  [12, () => typeKeys(field, "⌫8"), 18],
  [80, () => typeKeys(field, "5⌫⌫5"), 85],
  [10, () => typeOver(field, "25"), 25],
];
/**
 * Adds decimals and negative numbers, whose beginnings, such as "-" and "-0.", are no finished
 * numbers yet.
 */
const ANY: Correction[] = [
  ...WHOLE,
  [2, () => typeKeys(field, "⌫3.75"), 3.75],
  [0, () => typeOver(field, "-0.50"), -0.5],
  [0, () => typeKeys(field, "⌫-0.25"), -0.25],
];

interface FieldProps {
  value?: number;
  onChange: (value?: number) => unknown;
}

/**
 * The last two wrap the number in an object and unwrap it again, so they get a new object at every
 * render even when the amount is the same.
 */
const FIELDS: [kind: string, Input: ComponentType<FieldProps>, corrections: Correction[]][] = [
  ["a number", NumberInput, ANY],
  ["a dose", (props) => <NumberInput positive {...props} />, WHOLE],
  ["a count", (props) => <NumberInput whole {...props} />, WHOLE],
  ["a percentage", (props) => <NumberInput min={5} max={100} {...props} />, WHOLE],
  ["a price", (props) => <NumberInput currency="EUR" {...props} />, ANY],
  [
    "an amount",
    ({ value, onChange }) => <MoneyInput value={{ value }} onChange={(money) => onChange(money.value)} />,
    ANY,
  ],
  [
    "a quantity",
    ({ value, onChange }) => (
      <QuantityInput value={{ value, unit: "mg" }} onChange={(quantity) => onChange(quantity.value)} />
    ),
    ANY,
  ],
];

type Making = (typed?: number) => number | undefined;
/**
 * Filling turns an emptied field into 1 while the user types on: "⌫⌫40" must still end as 40 and
 * not as 140. Rounding leaves undefined and 0 as they are.
 */
const FORMS: [form: string, make: Making][] = [
  ["keeps what is typed", (typed) => typed],
  ["fills an empty field", (typed) => typed ?? 1],
  ["rounds", (typed) => typed && Math.round(typed)],
];

interface HostProps {
  Input: ComponentType<FieldProps>;
  start: number;
  make: Making;
  onTyped: (typed?: number) => void;
}

/** Makes something of a number only after it was drawn. */
function Host({ Input, start, make, onTyped }: HostProps) {
  // The reported number and the number passed back are held apart, so after each key the input is
  // drawn once with the old value before the form's answer arrives.
  const [typed, setTyped] = useState<number | undefined>(start);
  const [value, setValue] = useState<number | undefined>(start);
  // Both functions stay the same for the life of one drawing, so the effect runs again only when
  // the typed number changes.
  useEffect(() => {
    setValue(make(typed));
    onTyped(typed);
  }, [typed, make, onTyped]);
  return <Input value={value} onChange={setTyped} />;
}

describe.each(FORMS)("in a form that %s", (_, make) => {
  test.each(FIELDS)(
    "%s is corrected key by key, and shows what is held once it is left",
    (_kind, Input, all) => {
      for (const [start, correct, meant] of all) {
        // A fresh mock for each correction, so that the last call can't stem from the one before.
        const typed = jest.fn();
        draw(<Host Input={Input} start={start} make={make} onTyped={typed} />);
        correct();
        // Checked before leaving: the number meant must have been reported by the typing alone.
        expect(typed.mock.lastCall).toEqual([meant]);
        leave();
        // After leaving, the form's answer is shown: 3.75 appears as "4" in the form that rounds,
        // and -0.5 as "0".
        expect(field()).toHaveProp("value", String(make(meant)));
        // The loop draws again, and the field is looked up by an id that may occur just once.
        screen.unmount();
      }
    },
  );
});

function Dose() {
  // A plain reset goes back to 4, while the other button passes a value of its own.
  const { control, reset } = useForm({ defaultValues: { dose: 4 } });
  return (
    <>
      <FormField control={control} name="dose" id="dose" input={NumberInput} />
      <Button id="reset" onPress={() => reset()} />
      <Button id="another" onPress={() => reset({ dose: 7 })} />
    </>
  );
}

test("a field shows at once what its own buttons and keys did, and whatever else was pressed", async () => {
  draw(<Dose />);
  const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)));
  // The event needs its own preventDefault, because the handler of an arrow key may call it.
  const pressKey = (key: string) =>
    act(async () => void fireEvent(field(), "keyPress", { nativeEvent: { key }, preventDefault: jest.fn() }));
  // The rows build on each other, without leaving the field: 4 becomes 9 and one step makes 10;
  // 105 goes down to 104; 10 is reset to 4; 42 is replaced by 7.
  for (const [keys, then, shown] of [
    ["⌫9", () => press("dose-plus"), "10"],
    ["5", () => pressKey("ArrowDown"), "104"],
    ["⌫", () => press("reset"), "4"],
    ["2", () => press("another"), "7"],
  ] as const) {
    typeKeys(field, keys);
    await then();
    expect(field()).toHaveProp("value", shown);
  }
});
