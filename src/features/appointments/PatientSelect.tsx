/*
 * Wraps `CardSelect` for patients: the host's props pass through unchanged, while search, the
 * identity card and `touched` are fixed here.
 */
import type { Patient } from "fhir/r4";
import { CardSelect, type CardSelectProps } from "#/components/inputs/CardSelect";
import { PatientIdentity } from "#/components/patients/PatientIdentity";

/**
 * Picked from the props of `CardSelect`, so their types stay in step; `searchable`, `touched` and
 * `CardComponent` are left out, as hosts may not set them.
 */
type PatientSelectProps = Pick<
  CardSelectProps<Patient>,
  "id" | "label" | "placeholder" | "options" | "value" | "onChange" | "error" | "inputContainerStyle"
>;

/** Chooses for whom something is done. */
export const PatientSelect = ({
  id,
  label,
  placeholder,
  options,
  value,
  onChange,
  error,
  inputContainerStyle,
}: PatientSelectProps) => (
  <CardSelect
    id={id}
    label={label}
    placeholder={placeholder}
    options={options}
    value={value}
    onChange={onChange}
    error={error}
    touched
    inputContainerStyle={inputContainerStyle}
    searchable
    CardComponent={PatientIdentity}
  />
);
