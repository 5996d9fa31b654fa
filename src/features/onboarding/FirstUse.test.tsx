/*
 * Follows a new user from choosing a language through the slides into the application, and checks
 * the slides and the swiper under them on their own as well. The client context is filled with a
 * chosen tenant and language, so no server is needed. Swiping is played by firing the scroll event
 * that ends a movement. The first-use flag in the shared store tells whether the introduction is
 * over.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { ScrollView } from "react-native";
import { ClientContext, useClient } from "#/core/ClientProvider";
import { general$ } from "#/core/stores";
import { builtInTenant } from "#/core/tenant";
import { getDeviceLanguage } from "#/fhir/deviceLanguage";
import { i18n } from "#/i18n/i18n";
import { FirstUse } from "./FirstUse";
import { Onboarding } from "./Onboarding";
import { Onboarding as Swiper } from "./swiper/onboardingSwiper";

jest.mock("#/fhir/deviceLanguage", () => ({ getDeviceLanguage: jest.fn(() => "fr") }));

/**
 * The window width that React Native's Jest setup reports; `swipeTo` relies on it to turn pages
 * into offsets, such as 4 pages into 3000.
 */
const WIDTH = 750;
const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));
/**
 * Gives null for a missing button, where `press` would throw, so it suits checks for absence.
 */
const button = (name: string) => screen.queryByRole("button", { name });
/**
 * Gives the position of the marked language, or -1 where none is marked.
 */
const checked = () =>
  screen.getAllByRole("radio").findIndex(({ props }) => props.accessibilityState.checked === true);

function swipeTo(pages: number) {
  const [list] = screen.UNSAFE_getAllByType(ScrollView).filter(({ props }) => props.horizontal);
  fireEvent(list, "momentumScrollEnd", { nativeEvent: { contentOffset: { x: pages * WIDTH } } });
}

/** Puts the context's given fields over those of an application without a server. */
function WithClient({ children, ...given }: PropsWithChildren<Partial<ClientContext>>) {
  return <ClientContext value={{ ...useClient(), ...given }}>{children}</ClientContext>;
}

/**
 * Passing undefined for `languages` brings back the default pair, so a tenant that names none has
 * to be given as an empty list.
 */
function renderFirstUse(language?: string, languages: string[] | undefined = ["en", "fr"]) {
  const setLanguage = jest.fn();
  const tenant = { ...builtInTenant("patient"), languages };
  render(
    <WithClient env={{ tenant }} language={language} setLanguage={setLanguage}>
      <FirstUse />
    </WithClient>,
  );
  return setLanguage;
}

beforeAll(async () => {
  await i18n.changeLanguage("en");
});
beforeEach(() => {
  jest.useFakeTimers();
  // Needed before each test because finishing the slides sets the flag to false in the shared
  // store.
  general$.isFirstUse.set(true);
});

it.each([
  ["the language in use", "fr", "en", 1, undefined],
  ["the device's language", undefined, "fr", 1, "fr"],
  ["the first one for a device of another language", undefined, "de", 0, "en"],
])("marks %s", (_name, language, device, position, chosen) => {
  jest.mocked(getDeviceLanguage).mockReturnValue(device);
  const setLanguage = renderFirstUse(language);
  expect(checked()).toBe(position);
  // A language already in use is just marked; one that was worked out from the device or the list
  // is also set, exactly once.
  expect(setLanguage.mock.calls).toEqual(chosen ? [[chosen]] : []);
});

it("offers every language of the application where the tenant names none", () => {
  renderFirstUse("en", []);
  expect(screen.getAllByRole("radio")).toHaveLength(4);
});

it("leads from the language through the slides to the application", async () => {
  const setLanguage = renderFirstUse("en");
  fireEvent.press(screen.getByRole("radio", { name: "Français" }));
  expect(setLanguage).toHaveBeenCalledWith("fr");

  // Choosing a language moves on to the slides after a delay, so the test waits for their button.
  await screen.findByRole("button", { name: "Back" });
  press("Back");
  fireEvent.press(screen.getByRole("radio", { name: "English" }));
  expect(button("Get started")).toBeNull();
  act(() => swipeTo(4));
  expect(button("Skip")).toBeNull();
  // Reaching the last slide doesn't end the first use; the press on its button does.
  expect(general$.isFirstUse.get()).toBe(true);
  press("Get started");
  expect(general$.isFirstUse.get()).toBe(false);
});

it("tells the caller of the end in order, and of skipping alone", () => {
  const calls: string[] = [];
  const slides = ["One", "Two"].map((title) => ({ title, subtitle: "", image: null }));
  render(
    <Onboarding slides={slides} onSkip={() => calls.push("skip")} onFinish={() => calls.push("finish")} />,
  );
  press("Skip");
  act(() => swipeTo(1));
  press("Get started");
  // The first "skip" comes from the Skip button. Finishing calls `onFinish` and then `onSkip` too,
  // which accounts for the last two entries.
  expect(calls).toEqual(["skip", "finish", "skip"]);
});

it("pages by rounded offset and shows its own controls", () => {
  const onDone = jest.fn();
  const page = { backgroundColor: "#fff", image: null, subtitle: "" };
  const pages = ["A", "B", "C"].map((title) => ({ ...page, title }));
  render(<Swiper pages={pages} showDone onDone={onDone} />);
  // An offset of 1.4 pages is 1050 and rounds to page 1, the middle one. At 1.5 it is 1125 and
  // rounds to page 2, the last of three, where "Done" appears.
  act(() => swipeTo(1.4));
  expect(button("Done")).toBeNull();
  act(() => swipeTo(1.5));
  press("Done");
  expect(onDone).toHaveBeenCalledTimes(1);
});
