import type { Practitioner } from "fhir/r4";
import { useRef } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { useLatest } from "#/components/foundation/useLatest";

export type SaveDoctor = (doctor: Practitioner) => unknown;

/**
 * Saves what the sections of a profile change, one after the other: each save is built on the practitioner that
 * the one before it left, so that none takes another back.
 */
export function useProfileSave(doctor: Practitioner, onSave?: SaveDoctor) {
  const { t } = useTranslation();
  const latest = useLatest({ doctor, onSave });
  const running = useRef<Promise<unknown>>(undefined);

  async function store(changes: Partial<Practitioner>) {
    const { doctor: current, onSave: send } = latest.current;
    if (!send) throw new Error("This profile can't be saved here");
    if ((await send({ ...current, ...changes })) === false) throw new Error("The profile wasn't stored");
  }

  return async (edited: Practitioner) => {
    const changes = changedFields(doctor, edited);
    while (running.current) await running.current;
    const saving = store(changes);
    // The page hands the stored practitioner back with its next draw.
    const afterwards = () => new Promise((resolve) => setTimeout(resolve));
    running.current = saving.then(afterwards, afterwards).then(() => {
      running.current = undefined;
    });
    await saving;
    Toast.show({ type: "success", text1: t("ui.demographics.saved") });
  };
}

const changedFields = (stored: Practitioner, edited: Practitioner): Partial<Practitioner> =>
  Object.fromEntries(
    Object.entries(edited).filter(([field, value]) => value !== stored[field as keyof Practitioner]),
  );
