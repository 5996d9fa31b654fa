import type { Practitioner } from "fhir/r4";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { succeeds } from "#/components/foundation/succeeds";
import { useRecordSaves } from "#/components/foundation/useRecordSaves";

export type SaveDoctor = (doctor: Practitioner) => unknown;

/** Saves what the sections of a profile change, each of which knows only the practitioner that it was drawn with. */
export function useProfileSave(doctor: Practitioner, onSave?: SaveDoctor) {
  const { t } = useTranslation();
  const save = useRecordSaves(doctor, async (edited) => !!onSave && succeeds(() => onSave(edited)));

  return async (edited: Practitioner) => {
    const isSaved = await save((current) => ({ ...current, ...changedFields(doctor, edited) }));
    if (isSaved) Toast.show({ type: "success", text1: t("ui.demographics.saved") });
    return isSaved;
  };
}

const changedFields = (stored: Practitioner, edited: Practitioner): Partial<Practitioner> =>
  Object.fromEntries(
    Object.entries(edited).filter(([field, value]) => value !== stored[field as keyof Practitioner]),
  );
