import type { TextInputProps } from "react-native";

type Keyboard = Pick<TextInputProps, "keyboardType" | "inputMode">;

/** In a browser the number pads of some phones have no minus, so it takes the whole keyboard. */
export const SIGNED_NUMBERS: Keyboard = { inputMode: "text" };
