/*
 * Lets the user pick the facility department that comes first in a request's performer list, and
 * leaves the performers after it untouched.
 */
import type { Reference } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { withStoredOption } from "#/fhir/pickedCodings";
import { useFacilityDepartments } from "#/services/facility/useFacilityDepartments";
import { ChoiceField } from "../block/CodedField";
import type { RecordField } from "../block/useRecordCard";

interface Props extends RecordField<Reference[] | undefined> {
  id: string;
}

/** The department that a request is sent to: the first of those who carry it out. */
export function Destination({ id, editable, stored = [], value = [], onChange }: Props) {
  const { t } = useTranslation();
  const { options } = useFacilityDepartments();
  const [{ reference = "", display = "" } = {}, ...others] = value;

  // Clearing the field leaves an empty reference in first place rather than shortening the list,
  // so that the others keep their positions.
  const choose = (chosen = "") =>
    onChange([stored.find((each) => each.reference === chosen) ?? { reference: chosen }, ...others]);
  // A new pick carries no display; a reference that has one is offered next to the facility's
  // departments.
  return (
    <ChoiceField
      editable={editable}
      value={reference}
      onChange={choose}
      codes={{ options: display ? withStoredOption(options, reference, display) : options }}
      id={id}
      name="performer"
      label={t("destination_service")}
      placeholder={t("destination_service_placeholder")}
    />
  );
}
