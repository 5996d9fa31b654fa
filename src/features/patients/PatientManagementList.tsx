/*
 * Draws one list for two audiences, told apart by the configured type: a facility sees its
 * patients, and a patient sees the records they manage. Records pass through the filters and the
 * search, either in useListPage or, in server mode, as props handed on to ListWrapper, and `row`
 * turns each into table cells. Deleting exists for patients alone and takes two steps: a delete
 * button reaches `askToDelete` through the context, and the caller's `onDelete` runs when the
 * dialog is confirmed.
 */
import type { Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { addressesOf } from "#/components/cards/recordTexts";
import { Container } from "#/components/foundation/Container";
import { type ListBodyProps, ListWrapper } from "#/components/lists/ListWrapper";
import { CancelConfirmation } from "#/components/overlays/CancelConfirmation";
import { Patient as PatientCard } from "#/components/patients/Patient";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { useListPage } from "#/components/shell/useListPage";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatDate } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { FhirHumanName } from "#/fhir/humanName";
import { resourceIdentifier } from "#/fhir/identifiers";
import { AccessBadge, ManagedPatient, ManagedPatientContext, PatientButtons } from "./ManagedPatient";
import { useManagedRecords } from "./useManagedRecords";
import { usePatientFilters } from "./usePatientFilters";

/**
 * These are not read one by one: they are gathered as `server` and passed on to the list, and
 * `serverMode` also decides where the list's data comes from.
 */
type ServerProps = Pick<ListBodyProps<Patient>, "serverMode" | "total" | "overflow" | "onQuery" | "loading">;

interface PatientManagementListProps extends ServerProps {
  data: readonly Patient[];
  onAdd?: () => void;
  onDetail: (patient: Patient) => void;
  /** Deletes a dependent of the signed-in patient. */
  onDelete?: (patient: Patient) => unknown;
}

/** What the user sees of a patient. */
const shownTexts = (patient: Patient) => [
  resourceIdentifier(patient),
  FhirHumanName.fullName(patient.name),
  formatDate(patient.birthDate, "L"),
  formatDate(patient.birthDate, "LL"),
  addressesOf(patient.address),
];

/**
 * Applies to a patient's table only: at 1299 the columns for marital status and area are dropped,
 * at 1300 they are back. A facility has them at any width.
 */
const ROOMY_WIDTH = 1300;

/** A facility's patients, or the records that a patient manages. */
export function PatientManagementList({
  data,
  onAdd,
  onDetail,
  onDelete,
  ...server
}: PatientManagementListProps) {
  const { t } = useTranslation();
  const { width } = useWindowSize();
  const isPortal = useConfig().type === "patient";
  // A patient's table says more about the access, which would leave names no room on a small laptop.
  const hasRoom = !isPortal || width >= ROOMY_WIDTH;
  const dateText = useLocalized(formatDate);
  const labelOf = useLocalized(codeableConceptDisplay);
  const addressText = useLocalized(addressesOf);
  // `closedBy` can be given straight to `some` below, since it reads nothing but its first
  // argument.
  const { isOwn, closedBy } = useManagedRecords();
  // Where every record is open there is nothing to say about access, and more room for names.
  const hasClosed = isPortal && data.some(closedBy);
  // Kept apart from the record, so that closing the dialog doesn't clear the patient it displays.
  // The next request replaces the record.
  const [isAsking, setIsAsking] = useState(false);
  const [deleted, setDeleted] = useState<Patient>();
  // The second argument adds the practitioner filter, which a patient doesn't get.
  const filters = usePatientFilters(data, !isPortal);
  const searchedTexts = useLocalized(shownTexts);
  // Called in server mode too, where its result goes unused, because a hook must not be called
  // conditionally.
  const list = useListPage({
    label: t("patients"),
    data,
    ...filters,
    searchedTexts,
  });

  // Nothing is deleted here; the record is only remembered for the dialog, whose confirmation
  // passes it to `onDelete`.
  function askToDelete(patient: Patient) {
    setDeleted(patient);
    setIsAsking(true);
  }

  // `_birthdate` has no column and serves as the sort key of `birthdate`. Days as "YYYY-MM-DD"
  // sort correctly as text: "1990-05-01" comes before "1991-01-01", while written month first,
  // "05/01/1990" would come after "01/01/1991". The gender cell holds the translated word, which
  // is why the column's filter offers translated words as its values.
  const row = (patient: Patient) => ({
    id: resourceIdentifier(patient),
    fullName: FhirHumanName.fullName(patient.name),
    gender: patient.gender && t(patient.gender),
    maritalStatus: labelOf(patient.maritalStatus),
    birthdate: dateText(patient.birthDate, "L"),
    _birthdate: patient.birthDate ?? "",
    geographicalArea: addressText(patient.address, "\n"),
    self: t(isOwn(patient) ? "yes" : "no"),
    access: <AccessBadge patient={patient} />,
    action: <PatientButtons patient={patient} />,
  });

  // Outside the portal the context carries no `onDelete`, so DeleteButton draws nothing even if
  // the caller passed a handler. `server` is spread after the list's own props, so values from the
  // caller, such as a total, win over those from useListPage. Columns that don't apply leave
  // `false` in `fields` instead of a definition. The action column is wider in the portal, where
  // it holds two buttons instead of one.
  return (
    <Container id="featurepatient-patientmanagementlist-container">
      <ManagedPatientContext value={{ onDetail, onDelete: isPortal && onDelete ? askToDelete : undefined }}>
        <ListWrapper
          id="featurepatient-patientmanagementlist"
          searchable
          scrollEnabled
          rowPress
          itemLabel={t("feature_patient.patient_management_list.tableLabelCount")}
          {...(server.serverMode ? { data, searchedTexts, ...filters } : list)}
          {...server}
          onAdd={onAdd}
          onDetail={onDetail}
          CardComponent={isPortal ? ManagedPatient : PatientCard}
          tableMapFn={row}
          fields={[
            {
              key: "id",
              label: t("feature_patient.patient_management_list.id"),
              width: 124,
              orderBy: "id",
            },
            {
              key: "fullName",
              label: t("feature_patient.patient_management_list.full_name"),
              orderBy: "fullName",
              numberOfLines: 0,
            },
            {
              key: "gender",
              label: t("feature_patient.patient_management_list.gender"),
              width: 118,
              orderBy: "gender",
              filter: [t("male"), t("female")].map((gender) => ({ value: gender, label: gender })),
            },
            {
              key: "birthdate",
              label: t("feature_patient.patient_management_list.birthdate"),
              width: 188,
              orderBy: "_birthdate",
            },
            hasRoom && {
              key: "maritalStatus",
              width: 155,
              label: t("feature_patient.patient_management_list.marital_status"),
              orderBy: "maritalStatus",
            },
            hasRoom && {
              key: "geographicalArea",
              label: t("feature_patient.patient_management_list.geographical_area"),
              numberOfLines: 0,
            },
            isPortal && { key: "self", label: t("feature_patient.patient_management_list.self"), width: 50 },
            hasClosed && { key: "access", label: t("ui.dependent.access"), width: 175 },
            { key: "action", label: "", width: isPortal ? 96 : 40 },
          ]}
        />
      </ManagedPatientContext>
      <CancelConfirmation
        show={isAsking}
        setShow={setIsAsking}
        title={t("feature_patient.patient_management_list.deleting")}
        onConfirm={() => deleted && onDelete?.(deleted)}
      >
        <PatientIdentity id="featurepatient-patientmanagementlist-deleting" index={0} item={deleted} />
      </CancelConfirmation>
    </Container>
  );
}
