/*
 * Joins a yes/no switch and a role picker into one field whose value is the pair `isRelevant` and
 * `use`. Both controls hand on a whole new pair, and the picker gets the options alone, so it
 * offers no adding of terms.
 */
import { useTranslation } from "react-i18next";
import { Switch } from "#/components/inputs/Switch";
import type { DiagnosisRelevance } from "#/fhir/consultation";
import type { Codes } from "./ClinicalKind";
import { ChoiceField } from "./CodedField";
import type { RecordField } from "./useRecordCard";

interface Props extends RecordField<DiagnosisRelevance> {
  id: string;
  /** Of "diagnosis-role". */
  codes: Codes;
  label: string;
  placeholder: string;
}

/** Whether the record counts as one of the consultation's diagnoses, and as which. */
export function DiagnosisRelevanceField({
  editable,
  value,
  onChange,
  codes,
  stored: _stored,
  ...look
}: Props) {
  const { t } = useTranslation();
  const { isRelevant, use } = value;
  // While editing, the field stays even when not relevant, since its switch is the only way to
  // turn it on.
  if (!editable && !isRelevant) return null;

  // Turning the switch off empties the role too, so turning it on again shows the "required" error
  // until a role is picked.
  const change = (checked: boolean) => onChange({ isRelevant: checked, use: checked ? use : "" });
  return (
    <ChoiceField
      {...look}
      name="diagnosis_use"
      editable={editable}
      value={use}
      onChange={(code) => onChange({ isRelevant, use: code })}
      codes={{ options: codes.options }}
      error={isRelevant && !use ? t("diagnosis_use_required") : undefined}
      prepend={
        <Switch
          id="relevant-diagnosis"
          checked={isRelevant}
          onChange={editable ? change : undefined}
          label={isRelevant ? t("yes") : t("no")}
        />
      }
    />
  );
}
