/*
 * Builds a fixed light or dark theme, with a colour lookup over it, for tests that draw
 * components.
 */
import type { TenantConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";

const LIGHT: Partial<Record<ThemeColorKey, string>> = {
  background: "#fff",
  black: "#111",
  disabled: "#ccc",
  divider: "#ccc",
  error: "#e00",
  grey0: "#FAFAF9",
  primary: "#585572",
  secondary: "#006D5B",
  white: "#fff",
};

/** What `useConfig` gives component tests in place of a running client. */
export function testConfig(isDarkMode = false): TenantConfig {
  const theme = isDarkMode ? { ...LIGHT, primary: "#fff", background: "#242424", divider: "#555" } : LIGHT;
  return {
    theme,
    isDarkMode,
    // The dark key counts only in dark mode: `getColor("grey0", "background")` gives #FAFAF9 in
    // light mode and #242424 in dark mode.
    getColor: (lightKey, darkKey) => theme[isDarkMode && darkKey ? darkKey : lightKey] ?? "",
  };
}
