import { act, fireEvent, render, screen, within } from "@testing-library/react-native";
import type { Communication } from "fhir/r4";
import { useEffect } from "react";
import { useWindowDimensions } from "react-native";
import { Typography } from "#/components/foundation/Typography";
import { testConfig } from "#/components/foundation/testConfig";
import { ClientContext, useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import type { TenantSettings } from "#/core/tenant";
import { i18n } from "#/i18n/i18n";
import { AppLayout } from "./AppLayout";
import type { HostLayout } from "./layoutContext";
import { useLockedShell } from "./useLockedShell";
import { useToolbar } from "./useToolbar";

jest.mock("#/core/hooks/useConfig", () => ({ useConfig: jest.fn() }));
jest.mock("react-native/Libraries/Utilities/useWindowDimensions", () => ({
  __esModule: true,
  default: jest.fn(),
}));

const tenant = { type: "patient", title: "Portal", features: ["claims", "records", "unknown"] } as const;

const host = (settings: Partial<HostLayout> = {}): HostLayout => ({
  pathname: "/records",
  features: {
    records: { href: "/records", icon: "health-records", label: "Records" },
    claims: { href: "/reimbursements", icon: "billing", label: "Claims" },
    invoices: { href: "/invoices", icon: "billing", label: "Invoices" },
  },
  navigate: jest.fn(),
  back: jest.fn(),
  checkActive: (href, exact) => !exact && href === "/records",
  checkHome: () => false,
  ...settings,
});

/** Signed in as long as the store holds a user, as in the application. */
function App({ layout, children = null }: { layout: HostLayout; children?: React.ReactNode }) {
  const client = useClient();
  const isAuthenticated = useValue(general$.userProfile) !== undefined;
  return (
    <ClientContext value={{ ...client, isAuthenticated }}>
      <AppLayout {...layout}>{children}</AppLayout>
    </ClientContext>
  );
}

const setWidth = (width: number) =>
  jest.mocked(useWindowDimensions).mockReturnValue({ width, height: 800, scale: 1, fontScale: 1 });

beforeEach(async () => {
  jest.useFakeTimers();
  jest.mocked(useConfig).mockReturnValue({ ...testConfig(), ...tenant, features: [...tenant.features] });
  setWidth(1400);
  general$.set({
    isFirstUse: false,
    toasts: [],
    tenantSettings: tenant as unknown as TenantSettings,
    userProfile: { id: "u1" },
  });
  await i18n.changeLanguage("en");
});

afterEach(() => jest.useRealTimers());

test("the sidebar follows the tenant's order and leaves out what the portal or the user doesn't have", () => {
  render(<App layout={host()} />);
  const names = () => screen.getAllByRole("link").map((link) => link.props.accessibilityLabel);
  expect(names()).toEqual(["Dashboard", "Claims", "Records"]);

  act(() => general$.tenantSettings.type.set("ehr"));
  expect(names()).toEqual(["Dashboard"]);
  act(() => general$.userProfile.extension.set([{ url: "features", valueCode: "records" }]));
  expect(names()).toEqual(["Dashboard", "Records"]);
});

test("on a small window a link of the sidebar opens its page and closes the sidebar", () => {
  setWidth(768);
  general$.userSettings.set({ isSidebarOpen: true });
  const layout = host();
  render(<App layout={layout} />);
  fireEvent.press(screen.getByLabelText("Claims"));
  expect(layout.navigate).toHaveBeenCalledWith("/reimbursements");
  expect(general$.userSettings.isSidebarOpen.get()).toBe(false);
});

function ListPage({ onChange }: { onChange: (codes: string[]) => void }) {
  const rows = useToolbar<{ name: string }>({
    type: "list",
    label: "patients",
    data: [{ name: "Ama" }, { name: "Bih" }],
    filters: [{ label: "Name", options: { a: "A", b: "B" }, value: ["a"], onChange, fn: () => true }],
  });
  return <Typography>{rows?.map(({ name }) => name).join()}</Typography>;
}

test("the search of a small window filters the page until the path changes", () => {
  setWidth(390);
  const onChange = jest.fn();
  const page = <ListPage onChange={onChange} />;
  const { rerender } = render(<App layout={host()}>{page}</App>);
  fireEvent.press(screen.getByLabelText("Search"));
  fireEvent.changeText(screen.getByPlaceholderText("Search..."), "bih");
  expect(screen.getByText(/^1 of 2/)).toBeTruthy();
  fireEvent.press(screen.getByTestId("ui-applayout-header-clearall"));
  expect(onChange).toHaveBeenCalledWith(["a", "b"]);

  fireEvent.press(screen.getByTestId("ui-applayout-header-show-results"));
  expect(screen.queryByPlaceholderText("Search...")).toBeNull();
  expect(screen.getByText("Bih")).toBeTruthy();

  rerender(<App layout={host({ pathname: "/records/1" })}>{page}</App>);
  expect(screen.getByText("Ama,Bih")).toBeTruthy();
});

const news = (id: string): Communication => ({
  resourceType: "Communication",
  status: "completed",
  id,
  payload: [{ contentString: id }],
});

test("the three oldest notifications show when one arrives, not those of before, and for the next user anew", () => {
  const onNotification = jest.fn();
  general$.toasts.set([news("a"), news("b"), news("c")]);
  render(<App layout={host({ onNotification })} />);
  expect(screen.queryByText("a")).toBeNull();

  act(() => general$.toasts.set((toasts = []) => [...toasts, news("d")]));
  expect(["a", "b", "c", "d"].map((id) => Boolean(screen.queryByText(id)))).toEqual([
    true,
    true,
    true,
    false,
  ]);
  fireEvent.press(screen.getByText("b"));
  expect(onNotification).toHaveBeenCalledWith(news("b"));
  act(() => jest.runOnlyPendingTimers());
  expect(screen.queryByText("a")).toBeNull();

  act(() => general$.set((state) => ({ ...state, userProfile: undefined, toasts: [] })));
  act(() => general$.set((state) => ({ ...state, userProfile: { id: "u2" }, toasts: [news("x")] })));
  expect(screen.getByText("x")).toBeTruthy();
});

test("a notification that arrives while the PIN is asked for shows once the pages are open", () => {
  const layout = host();
  const { rerender } = render(
    <App layout={layout}>
      <LockedPage />
    </App>,
  );
  act(() => general$.toasts.set([news("a")]));
  act(() => jest.runOnlyPendingTimers());
  expect(screen.queryByText("a")).toBeNull();
  rerender(<App layout={layout} />);
  expect(screen.getByText("a")).toBeTruthy();
});

test("a menu that one user leaves open is closed for the next, and while the pages wait for the PIN", () => {
  const layout = host({ onDependentUnlock: jest.fn() });
  const { rerender } = render(<App layout={layout} />);
  const logout = () => screen.queryByTestId("ui-applayout-logout");
  const openMenu = () => fireEvent.press(screen.getByLabelText("Dependents"));
  openMenu();
  rerender(
    <App layout={layout}>
      <LockedPage />
    </App>,
  );
  expect(logout()).toBeNull();
  expect(screen.queryByLabelText("Dependents")).toBeNull();

  rerender(<App layout={layout} />);
  fireEvent.press(screen.getByTestId("ui-applayout-logout"));
  act(() => general$.userProfile.set({ id: "u2" }));
  expect(logout()).toBeNull();
  openMenu();
  expect(logout()).toBeTruthy();
});

function LockedPage() {
  useLockedShell();
  return null;
}

const onMount = jest.fn();

function Page() {
  useEffect(onMount, []);
  return <Typography>page</Typography>;
}

test.each([390, 1400])("a page %i wide goes on when the user signs in", (width) => {
  setWidth(width);
  onMount.mockClear();
  general$.userProfile.delete();
  render(
    <App layout={host()}>
      <Page />
    </App>,
  );
  expect(within(screen.getByTestId("ui-applayout-container")).getByText("page")).toBeTruthy();
  act(() => general$.userProfile.set({ id: "u1" }));
  expect(screen.queryByTestId("ui-applayout-container")).toBeNull();
  expect(onMount).toHaveBeenCalledTimes(1);
});
