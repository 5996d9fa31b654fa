/*
 * Passes the edited record to the caller's onSave and shows a toast once that succeeded.
 */
import type { Practitioner } from "fhir/r4";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { succeeds } from "#/components/foundation/succeeds";
import { type SaveRecord, useRecordSaves } from "#/components/foundation/useRecordSaves";

export type SaveDoctor = (doctor: Practitioner) => unknown;

/** Saves what the sections of a profile change. */
export function useProfileSave(doctor: Practitioner, onSave?: SaveDoctor): SaveRecord<Practitioner> {
  const { t } = useTranslation();
  return useRecordSaves(doctor, async (edited) => {
    // Without onSave nothing is stored, so the sections are told false and no toast appears.
    const isSaved = !!onSave && (await succeeds(() => onSave(edited)));
    if (isSaved) Toast.show({ type: "success", text1: t("ui.demographics.saved") });
    return isSaved;
  });
}
