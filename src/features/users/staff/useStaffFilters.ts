/*
 * Holds the state of two filters for a list of staff, gender and birth date, and gives each a test
 * that checks one user against that state. A change of state renders the hook's owner again with
 * new tests.
 */
import dayjs from "dayjs";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { DateRange, ListDateFilter, ListFilterOption } from "#/components/lists/filterRecords";
import { getExtension } from "#/fhir/extensions";
import type { UserRecord } from "../userRecord";

/** A bound that isn't set keeps nobody out. Whoever has no birth date counts as born today. */
export function isBornWithin(user: UserRecord, { start, end }: DateRange) {
  // Days are compared as texts, which works because YYYY-MM-DD sorts like the calendar. Both
  // bounds belong to the range.
  const day = getExtension(user, "birth-date")?.valueDate ?? dayjs().format("YYYY-MM-DD");
  return (!start || day >= start) && (!end || day <= end);
}

export function useStaffFilters() {
  const { t } = useTranslation();
  const [genders, setGenders] = useState(["female", "male"]);
  const [born, setBorn] = useState<DateRange>({});

  const gender: ListFilterOption<UserRecord> = {
    label: t("gender"),
    options: { female: t("female"), male: t("male") },
    value: genders,
    onChange: setGenders,
    // Whoever has no gender code passes, whatever is chosen; a code outside the chosen ones does
    // not.
    fn: (user) => {
      const code = getExtension(user, "gender")?.valueCode;
      return code === undefined || genders.includes(code);
    },
  };
  const birthDate: ListDateFilter<UserRecord> = {
    type: "date",
    label: t("birthdate"),
    value: born,
    onChange: setBorn,
    fn: (user) => isBornWithin(user, born),
  };
  return { filters: [gender], more: [birthDate] };
}
