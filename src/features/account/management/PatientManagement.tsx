/*
 * Shows two cards, one for exporting the user's records and one for deleting the account, and
 * holds the state that opens their dialogs. Both dialogs are rendered all the time and told by
 * props whether to appear, so what the user selected in them survives closing and reopening. They
 * report back through the setters passed to them.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { SettingCard } from "../SettingCard";
import { AccountDeletion, type DeletionStep } from "./AccountDeletion";
import { ExportDialog } from "./ExportDialog";

/** Taking one's data along, and leaving. */
export function PatientManagement() {
  const { t } = useTranslation();
  const [isExporting, setIsExporting] = useState(false);
  // Undefined while no deletion dialog is open. It is a step and not a boolean because
  // `AccountDeletion` moves through several dialogs by setting it.
  const [deletion, setDeletion] = useState<DeletionStep>();

  // The delete button only opens the sequence at "reason"; nothing is requested from the server
  // until the user goes on from there. Starting at a later step would skip the request that sends
  // the code.
  return (
    <Section
      borderless
      size="sm"
      id="user-patientmanagement-section"
      titleText={t("feature_user.patient_management.title")}
      subtitleText={t("feature_user.patient_management.subtitle")}
      bodyStyle={styles.cards}
    >
      <SettingCard
        id="featureuser-patientmanagement-export"
        title={t("feature_user.patient_management.export.title")}
        text={t("feature_user.patient_management.export.subtitle")}
        control={
          <Button
            id="user-patientmanagement-export"
            type="outline"
            color="secondary"
            title={t("feature_user.patient_management.export.button")}
            onPress={() => setIsExporting(true)}
            containerStyle={styles.button}
          />
        }
      />
      <SettingCard
        id="featureuser-patientmanagement-delete"
        title={t("feature_user.patient_management.delete.title")}
        text={t("feature_user.patient_management.delete.subtitle")}
        control={
          <Button
            id="user-patientmanagement-delete"
            type="outline"
            color="warning"
            title={t("feature_user.patient_management.delete.button")}
            onPress={() => setDeletion("reason")}
            containerStyle={styles.button}
          />
        }
      />
      <ExportDialog show={isExporting} setShow={setIsExporting} />
      <AccountDeletion step={deletion} setStep={setDeletion} />
    </Section>
  );
}

const styles = StyleSheet.create({
  cards: { gap: space.md },
  /** As wide as the longer of the two in most languages. */
  button: { minWidth: 120 },
});
