import type { ViewProps } from "react-native";

/** Takes what lies under a layer out of reach for pointer, keyboard and screen readers. */
export const inertProps = (isInert: boolean): ViewProps => ({ inert: isInert }) as ViewProps;
