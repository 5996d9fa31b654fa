/*
 * Lists a facility's appointments as table rows or cards, with search, filters and sorting.
 * `useListPage` combines the data with those settings, and `ListWrapper` draws its result. Rows
 * are built by `staffRow`, which serves both the search and the table cells. The cards get their
 * actions through a context, because the wrapper creates them from a component reference.
 */
import type { Appointment } from "fhir/r4";
import { createContext, useContext } from "react";
import { useTranslation } from "react-i18next";
import { type AgendaActions, AgendaEntry } from "#/components/appointments/AgendaEntry";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { OpenButton } from "#/components/lists/OpenButton";
import { useListPage } from "#/components/shell/useListPage";
import { useLocalized } from "#/core/hooks/useLocalized";
import { appointmentDisplayStatus } from "#/fhir/appointments";
import { appointmentSortOptions } from "./appointmentSortOptions";
import { staffRow } from "./staffRow";
import { useAppointmentFilters } from "./useAppointmentFilters";
import type { Facility } from "./useFacility";

interface AppointmentTableProps extends AgendaActions {
  data: readonly Appointment[];
  facility: Facility;
}

/** The appointments of a facility, to search, filter and sort. */
export function AppointmentTable({ data, facility, ...actions }: AppointmentTableProps) {
  const { t } = useTranslation();
  const { patients } = facility;
  // Binds the row builder to the current language, so calls below pass just the appointment and
  // the patients.
  const rowOf = useLocalized(staffRow);
  const list = useListPage({
    label: t("appointments"),
    data,
    ...useAppointmentFilters(facility),
    sortOptions: appointmentSortOptions(),
    // Searching the finished row means that people find what they can read, such as a translated
    // status or a patient's name, rather than raw codes and references.
    searchedTexts: (appointment: Appointment) => Object.values(rowOf(appointment, patients)),
  });

  return (
    <CardActions value={actions}>
      <ListWrapper
        {...list}
        id="featureappointment-appointmentlist"
        itemLabel={t("feature_appointment.appointment_list.appointment.count")}
        scrollEnabled
        onAdd={() => actions.onAdd()}
        addTitle={t("feature_appointment.appointment_list.add_appointment")}
        CardComponent={AppointmentCard}
        fields={[
          { key: "patient", label: t("patient") },
          { key: "date", label: t("date") },
          { key: "complaint", label: t("chief_complaint") },
          { key: "status", label: t("status"), width: 120 },
          { key: "action", label: "", width: 60 },
        ]}
        tableMapFn={(appointment) => {
          // The row is spread first and its `status` then replaced by a badge, which still takes
          // its text from `row.status`. Reversing that order would put the plain text back.
          const row = rowOf(appointment, patients);
          return {
            ...row,
            status: (
              <Badge
                type="bulk"
                status={appointmentDisplayStatus(appointment.status).color}
                value={row.status}
              />
            ),
            action: (
              <OpenButton
                record={`${row.date}, ${row.patient}`}
                onPress={() => actions.onDetail?.(appointment)}
              />
            ),
          };
        }}
      />
    </CardActions>
  );
}

/**
 * Carries the actions past `ListWrapper` to the cards. A card component defined inside the table
 * to capture them could be a new type on each render, and React would then remount the cards.
 * Being declared below its use is fine, since the table reads it only when it renders.
 */
const CardActions = createContext<AgendaActions | undefined>(undefined);

function AppointmentCard({ item, id, index, style }: ResourceCardProps<Appointment>) {
  const actions = useContext(CardActions);
  // Draws nothing without an item or outside the provider, so the actions are defined wherever an
  // entry is drawn.
  return item && actions ? (
    <AgendaEntry {...actions} id={id} index={index} style={style} item={item} />
  ) : null;
}
