/*
 * Draws the application frame with a made-up host and checks how the sidebar, header,
 * notifications, menu and messages react when the state around them changes. Writes to the shared
 * general$ store play the part of the server and of the user's session, while a rerender with
 * other host settings plays navigation. The store outlives a single test, so its contents are set
 * anew before each one, along with fake timers and a wide window.
 */
import { act, fireEvent, screen, within } from "@testing-library/react-native";
import type { Communication } from "fhir/r4";
import { type ReactNode, useEffect } from "react";
import Toast from "react-native-toast-message";
import { Typography } from "#/components/foundation/Typography";
import { shownToast$ } from "#/components/overlays/shownToast";
import { general$ } from "#/core/stores";
import { draw, openAt } from "#/testing/draw";
import { AppLayout } from "./AppLayout";
import type { HostLayout } from "./layoutContext";
import { useLockedShell } from "./useLockedShell";
import { useToolbar } from "./useToolbar";

/**
 * Names claims before records, the reverse of the host's features, so the order of the links shows
 * which list decides. "unknown" has no entry at the host, and the host's invoices are missing
 * here, so neither may yield a link.
 */
const tenant = { title: "Portal", features: ["claims", "records", "unknown"] };

const host = (settings: Partial<HostLayout> = {}): HostLayout => ({
  pathname: "/records",
  features: {
    records: { href: "/records", icon: "health-records", label: "Records" },
    claims: { href: "/reimbursements", icon: "billing", label: "Claims" },
    invoices: { href: "/invoices", icon: "billing", label: "Invoices" },
  },
  navigate: jest.fn(),
  back: jest.fn(),
  // Only a loose match of /records counts as active; a question for an exact match gets false.
  checkActive: (href, exact) => !exact && href === "/records",
  checkHome: () => false,
  ...settings,
});

/**
 * Kept apart from open so that a rerender can pass the same tree with other settings and keep what
 * is mounted.
 */
const app = (layout: HostLayout, children: ReactNode = null) => <AppLayout {...layout}>{children}</AppLayout>;
const open = (layout: HostLayout, children?: ReactNode) => draw(app(layout, children), { tenant });

beforeEach(async () => {
  jest.useFakeTimers();
  openAt(1400);
  general$.set({
    isFirstUse: false,
    toasts: [],
    userProfile: { id: "u1" },
  });
});

afterEach(() => jest.useRealTimers());

test("the sidebar follows the tenant's order and leaves out what the portal or the user doesn't have", () => {
  open(host());
  const names = () => screen.getAllByRole("link").map((link) => link.props.accessibilityLabel);
  expect(names()).toEqual(["Dashboard", "Claims", "Records"]);

  // For this tenant type the tenant's own list is no longer enough: a feature also needs an
  // extension with its code on the user's profile, and u1 has none yet.
  act(() => general$.tenantSettings.type.set("ehr"));
  expect(names()).toEqual(["Dashboard"]);
  act(() => general$.userProfile.extension.set([{ url: "features", valueCode: "records" }]));
  expect(names()).toEqual(["Dashboard", "Records"]);
});

test("on a small window a link of the sidebar opens its page and closes the sidebar", () => {
  // A width of 768 still counts as small here, so the press must close the sidebar as well as
  // navigate.
  openAt(768);
  general$.userSettings.set({ isSidebarOpen: true });
  const layout = host();
  open(layout);
  fireEvent.press(screen.getByLabelText("Claims"));
  expect(layout.navigate).toHaveBeenCalledWith("/reimbursements");
  expect(general$.userSettings.isSidebarOpen.get()).toBe(false);
});

function ListPage({ onChange }: { onChange: (codes: string[]) => void }) {
  // The filter's fn accepts every row, so a row that drops out was dropped by the search text.
  const rows = useToolbar<{ name: string }>({
    type: "list",
    label: "patients",
    data: [{ name: "Ama" }, { name: "Bih" }],
    filters: [{ label: "Name", options: { a: "A", b: "B" }, value: ["a"], onChange, fn: () => true }],
    searchedTexts: ({ name }) => [name],
  });
  return <Typography>{rows?.map(({ name }) => name).join()}</Typography>;
}

test("the search of a small window filters the page until the path changes", () => {
  openAt(390);
  const onChange = jest.fn();
  const page = <ListPage onChange={onChange} />;
  const { rerender } = open(host(), page);
  fireEvent.press(screen.getByLabelText("Search"));
  fireEvent.changeText(screen.getByPlaceholderText("Search..."), "bih");
  expect(screen.getByText(/^1 of 2/)).toBeTruthy();
  fireEvent.press(screen.getByTestId("ui-applayout-header-clearall"));
  // The filter starts with "a" alone; clearing it selects every option, "a" and "b", and not none.
  expect(onChange).toHaveBeenCalledWith(["a", "b"]);

  fireEvent.press(screen.getByTestId("ui-applayout-header-show-results"));
  expect(screen.queryByPlaceholderText("Search...")).toBeNull();
  // The text is matched as a whole, so "Bih" by itself proves that Ama stays filtered out after
  // the search field has closed.
  expect(screen.getByText("Bih")).toBeTruthy();

  // The page element is the same as before; the new pathname alone drops the search, and both rows
  // return.
  rerender(app(host({ pathname: "/records/1" }), page));
  expect(screen.getByText("Ama,Bih")).toBeTruthy();
});

/**
 * The id doubles as the text, so a notification can be found on the screen by its id.
 */
const news = (id: string): Communication => ({
  resourceType: "Communication",
  status: "completed",
  id,
  payload: [{ contentString: id }],
});

test("the three oldest notifications show when one arrives, not those of before, and for the next user anew", () => {
  const onNotification = jest.fn();
  // Set before the frame is drawn, so these count as already there and stay silent.
  general$.toasts.set([news("a"), news("b"), news("c")]);
  open(host({ onNotification }));
  expect(screen.queryByText("a")).toBeNull();

  // The arrival of "d" brings up what is unread from the oldest on: "a", "b" and "c" take the
  // three places, and "d", the fourth, has to wait.
  act(() => general$.toasts.set((toasts = []) => [...toasts, news("d")]));
  expect(["a", "b", "c", "d"].map((id) => Boolean(screen.queryByText(id)))).toEqual([
    true,
    true,
    true,
    false,
  ]);
  fireEvent.press(screen.getByText("b"));
  expect(onNotification).toHaveBeenCalledWith(news("b"));
  // Runs the timers already set, which takes the notifications away without a real wait.
  act(() => jest.runOnlyPendingTimers());
  expect(screen.queryByText("a")).toBeNull();

  act(() => general$.set((state) => ({ ...state, userProfile: undefined, toasts: [] })));
  // The user and the notification come in one update. Unlike those present at the first drawing,
  // "x" must show, because the frame was already there when u2 signed in.
  act(() => general$.set((state) => ({ ...state, userProfile: { id: "u2" }, toasts: [news("x")] })));
  expect(screen.getByText("x")).toBeTruthy();
});

test("who signs in again is told again what is still unread", () => {
  general$.toasts.set([news("a")]);
  open(host());
  // The user and the notification that return are the same as before, so whatever was remembered
  // about "a" must not outlast the sign-out, or it would stay hidden.
  act(() => general$.set((state) => ({ ...state, userProfile: undefined, toasts: [] })));
  act(() => general$.set((state) => ({ ...state, userProfile: { id: "u1" }, toasts: [news("a")] })));
  expect(screen.getByText("a")).toBeTruthy();
});

test("a notification shows also when it arrives just as an opened one leaves", () => {
  general$.toasts.set([news("opened")]);
  open(host());
  // The list holds one entry before and after, so comparing lengths alone would miss this arrival.
  act(() => general$.toasts.set([news("result")]));
  expect(screen.getByText("result")).toBeTruthy();
});

test("a notification that arrives while the PIN is asked for shows once the pages are open", () => {
  const layout = host();
  const { rerender } = open(layout, <LockedPage />);
  act(() => general$.toasts.set([news("a")]));
  // Time runs out while the page is locked, which shows that the notification waits and doesn't
  // use up its time unseen. The rerender without LockedPage then lifts the lock.
  act(() => jest.runOnlyPendingTimers());
  expect(screen.queryByText("a")).toBeNull();
  rerender(app(layout));
  expect(screen.getByText("a")).toBeTruthy();
});

test.each(["isMenuOpen", "isSidebarOpen"])("a notification never lies over a phone's menu: %s", (menu) => {
  openAt(390);
  const layout = host();
  // A host setting wins over the provider's own state, so this holds the menu or sidebar open
  // until the rerender leaves the setting out.
  const { rerender } = open({ ...layout, [menu]: true });
  act(() => general$.toasts.set([news("a")]));
  expect(screen.queryByText("a")).toBeNull();
  rerender(app(layout));
  expect(screen.getByText("a")).toBeTruthy();
});

test("a menu that one user leaves open is closed for the next, and while the pages wait for the PIN", () => {
  const layout = host({ onDependentUnlock: jest.fn() });
  const { rerender } = open(layout);
  const logout = () => screen.queryByTestId("ui-applayout-logout");
  const openMenu = () => fireEvent.press(screen.getByLabelText("Dependents"));
  openMenu();
  // The lock must hide both the open menu and the button that would open it.
  rerender(app(layout, <LockedPage />));
  expect(logout()).toBeNull();
  expect(screen.queryByLabelText("Dependents")).toBeNull();

  rerender(app(layout));
  // getByTestId throws when it finds nothing, so this press also proves that the menu is back once
  // the lock is gone.
  fireEvent.press(screen.getByTestId("ui-applayout-logout"));
  act(() => general$.userProfile.set({ id: "u2" }));
  expect(logout()).toBeNull();
  // Shows that the menu was merely closed for u2 and can still be opened.
  openMenu();
  expect(logout()).toBeTruthy();
});

function LockedPage() {
  useLockedShell();
  return null;
}

const onMount = jest.fn();

function Page() {
  // The empty list runs onMount once per mount, so a second call would mean that the page was torn
  // down and lost its state.
  useEffect(onMount, []);
  return <Typography>page</Typography>;
}

test.each([390, 1400])("a page %i wide goes on when the user signs in", (width) => {
  openAt(width);
  // Both widths share one mock, so the calls of the first run have to be forgotten.
  onMount.mockClear();
  general$.userProfile.delete();
  open(host(), <Page />);
  expect(within(screen.getByTestId("ui-applayout-container")).getByText("page")).toBeTruthy();
  act(() => general$.userProfile.set({ id: "u1" }));
  // This container stands only while nobody is signed in. Its absence shows that the frame did
  // switch, while the single mount shows that the page lived through it.
  expect(screen.queryByTestId("ui-applayout-container")).toBeNull();
  expect(onMount).toHaveBeenCalledTimes(1);
});

test("a message leaves soon after its page, one of the new page stays", () => {
  const hide = jest.spyOn(Toast, "hide").mockImplementation();
  // Writes straight to the record of the message on show, so no toast has to be drawn.
  const say = (text1: string) => act(() => shownToast$.message.set({ type: "success", text1 }));
  const { rerender } = open(host());

  say("Saved");
  // "Saved" was on show before the path changed, so it must be hidden within the next 3 seconds.
  rerender(app(host({ pathname: "/invoices" })));
  act(() => jest.advanceTimersByTime(3_000));
  expect(hide).toHaveBeenCalledTimes(1);

  rerender(app(host({ pathname: "/records" })));
  // This message comes after the change of path and belongs to the new page, so the count of hide
  // calls stays at 1.
  say("Wrong PIN");
  act(() => jest.advanceTimersByTime(3_000));
  expect(hide).toHaveBeenCalledTimes(1);
});
