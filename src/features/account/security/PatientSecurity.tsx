/*
 * Shows whether a PIN is set and lets the user turn it on or off. Turning it on opens the dialog
 * that asks for the new PIN, and turning it off calls `onDisablePin` at once. The requests belong
 * to the handlers from the props, so the same card serves callers that send them in different
 * ways.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Section } from "#/components/foundation/Section";
import { useRunning } from "#/components/foundation/useRunning";
import { usePinSet } from "#/features/lock/usePinSet";
import { SettingCard } from "../SettingCard";
import { SettingSwitch } from "../SettingSwitch";
import { UserSecurityAdd } from "./UserSecurityAdd";
import type { PinHandlers } from "./useOwnPin";

interface PatientSecurityProps extends PinHandlers {
  bordered?: boolean;
}

/** Whether the application asks for a PIN. The switch says what the server holds, not what was pressed. */
export function PatientSecurity({ onUpdatePin, onDisablePin, bordered = false }: PatientSecurityProps) {
  const { t } = useTranslation();
  // Opening the dialog doesn't move the switch, so cancelling leaves nothing to undo.
  const [isAdding, setIsAdding] = useState(false);
  // Covers the removal only; saving a new PIN is awaited inside the dialog.
  const { isRunning, run } = useRunning();
  // Both the switch and its label follow this value. If a removal fails and the PIN remains, the
  // switch stays on.
  const isPinSet = usePinSet();

  return (
    <Section
      size="sm"
      borderless={!bordered}
      id="user-patientsecurity-section"
      titleText={t("feature_user.patient_security.title")}
      subtitleText={t("feature_user.patient_security.subtitle")}
    >
      <SettingCard
        id="featureuser-patientsecurity-content"
        title={t("feature_user.patient_security.secure_pin.title")}
        text={t("feature_user.patient_security.secure_pin.subtitle")}
        control={
          <SettingSwitch
            id="user-patientsecurity-securepin"
            aria-label={t("feature_user.patient_security.secure_pin.title")}
            label={t(
              isPinSet ? "feature_user.patient_security.enabled" : "feature_user.patient_security.disabled",
            )}
            checked={isPinSet}
            loading={isRunning}
            onChange={(wanted) => (wanted ? setIsAdding(true) : run(onDisablePin))}
          />
        }
      />
      <UserSecurityAdd show={isAdding} setShow={setIsAdding} onSave={onUpdatePin} />
    </Section>
  );
}
