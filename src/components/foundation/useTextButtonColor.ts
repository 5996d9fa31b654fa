import { useConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";

/** The secondary colour, which on a dark page is too dark for a text without a background. */
export const useTextButtonColor = (): ThemeColorKey => (useConfig().isDarkMode ? "white" : "secondary");
