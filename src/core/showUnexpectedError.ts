import Toast from "react-native-toast-message";
import { i18n } from "#/i18n/i18n";
import { isOnline } from "./network";

/** Tells of a failure; without a connection that is its cause. */
export function showUnexpectedError() {
  Toast.show({ type: "error", text1: i18n.t(isOnline() ? "unexpected_error" : "no_connection") });
}
