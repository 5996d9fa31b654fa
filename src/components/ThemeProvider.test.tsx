/*
 * Renders the provider inside a client context of its own and reads the navigation theme back as
 * one string, the mode followed by the text colour. The mode comes from the user setting in
 * `general$`, the colours from the tenant passed as a prop, so the test can change either by
 * itself and read the string again.
 */
import { act, render, screen } from "@testing-library/react-native";
import { useTheme } from "expo-router";
import { type PropsWithChildren, useContext } from "react";
import { Text } from "react-native";
import { ClientContext } from "#/core/ClientProvider";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { builtInTenant, type TenantSettings } from "#/core/tenant";
import { ThemeProvider } from "./ThemeProvider";

const tenant = builtInTenant("patient");

/**
 * Keeps the outer context's other values; reading the setting with `useValue` draws the tree again
 * when it changes.
 */
function Client({ tenant, children }: PropsWithChildren<{ tenant: TenantSettings }>) {
  const outside = useContext(ClientContext);
  const theme = useValue(general$.userSettings.theme);
  return <ClientContext value={{ ...outside, theme, env: { tenant } }}>{children}</ClientContext>;
}

function Probe() {
  const { dark, colors } = useTheme();
  return <Text testID="probe">{`${dark ? "dark" : "light"} ${String(colors.text)}`}</Text>;
}

const shown = () => screen.getByTestId("probe").props.children;

const page = (tenant: TenantSettings) => (
  <Client tenant={tenant}>
    <ThemeProvider>
      <Probe />
    </ThemeProvider>
  </Client>
);

test("follows the user's theme setting and a tenant announced later", () => {
  const { white, black } = tenant.theme.lightColors;
  render(page(tenant));
  expect(shown()).toBe(`light ${black}`);

  act(() => general$.userSettings.theme.set("dark"));
  expect(shown()).toBe(`dark ${white}`);
  act(() => general$.userSettings.theme.delete());
  expect(shown()).toBe(`light ${black}`);

  // Light mode takes its text colour from `black`, so changing that one colour shows whether the
  // new tenant is followed.
  const lightColors = { ...tenant.theme.lightColors, black: "#123456" };
  screen.rerender(page({ ...tenant, theme: { ...tenant.theme, lightColors } }));
  expect(shown()).toBe("light #123456");
});
