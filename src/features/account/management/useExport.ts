import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { useClient } from "#/core/ClientProvider";
import { showFailed } from "#/core/showOutcome";
import { shareDownload } from "#/platform/shareDownload";
import { accountService, type ExportChoice } from "#/services/accountService";

export type ExportFormat = ExportChoice["format"];

const MIME_TYPES: Record<ExportFormat, string> = { json: "application/json", pdf: "application/pdf" };

/** Fetches the file of the user's records and hands it over; `onDone` is called once they have it. */
export function useExport(onDone: () => void) {
  const { t, i18n } = useTranslation();
  const { client, get } = useClient();
  const [running, setRunning] = useState<ExportFormat>();

  async function exportRecords(format: ExportFormat, patientIds: string[]) {
    if (!client?.getAccessToken() || running) return;
    setRunning(format);
    try {
      const request = accountService.exportRequest(client)({ format, language: i18n.language, patientIds });
      await shareDownload({ ...request, name: `talvo-export.${format}`, type: MIME_TYPES[format] });
      Toast.show({ type: "success", text1: t("feature_user.patient_management.export.success") });
      onDone();
    } catch (error) {
      console.error("Error exporting data:", error);
      // The download doesn't tell whether the session has ended; any read does.
      await get("auth/me").catch(() => undefined);
      showFailed(t("feature_user.patient_management.export.error"));
    }
    setRunning(undefined);
  }

  return { running, exportRecords };
}
