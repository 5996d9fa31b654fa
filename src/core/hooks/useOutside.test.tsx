/*
 * Hides a page, changes the store value it shows and brings it back. React removes the effects of
 * a hidden page, and with them its subscription, so the change goes unheard. The returning page
 * has to read the store anew.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Activity, useState } from "react";
import { Text } from "react-native";
import { observable } from "#/core/observable";
import { useValue } from "./useValue";

const complaint$ = observable({ text: "fever" });

function Complaint() {
  const [, setPresses] = useState(0);
  return <Text onPress={() => setPresses((presses) => presses + 1)}>{useValue(complaint$).text}</Text>;
}

test("a page that comes back shows what changed while it was hidden", () => {
  // The same element is passed each time, so its props give React no reason to draw it again.
  const complaint = <Complaint />;
  const { rerender } = render(<Activity>{complaint}</Activity>);

  fireEvent.press(screen.getByText("fever"));
  rerender(<Activity mode="hidden">{complaint}</Activity>);
  act(() => complaint$.set({ text: "fever and cough" }));
  rerender(<Activity>{complaint}</Activity>);

  expect(screen.getByText("fever and cough")).toBeOnTheScreen();
});
