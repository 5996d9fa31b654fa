/*
 * Offers the candidates who aren't members yet and turns the picked one into a new member of the
 * department. ChoiceDialog holds the choice and passes the practitioner's id to onSave, where
 * newMember builds the record to store. The dialog closes if that succeeds; otherwise it stays
 * open with the choice kept.
 */
import type { Organization, Practitioner, PractitionerRole } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Doctor } from "#/components/cards/Doctor";
import { succeeds } from "#/components/foundation/succeeds";
import { CardSelect } from "#/components/inputs/CardSelect";
import { getReferenceId } from "#/fhir/references";
import { ChoiceDialog, type DialogProps } from "./ChoiceDialog";
import { newMember } from "./department";

interface DepartmentMemberAddProps extends DialogProps {
  department: Organization;
  members: PractitionerRole[];
  /** Who may become a member. */
  candidates: Practitioner[];
  /**
   * Gets a member built from an id, not the practitioner picked on the card.
   */
  onSave: (member: PractitionerRole) => unknown;
}

/** Adds a practitioner to a department. */
export function DepartmentMemberAdd({
  department,
  members,
  candidates,
  onSave,
  ...dialog
}: DepartmentMemberAddProps) {
  const { t } = useTranslation();
  // Compares ids rather than objects, since members point to their practitioner by reference.
  const memberIds = new Set(members.map(({ practitioner }) => getReferenceId(practitioner)));
  // The id is both option key and chosen value, so candidates without one can't be offered.
  const options = Object.fromEntries(
    candidates.flatMap((person) => (person.id && !memberIds.has(person.id) ? [[person.id, person]] : [])),
  );
  return (
    <ChoiceDialog
      {...dialog}
      id="featureorganization-departmentmemberadd"
      title={t("feature_organization.department_member_add.title")}
      successMessage={t("feature_organization.department_member_add.success")}
      none=""
      onSave={(practitionerId: string) => succeeds(() => onSave(newMember(department, practitionerId)))}
    >
      {(picker) => (
        <CardSelect
          {...picker}
          borderless
          searchable
          id="featureorganization-departmentmemberadd-member"
          label={t("feature_organization.department_member_add.member.label")}
          placeholder={t("feature_organization.department_member_add.member.placeholder")}
          options={options}
          CardComponent={Doctor}
        />
      )}
    </ChoiceDialog>
  );
}
