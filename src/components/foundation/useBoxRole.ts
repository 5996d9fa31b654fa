import type { Ref } from "react";
import type { PressableProps, View } from "react-native";

export type BoxRole = Pick<PressableProps, "role" | "aria-labelledby"> & { id?: string; ref?: Ref<View> };

/** What a box that takes presses is to a screen reader, which on a device finds the controls inside it as well. */
export const useBoxRole = (_id?: string): BoxRole => ({ role: "button" });
