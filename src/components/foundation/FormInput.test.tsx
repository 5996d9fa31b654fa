/*
 * Tests the text field together with its read-only, search and framed relatives, by typing,
 * pressing and redrawing as a user and a caller would. Speech is replaced by a stub that hands its
 * latest props to `dictation`, so a test plays the microphone by calling `onAdd` and `onSave`
 * itself. Saves that take time are played by promises that the test settles when it wants to,
 * which opens a moment between pressing save and the new value. `Controlled` closes the circle
 * where the saved text has to come back as `value`.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { useState } from "react";
import { StyleSheet, Text } from "react-native";
import type { TranscriptProps } from "#/components/dictation/Transcript";
import type { TenantType } from "#/core/tenant";
import { draw } from "#/testing/draw";
import { FormInput } from "./FormInput";
import { FormInputWrapper } from "./FormInputWrapper";
import type { InputProps } from "./inputProps";
import { SearchBar } from "./SearchBar";
import { Text as ReadOnlyText } from "./Text";

/**
 * The props of the last drawn `Transcript`, or undefined if none has been drawn in this test.
 */
let dictation: TranscriptProps | undefined;
jest.mock("#/components/dictation/Transcript", () => ({
  Transcript: (props: TranscriptProps) => {
    dictation = props;
    return null;
  },
}));

// Without this the props of an earlier test would still be here, and the test for patients would
// find a dictation that it never drew.
beforeEach(() => {
  dictation = undefined;
});

const entry = () => screen.getByTestId("FormInput-TextInput");
const type = (text: string) => fireEvent.changeText(entry(), text);
const press = (id: string) => fireEvent.press(screen.getByTestId(id));

/** A caller that takes over each change, as a form does. */
function Controlled({ onChange, ...props }: InputProps) {
  const [value, setValue] = useState(props.value);
  return (
    <FormInput
      {...props}
      value={value}
      onChange={async (text) => {
        // The value changes only after the caller's promise has settled, so a slow save leaves the
        // old value in place meanwhile.
        await onChange?.(text);
        setValue(text);
      }}
    />
  );
}

// `onChange` is a bare mock here, so the value stays empty: it is the typing itself that lets the
// error show.
it("keeps an error back until the user has changed the field", () => {
  const { rerender } = draw(<FormInput value="" error="Required" onChange={jest.fn()} />);
  expect(screen.queryByText("Required")).toBeNull();
  type("a");
  expect(screen.getByText("Required")).toBeTruthy();
  rerender(<FormInput value="a" onChange={jest.fn()} />);
  expect(screen.queryByText("Required")).toBeNull();
});

describe("a draft", () => {
  it("is reported only when saved, and can be dropped", async () => {
    const onChange = jest.fn();
    draw(<Controlled id="name" value="ab" onChange={onChange} cancelSave />);
    // `CancelSaveDelete` is rendered in both states, and only `aria-hidden` and its style change.
    // Not finding the button therefore means that it is hidden.
    expect(screen.queryByTestId("name-cancelsavedelete-save")).toBeNull();

    type("abc");
    press("name-cancelsavedelete-cancel");
    expect(entry().props.value).toBe("ab");
    expect(onChange).not.toHaveBeenCalled();

    type("");
    // `Controlled` sets its value after an `await`, so the press needs an asynchronous `act` for
    // the new value to arrive before the next check.
    await act(async () => press("name-cancelsavedelete-save"));
    expect(onChange).toHaveBeenCalledWith("");
    expect(screen.queryByTestId("name-cancelsavedelete-save")).toBeNull();
  });

  // Nothing was submitted before, so the new value can't be the answer to a save and replaces the
  // typed "abc".
  it("gives way to a new value from outside", () => {
    const { rerender } = draw(<FormInput value="ab" cancelSave />);
    type("abc");
    rerender(<FormInput value="new" cancelSave />);
    expect(entry().props.value).toBe("new");
  });

  it("is saved once however often save is pressed, and stays until the caller takes it over", async () => {
    // Does nothing until `onChange` runs and puts the promise's resolver here; calling it then
    // ends the save.
    let finish: () => void = () => undefined;
    const onChange = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
    draw(<FormInput id="name" value="ab" onChange={onChange} cancelSave />);
    type("abc");
    fireEvent(entry(), "submitEditing");
    press("name-cancelsavedelete-save");
    fireEvent(entry(), "submitEditing");
    await act(async () => finish());
    expect(onChange).toHaveBeenCalledTimes(1);
    // This caller never passes a new `value`, so the draft "abc" still differs from "ab" and the
    // icons stay.
    expect(entry().props.value).toBe("abc");
    expect(screen.getByTestId("name-cancelsavedelete-save")).toBeTruthy();
  });

  it("keeps what is typed while it is being saved", async () => {
    let finish: () => void = () => undefined;
    const onChange = () => new Promise<void>((resolve) => (finish = resolve));
    draw(<Controlled id="name" value="ab" onChange={onChange} cancelSave />);
    type("abc");
    press("name-cancelsavedelete-save");
    type("abcd");
    await act(async () => finish());
    // The save answers with "abc" while the draft is already "abcd". As the two differ, the later
    // typing is kept, and cancelling then goes back to the new committed value "abc".
    expect(entry().props.value).toBe("abcd");
    press("name-cancelsavedelete-cancel");
    expect(entry().props.value).toBe("abc");
  });
});

describe("dictation", () => {
  const dictate = async (props: InputProps, type: TenantType = "ehr") => {
    draw(<FormInput id="notes" transcript {...props} />, { tenant: { type } });
    // Lets pending asynchronous work settle before a test looks at `dictation`.
    await act(async () => undefined);
  };

  it("adds each piece on a line of its own and commits the whole text at once", async () => {
    const onChange = jest.fn();
    await dictate({ value: "x", onChange, cancelSave: true });
    // All calls fall in one `act`, with no drawing between them. The whole text can only come out
    // right if each piece is added to the latest draft and not to the drawn one: "x", then "x\ny",
    // a blank piece skipped, then "x\ny\nz".
    act(() => {
      dictation?.onAdd(" y ");
      dictation?.onAdd("  ");
      dictation?.onAdd("z");
      dictation?.onSave();
    });
    expect(onChange.mock.calls).toEqual([["x\ny\nz"]]);
    expect(dictation?.id).toBe("notes-transcript");
  });

  it("never shares the waiting notes of fields without an id", async () => {
    await dictate({ id: undefined, value: "" });
    // A key built without this check would be the same "undefined-transcript" for each such field.
    expect(dictation).toMatchObject({ id: undefined });
  });

  it("is not offered to patients", async () => {
    await dictate({ value: "" }, "patient");
    expect(dictation).toBeUndefined();
  });
});

it("cannot be talked out of its own settings", () => {
  // `inputProps` are spread before the field's own props: `value` and `autoCorrect` lose, while
  // `maxLength`, which the field doesn't set, gets through.
  draw(<FormInput value="a" inputProps={{ value: "b", autoCorrect: true, maxLength: 3 }} />);
  expect(entry().props).toMatchObject({ value: "a", autoCorrect: false, maxLength: 3 });
});

it("shows a value for reading only, and N/A for none", () => {
  draw(<ReadOnlyText label="City" value="Douala" />);
  expect(screen.getByText("Douala")).toBeVisible();
  expect(screen.queryByTestId("FormInput-TextInput")).toBeNull();
  draw(<ReadOnlyText label="City" />);
  expect(screen.getByText("N/A")).toBeVisible();
});

it("searches with the keyboard's search key", () => {
  const onSubmit = jest.fn();
  draw(<SearchBar onSubmit={onSubmit} />);
  fireEvent(entry(), "submitEditing");
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

it("frames a control, saves its draft and gives back the committed value", async () => {
  const onChange = jest.fn();
  const setValue = jest.fn();
  draw(
    <FormInputWrapper
      id="date"
      error="Too late"
      value={2}
      onChange={onChange}
      cancelSave={{ initialValue: 1, setValue }}
    >
      <Text>2</Text>
    </FormInputWrapper>,
  );
  expect(screen.queryByText("Too late")).toBeNull();
  await act(async () => press("date-cancelsavedelete-save"));
  expect(onChange).toHaveBeenCalledWith(2);
  press("date-cancelsavedelete-cancel");
  expect(setValue).toHaveBeenCalledWith(1);
  // Cancelling counts as touching the control, which is why the error shows only now.
  expect(screen.getByText("Too late")).toBeTruthy();
});

it("counts a control without a value and one with an emptied value as the same", () => {
  draw(
    <FormInputWrapper id="date" value="" cancelSave={{ initialValue: undefined }}>
      <Text>Pick a date</Text>
    </FormInputWrapper>,
  );
  expect(screen.queryByTestId("date-cancelsavedelete-save")).toBeNull();
});

it("marks the frame that has the focus", () => {
  draw(<FormInput value="" />);
  // A function, so that the style is read afresh after the focus. It climbs two parents from the
  // entry, so another element around the input would change what it finds.
  const border = () => StyleSheet.flatten(entry().parent?.parent?.props.style)?.borderColor;
  const idle = border();
  fireEvent(entry(), "focus");
  expect(border()).not.toBe(idle);
});
