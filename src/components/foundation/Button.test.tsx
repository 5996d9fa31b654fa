/*
 * Checks what users notice of `Button`: its colours in either theme, when it takes presses, what
 * it shows while loading, and how it treats presses in quick succession. Each case is a table row
 * of props and expected results, drawn through `draw`.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { StyleSheet, View } from "react-native";
import { draw } from "#/testing/draw";
import { Button, type ButtonProps } from "./Button";

const CLEAR = "transparent";

// In the dark, an outlined secondary button is expected to be filled, unlike the outlined one in
// the light.
it.each<[string, "light" | "dark", ButtonProps, { fill: string; border: string; text: string }]>([
  ["by default", "light", {}, { fill: "#585572", border: "#585572", text: "#fff" }],
  ["outlined", "light", { type: "outline" }, { fill: CLEAR, border: "#585572", text: "#585572" }],
  ["disabled", "light", { disabled: true }, { fill: CLEAR, border: "#ccc", text: "#ccc" }],
  [
    "disabled and clear",
    "light",
    { disabled: true, type: "clear" },
    { fill: CLEAR, border: CLEAR, text: "#ccc" },
  ],
  ["in the dark", "dark", {}, { fill: "#fff", border: "#fff", text: "#111" }],
  ["disabled in the dark", "dark", { disabled: true }, { fill: CLEAR, border: "#ccc", text: "#ccc" }],
  [
    "secondary and outlined in the dark",
    "dark",
    { type: "outline", color: "secondary" },
    { fill: "#006D5B", border: "#006D5B", text: "#fff" },
  ],
])("is readable %s", (_, mode, props, look) => {
  draw(<Button id="book" title="Book" {...props} />, { theme: mode });
  // The style is flattened first because it may be a nested list, and just the two colours are
  // compared.
  expect(StyleSheet.flatten(screen.getByTestId("book").props.style)).toMatchObject({
    backgroundColor: look.fill,
    borderColor: look.border,
  });
  expect(screen.getByText("Book")).toHaveStyle({ color: look.text });
});

// The last row passes an empty fragment as content, so loading has to block presses whatever the
// button contains. Each row is found by its name, which must therefore survive every state.
it.each<[string, ButtonProps, number]>([
  ["enabled", {}, 1],
  ["disabled", { disabled: true }, 0],
  ["loading", { loading: true }, 0],
  ["loading with content of its own", { loading: true, children: <></> }, 0],
])("takes presses as it should while %s", (_, props, presses) => {
  const onPress = jest.fn();
  draw(<Button title="Book" onPress={onPress} {...props} />);
  fireEvent.press(screen.getByRole("button", { name: "Book" }));
  expect(onPress).toHaveBeenCalledTimes(presses);
});

// The title must be gone as text and yet remain as the accessible name, or a screen reader would
// meet a nameless button.
it("shows a spinner in place of the title while loading, and keeps its name", () => {
  draw(<Button title="Book" loading />);
  expect(screen.queryByText("Book")).toBeNull();
  expect(screen.getByRole("button", { name: "Book", busy: true })).toBeOnTheScreen();
});

// The numbers are press times in milliseconds, each on a button of its own, so the guard has to
// span buttons. In the series, the press at 900 is still ignored although one at 1000 after a
// single press counts: ignored presses prolong the wait.
it.each<[string, ButtonProps, number[], number]>([
  ["the second half of a double click", { icon: "delete" }, [0, 200], 1],
  ["neither of two that are a second apart", { icon: "delete" }, [0, 1000], 2],
  ["all of a quick series but its first", { icon: "delete" }, [0, 300, 600, 900], 1],
  ["no press of a bin that only asks", { icon: "delete", removes: false }, [0, 200], 2],
  ["no press of what removes nothing", { icon: "edit" }, [0, 200], 2],
])("ignores, whichever row is pressed, %s", (_, props, times, presses) => {
  const onPress = jest.fn();
  const rows = times.map((time) => <Button key={time} {...props} onPress={onPress} />);
  draw(<View>{rows}</View>);
  // Times are handed over with the events, so no case has to wait for real.
  const start = performance.now() + 1000;
  screen.getAllByRole("button").forEach((row, place) => {
    fireEvent.press(row, { timeStamp: start + times[place] });
  });
  expect(onPress).toHaveBeenCalledTimes(presses);
});
