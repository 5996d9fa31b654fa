/*
 * Draws the kit's blocks and checks what reaches the screen: inherited text styles, tints, fading,
 * collapsing, highlights and placeholders. The clock is faked around each test, so a fade moves on
 * only when `pass` advances it. Styles are read through `styleOf`, which finds an element by the
 * id it was given.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { StyleSheet, Text } from "react-native";
import { draw } from "#/testing/draw";
import { Badge } from "./Badge";
import { Card } from "./Card";
import { ItemCard } from "./ItemCard";
import { Section } from "./Section";
import { Transition } from "./Transition";
import { Typography } from "./Typography";

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

/**
 * `act` lets React apply the state that a finished animation sets before the next expectation
 * looks.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const styleOf = (id: string) => StyleSheet.flatten(screen.getByTestId(id).props.style);

it("lets a run of a text keep the size and colour of the text around it", () => {
  draw(
    <Typography size="2xl" color="error">
      You are <Typography family="BOLD">late</Typography>
    </Typography>,
  );
  // `toEqual` is exact, so a default size or colour on the inner run would fail here.
  expect(StyleSheet.flatten(screen.getByText("late").props.style)).toEqual({ fontFamily: "BOLD" });
});

it("tints a badge over short and long colours", () => {
  draw(
    <>
      <Badge id="short" type="bulk" status="error" value={1} />
      <Badge id="long" type="bulk" status="primary" value={1} />
    </>,
  );
  // A three-digit colour takes one digit of opacity, "#e00" and "2"; a six-digit one takes two.
  expect(styleOf("short")).toMatchObject({ backgroundColor: "#e002" });
  expect(styleOf("long")).toMatchObject({ backgroundColor: "#58557220" });
});

describe("hiding content", () => {
  const content = (show: boolean) => (
    <Transition show={show}>
      <Text>Details</Text>
    </Transition>
  );

  it("takes it away once it has faded", () => {
    draw(content(true));
    screen.rerender(content(false));
    expect(screen.getByText("Details")).toBeOnTheScreen();
    // The fade lasts 100 ms by default, and only its end unmounts the content.
    pass(200);
    expect(screen.queryByText("Details")).toBeNull();
  });

  it("keeps it when it is shown again meanwhile", () => {
    draw(content(true));
    screen.rerender(content(false));
    // Halfway through the fade, so the new show stops the hide before it finishes.
    pass(50);
    screen.rerender(content(true));
    pass(500);
    expect(screen.getByText("Details")).toBeOnTheScreen();
  });
});

it.each([
  ["card", Card, { title: "Address" }],
  ["section", Section, { titleText: "Address" }],
])("opens and closes a collapsable %s", (_, Block, title) => {
  const onCollapseToggle = jest.fn();
  const block = (collapsed: boolean) => (
    <Block {...title} collapsable collapsed={collapsed} onCollapseToggle={onCollapseToggle}>
      <Text>Yaoundé</Text>
    </Block>
  );
  draw(block(true));
  expect(screen.queryByText("Yaoundé")).toBeNull();

  // Asking for `expanded: false` also checks that the header tells its state.
  fireEvent.press(screen.getByRole("button", { name: "Address", expanded: false }));
  expect(screen.getByText("Yaoundé")).toBeOnTheScreen();
  expect(onCollapseToggle).toHaveBeenCalledTimes(1);

  // The press opened the block while `collapsed` stayed true, so the prop has to turn false before
  // true is a change again.
  screen.rerender(block(false));
  screen.rerender(block(true));
  pass(200);
  expect(screen.queryByText("Yaoundé")).toBeNull();
});

it("highlights a selected item only where it can be pressed", () => {
  draw(
    <>
      <ItemCard id="fixed" title="A" selected />
      <ItemCard id="pressable" title="B" selected onPress={() => {}} />
    </>,
  );
  expect(styleOf("fixed")).toMatchObject({ backgroundColor: "#fff" });
  expect(styleOf("pressable")).toMatchObject({ backgroundColor: "#006D5B20" });
});

it("shows a section's placeholder while nothing else would be drawn", () => {
  const section = (content: React.ReactNode) => (
    <Section id="visits" placeholder={{ text: "No visits" }}>
      {content}
    </Section>
  );
  // None of these children draws anything, though the array itself isn't empty.
  draw(section([false, null, []]));
  expect(screen.getByTestId("visits-placeholder")).toBeOnTheScreen();
  screen.rerender(section(<Text>Monday</Text>));
  expect(screen.queryByTestId("visits-placeholder")).toBeNull();
});
