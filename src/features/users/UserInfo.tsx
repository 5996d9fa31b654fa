/*
 * Shows and edits a staff member's name, roles, department and profession, and lists the modules
 * open to them. Values are derived from `user` on each render; changes go back through `update` as
 * functions of the current record, so one edit doesn't overwrite another with values from an older
 * render. Roles take a detour through `useRecordChoice`, because storing them also involves the
 * features preset for them. With `readonly` the same fields appear as text, and the profession
 * gets no update callback.
 */
import { useTranslation } from "react-i18next";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { Text } from "#/components/foundation/Text";
import { TextInput } from "#/components/foundation/TextInput";
import { useRecordChoice } from "#/components/foundation/useRecordChoice";
import type { SaveRecord } from "#/components/foundation/useRecordSaves";
import { TextArea } from "#/components/inputs/TextArea";
import { staffRole, userRoles } from "#/components/organization/staffRecord";
import { Select } from "#/components/pickers/Select";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { useAppLayout } from "#/components/shell/layoutContext";
import { getExtensionCodes } from "#/fhir/extensions";
import { ownEntry } from "#/fhir/ownEntry";
import { parseReference } from "#/fhir/references";
import { FACILITY_ROLES } from "#/fhir/roles";
import { featureLabels, roleLabels, useDepartmentNames } from "./choices";
import { type PractitionerChange, Profession } from "./Profession";
import { presetFeaturesFor } from "./rolePresets";
import { type UserRecord, withDepartment, withRoles } from "./userRecord";

/**
 * Also extended by the credentials section, so a change here reaches both.
 */
export interface UserFieldsProps {
  user: UserRecord;
  /**
   * Takes a function from the current record to the next one. That function should return a new
   * object, as the callers here do by spreading or through the `with…` helpers.
   */
  update: SaveRecord<UserRecord>;
  readonly: boolean;
}

interface UserInfoProps extends UserFieldsProps {
  /**
   * Separate from `update` because the profession is reported as a `PractitionerChange` and not as
   * a changed user.
   */
  onUpdatePractitioner?: (change: PractitionerChange) => unknown;
}

/** Name, post and profession of a member of staff. */
export function UserInfo({ user, update, onUpdatePractitioner, readonly }: UserInfoProps) {
  const { t } = useTranslation();
  const { features } = useAppLayout();
  // `read` and `write` tell the hook where the roles live in the record. `roles.chosen` and
  // `roles.choose` then serve the picker, and `chosen` also feeds the read-only text.
  const roles = useRecordChoice(user, update, {
    name: "roles",
    read: userRoles,
    // Roles and features are written together: the presets are worked out from the new codes and
    // from the feature keys of the app layout, so both reach the record in a single change.
    write: (current, codes) => withRoles(current, codes, presetFeaturesFor(codes, Object.keys(features))),
  });
  const department = staffRole(user)?.organization;
  // The second item of the parsed reference is the id, which is both the picker's value and the
  // key into `departments`.
  const departmentId = parseReference(department)[1];
  const ownDepartment = department?.resource?.name;
  // The user's own department goes in first, so it can be shown even if `useDepartmentNames`
  // doesn't list it. Where both know the id, the later spread wins: own `{ d1: "Old" }` and listed
  // `{ d1: "New", d2: "Lab" }` give `{ d1: "New", d2: "Lab" }`. Without an own name, nothing is
  // spread.
  const departments = { ...(ownDepartment && { [departmentId]: ownDepartment }), ...useDepartmentNames() };
  const labels = featureLabels(features);
  // A feature without a label is shown by its key, so it doesn't vanish from the list.
  const modules = getExtensionCodes(user, "features").map((key) => ownEntry(labels, key) ?? key);

  // Builds the props that the two name fields share. They are spread last, so they would override
  // a `value` or `onChange` set on the element itself.
  const name = (field: "firstName" | "lastName") => ({
    value: user[field],
    cancelSave: !readonly,
    // The computed key changes just the one name and copies the rest of the record.
    onChange: (text: string) => update((current) => ({ ...current, [field]: text })),
  });
  // Picks between two imported components, whose identity is stable across renders. A component
  // defined inside this function would be remounted on each render and lose its focus while
  // typing.
  const NameField = readonly ? Text : TextInput;
  const roleField = {
    id: "featureuser-facilityuserdetail-roles",
    label: t("feature_user.facility_user_detail.user_profile.roles.label"),
  };
  const departmentField = {
    id: "featureuser-facilityuserdetail-department",
    label: t("feature_user.facility_user_detail.user_profile.department.label"),
  };

  // The department picker reports an id alone, so its name is looked up in `departments` and both
  // are passed to `withDepartment`. The modules field has no `onChange`: they follow from the
  // record and aren't edited here.
  return (
    <Section
      size="sm"
      id="featureuser-facilityuserdetail-userinfo"
      titleText={t("feature_user.facility_user_detail.user_profile.user_info")}
    >
      <Form id="featureuser-facilityuserdetail-userprofile">
        <FieldRow>
          <NameField
            bordered
            id="featureuser-facilityuserdetail-userprofile-given"
            label={t("feature_user.facility_user_detail.user_profile.given.label")}
            placeholder={t("feature_user.facility_user_detail.user_profile.given.placeholder")}
            {...name("firstName")}
          />
          <NameField
            bordered
            id="featureuser-facilityuserdetail-userprofile-family"
            label={t("feature_user.facility_user_detail.user_profile.family.label")}
            placeholder={t("feature_user.facility_user_detail.user_profile.family.placeholder")}
            {...name("lastName")}
          />
        </FieldRow>
        {readonly ? (
          <FieldRow>
            <Text bordered {...roleField} value={Object.values(roleLabels(roles.chosen, t)).join(", ")} />
            <Text bordered {...departmentField} value={ownEntry(departments, departmentId) ?? ""} />
          </FieldRow>
        ) : (
          <FieldRow>
            <SelectMultiple
              bordered
              {...roleField}
              placeholder={t("feature_user.facility_user_detail.user_profile.roles.placeholder")}
              options={roleLabels(FACILITY_ROLES, t)}
              value={roles.chosen}
              onChange={roles.choose}
            />
            <Select
              bordered
              {...departmentField}
              placeholder={t("feature_user.facility_user_detail.user_profile.department.placeholder")}
              options={departments}
              value={departmentId}
              onChange={(id) => update((current) => withDepartment(current, { id, name: departments[id] }))}
            />
          </FieldRow>
        )}
        <Profession user={user} onUpdate={readonly ? undefined : onUpdatePractitioner} />
        <TextArea
          bordered
          id="featureuser-facilityuserdetail-modules"
          label={t("feature_user.facility_user_detail.user_profile.modules.label")}
          value={modules.join(", ")}
        />
      </Form>
    </Section>
  );
}
