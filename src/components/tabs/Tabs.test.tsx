/*
 * Checks that a kept page is current when its tab is chosen again, both in the props it gets from
 * its parent and in the store value it reads itself.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { useValue } from "#/core/hooks/useValue";
import { observable } from "#/core/observable";
import { draw, openAt } from "#/testing/draw";
import { Tabs } from "./Tabs";

const complaint$ = observable({ text: "fever" });

const Complaint = ({ visit }: { visit: number }) => <Text>{`${visit}: ${useValue(complaint$).text}`}</Text>;

const pages = (visit: number) => (
  <Tabs keepsPages items={{ complaint: <Complaint visit={visit} />, other: <Text>Nothing</Text> }} />
);

test("a page that comes back shows what is held now, whatever it was drawn with behind the other", async () => {
  openAt(1400);
  const { rerender } = draw(pages(1));
  const turnTo = (name: string) => act(async () => void fireEvent.press(screen.getByRole("tab", { name })));

  await turnTo("Other");
  act(() => complaint$.set({ text: "cough" }));
  await turnTo("complaint");
  expect(screen.getByText("1: cough")).toBeOnTheScreen();

  // The same object is set again below, so the store ends where the page last showed it, while
  // `visit` has moved from 1 to 3.
  const cough = complaint$.get();
  await turnTo("Other");
  act(() => complaint$.set({ text: "fever and cough" }));
  // Two redraws happen while the page is behind, so that showing props from the first one would
  // fail too.
  for (const visit of [2, 3]) rerender(pages(visit));
  act(() => complaint$.set(cough));
  await turnTo("complaint");
  expect(screen.getByText("3: cough")).toBeOnTheScreen();
});
