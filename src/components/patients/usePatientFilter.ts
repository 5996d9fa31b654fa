/*
 * Builds a tag filter for any list whose rows refer to a patient. The options come from the
 * patients embedded in the rows, and the choice is kept in the hook's own state.
 */
import type { Patient, Reference } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { embedded } from "#/components/cards/resolved";
import { makeListFilterResourceOptionsSync } from "#/components/lists/filterOptions";
import type { ListTagFilter } from "#/components/lists/filterRecords";
import { FhirHumanName } from "#/fhir/humanName";
import { parseReference } from "#/fhir/references";
import { PatientIdentity } from "./PatientIdentity";

/** Narrows a list to some of the patients whom its records are about. Until some are chosen, all are. */
export function usePatientFilter<Row>(
  data: readonly Row[],
  patientOf: (row: Row) => Reference | undefined,
): ListTagFilter<Row> {
  const { t } = useTranslation();
  // Undefined means that no choice was made and lets every row through, whereas an empty array
  // lets none through.
  const [chosen, setChosen] = useState<string[]>();
  const options = makeListFilterResourceOptionsSync(data, (row) => embedded<Patient>(patientOf(row)));
  return {
    type: "tag",
    label: t("patient"),
    options,
    value: chosen ?? Object.keys(options),
    onChange: setChosen,
    displayFn: (patient) => FhirHumanName.fullName((patient as Patient).name),
    OptionComponent: PatientIdentity,
    // Compares the id within the row's reference with the chosen option keys. Before a choice,
    // rows pass without their reference being read.
    fn: (row) => !chosen || chosen.includes(parseReference(patientOf(row))[1]),
  };
}
