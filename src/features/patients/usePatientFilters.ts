/*
 * Keeps the chosen genders, birth dates and practitioner roles in state and wraps each in a filter
 * whose `fn` decides whether a patient stays. The gender filter is returned apart from the others,
 * which go under `more`.
 */
import type { Patient, Practitioner, PractitionerRole } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { Resolved } from "#/components/cards/resolved";
import { makeListFilterResourceOptionsSync } from "#/components/lists/filterOptions";
import type {
  DateRange,
  ListDateFilter,
  ListFilterOption,
  ListTagFilter,
} from "#/components/lists/filterRecords";
import { DoctorOfRole } from "#/components/organization/doctor/DoctorOfRole";

/**
 * A general practitioner may be given as a role or as a person; only embedded roles are kept, and
 * the rest are dropped.
 */
const rolesOf = ({ generalPractitioner = [] }: Patient) =>
  (generalPractitioner as Resolved<PractitionerRole | Practitioner>[]).flatMap(({ resource }) =>
    resource?.resourceType === "PractitionerRole" ? [resource] : [],
  );

/** Days as "YYYY-MM-DD", whose order is that of their texts. */
export function isBornWithin(birthDate: string | undefined, { start, end }: DateRange) {
  // Without bounds even a patient with no birth date passes; one bound is enough to exclude them.
  if (!start && !end) return true;
  return !!birthDate && (!start || start <= birthDate) && (!end || birthDate <= end);
}

/** By which a register of patients is narrowed. Nothing chosen yet means all of them. */
export function usePatientFilters(data: readonly Patient[], hasPractitioners: boolean) {
  const { t } = useTranslation();
  const genders = { female: t("female"), male: t("male"), other: t("other"), unknown: t("unknown") };
  const [chosenGenders, setGenders] = useState(Object.keys(genders));
  const [born, setBorn] = useState<DateRange>({});
  // Undefined until the user chooses, which differs from an empty array, where every role has been
  // deselected.
  const [chosenRoles, setRoles] = useState<string[]>();
  const roles = hasPractitioners ? makeListFilterResourceOptionsSync(data, rolesOf) : {};
  const isAnyGender = chosenGenders.length === Object.keys(genders).length;

  const byGender: ListFilterOption<Patient> = {
    key: "gender",
    label: t("gender"),
    options: genders,
    value: chosenGenders,
    onChange: setGenders,
    // A patient without a gender counts as "", which is no option, so they pass while all four are
    // chosen and drop out once one is deselected.
    fn: ({ gender = "" }) => isAnyGender || chosenGenders.includes(gender),
  };
  const byBirth: ListDateFilter<Patient> = {
    key: "birthdate",
    type: "date",
    label: t("birthdate"),
    value: born,
    onChange: setBorn,
    fn: ({ birthDate }) => isBornWithin(birthDate, born),
  };
  const byPractitioner: ListTagFilter<Patient> = {
    key: "practitioner",
    type: "tag",
    label: t("practitioner"),
    options: roles,
    value: chosenRoles ?? Object.keys(roles),
    onChange: setRoles,
    displayFn: (role) => (role as PractitionerRole).practitioner?.display ?? "",
    OptionComponent: DoctorOfRole,
    // Once roles are chosen, one of the patient's references must match exactly: the id "7"
    // matches "PractitionerRole/7". Patients without the field pass regardless.
    fn: ({ generalPractitioner }) =>
      !chosenRoles ||
      !generalPractitioner ||
      generalPractitioner.some(({ reference }) =>
        chosenRoles.some((id) => reference === `PractitionerRole/${id}`),
      ),
  };
  return { filters: [byGender], more: hasPractitioners ? [byBirth, byPractitioner] : [byBirth] };
}
