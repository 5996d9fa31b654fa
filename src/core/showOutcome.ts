import Toast from "react-native-toast-message";
import { i18n } from "#/i18n/i18n";
import { UnansweredError } from "./answers";
import { isOnline } from "./network";
import { contact$ } from "./serverNews";
import { general$ } from "./stores";
import { isWaiting } from "./waitingAnswer";

/** The user is being told so, which explains all failures of that moment. */
const hasSessionEnded = () => Boolean(general$.hasExpired.get() || general$.error.get());

/** Tells that a write waits, if it does. */
export function showWaiting(answer: unknown) {
  if (!isWaiting(answer)) return;
  Toast.show({ type: "info", text1: i18n.t(hasSessionEnded() ? "write_waits_for_sign_in" : "write_waits") });
}

/** Tells that a write is done, unless it waits. */
export function showDone(answer: unknown, text1: string) {
  if (isWaiting(answer)) showWaiting(answer);
  else Toast.show({ type: "success", text1 });
}

/**
 * Tells why something failed: with the missing connection, or else this text. Of a write whose answer never came
 * nobody knows whether it has failed.
 */
export function showFailure(text: string, error?: unknown) {
  const reason = isOnline() && !contact$.isLost.get() ? text : i18n.t("no_connection");
  Toast.show({ type: "error", text1: error instanceof UnansweredError ? i18n.t("no_answer") : reason });
}

/** The same within a session, whose end explains it where it has one. */
export function showFailed(text: string, error?: unknown) {
  if (!hasSessionEnded()) showFailure(text, error);
}
