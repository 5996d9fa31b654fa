/*
 * Puts the input components on show in working form. The inputs are controlled, so small wrappers
 * hold the value in `useState`, pass it down and store what `onChange` reports. A wrapper's
 * starting value is read on mount only; changing that prop later doesn't move the input. SignUp
 * differs in leaving the value to react-hook-form, and a few states give an input fixed props with
 * no wrapper at all.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { HumanName, Money } from "fhir/r4";
import { type ComponentProps, useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { z } from "zod";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Button } from "#/components/foundation/Button";
import { Form } from "#/components/foundation/Form";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { CardSelect } from "#/components/inputs/CardSelect";
import { ColorInput } from "#/components/inputs/ColorInput";
import { CountryInput } from "#/components/inputs/CountryInput";
import { DateTimeInput } from "#/components/inputs/DateTimeInput";
import { EmailInput, type EmailInputProps, emailInputSchema } from "#/components/inputs/EmailInput";
import { FormField } from "#/components/inputs/FormField";
import { MoneyInput } from "#/components/inputs/MoneyInput";
import { NameInput } from "#/components/inputs/NameInput";
import { NumberInput, type NumberInputProps } from "#/components/inputs/NumberInput";
import { PasswordInput } from "#/components/inputs/PasswordInput";
import { PhoneNumberInput, type PhoneNumberInputProps } from "#/components/inputs/PhoneNumberInput";
import { PinCodeInput } from "#/components/inputs/PinCodeInput";
import { QuantityInput, type QuantityValue } from "#/components/inputs/QuantityInput";
import { RadioButton, type RadioButtonProps } from "#/components/inputs/RadioButton";
import { SubmitButton } from "#/components/inputs/SubmitButton";
import { Switch } from "#/components/inputs/Switch";
import { TagInput } from "#/components/inputs/TagInput";
import { TextArea } from "#/components/inputs/TextArea";
import { TimeInput } from "#/components/inputs/TimeInput";
import { useCountDownTimer } from "#/components/inputs/useCountDownTimer";
import type { Sample } from "../../sample";

/**
 * Takes `value` out of the props as the starting value alone. The rest is spread before `value`
 * and `onChange`, so a state can change the label or placeholder but can't cut the input off from
 * the local state. The JSON line below the input shows the raw value in quotes, which makes spaces
 * and an empty string visible.
 */
function Phone({ value: initial = "", ...props }: Partial<PhoneNumberInputProps>) {
  const [value, setValue] = useState(initial);
  return (
    <View>
      <PhoneNumberInput
        id="phone"
        label="Phone number"
        placeholder="6 12 34 56 78"
        {...props}
        value={value}
        onChange={setValue}
      />
      <Typography style={{ fontSize: 13 }}>{JSON.stringify(value)}</Typography>
    </View>
  );
}

/**
 * The default replaces `undefined` only, so the empty state's `initial=""` really starts with
 * nothing chosen instead of falling back to "237".
 */
function Country({ initial = "237" }: { initial?: string }) {
  const [value, setValue] = useState(initial);
  return <CountryInput label="Country" placeholder="Choose a country" value={value} onChange={setValue} />;
}

/**
 * `value` may be left out, as the state without buttons does; the local state then starts as
 * `undefined`. Props are spread after `id` and `label` but before `value` and `onChange`, so only
 * the former pair can be overridden.
 */
function Amount({ value: initial, ...props }: NumberInputProps) {
  const [value, setValue] = useState(initial);
  return <NumberInput id="amount" label="Tablets a day" {...props} value={value} onChange={setValue} />;
}

function Dose() {
  // Number and unit live in one object and are replaced together on a change.
  const [value, setValue] = useState<QuantityValue>({ value: 5, unit: "mg" });
  // The keys are the codes used in the value's `unit`, the values their labels: `ml` is written
  // "mL".
  const units = { mg: "mg", g: "g", ml: "mL" };
  return <QuantityInput id="dose" label="Dose" value={value} onChange={setValue} units={units} />;
}

function Price() {
  // The type argument matters: inferred from the starting object, the state would have no room for
  // a currency that the input may report.
  const [value, setValue] = useState<Money>({ value: 12500 });
  return <MoneyInput id="price" label="Price" value={value} onChange={setValue} />;
}

/**
 * Serves both TimeInput and DateTimeInput, which is why the component itself is a prop. Its name
 * needs the capital letter, as JSX takes a lower-case tag for a built-in element. The state is
 * text, so whatever the input reports goes through `String`.
 */
function Moment({ initial = "", Input }: { initial?: string; Input: typeof TimeInput }) {
  const [value, setValue] = useState(initial);
  return (
    <Input label="Seen at" placeholder="Seen at" value={value} onChange={(text) => setValue(String(text))} />
  );
}

function Color() {
  const [value, setValue] = useState("#0d6efd");
  return <ColorInput label="Main colour" value={value} onChange={setValue} />;
}

/**
 * Here the props come last, unlike in `Phone`: a `value` or `onChange` given by a state would
 * replace the local one. The states pass only looks, such as `icon` and `bordered`.
 */
function Password(props: Partial<ComponentProps<typeof PasswordInput>>) {
  const [value, setValue] = useState("Bamenda#1");
  return <PasswordInput label="Password" value={value} onChange={setValue} {...props} />;
}

/**
 * Starts with two digits so that filled and unfilled cells show together. Without `cellCount` the
 * length is left to PinCodeInput. Props come last, so they win over the local state.
 */
function Pin(props: Partial<ComponentProps<typeof PinCodeInput>>) {
  const [value, setValue] = useState("12");
  return <PinCodeInput id="pin" value={value} onChange={setValue} {...props} />;
}

function CountDown() {
  // The hook returns a component along with the number and the reset function; the capital in
  // `TimeLeft` lets JSX render it.
  const [TimeLeft, seconds, reset] = useCountDownTimer(125);
  // Restart is disabled while `seconds` is 121 or more. Starting from 125, the count has to come
  // down to 120 before the button can be pressed.
  return (
    <View style={{ gap: 8 }}>
      <TimeLeft label="New code in" />
      <Button title="Restart" disabled={seconds > 120} onPress={reset} />
    </View>
  );
}

const NAME: HumanName[] = [{ prefix: ["Dr"], given: ["Aïcha", "Marie"], family: "Ngono" }];

/**
 * The fixed label, value and handler follow the spread, so a state can alter the look but not the
 * content.
 */
function Email(props: Partial<EmailInputProps>) {
  const [value, setValue] = useState("aicha.ngono@example.com");
  return <EmailInput {...props} label="E-mail" value={value} onChange={setValue} />;
}

/**
 * The field name "email" has to match in three places: the default values, the schema and the
 * FormField. Renaming one alone detaches the field from its check.
 */
function SignUp() {
  const { t } = useTranslation();
  // The schema is built in here because `emailInputSchema` needs the `t` that the hook returns.
  // The empty default keeps the field controlled from the first render.
  const { control, handleSubmit } = useForm({
    defaultValues: { email: "" },
    resolver: zodResolver(z.object({ email: emailInputSchema(t) })),
  });
  // `handleSubmit` runs the schema first and calls its callback only when the values pass. The
  // callback does nothing, so a valid form shows no reaction and an invalid one gets its errors.
  return (
    <Form id="sign-up">
      <FormField control={control} name="email" input={EmailInput} label="E-mail" />
      <SubmitButton control={control} title="Continue" onPress={handleSubmit(() => undefined)} />
    </Form>
  );
}

/**
 * The value holds keys of `options`, not labels: "fr" and "ewo" stand for Français and Ewondo,
 * which leaves "en" and "ff" to add.
 */
function Languages() {
  const [value, setValue] = useState(["fr", "ewo"]);
  return (
    <TagInput
      id="languages"
      label="Languages"
      placeholder="Add a language"
      options={{ fr: "Français", en: "English", ewo: "Ewondo", ff: "Fulfulde" }}
      value={value}
      onChange={setValue}
    />
  );
}

/**
 * `value` is taken out before the spread and serves as the starting choice. An empty string isn't
 * `undefined`, so it survives the default and matches none of the options.
 */
function Gender({ value: initial = "female", ...props }: Partial<RadioButtonProps>) {
  const [value, setValue] = useState(initial);
  const options = { female: "Female", male: "Male", other: "Other" };
  return <RadioButton label="Gender" options={options} value={value} onChange={setValue} {...props} />;
}

function Toggle({ initial = false, label = "Share my record" }: { initial?: boolean; label?: string }) {
  const [checked, setChecked] = useState(initial);
  return <Switch label={label} checked={checked} onChange={setChecked} />;
}

interface Doctor {
  name: string;
  specialty: string;
}

/**
 * Keyed by code; `DoctorChoice` stores such a key, "a" or "b", and not the doctor.
 */
const DOCTORS: Record<string, Doctor> = {
  a: { name: "Dr Aïcha Ngono", specialty: "Cardiology" },
  b: { name: "Dr Paul Essomba", specialty: "Paediatrics" },
};

/**
 * Drops `value` so that the option's code isn't handed on to ItemCard. `item` may be missing, in
 * which case title and subtitle are `undefined` and nothing throws.
 */
const DoctorCard = ({ item, value: _code, ...card }: ResourceCardProps<Doctor>) => (
  <ItemCard {...card} title={item?.name} subtitle={item?.specialty} />
);

function DoctorChoice({ initial = "a", editable = true }: { initial?: string; editable?: boolean }) {
  const [value, setValue] = useState(initial);
  return (
    <CardSelect
      id="doctor"
      label="Doctor"
      placeholder="Choose a doctor"
      CardComponent={DoctorCard}
      options={DOCTORS}
      value={value}
      onChange={setValue}
      editable={editable}
    />
  );
}

const NOTE =
  "Blood pressure stays above the target. Less salt, a walk each day and a new reading in two weeks; the dose is raised if it hasn't come down by then.";

export const samples: Sample[] = [
  {
    name: "PhoneNumberInput",
    about: "Takes digits; a pasted number may bring its own calling code.",
    states: {
      // The next two states write the calling code in different ways: set apart by a space in "237
      // 612345678", run together behind a plus in "+33612345678".
      empty: () => <Phone />,
      filled: () => <Phone value="237 612345678" bordered />,
      "joined value": () => <Phone value="+33612345678" normal />,
      "without code": () => <Phone code={false} error="Invalid phone number" />,
    },
  },
  {
    name: "CountryInput",
    states: { chosen: () => <Country />, empty: () => <Country initial="" /> },
  },
  {
    name: "PinCodeInput",
    about: "Takes a pasted code; gives up the focus when it is full.",
    states: {
      "tenant's length": () => <Pin />,
      "four digits, labelled": () => <Pin cellCount={4} label="New PIN" />,
      "read only": () => <Pin editable={false} />,
    },
  },
  {
    name: "PasswordInput",
    states: { plain: () => <Password />, "with lock": () => <Password icon bordered /> },
  },
  { name: "EmailInput", states: { plain: () => <Email />, "with letter": () => <Email icon bordered /> } },
  {
    name: "FormField and SubmitButton",
    about: "Says what is wrong once the form is sent.",
    states: { form: () => <SignUp /> },
  },
  { name: "useCountDownTimer", states: { running: () => <CountDown /> } },
  {
    name: "NumberInput",
    states: {
      "1 to 100": () => <Amount value={3} min={1} max={100} />,
      "without buttons": () => <Amount bordered controls={false} step={0.5} />,
    },
  },
  { name: "QuantityInput", states: { filled: () => <Dose /> } },
  { name: "MoneyInput", states: { filled: () => <Price /> } },
  {
    name: "DateTimeInput",
    states: {
      empty: () => <Moment Input={DateTimeInput} />,
      // The day comes first, as 17 can't be a month, and the time has no seconds, whereas the
      // TimeInput sample below includes them.
      filled: () => <Moment Input={DateTimeInput} initial="17/12/2026 at 09:05" />,
    },
  },
  {
    name: "TimeInput",
    states: {
      empty: () => <Moment Input={TimeInput} />,
      filled: () => <Moment Input={TimeInput} initial="08:30:00" />,
    },
  },
  { name: "ColorInput", states: { preset: () => <Color /> } },
  {
    name: "TextArea",
    about: "A text of any length to read.",
    states: {
      // No `onChange` is passed, so this text is there to be read.
      long: () => <TextArea label="Conclusion" value={NOTE} />,
      empty: () => <TextArea label="Notes" />,
    },
  },
  { name: "NameInput", wide: true, states: { filled: () => <NameInput id="doctor-" name={NAME} /> } },
  { name: "TagInput", states: { chosen: () => <Languages /> } },
  {
    name: "RadioButton",
    states: {
      boxed: () => <Gender />,
      vertical: () => <Gender vertical normal />,
      "nothing chosen": () => <Gender value="" borderless />,
    },
  },
  {
    name: "Switch",
    states: {
      // The last of these states bypasses `Toggle`: `checked` is fixed and the handler does
      // nothing, so pressing it can't turn it off.
      off: () => <Toggle />,
      on: () => <Toggle initial />,
      "kept on": () => <Switch checked label="Required consent" onChange={() => {}} />,
    },
  },
  {
    name: "CardSelect",
    states: {
      chosen: () => <DoctorChoice />,
      // The empty string is no key of `DOCTORS`, so no card is selected.
      empty: () => <DoctorChoice initial="" />,
      "to read": () => <DoctorChoice editable={false} />,
    },
  },
];
