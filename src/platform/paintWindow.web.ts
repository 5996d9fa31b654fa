import type { WindowColors } from "./paintWindow";

/** The page behind the application, and with it the browser's own scroll bars and fields. */
export function paintWindow({ isDarkMode, background }: WindowColors): void {
  document.documentElement.style.colorScheme = isDarkMode ? "dark" : "light";
  if (background) document.body.style.backgroundColor = background;
}
