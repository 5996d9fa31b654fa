import { DefaultTheme, ThemeProvider as NavigationTheme } from "expo-router";
import { type PropsWithChildren, useEffect } from "react";
import { useConfig } from "#/core/hooks/useConfig";
import { paintWindow } from "#/platform/paintWindow";

/**
 * Hands the tenant's colours and the user's light or dark mode to what lies around and behind the screens.
 * The kit's own components take them from `useConfig`, at the same moment.
 */
export function ThemeProvider({ children }: PropsWithChildren) {
  const { getColor, isDarkMode } = useConfig();
  const background = getColor("background");

  useEffect(() => paintWindow({ isDarkMode, background }), [isDarkMode, background]);

  return (
    <NavigationTheme
      value={{
        ...DefaultTheme,
        dark: isDarkMode,
        colors: {
          primary: getColor("primary"),
          background,
          card: getColor("white", "black"),
          text: getColor("black", "white"),
          border: getColor("divider"),
          notification: getColor("error"),
        },
      }}
    >
      {children}
    </NavigationTheme>
  );
}
