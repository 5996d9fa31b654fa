/*
 * Joins roles by id with practitioners by reference into the options of one CardSelect. The value
 * of the field is therefore a role's id, while the card is given the practitioner; the other props
 * pass straight through.
 */
import type { Practitioner, PractitionerRole } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Doctor } from "#/components/cards/Doctor";
import { CardSelect, type CardSelectProps } from "#/components/inputs/CardSelect";
import { ownEntry } from "#/fhir/ownEntry";

type PhysicianSelectProps = Pick<
  CardSelectProps<Practitioner>,
  "id" | "required" | "value" | "onChange" | "error" | "inputContainerStyle"
> & {
  /** The physicians' roles at the facility, by id. */
  options: Readonly<Record<string, PractitionerRole>>;
  physicianByReference: Readonly<Record<string, Practitioner>>;
};

/** Chooses in which role a physician gave the care; what is seen is the physician. */
export function PhysicianSelect({ options, physicianByReference, ...field }: PhysicianSelectProps) {
  const { t } = useTranslation();
  // A role whose practitioner is not found yields an empty array, which flatMap drops. The role
  // "role" that refers to "Practitioner/d" becomes ["role", physician]; a physician with two roles
  // is offered twice, once under each id.
  const physicians = Object.entries(options).flatMap(([id, { practitioner }]) => {
    const physician = ownEntry(physicianByReference, practitioner?.reference ?? "");
    return physician ? [[id, physician] as const] : [];
  });
  return (
    <CardSelect
      {...field}
      borderless
      label={t("feature_claim.patient_reimbursement_request_add.physician.label")}
      placeholder={t("feature_claim.patient_reimbursement_request_add.physician.placeholder")}
      options={Object.fromEntries(physicians)}
      CardComponent={Doctor}
    />
  );
}
