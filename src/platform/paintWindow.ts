export interface WindowColors {
  isDarkMode: boolean;
  background: string;
}

/** On the device the screens cover the whole window. */
export function paintWindow(_colors: WindowColors): void {}
