import { announcer } from "#/platform/announcer";

/** Tells when more codes have a label in the language in use. */
export const { announce: announceLabels, subscribe: subscribeLabels } = announcer();
