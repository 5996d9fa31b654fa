/*
 * Lists appointments as a table or as cards, with a search and a filter by bucket. Appointments
 * without a bucket are dropped first; `useListPage` then gets the rest together with the filter
 * and the searched texts, and its result is spread into `ListWrapper`. The table draws its cells
 * from `appointmentRow`, and the search reads the same row, so that what a cell says can also be
 * found. Opening and booking are left to the host through `onDetail` and `onBook`.
 */
import type * as Fhir from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Appointment } from "#/components/appointments/Appointment";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { Typography } from "#/components/foundation/Typography";
import type { ListFilterOption } from "#/components/lists/filterRecords";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { OpenButton } from "#/components/lists/OpenButton";
import { useListPage } from "#/components/shell/useListPage";
import { useLocalized } from "#/core/hooks/useLocalized";
import { appointmentDisplayStatus } from "#/fhir/appointments";
import { formatTitleDate } from "#/fhir/dates";
import { labelsOf } from "#/fhir/display";
import { i18n } from "#/i18n/i18n";
import { ALL_BUCKETS, appointmentRow, bucketOf, patientNameOf } from "./appointmentRow";

interface PatientAppointmentListProps {
  data: readonly Fhir.Appointment[];
  onDetail: (appointment: Fhir.Appointment) => void;
  onBook: () => void;
}

/**
 * The texts a search looks through. The row gives today's appointments a relative time such as "in
 * 2 hours", so the written-out date is added to let them be found by date as well. Reasons have no
 * column but can be searched; the status is translated first, because the patient sees the label
 * and not the code.
 */
const shownTexts = (appointment: Fhir.Appointment) => [
  ...Object.values(appointmentRow(appointment)),
  formatTitleDate(appointment.start, "LLLL"),
  labelsOf(appointment.reasonCode),
  i18n.t(appointmentDisplayStatus(appointment.status).label),
];

/** "Ophthalmology" */
const LONGEST_WORD = 130;

/** A column that cuts nothing off: on a narrow window two lines would hide the time or a family name. */
const whole = (key: string, label: string) => ({ key, label, numberOfLines: 0, minWidth: LONGEST_WORD });

/** The appointments of a patient and of those whom they look after. */
export function PatientAppointmentList({ data, onDetail, onBook }: PatientAppointmentListProps) {
  const { t } = useTranslation();
  const rowOf = useLocalized(appointmentRow);
  // Starts with all buckets chosen, so at first the filter holds nothing back.
  const [buckets, setBuckets] = useState<string[]>(ALL_BUCKETS);
  // The keys of `options` have to be the names of the buckets, because `fn` compares the chosen
  // keys with what `bucketOf` gives.
  const byBucket: ListFilterOption<Fhir.Appointment> = {
    label: t("feature_appointment.patient_appointment_list.status"),
    options: {
      upcoming: t("feature_appointment.patient_appointment_list.upcoming"),
      pending: t("feature_appointment.patient_appointment_list.pending"),
      history: t("feature_appointment.patient_appointment_list.history"),
      cancelled: t("feature_appointment.patient_appointment_list.cancelled"),
    },
    value: buckets,
    onChange: setBuckets,
    multiple: true,
    all: true,
    // An appointment without a bucket becomes an empty string here, which is no bucket's name, so
    // it matches no choice.
    fn: (appointment) => buckets.includes(bucketOf(appointment) ?? ""),
  };
  // `bucketOf` serves as the test: a bucket's name is truthy, undefined is not. A "proposed"
  // appointment is therefore gone before filter and search see it, even with all buckets chosen.
  const list = useListPage({
    label: t("appointments"),
    data: data.filter(bucketOf),
    filters: [byBucket],
    searchedTexts: useLocalized(shownTexts),
  });

  // The three fixed columns take 265 + 110 + 40 = 415, and the five others at least 130 each,
  // together 650. The table thus needs 1065 before any gaps; a further column made with `whole`
  // adds 130.
  return (
    <ListWrapper
      {...list}
      id="featureappointment-patientappointmentlist"
      itemLabel={t("feature_appointment.patient_appointment_list.appointments")}
      scrollEnabled
      onAdd={onBook}
      addTitle={t("feature_appointment.patient_appointment_list.book_an_appointment")}
      onDetail={onDetail}
      CardComponent={AppointmentOfPatient}
      fields={[
        { ...whole("date", t("feature_appointment.patient_appointment_list.date")), width: 265 },
        whole("dependent", t("feature_appointment.patient_appointment_list.dependent")),
        whole("doctor", t("feature_appointment.patient_appointment_list.doctor")),
        whole("specialty", t("feature_appointment.patient_appointment_list.specialty")),
        whole("provider", t("feature_appointment.patient_appointment_list.healthcare_provider")),
        whole("department", t("feature_appointment.patient_appointment_list.department")),
        { key: "status", label: t("feature_appointment.patient_appointment_list.status"), width: 110 },
        { key: "action", label: "", width: 40 },
      ]}
      tableMapFn={(appointment) => {
        const { label, color } = appointmentDisplayStatus(appointment.status);
        const row = rowOf(appointment);
        // The keys have to match those in `fields`. `appointmentRow` gives six of them; status and
        // action are added here because they are elements and not text. Date and doctor name the
        // record for its button, so that the buttons of different rows can be told apart.
        return {
          ...row,
          status: <Badge type="bulk" status={color} value={t(label)} />,
          action: <OpenButton record={`${row.date}, ${row.doctor}`} onPress={() => onDetail(appointment)} />,
        };
      }}
    />
  );
}

/** Says for whom it is: one account can hold the appointments of a family. */
const AppointmentOfPatient = ({ item, ...card }: ResourceCardProps<Fhir.Appointment>) =>
  item ? <Appointment {...card} item={item} title={<Typography>{patientNameOf(item)}</Typography>} /> : null;
