/*
 * Supplies the parts by which a user handles the patient records they manage: a badge for a closed
 * record, the buttons of a table row and the card for a small window. The handlers travel through
 * ManagedPatientContext, because the card and the cells are drawn by a list that passes them no
 * delete handler. Whether a record is the user's own or closed to them comes from
 * useManagedRecords.
 */
import type { Patient } from "fhir/r4";
import { createContext, useContext } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { TILE_SIDE } from "#/components/foundation/iconSizes";
import { space } from "#/components/foundation/spacing";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { FhirHumanName } from "#/fhir/humanName";
import { useManagedRecords } from "./useManagedRecords";

/**
 * Both are optional, and leaving out `onDelete` is how a screen turns deleting off.
 */
interface PatientActions {
  onDetail?: (patient: Patient) => void;
  /** Of a dependent; nobody deletes their own record here. */
  onDelete?: (patient: Patient) => void;
}

/**
 * Without a provider the empty default applies: no delete button is drawn, and pressing the open
 * button does nothing.
 */
export const ManagedPatientContext = createContext<PatientActions>({});

/** Tells that a dependent's record isn't open to the user, or not yet. */
export function AccessBadge({ patient, style }: { patient: Patient; style?: ViewStyle }) {
  const { t } = useTranslation();
  // A status other than "pending" or "refused" draws nothing, which includes an open record.
  const access = useManagedRecords().closedBy(patient);
  const look = { type: "bulk", id: `${patient.id}-access`, containerStyle: style } as const;
  switch (access) {
    case "pending":
      return <Badge {...look} status="warning" value={t("ui.dependent.access_pending")} />;
    case "refused":
      return <Badge {...look} status="error" value={t("ui.dependent.access_refused")} />;
    default:
      return null;
  }
}

export function PatientButtons({ patient }: { patient: Patient }) {
  const { t } = useTranslation();
  const { onDetail } = useContext(ManagedPatientContext);
  return (
    <View style={styles.buttons}>
      <Button
        id={`${patient.id}-button`}
        aria-label={`${t("icons.export-square")}: ${FhirHumanName.fullName(patient.name)}`}
        type="clear"
        color="secondary"
        icon="export-square"
        onPress={() => onDetail?.(patient)}
      />
      <DeleteButton patient={patient} />
    </View>
  );
}

function DeleteButton({ patient }: { patient: Patient }) {
  const { t } = useTranslation();
  const { onDelete } = useContext(ManagedPatientContext);
  const { isOwn } = useManagedRecords();
  // This follows the hooks, which React needs to run in the same order on each render.
  if (!onDelete || isOwn(patient)) return null;
  return (
    <Button
      id={`${patient.id}-delete`}
      aria-label={`${t("icons.delete")}: ${FhirHumanName.fullName(patient.name)}`}
      type="clear"
      color="warning"
      icon="delete"
      removes={false}
      onPress={() => onDelete(patient)}
    />
  );
}

/** The card of a small window, which offers what the table does. */
export function ManagedPatient({ item, ...card }: ResourceCardProps<Patient>) {
  // A card may come without an item, and then has neither button nor badge.
  return (
    <PatientIdentity {...card} item={item} addon={item && <DeleteButton patient={item} />}>
      {item && <AccessBadge patient={item} style={styles.access} />}
    </PatientIdentity>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row" },
  // Below the name.
  access: { alignSelf: "flex-start", marginLeft: TILE_SIDE + space.md },
});
