import { announcer } from "#/platform/announcer";

/** The user turns to another tab. What is said from then on isn't meant for a field that is out of sight. */
export const pageTurn = announcer();
