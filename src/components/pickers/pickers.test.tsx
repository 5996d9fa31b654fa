/*
 * Draws the pickers and works them as a user would, by pressing, typing and saving, then checks
 * what they report and what they show. Most cases pass a mock onChange and leave the value prop
 * alone, so a change on screen comes from the component's own state until the case redraws it. The
 * main concern is when a choice is reported: at once, on apply or save, or not at all.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { type ComponentProps, useState } from "react";
import { StyleSheet, Text } from "react-native";
import { KeptPage } from "#/core/hooks/useKeptEntries";
import { draw } from "#/testing/draw";
import { DateInput } from "./DateInput";
import { DatePicker } from "./DatePicker";
import { FilterButton } from "./FilterButton";
import { MonthGrid } from "./MonthGrid";
import { Select } from "./Select";
import { SelectMultiple } from "./SelectMultiple";
import { SelectWrapper } from "./SelectWrapper";

const options = { a: "Alpha", b: "Beta", c: "Gamma" };
const press = (text: string) => fireEvent.press(screen.getByText(text));
const pressId = (id: string) => fireEvent.press(screen.getByTestId(id));
/**
 * Gives one boolean per drawn option, true where it is selected. A closed list gives an empty
 * array, so length 0 also serves as the check that the picker has closed.
 */
const offered = () => screen.queryAllByRole("option").map((row) => row.props.accessibilityState.selected);
const search = (text: string) => fireEvent.changeText(screen.getByTestId("FormInput-TextInput"), text);

/**
 * The returned redraw keeps the first props and lays the changes over them, so a case names only
 * what differs.
 */
function renderSelect(props: Partial<ComponentProps<typeof Select>> = {}) {
  const onChange = jest.fn();
  const element = (changes: Partial<ComponentProps<typeof Select>> = {}) => (
    <Select placeholder="Choose" options={options} onChange={onChange} {...props} {...changes} />
  );
  draw(element());
  return { onChange, redraw: (changes: typeof props) => screen.rerender(element(changes)) };
}

describe("Select", () => {
  it("reports the chosen option, and finds it again by the same search", () => {
    const { onChange } = renderSelect();
    press("Choose");
    search("gam");
    expect(offered()).toHaveLength(1);
    press("Gamma");
    expect(onChange).toHaveBeenCalledWith("c");
    expect(offered()).toHaveLength(0);
    press("Choose");
    // One option instead of three shows that "gam" still filters the list when it opens again.
    expect(offered()).toHaveLength(1);
  });

  it("labels a code that it doesn't offer", () => {
    // "old" is an own property but not enumerable, so a lookup finds its label while the list of
    // entries leaves it out. The empty code is enumerable and is dropped by offeredEntries, which
    // leaves three options.
    const known = Object.defineProperty({ ...options, "": "Nothing" }, "old", { value: "Retired" });
    renderSelect({ options: known, value: "old" });
    press("Retired");
    expect(offered()).toHaveLength(3);
  });

  it("keeps a draft until it is saved", async () => {
    const { onChange, redraw } = renderSelect({ value: "a", cancelSave: true });
    press("Alpha");
    press("Beta");
    expect(onChange).not.toHaveBeenCalled();
    pressId("ui-select-cancelsave-cancel");
    // Cancelling must drop the draft from the field, not just close the list.
    expect(screen.queryByText("Beta")).toBeNull();

    press("Alpha");
    press("Beta");
    // The asynchronous act lets the work that follows the save settle before the expectations run.
    await act(async () => pressId("ui-select-cancelsave-save"));
    expect(onChange).toHaveBeenCalledWith("b");
    // After the save a new value from outside must show; a draft that lived on would still say
    // "Beta".
    redraw({ value: "c" });
    expect(screen.getByText("Gamma")).toBeOnTheScreen();
  });

  // When onAdd resolves to nothing the tidied text is the code; when it resolves to a code, that
  // one is chosen instead.
  it.each([
    ["the added text", undefined, "Zone bleue"],
    ["the code that it was stored under", { code: "z1" }, "z1"],
  ])("chooses an added option by %s", async (_, stored, code) => {
    // Takes over the promise's resolve function, so that the case decides when the adding ends,
    // here after the redraw.
    let finish = (_result?: { code: string }) => {};
    const { onChange: early, redraw } = renderSelect({
      onAdd: () => new Promise((resolve) => (finish = resolve)),
    });
    const onChange = jest.fn();
    press("Choose");
    pressId("ui-selectadd-btn");
    const entry = screen.getByPlaceholderText("Enter display");
    await act(async () => fireEvent.changeText(entry, " Zone   bleue "));
    await act(async () => void pressId("ui-selectadd-cancelsave-save"));
    // The handler is replaced while the adding is still pending. The result must reach the new
    // one, not the one from the render in which the adding began.
    redraw({ onChange });
    finish(stored);
    await waitFor(() => expect(onChange).toHaveBeenCalledWith(code));
    expect(early).not.toHaveBeenCalled();
  });

  it("chooses no option that couldn't be added, and keeps its text", async () => {
    const { onChange } = renderSelect({ onAdd: async () => false });
    press("Choose");
    pressId("ui-selectadd-btn");
    await act(async () => fireEvent.changeText(screen.getByPlaceholderText("Enter display"), "Zone bleue"));
    await act(async () => void pressId("ui-selectadd-cancelsave-save"));
    // That something doesn't happen can't be waited for, so this leaves a late report 10 ms to
    // show up.
    await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
    expect(onChange).not.toHaveBeenCalled();
    expect(screen.getByDisplayValue("Zone bleue")).toBeOnTheScreen();
  });
});

/**
 * Keeps the value as a form would, so that what is reported comes back to the field.
 */
function Regions({ onChange }: { onChange: (codes: string[]) => void }) {
  const [value, setValue] = useState(["a", "b"]);
  const change = (codes: string[]) => {
    setValue(codes);
    onChange(codes);
  };
  // The copy gives every render a new array with the same codes. A draft must not be reset just
  // because the array is another one.
  return <SelectMultiple id="regions" options={options} value={[...value]} onChange={change} />;
}

describe("SelectMultiple", () => {
  it("reports the draft when it is applied, and nothing before", () => {
    const onChange = jest.fn();
    draw(<Regions onChange={onChange} />);
    pressId("regions-add");
    fireEvent.press(screen.getByRole("option", { name: "Gamma" }));
    fireEvent.press(screen.getByRole("option", { name: "Alpha" }));
    // Redraws with equal codes in a new array while the draft is open; the report below shows that
    // the draft survived.
    screen.rerender(<Regions onChange={onChange} />);
    expect(onChange).not.toHaveBeenCalled();
    pressId("regions-apply");
    // From a and b, pressing Gamma adds c and pressing Alpha takes a away.
    expect(onChange).toHaveBeenCalledWith(["b", "c"]);
    expect(offered()).toHaveLength(0);
  });

  it("reports at once what the field's own pills and the clear button do", () => {
    const onChange = jest.fn();
    draw(<Regions onChange={onChange} />);
    // The pill's id is the field's id followed directly by the code, here "regions" and "a".
    pressId("regionsa");
    expect(onChange).toHaveBeenLastCalledWith(["b"]);
    pressId("regions-add");
    pressId("regions-clear");
    expect(onChange).toHaveBeenLastCalledWith([]);
    // Three entries, none selected: clearing empties the choice but leaves the list open.
    expect(offered()).toEqual([false, false, false]);
  });
});

/**
 * Ignores the onPress it is given, so a press on its text has to be handled by an element around
 * it.
 */
const Name = ({ item }: { item?: { name: string } }) => <Text>{item?.name}</Text>;

it("finds records by any of their values and leaves them in their order", () => {
  const onChange = jest.fn();
  // The order z, a is neither that of the codes nor that of the names, so sorting by either would
  // show. The towns are never drawn and can be found only through the search.
  const doctors = { z: { name: "Zoé", town: "Douala" }, a: { name: "Aïcha", town: "Yaoundé" } };
  draw(
    <SelectWrapper
      placeholder="Doctor"
      searchable
      options={doctors}
      onChange={onChange}
      ValueComponent={Name}
      OptionComponent={Name}
    />,
  );
  fireEvent.press(screen.getByRole("combobox"));
  expect(screen.getAllByText(/Zoé|Aïcha/).map((name) => name.props.children)).toEqual(["Zoé", "Aïcha"]);
  // Capitals must match too: both the search and the record's text are normalized before they are
  // compared.
  search("YAOUNDÉ");
  expect(screen.queryByText("Zoé")).toBeNull();
  press("Aïcha");
  expect(onChange).toHaveBeenCalledWith("a");
});

describe("FilterButton", () => {
  it("puts the options that have no pill into a picker", () => {
    // Seven options, a to g with capital labels. The first four and the chosen G get pills, which
    // leaves E and F to the picker behind "More filters".
    const letters = Object.fromEntries([..."abcdefg"].map((code) => [code, code.toUpperCase()]));
    draw(<FilterButton options={letters} value="g" onChange={jest.fn()} />);
    const pills = screen
      .getAllByRole("button")
      .map((pill) => pill.props.accessibilityLabel ?? pill.props["aria-label"]);
    expect(pills).toEqual(["A", "B", "C", "D", "G", "More filters"]);
  });

  // Each row holds the chosen codes, the pill's id made of code and label, and the codes reported.
  // With everything chosen, a press narrows the choice to that one option; otherwise it adds or
  // removes it. "All" reports the codes in the order of the options.
  it.each([
    ["one while all are chosen", ["unread", "read"], "read-Read", ["read"]],
    ["all", ["read"], "all-All", ["read", "unread"]],
    ["the only chosen one", ["unread"], "unread-Unread", []],
    ["another", ["unread"], "read-Read", ["unread", "read"]],
  ])("reports a press on %s", (_, value, pill, reported) => {
    const onChange = jest.fn();
    draw(
      <FilterButton
        multiple
        all
        options={{ read: "Read", unread: "Unread" }}
        value={value}
        onChange={onChange}
      />,
    );
    pressId(pill);
    expect(onChange).toHaveBeenCalledWith(reported);
  });
});

it("shows a day, and reports the picked and the cleared one", () => {
  const onChange = jest.fn();
  const { rerender } = draw(
    <DateInput label="Born" value="" maxDate="2024-03-31" error="Too young" onChange={onChange} />,
  );
  // The error is passed from the start but must stay hidden while the field is empty.
  expect(screen.queryByText("Too young")).toBeNull();

  press("DD/MM/YYYY");
  // With no value the calendar opens on the month of maxDate, so 5 means March 5, 2024.
  press("5");
  expect(onChange).toHaveBeenLastCalledWith("2024-03-05");
  // The value prop is still empty here, so the field shows the picked day from its own state.
  expect(screen.getByText("05/03/2024")).toBeOnTheScreen();
  expect(screen.getByText("Too young")).toBeOnTheScreen();

  rerender(<DateInput label="Born" value="2024-03-05" onChange={onChange} />);
  press("05/03/2024");
  pressId("ui-datepicker-clear");
  expect(onChange).toHaveBeenLastCalledWith("");
  rerender(<DateInput label="Born" value="" onChange={onChange} />);
  expect(screen.getByText("DD/MM/YYYY")).toBeOnTheScreen();
  // One report for the pick and one for the clearing; redrawing with a new value must add none.
  expect(onChange).toHaveBeenCalledTimes(2);
});

it("waits for the save with a picked day", async () => {
  const onChange = jest.fn();
  draw(
    <DateInput cancelSave id="born" label="Born" value="2024-03-05" clearable={false} onChange={onChange} />,
  );
  press("05/03/2024");
  expect(screen.queryByTestId("ui-datepicker-clear")).toBeNull();
  press("6");
  expect(onChange).not.toHaveBeenCalled();
  await act(async () => pressId("born-cancelsavedelete-save"));
  // Comparing all calls also proves that the save reports once and with the day alone.
  expect(onChange.mock.calls).toEqual([["2024-03-06"]]);
});

it("still shows a day and a choice that weren't saved when their page is opened again", () => {
  // Both fields lie in the same kept page, where their ids differ.
  const page = () => (
    <KeptPage value="/profile">
      <DateInput cancelSave id="born" value="2024-03-05" onChange={jest.fn()} />
      <Select cancelSave id="job" options={options} value="a" onChange={jest.fn()} />
    </KeptPage>
  );
  const first = draw(page());
  press("05/03/2024");
  press("6");
  press("Alpha");
  press("Beta");
  // Unmounting discards all component state, so what the second drawing shows must have been kept
  // outside the fields.
  first.unmount();
  draw(page());
  expect(screen.getByText("06/03/2024")).toBeOnTheScreen();
  expect(screen.getByText("Beta")).toBeOnTheScreen();
});

it("takes the proposed time once the user is done", () => {
  const [setShow, setDate] = [jest.fn(), jest.fn()];
  // Months count from zero, so this is January 5. It has no seconds, so cutting it to the minute
  // leaves it equal.
  const proposed = new Date(2026, 0, 5, 9, 30);
  draw(<DatePicker show setShow={setShow} date={proposed} setDate={setDate} timeOnly />);
  // Pressed without touching a column: the proposal itself must be reported, not only a changed
  // time.
  fireEvent.press(screen.getByTestId("ui-datepicker-done"));
  expect(setDate).toHaveBeenCalledWith(proposed);
  expect(setShow).toHaveBeenCalledWith(false);
});

describe("the calendar", () => {
  // Finds a cell by the name that is read out, such as "February 1984", since the written text can
  // be as short as a day's number.
  const pressCell = (name: string) => fireEvent.press(screen.getByRole("option", { name }));

  it("lets today alone stand out in its week", () => {
    draw(<MonthGrid isWeek setDate={jest.fn()} />);
    // Day numbers have one or two digits, which keeps headings and weekday names out of the count.
    const bold = screen
      .getAllByText(/^\d{1,2}$/)
      .filter((day) => StyleSheet.flatten(day.props.style).fontFamily === "SEMIBOLD");
    expect(bold).toHaveLength(1);
  });

  it("leads from the year over the month to the day", () => {
    const onChange = jest.fn();
    draw(<DateInput value="" maxDate="2006-06-15" onChange={onChange} />);
    press("DD/MM/YYYY");
    // The heading's year opens the grid of twenty years that holds it: 2006 - 2006 % 20 = 2000, so
    // 2000 to 2019. One page back shows 1980 to 1999, where 1984 can be pressed.
    press("2006");
    fireEvent.press(screen.getByRole("button", { name: "Previous" }));
    pressCell("1984");
    pressCell("February 1984");
    pressCell("Wednesday February 29, 1984");
    // The steps through year and month report nothing; only the day does.
    expect(onChange.mock.calls).toEqual([["1984-02-29"]]);
  });

  // A whole day is marked in its month. A bare month or year only decides where the calendar
  // opens, with January for a year, and an empty value opens on the month of maxDate.
  it.each([
    ["1984-02-29", "February", [true]],
    ["", "June", []],
    ["1984-02", "February", []],
    ["1984", "January", []],
  ])("opens on the value %j and marks that alone", (value, month, marked) => {
    draw(<DateInput label="Born" value={value} maxDate="2006-06-15" onChange={jest.fn()} />);
    // The button's name begins with the label but goes on differently with each value, hence the
    // pattern.
    fireEvent.press(screen.getByRole("button", { name: /^Born/ }));
    expect(screen.getByText(month)).toBeOnTheScreen();
    expect(offered().filter(Boolean)).toEqual(marked);
  });

  // Both bounds are themselves offered: the 13th and the 15th can be chosen, their outer
  // neighbours can't.
  it.each([
    ["Monday June 12, 2006", false],
    ["Tuesday June 13, 2006", true],
    ["Thursday June 15, 2006", true],
    ["Friday June 16, 2006", false],
  ])("keeps to its bounds: %s is offered: %s", (name, isOffered) => {
    draw(<DateInput value="" minDate="2006-06-13" maxDate="2006-06-15" onChange={jest.fn()} />);
    press("DD/MM/YYYY");
    // Days out of bounds are still drawn and can be found; they are only disabled.
    const { accessibilityState } = screen.getByRole("option", { name }).props;
    expect(!accessibilityState.disabled).toBe(isOffered);
  });
});
