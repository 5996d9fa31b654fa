import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { CardSelect, type CardSelectProps } from "#/components/inputs/CardSelect";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { useConfig } from "#/core/hooks/useConfig";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { useQuery } from "#/core/hooks/useQuery";
import type { TenantType } from "#/core/tenant";
import { getEhrPatients } from "#/services/facility/facilityData";
import { recordsService } from "#/services/recordsService";
import { PatientIdentity } from "./PatientIdentity";

type PatientSelectProps = Pick<
  CardSelectProps<Patient>,
  "error" | "value" | "editable" | "searchable" | "borderless" | "onChange"
>;

/** The records that the user manages or, in a facility, its patients. */
const LOADERS: Partial<Record<TenantType, (fhirSync: FhirStateSync) => Promise<Patient[] | undefined>>> = {
  patient: (fhirSync) => recordsService.getRecords(fhirSync)(),
  ehr: getEhrPatients,
};

/** Chooses one patient. */
export function PatientSelect(props: PatientSelectProps) {
  const { borderless = true, searchable, ...field } = props;
  const { t } = useTranslation();
  const { type = "ehr" } = useConfig();
  const { data: patients } = useQuery(async (fhirSync) => LOADERS[type]?.(fhirSync), [type]);
  const isPortal = type === "patient";

  return (
    <CardSelect
      {...field}
      borderless={borderless}
      searchable={searchable ?? !isPortal}
      options={makeOptionsById(patients)}
      CardComponent={PatientIdentity}
      label={t(isPortal ? "ui.patient_select.dependent.label" : "ui.patient_select.patient.label")}
      placeholder={t(
        isPortal ? "ui.patient_select.dependent.placeholder" : "ui.patient_select.patient.placeholder",
      )}
    />
  );
}
