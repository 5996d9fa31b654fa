/*
 * Checks when the splash, the page and the first-use screens are on show as time, tenant, texts,
 * fonts and PIN vary. Fake timers move the clock, and simple mocks replace the fonts, the
 * preparation and the routed page. The cases share the store `general$`, so the first-use flag is
 * set back before each, and a profile is deleted by the case that sets it.
 */
import { act, render, screen } from "@testing-library/react-native";
import { useFonts } from "expo-font";
import { hideAsync } from "expo-splash-screen";
import type { PropsWithChildren } from "react";
import { ClientContext, useClient } from "#/core/ClientProvider";
import { prepareApp } from "#/core/prepareApp";
import { general$ } from "#/core/stores";
import { builtInTenant, type TenantSettings } from "#/core/tenant";
import type { UserProfile } from "#/fhir/userProfile";
import * as i18nModule from "#/i18n/i18n";
import { i18n } from "#/i18n/i18n";
import { START_TIME } from "#/platform/startTime";
import { Content } from "./Content";

jest.mock("expo-font", () => ({ useFonts: jest.fn(() => [true, null]) }));
// Must return a promise, as `Content` calls `catch` on the result.
jest.mock("expo-splash-screen", () => ({ hideAsync: jest.fn(async () => {}) }));
jest.mock("#/core/prepareApp", () => ({ prepareApp: jest.fn() }));
// Jest lifts this call above the imports, so the factory has to fetch `Text` itself.
jest.mock("./RoutedPage", () => {
  const { Text } = jest.requireActual("react-native");
  return { RoutedPage: () => <Text>Page</Text> };
});

const tenant = builtInTenant("patient");
/**
 * The asynchronous `act` also lets promises settle, such as that of the lazily loaded page.
 */
const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));
const page = () => screen.queryByText("Page");
const splash = () => screen.queryByText("Powered by");

/** Puts the context's given fields over those of an application without a server. */
function WithClient({ children, ...given }: PropsWithChildren<Partial<ClientContext>>) {
  // Starts from the context around it, so nested ones add up: a field given outside holds unless
  // an inner one replaces it.
  return <ClientContext value={{ ...useClient(), ...given }}>{children}</ClientContext>;
}

function draw(shown?: TenantSettings) {
  return (
    <WithClient env={shown && { tenant: shown }}>
      <Content />
    </WithClient>
  );
}

beforeAll(async () => {
  await i18n.changeLanguage("en");
});
beforeEach(() => {
  jest.useFakeTimers();
  // Also removes an implementation that throws, which would otherwise reach the next case.
  jest.mocked(prepareApp).mockReset();
  general$.isFirstUse.set(false);
});

it("shows its splash over the page for two seconds, longer only while no tenant is known, and prepares itself anew for a later one", async () => {
  // With the clock at the start time, the full two seconds are still to come.
  jest.setSystemTime(START_TIME);
  const { unmount } = render(draw(tenant));
  await wait(1_999);
  expect(splash()).not.toBeNull();
  expect(page()).not.toBeNull();
  await wait(1);
  expect(splash()).toBeNull();
  unmount();
  // Forgets the first rendering's call, so that the list at the end holds only those of the
  // second.
  jest.mocked(prepareApp).mockReset();

  render(draw());
  await wait(5_000);
  expect(page()).toBeNull();
  screen.rerender(draw(tenant));
  // The two seconds are long over, so the page comes without another wait once there is a tenant.
  await wait(0);
  expect(page()).not.toBeNull();

  const changed = { ...tenant, title: "New" };
  screen.rerender(draw(changed));
  // The page stays while the application prepares itself for the changed tenant.
  expect(page()).not.toBeNull();
  await wait(0);
  expect(jest.mocked(prepareApp).mock.calls).toEqual([[tenant], [changed]]);
});

it("shows its splash no longer where the clock was set back", async () => {
  // An hour before the start the time passed is negative; measured by the clock alone, the splash
  // would stay for that hour too.
  jest.setSystemTime(START_TIME - 3_600_000);
  render(draw(tenant));
  await wait(2_000);
  expect(splash()).toBeNull();
});

it("asks for a PIN only when the splash is over, as its field brings up the keyboard", async () => {
  jest.setSystemTime(START_TIME);
  const extension = [{ url: "pin-enabled", valueBoolean: true }];
  general$.userProfile.set({ id: "a", extension } as UserProfile);
  render(draw(tenant));
  await wait(1_999);
  expect(page()).toBeNull();
  await wait(1);
  expect(page()).not.toBeNull();
  act(() => general$.userProfile.delete());
});

it.each([
  ["a signed-out visitor the page", false],
  ["a user the splash", true],
])("shows %s while only the first texts are there", async (_whom, isAuthenticated) => {
  const texts = jest.spyOn(i18nModule, "textsInUse").mockReturnValue("first");
  // `draw` sets only `env`, so `isAuthenticated` from the outer context reaches `Content`.
  render(<WithClient isAuthenticated={isAuthenticated}>{draw(tenant)}</WithClient>);
  await wait(5_000);
  expect(page()).not.toBeNull();
  expect(splash() !== null).toBe(isAuthenticated);
  texts.mockReturnValue("all");
  // A new return value of the mock redraws nothing by itself; setting the language, even to the
  // same one, makes the component look again.
  await act(() => i18n.changeLanguage("en"));
  expect(splash()).toBeNull();
  texts.mockRestore();
});

it("draws no text before there is a language", async () => {
  const texts = jest.spyOn(i18nModule, "textsInUse").mockReturnValue(undefined);
  render(draw(tenant));
  await wait(5_000);
  expect(screen.queryByText(/./)).toBeNull();
  texts.mockRestore();
});

it("goes on without fonts and after a failed preparation", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  jest.mocked(useFonts).mockReturnValue([false, new Error("no fonts")]);
  // Throws at once rather than rejecting; the page must still come after the two seconds.
  jest.mocked(prepareApp).mockImplementation(() => {
    throw new Error("broken");
  });
  render(draw(tenant));
  expect(hideAsync).toHaveBeenCalled();
  await wait(2_000);
  expect(page()).not.toBeNull();
});

it("begins a new installation with the language", async () => {
  general$.isFirstUse.set(true);
  render(draw(tenant));
  await wait(2_000);
  // The radio buttons belong to the language choice, which takes the place of the page.
  expect(screen.getAllByRole("radio")).toHaveLength(2);
});
