import type { Invoice, Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { Resolved } from "#/components/cards/resolved";
import { makeListFilterResourceOptionsSync } from "#/components/lists/filterOptions";
import type { ListFilterOption, ListTagFilter } from "#/components/lists/filterRecords";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { parseReference } from "#/fhir/helpers";
import { FhirHumanName } from "#/fhir/humanName";

/** The choices of the status filter, with the statuses that each admits. */
const STATUSES: Record<string, readonly Invoice["status"][]> = {
  draft: ["draft"],
  issued: ["issued"],
  history: ["cancelled", "balanced", "entered-in-error"],
};

export const invoicePatient = ({ subject }: Invoice) => (subject as Resolved<Patient> | undefined)?.resource;

/** By which a facility narrows its invoices. Nothing chosen among the patients yet means all of them. */
export function useInvoiceFilters(data: readonly Invoice[]) {
  const { t } = useTranslation();
  const [statuses, setStatuses] = useState(Object.keys(STATUSES));
  const [patients, setPatients] = useState<string[]>();
  const patientOptions = makeListFilterResourceOptionsSync(data, invoicePatient);

  const byStatus: ListFilterOption<Invoice> = {
    label: t("status"),
    options: { draft: t("draft"), issued: t("issued"), history: t("history") },
    value: statuses,
    onChange: setStatuses,
    fn: ({ status }) => statuses.some((chosen) => STATUSES[chosen].includes(status)),
  };
  const byPatient: ListTagFilter<Invoice> = {
    type: "tag",
    label: t("patient"),
    options: patientOptions,
    value: patients ?? Object.keys(patientOptions),
    onChange: setPatients,
    displayFn: (patient) => FhirHumanName.fullName((patient as Patient).name),
    OptionComponent: PatientIdentity,
    fn: ({ subject }) => !patients || patients.includes(parseReference(subject)[1]),
  };
  return { filters: [byStatus], more: [byPatient] };
}
