/*
 * Builds the filters of the staff's appointment list, each joining its options and current choice
 * to an `fn` that tells whether a row stays. The choices live in the state of this hook, so each
 * component that calls it has its own. Status, type and priority go by the keys that `staffRow.ts`
 * derives, doctors and patients by ids, and dates by day. The result is split into the group
 * filters and the `more` filters, to which a doctor's own view adds no choice of doctors.
 */
import type { Appointment, Patient, PractitionerRole } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import type {
  DateRange,
  ListDateFilter,
  ListFilterOption,
  ListMoreFilter,
  ListTagFilter,
} from "#/components/lists/filterRecords";
import { useGroupFilter } from "#/components/lists/useGroupFilter";
import { DoctorOfRole } from "#/components/organization/doctor/DoctorOfRole";
import { roleParties } from "#/components/organization/doctor/doctorOptions";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { dayKey } from "#/fhir/dates";
import { FhirHumanName } from "#/fhir/humanName";
import { involves, patientIdOf, priorityOf, staffBucketOf, typeKeyOf } from "./staffRow";
import type { Facility } from "./useFacility";

/** An open bound keeps nothing out. */
export function isWithin({ start, end }: Appointment, range: DateRange) {
  // Day keys are compared as text, and both bounds are included. A range from "2030-01-08" to
  // "2030-01-08" keeps an appointment that starts and ends that day, but not one that ends after
  // midnight. Where a bound is set, an appointment lacking that time is kept out.
  const startsInTime = !range.start || (!!start && dayKey(start) >= range.start);
  return startsInTime && (!range.end || (!!end && dayKey(end) <= range.end));
}

/** By which the staff narrow the list of appointments. */
export function useAppointmentFilters({ isDoctor, roles, patients }: Facility) {
  const { t } = useTranslation();
  const [range, setRange] = useState<DateRange>({ start: "", end: "" });

  const byStatus = useGroupFilter<Appointment>(
    {
      proposed: t("requested"),
      pending: t("pending"),
      upcoming: t("upcoming"),
      cancelled: t("cancelled"),
      fulfilled: t("history"),
    },
    staffBucketOf,
  );
  // The keys have to match what `typeKeyOf` returns, in capitals and without spaces: "Walk In"
  // arrives here as "WALKIN".
  const byType = useGroupFilter<Appointment>(
    {
      CHECKUP: t("Checkup"),
      EMERGENCY: t("Emergency"),
      FOLLOWUP: t("Followup"),
      ROUTINE: t("Routine"),
      WALKIN: t("Walkin"),
    },
    typeKeyOf,
  );
  const byPriority = useGroupFilter<Appointment>(
    { urgent: t("urgent"), "not urgent": t("not_urgent") },
    priorityOf,
  );
  // A row without a bucket or a type fits none of the options, so it stays whatever is chosen.
  // Priority needs no such exception, because `priorityOf` gives every row one of its two keys.
  const filters: ListFilterOption<Appointment>[] = [
    { ...byStatus, fn: (row) => !staffBucketOf(row) || byStatus.fn(row) },
    { ...byType, label: t("type"), fn: (row) => !typeKeyOf(row) || byType.fn(row) },
    { ...byPriority, label: t("priority") },
  ];

  // The ids are those of practitioner roles. Unlike the patient filter, this one drops a row that
  // names none of them once a choice is made.
  const byDoctor: ListTagFilter<Appointment> = {
    ...useRecordChoice<PractitionerRole>(makeOptionsById(roles), (row, ids) => involves(row, ids)),
    label: t("doctors"),
    displayFn: (role) => FhirHumanName.fullName(roleParties(role as PractitionerRole).practitioner?.name),
    OptionComponent: DoctorOfRole,
  };
  const byPatient: ListTagFilter<Appointment> = {
    ...useRecordChoice<Patient>(patients, (row, ids) => !patientIdOf(row) || ids.has(patientIdOf(row))),
    label: t("patient"),
    displayFn: (patient) => FhirHumanName.fullName((patient as Patient).name),
  };
  const byDate: ListDateFilter<Appointment> = {
    type: "date",
    label: t("date_filter"),
    value: range,
    onChange: setRange,
    fn: (row) => isWithin(row, range),
  };
  const more: ListMoreFilter<Appointment>[] = [byPatient, byDate];
  // `byDoctor` is built even when it isn't returned, since the state inside it is a hook and must
  // run on every render.
  return { filters, more: isDoctor ? more : [byDoctor, ...more] };
}

/** All records, those still to come included, until the user chooses among them. None chosen means all as well. */
function useRecordChoice<Item extends object>(
  options: Readonly<Record<string, Item>>,
  fits: (row: Appointment, ids: ReadonlySet<string>) => boolean,
) {
  const all = Object.keys(options);
  // Undefined stands for all, so records that load later are included without touching the state.
  const [chosen, setChosen] = useState<string[]>();
  const ids = new Set(chosen);
  return {
    type: "tag",
    options,
    value: chosen ?? all,
    // With three options, choosing two stores those two, and choosing all three stores undefined
    // again. Choosing none stores an empty list: the control then shows nothing ticked, while `fn`
    // lets every row through.
    onChange: (codes: string[]) => setChosen(codes.length < all.length ? codes : undefined),
    fn: (row: Appointment) => ids.size === 0 || fits(row, ids),
  } as const;
}
