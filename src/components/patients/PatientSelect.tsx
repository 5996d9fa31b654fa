/*
 * Lets the user pick one patient from a list whose source depends on the configured tenant type.
 * Fetched patients become options by id and are merged with those added through the button while
 * this component is mounted. Adding a patient also reports the new id through `onChange`, so it is
 * chosen at once. When loading failed and there is nothing to offer, a retry replaces the select,
 * while the add button stays in place.
 */
import type { Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { NotLoaded } from "#/components/foundation/NotLoaded";
import { space } from "#/components/foundation/spacing";
import { useLoaded } from "#/components/foundation/useLoaded";
import { CardSelect, type CardSelectProps } from "#/components/inputs/CardSelect";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { useConfig } from "#/core/hooks/useConfig";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { useQuery } from "#/core/hooks/useQuery";
import type { TenantType } from "#/core/tenant";
import { getEhrPatients } from "#/services/facility/facilityData";
import { recordsService } from "#/services/recordsService";
import type { AddPatientButtonProps } from "./AddPatientButton";
import { PatientIdentity } from "./PatientIdentity";
import { type PatientOptions, withPatientOption } from "./patientOptions";

type PatientSelectProps = Pick<
  CardSelectProps<Patient>,
  "error" | "value" | "editable" | "searchable" | "borderless" | "onChange"
> & {
  /** Offers to find or register a patient whom the list lacks. */
  addable?: boolean;
};

/** The records that the user manages or, in a facility, its patients. */
const LOADERS: Partial<Record<TenantType, (fhirSync: FhirStateSync) => Promise<Patient[] | undefined>>> = {
  patient: (fhirSync) => recordsService.getRecords(fhirSync)(),
  ehr: getEhrPatients,
};

/**
 * Defined outside the component so that `useLoaded` gets the same function on each render.
 */
const loadAddButton = () => import("./AddPatientButton").then(({ AddPatientButton }) => AddPatientButton);

/** Chooses one patient. */
export function PatientSelect(props: PatientSelectProps) {
  // `searchable` has no default here because it depends on the tenant: left out, it is true except
  // for type "patient", and an explicit `false` is kept.
  const { borderless = true, searchable, addable = false, ...field } = props;
  const { t } = useTranslation();
  const { type = "ehr" } = useConfig();
  // A type without an entry in `LOADERS` resolves to undefined and raises no error, so the select
  // still appears.
  const { data: patients, error, refetch } = useQuery(async (fhirSync) => LOADERS[type]?.(fhirSync), [type]);
  const [added, setAdded] = useState<PatientOptions>();
  const isPortal = type === "patient";
  // Added patients are spread last and win over a fetched one with the same id.
  const options = { ...makeOptionsById(patients), ...added };

  return (
    <View style={styles.field}>
      {error && !patients && !added ? (
        <NotLoaded onRetry={refetch} />
      ) : (
        <CardSelect
          {...field}
          borderless={borderless}
          searchable={searchable ?? !isPortal}
          options={options}
          CardComponent={PatientIdentity}
          label={t(isPortal ? "ui.patient_select.dependent.label" : "ui.patient_select.patient.label")}
          placeholder={t(
            isPortal ? "ui.patient_select.dependent.placeholder" : "ui.patient_select.patient.placeholder",
          )}
        />
      )}
      {addable && (
        <AddButton
          onAdded={(patient) => {
            // The updater form builds on the latest state, so two patients added in quick
            // succession are both kept.
            setAdded((earlier) => withPatientOption(earlier, patient));
            // The id is the select's value, so a patient without one can't be chosen here.
            if (patient.id) field.onChange?.(patient.id);
          }}
        />
      )}
    </View>
  );
}

/** Its dialog is a download of its own, for the pages that offer it. */
function AddButton(props: AddPatientButtonProps) {
  const AddPatientButton = useLoaded(loadAddButton);
  return AddPatientButton && <AddPatientButton {...props} />;
}

const styles = StyleSheet.create({ field: { gap: space.md } });
