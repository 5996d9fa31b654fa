import type { Organization, Practitioner, PractitionerRole } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { Doctor } from "#/components/cards/Doctor";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { CardSelect } from "#/components/inputs/CardSelect";
import { Modal } from "#/components/overlays/Modal";
import { getReferenceId } from "#/fhir/references";
import { newMember } from "./department";

interface MemberFormProps {
  department: Organization;
  members: PractitionerRole[];
  /** Who may become a member. */
  candidates: Practitioner[];
  onSave: (member: PractitionerRole) => unknown;
}

interface DepartmentMemberAddProps extends MemberFormProps {
  show: boolean;
  setShow: (show: boolean) => void;
}

/** Adds a practitioner to a department. */
export function DepartmentMemberAdd({ show, setShow, ...form }: DepartmentMemberAddProps) {
  const { t } = useTranslation();
  return (
    <Modal
      fullScreen
      show={show}
      setShow={setShow}
      title={t("feature_organization.department_member_add.title")}
    >
      <MemberForm {...form} onClose={() => setShow(false)} />
    </Modal>
  );
}

function MemberForm({
  department,
  members,
  candidates,
  onSave,
  onClose,
}: MemberFormProps & { onClose: () => void }) {
  const { t } = useTranslation();
  const [member, setMember] = useState("");
  const memberIds = new Set(members.map(({ practitioner }) => getReferenceId(practitioner)));
  const options = Object.fromEntries(
    candidates.flatMap((person) => (person.id && !memberIds.has(person.id) ? [[person.id, person]] : [])),
  );

  async function save() {
    if (!(await succeeds(() => onSave(newMember(department, member))))) return;
    Toast.show({ type: "success", text1: t("feature_organization.department_member_add.success") });
    onClose();
  }

  return (
    <Form id="featureorganization-departmentmemberadd-form">
      <CardSelect
        borderless
        searchable
        id="featureorganization-departmentmemberadd-member"
        label={t("feature_organization.department_member_add.member.label")}
        placeholder={t("feature_organization.department_member_add.member.placeholder")}
        options={options}
        value={member}
        onChange={setMember}
        CardComponent={Doctor}
      />
      <CancelSaveDelete
        id="featureorganization-departmentmemberadd-cancelsavedelete"
        onCancel={onClose}
        onSave={member ? save : undefined}
      />
    </Form>
  );
}
