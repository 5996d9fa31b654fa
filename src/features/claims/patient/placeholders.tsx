/*
 * Holds simple screens for claims: two lists built on a shared layout, which draws a name and one
 * pressable line, and two dialogs built on Modal. They read no data and keep no state, so what
 * they show and where a press leads come from their props and from fixed or translated texts.
 */
import { useTranslation } from "react-i18next";
import { Pressable, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Form } from "#/components/foundation/Form";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Modal } from "#/components/overlays/Modal";

/** Screens that hold the names and places of ones to come. No page shows them. */
const ListToCome = ({ name, detail, onDetail }: { name: string; detail: string; onDetail: () => void }) => (
  <View style={styles.page}>
    <Typography>{name}</Typography>
    <Pressable role="button" onPress={onDetail}>
      <Typography>{detail}</Typography>
    </Pressable>
  </View>
);

/**
 * The callback takes no argument, because there is no claim behind the line to name; the caller
 * alone decides where the press leads.
 */
export const PatientClaimList = ({ onPatientClaimDetail }: { onPatientClaimDetail: () => void }) => (
  <ListToCome name="PatientClaimList" detail="PatientClaimDetail" onDetail={onPatientClaimDetail} />
);

/**
 * Differs from the list above only in its texts and its callback, and leaves the layout to
 * ListToCome.
 */
export const PatientClaimRequestList = ({
  onPatientClaimRequestDetail,
}: {
  onPatientClaimRequestDetail: () => void;
}) => (
  <ListToCome
    name="PatientClaimRequestList"
    detail="PatientClaimRequestDetail"
    onDetail={onPatientClaimRequestDetail}
  />
);

/**
 * show is fixed at false, so the dialog stays hidden and its setter has nothing to change.
 */
export const PatientClaimRequestAdd = () => <Modal show={false} setShow={() => undefined} />;

interface PatientReimbursementAddProps {
  show: boolean;
  setShow: (show: boolean) => void;
}

/**
 * The caller owns the visibility: show and setShow go straight to Modal, and no copy is kept here
 * that could fall out of step.
 */
export function PatientReimbursementAdd({ show, setShow }: PatientReimbursementAddProps) {
  const { t } = useTranslation();
  return (
    <Modal
      show={show}
      setShow={setShow}
      title={t("feature_claim.patient_reimbursement_add.title")}
      subtitle={t("feature_claim.patient_reimbursement_add.subtitle")}
    >
      <Form id="claim-patientreimbursementadd-form">
        <View style={styles.buttons}>
          <Button
            id="claim-patientreimbursementadd-cancel"
            type="outline"
            color="warning"
            title={t("feature_claim.patient_reimbursement_add.cancel")}
          />
          <Button
            id="claim-patientreimbursementadd-save"
            type="outline"
            color="secondary"
            title={t("feature_claim.patient_reimbursement_add.save")}
          />
        </View>
      </Form>
    </Modal>
  );
}

/**
 * The row of buttons may wrap on a narrow screen, and the gap then also parts the lines.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  buttons: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: space.md },
});
