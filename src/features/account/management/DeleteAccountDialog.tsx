/*
 * Offers the reasons as a list of switches of which at most one is on, and a text field when the
 * user wants to use their own words. It holds no state: the choice and the text come in as props
 * and go back through callbacks, so they outlast the dialog. The two buttons at the bottom lead on
 * with the deletion or close the dialog.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { space } from "#/components/foundation/spacing";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { Typography } from "#/components/foundation/Typography";
import { Switch } from "#/components/inputs/Switch";
import { Modal } from "#/components/overlays/Modal";
import { DELETION_REASONS, type DeletionReason, OWN_WORDS } from "./deletionReasons";

interface DeleteAccountDialogProps {
  show: boolean;
  setShow: (show: boolean) => void;
  reason?: DeletionReason;
  /**
   * Called with undefined when the chosen reason is switched off again.
   */
  onReason: (reason?: DeletionReason) => void;
  /**
   * Kept by the parent even while another reason is chosen, so the text is back when the user
   * returns to their own words.
   */
  ownWords: string;
  onOwnWords: (text: string) => void;
  /** The user still wants to leave. */
  onDelete: () => void;
}

/** Asks why the user is leaving. */
export function DeleteAccountDialog({
  show,
  setShow,
  reason,
  onReason,
  ownWords,
  onOwnWords,
  onDelete,
}: DeleteAccountDialogProps) {
  const { t } = useTranslation();
  // Each switch compares its code with the one `reason`, so choosing "reason2" while "reason1" is
  // on turns the first off without further code. The button row is used with its roles turned
  // round: the cancel side continues with the deletion and has no handler until a reason is
  // chosen, and the save side means staying. Own words may be left empty, since only the reason is
  // required.
  return (
    <Modal
      show={show}
      setShow={setShow}
      size="sm"
      title={t("feature_user.patient_management.delete.title")}
      bodyStyle={styles.body}
    >
      <View style={styles.words}>
        <Typography size="lg" family="SEMIBOLD">
          {t("feature_user.patient_management.delete.form.title")}
        </Typography>
        <Typography size="sm">{t("feature_user.patient_management.delete.form.subtitle")}</Typography>
      </View>
      {DELETION_REASONS.map(({ code, text }, index) => (
        <Switch
          key={code}
          id={`featureuser-patientmanagement-delete-${index + 1}`}
          label={t(text)}
          checked={code === reason}
          onChange={(isChosen) => onReason(isChosen ? code : undefined)}
        />
      ))}
      {reason === OWN_WORDS && (
        <TextAreaInput
          id="featureuser-patientmanagement-delete-others"
          name="others"
          placeholder={t("feature_user.patient_management.delete.others_input")}
          value={ownWords}
          onChange={onOwnWords}
        />
      )}
      <CancelSaveDelete
        id="featureuser-patientmanagement-delete-cancelsavedelete"
        cancelTitle={t("feature_user.patient_management.delete.title")}
        cancelColor="error"
        onCancel={reason && onDelete}
        saveTitle={t("feature_user.patient_management.delete.dont_leave")}
        onSave={() => setShow(false)}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({ body: { gap: space.lg }, words: { gap: space.sm } });
