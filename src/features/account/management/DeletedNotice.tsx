/*
 * Tells the user that the account is gone and signs them out as soon as they respond. Both the
 * button and the modal's own closing call the same `signOut`, so neither way leaves the user in
 * the application with a deleted account.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Modal } from "#/components/overlays/Modal";
import { useSignOut } from "#/components/shell/useSignOut";

/** However it is closed, the session of the deleted account ends. */
export function DeletedNotice({ show }: { show: boolean }) {
  const { t } = useTranslation();
  // Takes the place of a `setShow`: this component has no means of hiding itself, and `show` stays
  // with the parent.
  const signOut = useSignOut();
  return (
    <Modal
      show={show}
      setShow={signOut}
      size="sm"
      direction="center"
      title={t("feature_user.patient_management.delete.deleted.title")}
      bodyStyle={styles.body}
    >
      <Typography align="center">{t("feature_user.patient_management.delete.deleted.subtitle")}</Typography>
      <Button
        id="featureuser-patientmanagement-delete-deleted-gotit"
        type="outline"
        title={t("feature_user.patient_management.delete.deleted.got_it")}
        onPress={signOut}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({ body: { gap: space.xl } });
