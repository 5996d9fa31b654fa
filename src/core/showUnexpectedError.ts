import Toast from "react-native-toast-message";
import { i18n } from "#/i18n/i18n";

export function showUnexpectedError() {
  Toast.show({ type: "error", text1: i18n.t("unexpected_error") });
}
