/*
 * Shows the patient's whole profile under the account title and adds a button that leads to the
 * sharing page. What useOwnPin returns passes through PatientProfile to its security section, and
 * the button is drawn just after that section.
 */
import { useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { PatientProfile } from "./PatientProfile";
import { useOwnPin } from "./security/useOwnPin";

export function AccountPage() {
  const { t } = useTranslation();
  useAppTitle(t("app_patient.account.title"));
  const router = useRouter();
  return (
    <PatientProfile {...useOwnPin()}>
      <Button
        id="patient-account-sharing"
        type="outline"
        title={t("record_sharing.patient.link")}
        icon="arrow-right"
        iconRight
        onPress={() => router.push("/account/sharing")}
      />
    </PatientProfile>
  );
}
