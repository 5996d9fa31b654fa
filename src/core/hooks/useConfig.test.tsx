/*
 * Renders the configuration hook under a client context made to order and checks colours,
 * precedence and identity. A tenant can reach the hook in two ways, announced through the context
 * or stored in `general$`, and the helper sets only the first. Tests of the second write to the
 * store themselves, before they render.
 */
import { renderHook } from "@testing-library/react-native";
import { type PropsWithChildren, useContext } from "react";
import { ClientContext } from "#/core/ClientProvider";
import { TENANT, type TenantSettings, type ThemeColorKey } from "#/core/tenant";
import { general$, type ThemeMode } from "../stores";
import { useConfig } from "./useConfig";

const tenant = { ...TENANT.patient, title: "Announced" } as TenantSettings;

const configIn = (theme: ThemeMode, announced?: TenantSettings) =>
  renderHook(() => useConfig(), {
    wrapper: function Provider({ children }: PropsWithChildren) {
      const outside = useContext(ClientContext);
      // With no tenant announced `env` is undefined, and the hook turns to the stored one.
      const env = announced && { tenant: announced };
      return <ClientContext.Provider value={{ ...outside, theme, env }}>{children}</ClientContext.Provider>;
    },
  }).result.current;

// The store outlives a render, and a tenant left in it would spoil the checks that expect none.
afterEach(() => general$.tenantSettings.delete());

// A missing dark key means that the light key is looked up among the dark colours: "primary" goes
// from #585572 to #fff, the tenant's own white, while "white" is #fff in both modes.
test.each<[ThemeColorKey, ThemeColorKey | undefined, string, string]>([
  ["white", "black", "#fff", "#111"],
  ["grey0", "background", "#FAFAF9", "#242424"],
  ["primary", undefined, "#585572", "#fff"],
  ["white", undefined, "#fff", "#fff"],
  ["divider", undefined, "#ccc", "#555"],
])("%s (dark: %s) is %s in light mode and %s in dark mode", (light, dark, inLight, inDark) => {
  expect(configIn("light", tenant).getColor(light, dark)).toBe(inLight);
  expect(configIn("dark", tenant).getColor(light, dark)).toBe(inDark);
});

test("the announced tenant wins over the stored one, and that over none", () => {
  expect(configIn("light")).toMatchObject({ theme: {} });
  expect(configIn("dark").getColor("primary")).toBe("");
  general$.tenantSettings.set({ ...tenant, title: "Stored" });
  expect(configIn("light").title).toBe("Stored");
  expect(configIn("light", tenant).title).toBe("Announced");
});

test("all components share one configuration", () => {
  // Two separate renders get the very same object, because the configuration is cached by tenant
  // object and mode. An equal copy of `tenant` would get another one.
  expect(configIn("light", tenant)).toBe(configIn("light", tenant));
});
