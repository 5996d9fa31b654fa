/*
 * Resolves the first reference of a referral's performer list to a role and shows it in a
 * searchable select of doctors. referredRole does the resolving, and the referral card and the
 * appointment call it too, so they agree on who is meant. The candidates come from specialistsOf,
 * and a pick leaves through onChange as a list of one reference.
 */
import type { PractitionerRole, Reference } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { embedded } from "#/components/cards/resolved";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import { Typography } from "#/components/foundation/Typography";
import { CardSelect } from "#/components/inputs/CardSelect";
import { TextArea } from "#/components/inputs/TextArea";
import { DoctorOfRole } from "#/components/organization/doctor/DoctorOfRole";
import type { RoleOptions } from "#/components/organization/doctor/doctorOptions";
import { useLocalized } from "#/core/hooks/useLocalized";
import { referredText } from "#/fhir/observationReading";
import { getReferenceId } from "#/fhir/references";
import type { RecordField } from "../block/useRecordCard";
import { specialistsOf } from "./specialists";

interface Props extends RecordField<Reference[] | undefined> {
  id: string;
  specialty: string;
  roles: RoleOptions;
}

/** The role that a referral names, as far as it is known here. */
export function referredRole([reference]: Reference[] = [], roles: RoleOptions) {
  // With no performer the id is an empty string, which callers can test as nobody chosen.
  const id = getReferenceId(reference) ?? "";
  const sent = embedded<PractitionerRole>(reference);
  // A role embedded in the reference wins over the known roles, so a doctor missing from roles can
  // still be shown.
  const role = sent?.resourceType === "PractitionerRole" ? sent : roles[id];
  return { id, role };
}

/** Whom the patient shall see. */
export function SpecialistField({ id, specialty, roles, editable, stored = [], value, onChange }: Props) {
  const { t } = useTranslation();
  const { id: chosen, role } = referredRole(value, roles);
  const label = t("ui.specialist_referral_block.specialist.label");
  const specialists = specialistsOf(roles, specialty);
  // Other systems refer to a person or a hospital.
  const named = useLocalized(referredText)(value);
  if (!editable && !role) return named ? <TextArea id={id} label={label} value={named} /> : null;

  // Without a specialty the select stays, though it has nobody to offer until one is picked.
  if (editable && !role && specialty && Object.keys(specialists).length === 0) {
    return (
      <FormInputWrapper borderless input={false} label={label}>
        <Typography style={{ fontStyle: "italic" }}>
          {t("ui.specialist_referral_block.specialist.none_for_specialty")}
        </Typography>
      </FormInputWrapper>
    );
  }

  function choose(roleId: string) {
    const reference = `PractitionerRole/${roleId}`;
    // Picking the stored specialist again brings back the stored reference object with all it
    // carries; another pick holds the bare reference only.
    onChange([stored.find((each) => each.reference === reference) ?? { reference }]);
  }

  // The chosen role joins the options even when it doesn't match the specialty, so that the value
  // has an entry.
  return (
    <CardSelect
      borderless
      searchable
      editable={editable}
      id={id}
      label={label}
      placeholder={t("ui.specialist_referral_block.specialist.placeholder")}
      options={role ? { [chosen]: role, ...specialists } : specialists}
      value={chosen}
      onChange={choose}
      CardComponent={DoctorOfRole}
    />
  );
}
