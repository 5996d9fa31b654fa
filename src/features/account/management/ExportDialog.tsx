/*
 * Lets the user pick records and a format, and starts the export through `useExport`, which closes
 * the dialog once the file has been handed over. The records come from the signed-in user's
 * profile, while their names come from a separate query. The selection is stored as the records
 * that were taken out, and what is chosen is worked out from it on each render. After a failure
 * the dialog and the selection stay as they were.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { ActionRow } from "#/components/foundation/ActionRow";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Switch } from "#/components/inputs/Switch";
import { Modal } from "#/components/overlays/Modal";
import { useQuery } from "#/core/hooks/useQuery";
import { general$ } from "#/core/stores";
import { FhirHumanName } from "#/fhir/humanName";
import { closedDependentIds, patientDependents } from "#/fhir/profileExtensions";
import { recordsService } from "#/services/recordsService";
import { type ExportFormat, useExport } from "./useExport";

interface ExportDialogProps {
  show: boolean;
  setShow: (show: boolean) => void;
}

/**
 * Leaves out dependents the profile lists as closed. Without a profile the extension is undefined
 * and is passed on as such.
 */
function openRecords() {
  const { extension } = general$.userProfile.get() ?? {};
  const closed = closedDependentIds(extension);
  return patientDependents(extension).filter(({ patientId }) => !closed.includes(patientId));
}

/** Lets the user take along the records they look after, as a file. */
export function ExportDialog({ show, setShow }: ExportDialogProps) {
  const { t } = useTranslation();
  // The function is handed over uncalled, so the profile is read once, on mounting. The list then
  // stays the same for as long as the component is mounted, even if the profile changes.
  const [records] = useState(openRecords);
  // Ids the user has switched off. It starts empty, so everything is chosen at first.
  const [left, setLeft] = useState<readonly string[]>([]);
  const patients = useQuery((fhirSync) => recordsService.getRecords(fhirSync)());
  const { running, exportRecords } = useExport(() => setShow(false));

  const chosen = records.map(({ patientId }) => patientId).filter((id) => !left.includes(id));
  // Also true with no records at all (0 of 0), which keeps the export buttons enabled in that
  // case.
  const isEveryChosen = chosen.length === records.length;
  // With three records and three ids in `left`, nothing is chosen and both export buttons are
  // disabled.
  const isNoneChosen = !isEveryChosen && chosen.length === 0;

  // Until the query has answered, or when a patient has no name, the label falls back to the word
  // for a dependent and the position, such as 2 for the third entry of the list.
  const nameOf = (patientId: string, position: number) => {
    const patient = patients.data?.find(({ id }) => id === patientId);
    return (
      FhirHumanName.fullName(patient?.name) ||
      `${t("feature_user.patient_management.export.dependent")} ${position}`
    );
  };

  // A full selection is sent as an empty list, not as all the ids. An empty list therefore never
  // stands for "nothing chosen", which the disabled buttons rule out. With three records and one
  // taken out, the two remaining ids are sent.
  const start = (format: ExportFormat) => exportRecords(format, isEveryChosen ? [] : chosen);

  // The list appears only when there is more than one record to choose from; a single one is
  // exported without asking. The toggle takes everything out if all are chosen, and otherwise
  // brings everything back, even from a partial selection. While one format is running, the button
  // of the other is disabled.
  return (
    <Modal
      show={show}
      setShow={setShow}
      size="sm"
      icon="folder-favorite"
      title={t("feature_user.patient_management.export.title")}
      bodyStyle={styles.body}
    >
      <Typography>{t("feature_user.patient_management.export.description")}</Typography>
      {records.length > 1 && (
        <View style={styles.records}>
          <View style={styles.row}>
            <Typography family="SEMIBOLD" style={styles.growing}>
              {t("feature_user.patient_management.export.select_records")}
            </Typography>
            <Button
              id="featureuser-patientmanagement-export-toggle-all"
              type="clear"
              size="sm"
              color="secondary"
              title={t(
                isEveryChosen
                  ? "feature_user.patient_management.export.deselect_all"
                  : "feature_user.patient_management.export.select_all",
              )}
              onPress={() => setLeft(isEveryChosen ? chosen : [])}
              buttonStyle={styles.flush}
            />
          </View>
          {records.map(({ patientId, self }, position) => {
            // The user's own record is labelled as theirs without waiting for the query.
            const name = self
              ? t("feature_user.patient_management.export.yourself")
              : nameOf(patientId, position);
            return (
              <View key={patientId} style={styles.row}>
                <Typography style={styles.growing}>{name}</Typography>
                <Switch
                  id={`featureuser-patientmanagement-export-select-${position}`}
                  aria-label={name}
                  checked={!left.includes(patientId)}
                  onChange={(isWanted) =>
                    setLeft(isWanted ? left.filter((id) => id !== patientId) : [...left, patientId])
                  }
                />
              </View>
            );
          })}
        </View>
      )}
      <ActionRow>
        <Button
          id="featureuser-patientmanagement-export-json"
          type="outline"
          icon="download"
          title={t("feature_user.patient_management.export.format_json")}
          disabled={isNoneChosen || running === "pdf"}
          loading={running === "json"}
          onPress={() => start("json")}
          containerStyle={styles.button}
        />
        <Button
          id="featureuser-patientmanagement-export-pdf"
          icon="download"
          title={t("feature_user.patient_management.export.format_pdf")}
          disabled={isNoneChosen || running === "json"}
          loading={running === "pdf"}
          onPress={() => start("pdf")}
          containerStyle={styles.button}
        />
      </ActionRow>
    </Modal>
  );
}

const styles = StyleSheet.create({
  body: { gap: space.xl },
  records: { gap: space.md },
  row: { flexDirection: "row", alignItems: "center", gap: space.md },
  growing: { flex: 1 },
  /** In line with the switches below it. */
  flush: { paddingHorizontal: 0 },
  button: { flexGrow: 1 },
});
