import { useClient } from "#/core/ClientProvider";
import type { TenantSettings, ThemeColorKey } from "#/core/tenant";
import { general$ } from "../stores";

type TenantColors = Partial<Record<ThemeColorKey, string>>;

export type TenantConfig = Partial<Omit<TenantSettings, "theme">> & {
  /** The colours to draw with, already resolved for light or dark mode. */
  theme: TenantColors;
  /** Both colour sets as the tenant gives them. */
  fullTheme?: TenantSettings["theme"];
  isDarkMode: boolean;
  getColor: (lightKey: ThemeColorKey, darkKey?: ThemeColorKey) => string;
};

const NO_TENANT: Partial<TenantSettings> = {};

// Every component of a screen asks for the configuration, so one record per tenant and mode serves them all.
const lightConfigs = new WeakMap<Partial<TenantSettings>, TenantConfig>();
const darkConfigs = new WeakMap<Partial<TenantSettings>, TenantConfig>();

/** The tenant's settings and the colours to draw with; its identity changes only with the tenant or the mode. */
export function useConfig(): TenantConfig {
  // The compiler would keep the first answer of the store, which is read anew at each draw.
  "use no memo";
  const { env, theme } = useClient();
  return configFor(env?.tenant ?? general$.tenantSettings.get() ?? NO_TENANT, theme === "dark");
}

function configFor(tenant: Partial<TenantSettings>, isDarkMode: boolean): TenantConfig {
  const configs = isDarkMode ? darkConfigs : lightConfigs;
  const known = configs.get(tenant);
  if (known) return known;

  const theme = resolveColors(tenant.theme?.lightColors ?? {}, isDarkMode);
  const config: TenantConfig = {
    ...tenant,
    theme,
    fullTheme: tenant.theme,
    isDarkMode,
    getColor: (lightKey, darkKey) => theme[isDarkMode && darkKey ? darkKey : lightKey] ?? "",
  };
  configs.set(tenant, config);
  return config;
}

function resolveColors(light: TenantColors, isDarkMode: boolean): TenantColors {
  if (!isDarkMode) return light;
  return { ...light, primary: light.white, background: "#242424", divider: "#555", grey0: light.black };
}
