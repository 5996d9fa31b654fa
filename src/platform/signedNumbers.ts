import type { TextInputProps } from "react-native";

type Keyboard = Pick<TextInputProps, "keyboardType" | "inputMode">;

/** The number pad of a device has a minus only where it is asked for. */
export const SIGNED_NUMBERS: Keyboard = { keyboardType: "numeric" };
