import { useColorScheme } from "react-native";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { TENANT } from "#/core/tenant";

const BUILT_IN = TENANT.patient.theme.lightColors;
const DARK_GROUND = "#242424";

/** Ground and ink of the full-screen views, which also show before any tenant or theme is known. */
export function useStartColors() {
  const { getColor, isDarkMode } = useConfig();
  const deviceScheme = useColorScheme();
  const { theme } = useClient();
  const isDark = theme ? isDarkMode : deviceScheme === "dark";

  return {
    ground: isDark ? DARK_GROUND : getColor("primary") || BUILT_IN.primary,
    ink: getColor("white") || BUILT_IN.white,
    accent: getColor("secondary") || BUILT_IN.secondary,
    /** On a sheet of the ink's colour. */
    onInk: isDark ? getColor("black") || BUILT_IN.black : getColor("primary") || BUILT_IN.primary,
  };
}
