/*
 * Shows text inputs, read-only values, the search bar and the bare frame of an input. Each input
 * helper keeps its value in local state and spreads the given props last, so a state can change
 * the look or take over the value. SavedName puts a second, slower state around Name to stand for
 * a save that takes time.
 */
import { useState } from "react";
import { Ranked } from "#/components/foundation/Facts";
import { Form } from "#/components/foundation/Form";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import type { InputProps } from "#/components/foundation/inputProps";
import { ReadRecord } from "#/components/foundation/ReadRecord";
import { SearchBar } from "#/components/foundation/SearchBar";
import { Text } from "#/components/foundation/Text";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { TextInput } from "#/components/foundation/TextInput";
import { Typography } from "#/components/foundation/Typography";
import { Icon } from "#/icons/Icon";
import type { Sample } from "../../sample";

/**
 * Stands for the time that saving takes, 800 milliseconds. It has no failing case.
 */
const pause = () => new Promise((resolve) => setTimeout(resolve, 800));

/**
 * A value or handler passed in replaces the local one, because the props are spread last. The
 * empty sample relies on this: its fixed empty string wins over the name held in state.
 */
function Name(props: Partial<InputProps>) {
  const [value, setValue] = useState("Aïcha Ngono");
  return (
    <TextInput
      id="name"
      label="Name"
      placeholder="Enter a name"
      value={value}
      onChange={setValue}
      {...props}
    />
  );
}

/**
 * Passes both value and onChange to Name, whose own state then plays no part.
 */
function SavedName(props: Partial<InputProps>) {
  const [value, setValue] = useState("Aïcha Ngono");
  // The saved value changes only after the pause, and the promise is returned so that the input
  // can wait for it. Until then the value passed down is still the old one.
  return <Name value={value} onChange={(text) => pause().then(() => setValue(text))} cancelSave {...props} />;
}

/**
 * The starting text has a line break, so the field opens with two lines.
 */
function Notes(props: Partial<InputProps>) {
  const [value, setValue] = useState("Fever since Monday.\nNo cough.");
  return <TextAreaInput id="notes" label="Notes" value={value} onChange={setValue} {...props} />;
}

/**
 * Typing changes only the text; loading comes from the sample and stays as given.
 */
function Search({ loading }: { loading?: boolean }) {
  const [value, setValue] = useState("");
  return <SearchBar id="search" value={value} onChange={setValue} loading={loading} />;
}

/**
 * The frame is filled with plain text instead of a control. Focus and error are handed in as
 * props, and touched is fixed, so each state can be seen without anyone using the field.
 */
function Framed({ error, hasFocus }: { error?: string; hasFocus?: boolean }) {
  return (
    <FormInputWrapper
      label="Birth date"
      error={error}
      touched
      hasFocus={hasFocus}
      append={<Icon name="calendar" />}
    >
      <Typography>12 March 1988</Typography>
    </FormInputWrapper>
  );
}

export const samples: Sample[] = [
  {
    name: "TextInput",
    about: "One line of text. An error shows once the user has changed the field.",
    states: {
      boxed: () => <Name />,
      bordered: () => <Name bordered />,
      normal: () => <Name normal />,
      borderless: () => <Name borderless />,
      // An empty string, not a missing value, so the placeholder has room to show while the input
      // stays controlled.
      empty: () => <Name value="" />,
      "error after a change": () => <Name error="This name is already taken" />,
      "with icons": () => <Name prepend={<Icon name="user" />} append={<Icon name="search" />} />,
      dictation: () => <Name id="dictated" bordered transcript />,
    },
  },
  {
    name: "TextInput with cancelSave",
    about: "Edits a draft; type to see the icons.",
    states: {
      boxed: () => <SavedName />,
      bordered: () => <SavedName bordered />,
    },
  },
  {
    name: "TextAreaInput",
    states: {
      boxed: () => <Notes />,
      bordered: () => <Notes bordered />,
      "cancelSave and dictation": () => <Notes bordered cancelSave transcript />,
    },
  },
  {
    name: "Text",
    about: "A value to read.",
    states: {
      "by itself": () => <Text label="Blood group" value="O+" />,
      // The value is left out altogether, to show what a reader sees when nothing is recorded.
      empty: () => <Text label="Blood group" />,
      "among inputs": () => (
        <Form>
          <Name bordered />
          <Text bordered label="Blood group" value="O+" />
        </Form>
      ),
    },
  },
  {
    name: "Facts",
    about: "What is known of one thing; the rank of each fact decides how it is shown.",
    wide: true,
    states: {
      // Mixes a title, a short value, two labels without a value and a long sentence, so that the
      // different ways of showing a fact appear in one record.
      record: () => (
        <ReadRecord index={0}>
          <Ranked as="title">
            <Text label="Medication" value="Amlodipine 5 mg" />
          </Ranked>
          <Text label="Quantity" value="90" />
          <Text label="Route" />
          <Text label="Refills" />
          <Text label="Instructions" value="Take it each morning at the same time, with a glass of water." />
        </ReadRecord>
      ),
    },
  },
  { name: "SearchBar", states: { idle: () => <Search />, loading: () => <Search loading /> } },
  {
    name: "FormInputWrapper",
    about: "Any control in the frame of an input.",
    states: {
      // The three states share the same content, so any difference between them comes from the
      // frame.
      idle: () => <Framed />,
      focused: () => <Framed hasFocus />,
      error: () => <Framed error="The date lies in the future" />,
    },
  },
];
