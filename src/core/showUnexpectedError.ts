import { i18n } from "#/i18n/i18n";
import { showFailed } from "./showOutcome";

/** Tells of a failure that nothing more is known about. */
export const showUnexpectedError = (error?: unknown) => showFailed(i18n.t("unexpected_error"), error);
