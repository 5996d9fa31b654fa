/** The page shows it from its first moment, so it is here already. */
export const APP_ICON = { uri: "/logo.svg" };
