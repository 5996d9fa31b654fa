/*
 * Shows one insurer user in two tabs, a profile with identity and contact fields and a page of
 * permissions. The record seeds the state of the profile's fields when they mount, and edits then
 * go to that local state alone. A later change of the user prop therefore leaves roles,
 * department, specialties, e-mail and phone as they were, unless the part is mounted anew. The
 * password button sits among the credentials, but the modal and the flag that opens it belong to
 * the page.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { EmailInput } from "#/components/inputs/EmailInput";
import { NameInput } from "#/components/inputs/NameInput";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { staffRole, userRoles } from "#/components/organization/staffRecord";
import { Modal } from "#/components/overlays/Modal";
import { Select } from "#/components/pickers/Select";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { Tabs } from "#/components/tabs/Tabs";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useValue } from "#/core/hooks/useValue";
import { resource$ } from "#/core/stores";
import { codeableConceptCode, codeableConceptDisplay, type OptionsMap } from "#/fhir/display";
import { getUserPhoneNumber } from "#/fhir/profileExtensions";
import { MODEL_USER_ROLES } from "#/fhir/roles";
import { roleLabels } from "../choices";
import { UserDetailHeader } from "../UserDetailHeader";
import type { UserRecord } from "../userRecord";
import { PermissionsTab } from "./PermissionsTab";

/** A user of an insurer. What is changed here lasts until the page is left. */
export function InsurerFacilityUserDetail({ user }: { user: UserRecord }) {
  // Held here rather than in Credentials because the modal is rendered beside the tabs, not inside
  // them; Credentials only gets a callback that sets it.
  const [isChangingPassword, setIsChangingPassword] = useState(false);
  const { t } = useTranslation();
  return (
    <Container detail id="user-facilityuserdetail-container" style={styles.parts}>
      <UserDetailHeader user={user} />
      <Modal show={isChangingPassword} setShow={setIsChangingPassword} title={t("change_password")}>
        <Typography>{t("change_password")}</Typography>
      </Modal>
      <Tabs
        keepsPages
        id="user-facilityuserdetail-tabs"
        items={{
          "feature_user.facility_user_detail.user_profile.title": (
            <View style={styles.parts}>
              <Identity user={user} />
              <Credentials user={user} onChangePassword={() => setIsChangingPassword(true)} />
            </View>
          ),
          "feature_user.facility_user_detail.permissions.title": <PermissionsTab />,
        }}
      />
    </Container>
  );
}

/**
 * The specialty choices come from the user's own post, so a specialty can be dropped and taken
 * back, but no other one can be added. Roles, by contrast, are offered from the whole of
 * MODEL_USER_ROLES, whatever the user has now.
 */
function Identity({ user }: { user: UserRecord }) {
  const { t } = useTranslation();
  const conceptText = useLocalized(codeableConceptDisplay);
  const post = staffRole(user);
  // Keyed by code, so a concept without a code is left out and two with the same code become one
  // choice. The code also stands in for an empty label: a concept with code 123 and no display
  // text is shown as 123.
  const specialtyOptions: OptionsMap = Object.fromEntries(
    (post?.specialty ?? []).flatMap((concept) => {
      const code = codeableConceptCode(concept);
      return code ? [[code, conceptText(concept) || code]] : [];
    }),
  );
  const [roles, setRoles] = useState(() => userRoles(user));
  // An empty string stands for no department, which is also the start where the post is missing or
  // its organization carries no resource. Otherwise the id matches a key of useKnownDepartments,
  // which adds the user's own department for this purpose, provided that it has a name.
  const [department, setDepartment] = useState(post?.organization?.resource?.id ?? "");
  // Starts with everything selected: the options are the user's own specialties, so their keys are
  // the initial value as well.
  const [specialties, setSpecialties] = useState(() => Object.keys(specialtyOptions));

  return (
    <Section
      size="sm"
      id="user-facilityuserdetail-userinfo"
      titleText={t("feature_user.facility_user_detail.user_profile.user_info")}
    >
      <Form id="user-facilityuserdetail-useridentity">
        <NameInput
          id="user-facilityuserdetail-name"
          name={[{ given: user.firstName ? [user.firstName] : [], family: user.lastName }]}
        />
        <SelectMultiple
          id="user-facilityuserdetail-roles"
          label={t("feature_user.facility_user_detail.user_profile.roles.label")}
          placeholder={t("feature_user.facility_user_detail.user_profile.roles.placeholder")}
          options={roleLabels(MODEL_USER_ROLES, t)}
          value={roles}
          onChange={setRoles}
        />
        <Select
          id="user-facilityuserdetail-department"
          label={t("feature_user.facility_user_detail.user_profile.department.label")}
          placeholder={t("feature_user.facility_user_detail.user_profile.department.placeholder")}
          options={useKnownDepartments(user)}
          value={department}
          onChange={setDepartment}
        />
        <SelectMultiple
          id="user-facilityuserdetail-specialties"
          label={t("feature_user.facility_user_detail.user_profile.specialties.label")}
          placeholder={t("feature_user.facility_user_detail.user_profile.specialties.placeholder")}
          options={specialtyOptions}
          value={specialties}
          onChange={setSpecialties}
        />
      </Form>
    </Section>
  );
}

/** The departments on this device, and the user's own in any case. */
function useKnownDepartments(user: UserRecord): OptionsMap {
  const { organization } = useConfig();
  // Without organizations in the store the choice shrinks to the user's own department.
  const known = useValue(resource$.Organization.resource) ?? {};
  const own = staffRole(user)?.organization?.resource;
  // A department is an organization whose partOf points at the configured one. The check of
  // organization.reference comes first because an unset reference would otherwise equal the
  // missing parent of each top-level organization, undefined on both sides, and let them all in.
  const departments = Object.values(known).filter(
    (each) => organization?.reference && each?.partOf?.reference === organization.reference,
  );
  // The user's own department comes last, so where it is also among the known ones the id appears
  // once, with the name from the user's record. Entries without an id or a name are skipped, which
  // also covers an own that is undefined.
  return Object.fromEntries(
    [...departments, own].flatMap((each) => (each?.id && each.name ? [[each.id, each.name]] : [])),
  );
}

/**
 * Keeps e-mail and phone as local state and leaves the password to the page through
 * onChangePassword.
 */
function Credentials({ user, onChangePassword }: { user: UserRecord; onChangePassword: () => void }) {
  const { t } = useTranslation();
  // A missing e-mail becomes an empty string, so that the state is a string from the first render
  // on.
  const [email, setEmail] = useState(user.email ?? "");
  const [phone, setPhone] = useState(getUserPhoneNumber(user));
  return (
    <Section
      size="sm"
      id="user-facilityuserdetail-credentials"
      titleText={t("credentials")}
      addon={
        <Button
          id="user-facilityuserdetail-changepassword"
          type="outline"
          size="sm"
          color="secondary"
          icon="password"
          title={t("change_password")}
          onPress={onChangePassword}
        />
      }
    >
      <Form id="user-facilityuserdetail-credentials-form">
        <FieldRow>
          <EmailInput
            cancelSave
            id="user-facilityuserdetail-email"
            label={t("feature_user.facility_user_detail.credentials.email.label")}
            placeholder={t("feature_user.facility_user_detail.credentials.email.placeholder")}
            value={email}
            onChange={setEmail}
          />
          <PhoneNumberInput
            cancelSave
            id="user-facilityuserdetail-phone"
            label={t("feature_user.facility_user_detail.credentials.phone.label")}
            placeholder={t("feature_user.facility_user_detail.credentials.phone.placeholder")}
            value={phone}
            onChange={setPhone}
          />
        </FieldRow>
      </Form>
    </Section>
  );
}

const styles = StyleSheet.create({ parts: { gap: space.xl } });
