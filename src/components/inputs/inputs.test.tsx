/*
 * Drives the input components and the tabs through the events a user would cause, and checks both
 * what they report and what they show. Most tests go through drawInput, whose small form feeds
 * each report back as the new value, so an input is also tested on living with its own answers.
 * The date picker is replaced by a mock that leaves its callbacks in two module variables, through
 * which a test picks or clears. Language and timers are shared by the whole run, so the tests that
 * change them put them back at their end.
 */
import { act, fireEvent, screen, within } from "@testing-library/react-native";
import { type ComponentType, useState } from "react";
import { FlatList, ScrollView, Text } from "react-native";
import { UnboundedScrollContext } from "#/components/foundation/UnboundedScrollContext";
import { Tabs } from "#/components/tabs/Tabs";
import { unclearNumber } from "#/fhir/unclearNumbers";
import { i18n } from "#/i18n/i18n";
import { draw, openAt } from "#/testing/draw";
import { ColorInput } from "./ColorInput";
import { DateTimeInput } from "./DateTimeInput";
import { MoneyInput } from "./MoneyInput";
import { NumberInput } from "./NumberInput";
import { PasswordInput } from "./PasswordInput";
import { PhoneNumberInput } from "./PhoneNumberInput";
import { PinCodeInput } from "./PinCodeInput";
import { QuantityInput } from "./QuantityInput";
import { RadioButton } from "./RadioButton";
import { Switch } from "./Switch";
import { TagInput } from "./TagInput";
import { TimeInput } from "./TimeInput";
import { useCountDownTimer } from "./useCountDownTimer";

// Countries are found by their text below, so nothing depends on a flag being drawn.
jest.mock("#/components/pickers/Flag", () => ({ Flag: () => null }));

/**
 * Both are undefined until a picker has been drawn, hence the optional calls in the tests.
 */
let pickDate: ((date: Date) => void) | undefined;
let clearDate: (() => void) | undefined;
// The callbacks are stored at each render, not when the mock is made, so a test calls the ones
// that belong to the latest value.
jest.mock("#/components/pickers/DatePicker", () => ({
  DatePicker: (props: { setDate: typeof pickDate; onClear: typeof clearDate }) => {
    pickDate = props.setDate;
    clearDate = props.onClear;
    return null;
  },
}));

/** Draws an input whose caller takes over each change, and tells what was reported. */
function drawInput<Value>(
  Input: ComponentType<{ value?: Value; onChange: (value: Value) => unknown }>,
  initial?: Value,
) {
  // The same array is returned at once and filled later, so a test reads it after its events.
  const reports: Value[] = [];
  function Form() {
    const [value, setValue] = useState(initial);
    return (
      <Input
        value={value}
        onChange={(next) => {
          // A report that repeats the held value is recorded too, so an exact list also proves
          // that the input stayed silent in between.
          reports.push(next);
          setValue(next);
        }}
      />
    );
  }
  draw(<Form />);
  return reports;
}

/**
 * Looked up anew at each use, because the props to check are those of the latest render. The
 * lookup throws if there are two such fields, so a test draws one at a time.
 */
const entry = () => screen.getByTestId("FormInput-TextInput");
/**
 * The event carries the whole text of the field and not the key pressed: "6" followed by "6x"
 * stands for typing an x after the 6.
 */
const type = (text: string) => fireEvent.changeText(entry(), text);
const press = (id: string) => fireEvent.press(screen.getByTestId(id));

describe("a phone number", () => {
  it("reports the tenant's calling code with the digits, and nothing before an edit", () => {
    const reports = drawInput(PhoneNumberInput, "");
    expect(reports).toEqual([]);
    type("6");
    // A letter is refused: no second report follows, and the field goes on showing "6".
    type("6x");
    expect(reports).toEqual(["237 6"]);
    expect(entry().props.value).toBe("6");
  });

  it("keeps the code that a stored number brings", () => {
    const reports = drawInput(PhoneNumberInput, "+33612345678");
    // One digit fewer than was stored. The code keeps its plus sign, and a space now separates it
    // from the number.
    type("61234567");
    expect(reports).toEqual(["+33 61234567"]);
  });

  it("reports another code with the number as it stands", () => {
    // The wrapper is there to give the field an id, from which the id of its country button is
    // built.
    const reports = drawInput<string>((props) => <PhoneNumberInput id="phone" {...props} />, "");
    press("phone-countryinput");
    fireEvent.changeText(screen.getByPlaceholderText("Search..."), "FRAN");
    fireEvent.press(screen.getByText("France (+33)"));
    // The number is still empty, so the report is the code and the space alone.
    expect(reports).toEqual(["33 "]);
  });

  it("waits for the save with the number and its country, and drops the zero dialled at home", async () => {
    const onChange = jest.fn();
    // The caller never passes a new value here, so everything after this line rests on what the
    // field itself holds.
    draw(<PhoneNumberInput cancelSave id="phone" value="237 612345678" onChange={onChange} />);
    press("phone-countryinput");
    fireEvent.changeText(screen.getByPlaceholderText("Search..."), "FRAN");
    fireEvent.press(screen.getByText("France (+33)"));
    type("0612345671");
    // Neither the new country nor the new number may reach the caller before the save.
    expect(onChange).not.toHaveBeenCalled();
    // The asynchronous act lets the promises that the save starts settle before the calls are
    // read.
    await act(async () => press("phone-cancelsavedelete-save"));
    expect(onChange.mock.calls).toEqual([["33 612345671"]]);

    // Submitting from the keyboard saves as well. The caller still passes the 237 number, yet the
    // country saved before, 33, stays in force.
    type("612345672");
    await act(async () => fireEvent(screen.getByTestId("FormInput-TextInput"), "submitEditing"));
    expect(onChange).toHaveBeenLastCalledWith("33 612345672");
  });

  it("finds a country by its name in the user's language", async () => {
    await i18n.changeLanguage("fr");
    drawInput<string>((props) => <PhoneNumberInput id="phone" {...props} />, "");
    press("phone-countryinput");
    // Typed without its accent and in lower case, the name must still be found.
    fireEvent.changeText(screen.getByPlaceholderText("Rechercher..."), "cote d");
    // The dot in the pattern accepts a straight or a curly apostrophe, whichever the device's
    // country names use.
    expect(screen.getByText(/^Côte d.Ivoire \(\+225\)$/)).toBeVisible();
    // Later tests look for English texts.
    await act(() => i18n.changeLanguage("en"));
  });
});

/**
 * The limits come before the spread, so a test could replace them. The id gives the step buttons
 * their ids, n-plus and n-minus.
 */
const Percent = (props: { value?: number; onChange: (value?: number) => unknown }) => (
  <NumberInput id="n" min={10} max={100} {...props} />
);

describe("a number", () => {
  // Each row has the text typed, the reports, and the text then shown. What is reported is kept
  // within 10 and 100 while the text stays as typed: "150" reports 100, "3." reports 10, and "12,"
  // reports 12 with its comma still in the field.
  it.each([
    ["150", [100], "150"],
    ["12,", [12], "12,"],
    ["12,5", [12.5], "12,5"],
    ["3.", [10], "3."],
    ["12.5", [12.5], "12.5"],
    // Fifteen begins with a one, which is below the limit.
    ["1", [10], "1"],
  ])("typed as %j", (text, expected, shown) => {
    const reports = drawInput<number | undefined>(Percent);
    type(text);
    expect(reports).toEqual(expected);
    expect(entry().props.value).toBe(shown);
  });

  it("above the limit is told at once, until the limit takes its place", () => {
    drawInput<number | undefined>(Percent);
    type("150");
    expect(screen.getByText("No more than 100")).toBeVisible();
    // Leaving swaps the typed text for the held number, 100, and with it the reason for the
    // message is gone.
    fireEvent(screen.getByTestId("FormInput"), "blur");
    expect(entry().props.value).toBe("100");
    expect(screen.queryByText("No more than 100")).toBeNull();
  });

  it("is the one that is shown while decimals are deleted", () => {
    const reports = drawInput<number | undefined>(NumberInput);
    // The last text ends in a bare comma. It must count as 12500 and not leave the earlier 12500.7
    // as the held value.
    for (const text of ["12500,75", "12500,7", "12500,"]) type(text);
    expect(reports.at(-1)).toBe(12500);
  });

  // Leaving fires on the frame around the field, Enter on the text field itself; both must end the
  // typing in the same way.
  it.each([
    ["leaves", () => fireEvent(screen.getByTestId("FormInput"), "blur")],
    ["presses Enter", () => fireEvent(entry(), "keyPress", { nativeEvent: { key: "Enter" } })],
  ])("shows what is held once the user %s", (_, end) => {
    drawInput<number | undefined>(Percent);
    // Reports 10, the lower limit, while "1" stays visible until the typing ends.
    type("1");
    end();
    expect(entry().props.value).toBe("10");
  });

  it("changes by steps within its limits", () => {
    // One step up from 99.5 would be 100.5, so the limit gives 100. The step down then starts from
    // that 100 and gives 99.
    const reports = drawInput<number | undefined>(Percent, 99.5);
    press("n-plus");
    press("n-minus");
    expect(reports).toEqual([100, 99]);
    expect(entry().props.value).toBe("99");
  });
});

it("reports a changed quantity in the unit that is held", () => {
  const onChange = jest.fn();
  draw(<QuantityInput onChange={onChange} />);
  // The unit arrives after the first drawing, so the edit must use the quantity of the latest
  // render and not the one the input began with.
  screen.rerender(<QuantityInput value={{ value: 5, unit: "mg" }} onChange={onChange} />);
  type("6");
  expect(onChange.mock.calls).toEqual([[{ value: 6, unit: "mg" }]]);
});

describe("an amount", () => {
  // A separator followed by three digits groups thousands, whichever language is set: "25.000" is
  // 25000 in English too. Followed by one digit it marks decimals, so "12,5" is 12.5. The escaped
  // character is a narrow no-break space, and a currency code after the number is dropped.
  it.each([
    ["en", "XAF", "25,000", 25000],
    ["en", "XAF", "25000", 25000],
    ["en", "XAF", "1,250,000", 1250000],
    ["en", "XAF", "25.000", 25000],
    ["en", "EUR", "25,000", 25000],
    ["en", "EUR", "1,250.50", 1250.5],
    ["en", "EUR", "12,5", 12.5],
    ["fr", "XAF", "25.000", 25000],
    ["fr", "XAF", "25 000", 25000],
    ["fr", "XAF", "25\u202f000 XAF", 25000],
    ["fr", "XAF", "12,5", 12.5],
    ["fr", "EUR", "1 250,50", 1250.5],
    ["fr", "EUR", "1.250", 1250],
  ])("in %s, %s, typed as %j means %d, and is then shown so", async (language, currency, text, value) => {
    // The language is set before drawing, so that the input reads and writes in it from its first
    // render.
    await i18n.changeLanguage(language);
    const reports = drawInput<number | undefined>((props) => <NumberInput currency={currency} {...props} />);
    type(text);
    expect(reports).toEqual([value]);
    fireEvent(screen.getByTestId("FormInput"), "blur");
    // Once left, the field shows no grouping and has the decimal sign of the language: 1250.5
    // becomes "1250,5" in French.
    expect(entry().props.value).toBe(String(value).replace(".", language === "fr" ? "," : "."));
    await act(() => i18n.changeLanguage("en"));
  });
});

/**
 * The two differ on grouping: "25,000" is plainly 25000 as an amount of money, while a dose of
 * "1,000" is asked about, because 1 and 1000 are both possible.
 */
const Dose = (props: object) => <NumberInput positive {...props} />;
const Price = (props: object) => <NumberInput currency="XAF" {...props} />;

describe("what is no plain number", () => {
  // Each row lists the texts as they grow and the error expected at the end. Doubtful texts get
  // both readings in their message; for "1,125" the decimal one is spelt 1.1250, with four
  // decimals, so that it can't be taken for thousands again.
  it.each<[string, typeof Dose, string[], RegExp]>([
    ["a fraction", Dose, ["1", "1/", "1/2"], /digits, such as 2.5/],
    ["nothing of a medicine", Dose, ["0"], /digits/],
    ["a thousand or one", Dose, ["1,00", "1,000"], /mean 1 or 1000\?/],
    ["digits beyond any doubt", Dose, ["1,125"], /mean 1.1250 or 1125\?/],
    ["a price with letters", Price, ["12", "12x", "12x5"], /digits/],
  ])("stays in the field with its error, in place of the number before: %s", (_, Input, keys, error) => {
    // The field starts with a valid 4, which must not survive as the held value once the text has
    // become unclear.
    const reports = drawInput<number | undefined>(Input, 4);
    for (const text of keys) type(text);
    // Leaving a clear number rewrites the text, but here the text has to stay for the user to
    // correct.
    fireEvent(screen.getByTestId("FormInput"), "blur");
    const typed = keys.at(-1) ?? "";
    // The report is a value made from the text itself. The comparison is by identity, so
    // unclearNumber has to give the same value for the same text each time.
    expect(reports.at(-1)).toBe(unclearNumber(typed));
    expect(entry().props.value).toBe(typed);
    expect(screen.getByText(error)).toBeVisible();

    // A new field gets nothing but the held value, so the text and its error must both be
    // recoverable from that value.
    screen.unmount();
    drawInput<number | undefined>(Input, unclearNumber(typed));
    expect(entry().props.value).toBe(typed);
    expect(screen.getByText(error)).toBeVisible();
  });

  it("isn't found fault with while it can still become one", () => {
    drawInput<number | undefined>(Dose);
    // Halfway texts such as "45 0" are no proper grouping yet, and "0" is no valid dose, but
    // neither is an error while the typing goes on. The test before shows "0" failing once the
    // field is left.
    for (const text of ["0", "0,", "0,5", "4", "45 0", "45 00", "45 000"]) {
      type(text);
      expect(screen.queryByText(/digits/)).toBeNull();
    }
  });
});

it("reports money in one currency, without an amount for an empty field", () => {
  // The stored amount has no currency; the reports add one.
  const reports = drawInput(MoneyInput, { value: 500 });
  // Reports 12 although the point is still open, as the plain number field does.
  type("12.");
  type("12.5");
  type("");
  expect(reports).toEqual([
    { value: 12, currency: "XAF" },
    { value: 12.5, currency: "XAF" },
    { value: undefined, currency: "XAF" },
  ]);
});

describe("a moment", () => {
  it("leaves a stored date alone until the user picks", () => {
    const reports = drawInput<string>((props) => <DateTimeInput {...props} />, "17/12/2026 at 09:05");
    expect(reports).toEqual([]);
    // Months count from zero, so 11 is December. The callback is called outside any fired event,
    // so act is needed to have its state change drawn.
    act(() => pickDate?.(new Date(2026, 11, 18, 9, 5)));
    expect(reports).toEqual(["18/12/2026 at 09:05"]);
  });

  it("can be cleared after a pick", () => {
    const reports = drawInput<string>((props) => <TimeInput {...props} />, "08:30:00");
    // The stored seconds are left out of what is shown.
    expect(screen.getByText("08:30")).toBeTruthy();
    // The picked time equals the one held, 08:30, so it isn't reported, although the texts
    // "08:30:00" and "08:30" differ.
    act(() => pickDate?.(new Date(2026, 0, 1, 8, 30)));
    expect(reports).toEqual([]);
    act(() => pickDate?.(new Date(2026, 0, 1, 9, 0)));
    act(() => clearDate?.());
    // A pick is reported without seconds, and clearing as an empty text, after which the
    // placeholder is shown.
    expect(reports).toEqual(["09:00", ""]);
    expect(screen.getByText("HH:mm")).toBeTruthy();
  });
});

it("reports only whole colours", () => {
  const reports = drawInput<string>((props) => <ColorInput {...props} />, "#000000");
  const field = screen.getByPlaceholderText("#RRGGBB");
  // An unfinished colour gives no report. The full one that follows is passed on in the case it
  // was typed in.
  fireEvent.changeText(field, "#12");
  fireEvent.changeText(field, "#12aBcD");
  fireEvent.press(screen.getByLabelText("#dc3545"));
  expect(reports).toEqual(["#12aBcD", "#dc3545"]);
});

it("masks a password until the user reveals it, whatever else is set on the field", () => {
  // The extra props set for the text field must not switch off the masking.
  draw(<PasswordInput value="x" inputProps={{ autoComplete: "new-password" }} />);
  expect(entry().props.secureTextEntry).toBe(true);
  press("toggle-button");
  expect(entry().props.secureTextEntry).toBe(false);
});

describe("a code", () => {
  // All cells are filled through one text field, so each change carries the whole code.
  const cells = () => screen.getByTestId("my-code-input");

  it("takes digits, also pasted with separators, up to the tenant's length", () => {
    const reports = drawInput<string>((props) => <PinCodeInput {...props} />, "");
    fireEvent.changeText(cells(), "1");
    fireEvent.changeText(cells(), "1a");
    // The spaces are dropped and the seventh digit is cut off, which leaves the six that the code
    // may have.
    fireEvent.changeText(cells(), "123 456 7");
    fireEvent.changeText(cells(), "");
    expect(reports).toEqual(["1", "123456", ""]);
  });

  it("ignores typing while it can't be edited", () => {
    // The setting follows the spread, so nothing in the passed props can undo it.
    const reports = drawInput<string>((props) => <PinCodeInput {...props} editable={false} />, "12");
    fireEvent.changeText(cells(), "123");
    expect(reports).toEqual([]);
  });
});

function Resend() {
  // The hook gives back a component, which needs its capital letter to be used as an element.
  const [TimeLeft, seconds, reset] = useCountDownTimer(0);
  return (
    <>
      <TimeLeft label="In" />
      <Text testID="reset" onPress={reset}>
        {seconds}
      </Text>
    </>
  );
}

it("counts down to zero, stays there and starts again", () => {
  // Switched before drawing, so that the timer the countdown starts is already a fake one.
  jest.useFakeTimers();
  // Without extra settings of the tenant, and with 0 passed to the hook, the count begins at 30
  // seconds.
  draw(<Resend />, { tenant: { extraSettings: undefined } });
  const shown = () => screen.getByTestId("time-value");
  expect(shown()).toHaveTextContent("00:30");
  // Each second has its own act, so that React draws and runs its effects before the next one.
  // There are two ticks more than the 30 needed, to show that the count doesn't go below zero.
  for (let tick = 0; tick < 32; tick++) act(() => jest.advanceTimersByTime(1000));
  expect(shown()).toHaveTextContent("00:00");
  press("reset");
  act(() => jest.advanceTimersByTime(1000));
  expect(shown()).toHaveTextContent("00:29");
  jest.useRealTimers();
});

it("adds and removes tags", () => {
  const reports = drawInput<string[]>(
    (props) => <TagInput id="tags" options={{ a: "Alpha", b: "Beta" }} {...props} />,
    ["a"],
  );
  // The options can be pressed only after the list has been opened.
  fireEvent.press(screen.getByRole("combobox"));
  fireEvent.press(screen.getByText("Beta"));
  // Removes the first tag, "a". The second report builds on the first one, because the form took
  // over ["a", "b"].
  press("tags-tag-0");
  expect(reports).toEqual([["a", "b"], ["b"]]);
});

it("reports the pressed option and marks the held one", () => {
  // The held "x" is none of the options, so no button may be marked. A press reports the key "m"
  // and not the label "M".
  const reports = drawInput<string>((props) => <RadioButton options={{ f: "F", m: "M" }} {...props} />, "x");
  expect(screen.queryByRole("radio", { checked: true })).toBeNull();
  fireEvent.press(screen.getByRole("radio", { name: "M" }));
  expect(reports).toEqual(["m"]);
  expect(screen.getByRole("radio", { checked: true })).toHaveTextContent("M");
});

it("leaves a switch on that its caller keeps on", () => {
  const onChange = jest.fn();
  // The caller ignores the report and goes on passing checked, so the switch must show that and
  // not the press.
  draw(<Switch id="s" checked onChange={onChange} />);
  press("s");
  expect(onChange).toHaveBeenCalledWith(false);
  expect(screen.getByRole("switch", { checked: true })).toBeTruthy();
});

describe("tabs", () => {
  // Gives the first few pages as an object, whose order of insertion is the order of the tabs.
  const pages = (count: number) =>
    Object.fromEntries(
      ["tab0", "tab1", "tab2", "tab3"]
        .slice(0, count)
        .map((key) => [key, <Text key={key}>{`page of ${key}`}</Text>]),
    );

  it.each([
    [390, 3, true],
    [390, 4, false],
    [1400, 4, true],
  ])("in a window of %d px, %d of them are a bar: %s", (width, count, isBar) => {
    // Set before drawing, since the width decides which form the tabs take: four are no bar at 390
    // px, but are one at 1400 px.
    openAt(width);
    draw(<Tabs id="t" items={pages(count)} />);
    expect(screen.queryByTestId("t-tabbar") !== null).toBe(isBar);
  });

  it("show one page, follow the press and the caller's choice", () => {
    openAt(1400);
    // An unknown key falls back to the first page. It doesn't hold the tabs there either: the
    // press below still changes the page.
    const { rerender } = draw(<Tabs id="t" items={pages(3)} activeTab="missing" />);
    expect(screen.getByText("page of tab0")).toBeTruthy();
    press("tab11");
    expect(screen.getByText("page of tab1")).toBeTruthy();
    // A changed choice of the caller wins over the page that the user pressed.
    rerender(<Tabs id="t" items={pages(3)} activeTab="tab2" />);
    expect(screen.getByText("page of tab2")).toBeTruthy();
    expect(screen.queryByText("page of tab1")).toBeNull();
  });

  it("follow a swipe, but not the pages that a turned device moves", () => {
    draw(<Tabs id="t" items={pages(3)} />);
    // The scroll event goes to the ScrollView inside the list, where a real swipe would arise.
    const pager = screen.UNSAFE_getByType(FlatList);
    const swipeTo = (x: number, width: number) =>
      fireEvent.scroll(within(pager).UNSAFE_getByType(ScrollView), {
        nativeEvent: {
          contentOffset: { x },
          layoutMeasurement: { width },
          contentSize: { width: 3 * width },
        },
      });
    const current = () => screen.getByRole("tab", { selected: true });
    // No layout happens in a test, so the pager has to be told its width before offsets can be
    // turned into pages.
    fireEvent(pager, "layout", { nativeEvent: { layout: { width: 390, height: 600 } } });
    // 780 divided by a page width of 390 is 2, the third page.
    swipeTo(780, 390);
    expect(current()).toHaveTextContent("tab2");
    // The event reports 800 px per page while the pager was measured at 390. Taken as a swipe, 600
    // of 800 would round to page 1, so the chosen tab must stay at tab2.
    swipeTo(600, 800);
    expect(current()).toHaveTextContent("tab2");
  });

  it("stay where they are while the tabs around them are swiped", () => {
    draw(<Tabs items={{ outer0: <Tabs items={pages(2)} />, outer1: "" }} />);
    // Found from the outside in, so the outer pager comes first.
    const [outer, inner] = screen.UNSAFE_getAllByType(FlatList);
    for (const pager of [outer, inner]) {
      fireEvent(pager, "layout", { nativeEvent: { layout: { width: 390, height: 600 } } });
    }
    // The search within the outer pager finds the inner ScrollView too; the first one is its own.
    // An offset of 390 is one page, which leads to outer1.
    fireEvent.scroll(within(outer).UNSAFE_getAllByType(ScrollView)[0], {
      nativeEvent: {
        contentOffset: { x: 390, y: 0 },
        layoutMeasurement: { width: 390, height: 600 },
        contentSize: { width: 780, height: 600 },
      },
    });
    // The inner tabs now lie on a page that is out of view, so hidden elements must be included to
    // find their selected tab.
    const [chosen, chosenInside] = screen.getAllByRole("tab", {
      selected: true,
      includeHiddenElements: true,
    });
    expect(chosen).toHaveTextContent("outer1");
    expect(chosenInside).toHaveTextContent("tab0");
  });

  it("don't swipe within a page that scrolls as one", () => {
    // In such a page only the chosen tab's page is drawn, so the other one is absent and not
    // merely out of sight.
    draw(
      <UnboundedScrollContext value={true}>
        <Tabs id="t" items={pages(2)} activeTab="tab1" />
      </UnboundedScrollContext>,
    );
    expect(screen.getByTestId("t-page-1")).toBeTruthy();
    expect(screen.queryByText("page of tab0")).toBeNull();
  });
});
