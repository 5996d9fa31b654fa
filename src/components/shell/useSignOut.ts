import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { useClient } from "#/core/ClientProvider";
import { waitingFor } from "#/core/storedWrites";
import { general$, signedInUser } from "#/core/stores";

/** Signs out in any case: a failure keeps nobody in the signed-in pages. */
export function useSignOut() {
  const { t } = useTranslation();
  const { signOut } = useClient();

  /** Whoever leaves believes that all is done. */
  async function tellWhatWaits(userId: string | undefined) {
    const waiting = userId ? await waitingFor(userId) : [];
    if (waiting.length) Toast.show({ type: "info", text1: t("sign_out_waiting") });
  }

  return () => {
    tellWhatWaits(signedInUser()).catch((error) => console.warn("Waiting writes not read:", error));
    signOut().catch((error) => console.error("Sign out error:", error));
    general$.userProfile.delete();
  };
}
