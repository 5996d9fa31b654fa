/*
 * Collects the entries for a new staff member in one dialog and hands them over as a NewUser. The
 * form starts from NO_USER and is checked against a schema at each change; only entries that pass
 * reach save, which converts them, waits for onSave and then reports success. Choosing roles also
 * fills in the features, until the user edits the features by hand. A ref remembers that edit, and
 * the two onChange handlers of roles and features work together through it.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useRef } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { TextInput } from "#/components/foundation/TextInput";
import { EmailInput } from "#/components/inputs/EmailInput";
import { FormButtons } from "#/components/inputs/FormButtons";
import { FormField } from "#/components/inputs/FormField";
import { PasswordInput } from "#/components/inputs/PasswordInput";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { RadioButton } from "#/components/inputs/RadioButton";
import { Switch } from "#/components/inputs/Switch";
import { Modal } from "#/components/overlays/Modal";
import { Select } from "#/components/pickers/Select";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { MODEL_USER_ROLES } from "#/fhir/roles";
import { featureLabels, roleLabels, useDepartmentNames, YEAR_KEYBOARD } from "./choices";
import { type NewUser, NO_USER, newUserSchema, toNewUser, type UserEntries } from "./newUser";
import { presetFeaturesFor } from "./rolePresets";

interface FacilityUserAddProps {
  show: boolean;
  /**
   * The caller owns the visibility; cancelling passes false here.
   */
  setShow: (show: boolean) => void;
  /** Rejects or answers false if the user wasn't created; the entries then stay. */
  onSave: (user: NewUser) => unknown;
}

/** Creates a member of a facility's staff. */
export function FacilityUserAdd({ show, setShow, onSave }: FacilityUserAddProps) {
  const { t } = useTranslation();
  // The features of the current layout, an object by feature key. Both the options of the select
  // and the presets are drawn from it, so the two have to use the same keys.
  const { features } = useAppLayout();
  // Used twice: its options fill the select, and its values go along to toNewUser when the entries
  // are converted.
  const specialties = useCodeSystem("c80-practice-codes");
  const departments = useDepartmentNames();
  // The resolver runs the whole schema, so rules that span several fields can be checked too. The
  // schema is built with t during the render, which gives its messages in the language in use.
  const { control, handleSubmit, reset, setValue } = useForm({
    defaultValues: NO_USER,
    resolver: zodResolver(newUserSchema(t)),
    mode: "onChange",
  });
  // Features chosen by hand are no longer taken from the roles.
  const areFeaturesEdited = useRef(false);

  // Called with the roles now chosen, not with the one just added. Taking a role away therefore
  // works out the features anew, and an emptied choice that arrives as undefined counts as no
  // roles.
  function presetFeatures(roles: string[] = []) {
    // Example: picking a role fills in its features; the user then removes one of them by hand,
    // and a second role picked afterwards leaves the list as it is. Without this line the second
    // role would overwrite the user's choice.
    if (areFeaturesEdited.current) return;
    // The second argument names the features that this layout has, so the preset can be matched
    // against them.
    const preset = presetFeaturesFor(roles, Object.keys(features));
    // Replaces the whole list rather than adding to it. A value set from code is neither marked as
    // changed nor validated by the form library unless asked, so both options are needed for the
    // form to treat the preset like an entry made by the user.
    setValue("features", preset, { shouldDirty: true, shouldValidate: true });
  }

  // Gives up the entries: the dialog is hidden and the fields go back to NO_USER, so that the next
  // opening doesn't show them.
  function cancel() {
    setShow(false);
    reset();
  }

  // Runs through handleSubmit, so the entries have passed the schema by then. They still have the
  // shape of the form; toNewUser makes the shape that onSave expects.
  async function save(entries: UserEntries) {
    // Waits for the answer before anything is cleared. On a failure the function ends here, with
    // no success message and no reset, so the user can correct the entries and save again.
    if (!(await succeeds(() => onSave(toNewUser(entries, specialties.values))))) return;
    Toast.show({ type: "success", text1: t("feature_user.facility_user_add.success") });
    // Only after a success, since this throws the entries away.
    reset();
  }

  // The field names must match the keys of NO_USER and of the schema, because the form finds
  // values and errors by them.
  return (
    <Modal show={show} setShow={setShow} cancelConfirmation title={t("feature_user.facility_user_add.title")}>
      <Form id="featureuser-facilityuseradd-form">
        <FieldRow>
          <FormField
            control={control}
            name="firstName"
            input={TextInput}
            id="featureuser-facilityuseradd-firstname"
            label={t("feature_user.facility_user_add.first_name.label")}
            placeholder={t("feature_user.facility_user_add.first_name.placeholder")}
          />
          <FormField
            control={control}
            name="lastName"
            input={TextInput}
            id="featureuser-facilityuseradd-lastname"
            label={t("feature_user.facility_user_add.last_name.label")}
            placeholder={t("feature_user.facility_user_add.last_name.placeholder")}
          />
        </FieldRow>
        <FormField
          control={control}
          name="gender"
          input={RadioButton}
          id="featureuser-facilityuseradd-gender"
          label={t("feature_user.facility_user_add.gender.label")}
          options={{ male: t("male"), female: t("female") }}
        />
        <FormField
          control={control}
          name="roles"
          input={SelectMultiple}
          id="featureuser-facilityuseradd-roles"
          label={t("feature_user.facility_user_add.roles.label")}
          placeholder={t("feature_user.facility_user_add.roles.placeholder")}
          options={roleLabels(MODEL_USER_ROLES, t)}
          onChange={presetFeatures}
        />
        <FormField
          control={control}
          name="features"
          input={SelectMultiple}
          id="featureuser-facilityuseradd-features"
          label={t("feature_user.facility_user_add.features.label")}
          placeholder={t("feature_user.facility_user_add.features.placeholder")}
          options={featureLabels(features)}
          onChange={() => {
            // A ref rather than state: nothing drawn depends on it, and presetFeatures reads the
            // current value at its next call without a render in between.
            areFeaturesEdited.current = true;
          }}
        />
        <FieldRow>
          <FormField
            control={control}
            name="department"
            input={Select}
            id="featureuser-facilityuseradd-department"
            label={t("feature_user.facility_user_add.department.label")}
            placeholder={t("feature_user.facility_user_add.department.placeholder")}
            options={departments}
          />
          <FormField
            control={control}
            name="specialty"
            input={Select}
            id="featureuser-facilityuseradd-specialty"
            label={t("feature_user.practitioner_profile.specialty.label")}
            placeholder={t("feature_user.practitioner_profile.specialty.placeholder")}
            options={specialties.options}
          />
        </FieldRow>
        <FormField
          control={control}
          name="birthYear"
          input={TextInput}
          id="featureuser-facilityuseradd-birthyear"
          label={t("feature_user.practitioner_profile.birth_year.label")}
          placeholder={t("feature_user.practitioner_profile.birth_year.placeholder")}
          inputProps={YEAR_KEYBOARD}
        />
        <FieldRow>
          <FormField
            control={control}
            name="email"
            input={EmailInput}
            id="featureuser-facilityuseradd-email"
            label={t("feature_user.facility_user_add.email.label")}
            placeholder={t("feature_user.facility_user_add.email.placeholder")}
          />
          <FormField
            control={control}
            name="phoneNumber"
            input={PhoneNumberInput}
            id="featureuser-facilityuseradd-phonenumber"
            label={t("feature_user.facility_user_add.phone_number.label")}
            placeholder={t("feature_user.facility_user_add.phone_number.placeholder")}
          />
        </FieldRow>
        <FieldRow>
          <FormField
            control={control}
            name="password"
            input={PasswordInput}
            id="featureuser-facilityuseradd-password"
            label={t("feature_user.facility_user_add.password.label")}
            placeholder={t("feature_user.facility_user_add.password.placeholder")}
          />
          <FormField
            control={control}
            name="passwordConfirmation"
            input={PasswordInput}
            id="featureuser-facilityuseradd-passwordconfirmation"
            label={t("feature_user.facility_user_add.password_confirmation.label")}
            placeholder={t("feature_user.facility_user_add.password_confirmation.placeholder")}
          />
        </FieldRow>
        <FormField
          control={control}
          name="active"
          input={Switch}
          id="featureuser-facilityuseradd-active"
          label={t("feature_user.facility_user_add.active.label")}
        />
        <FormButtons
          id="featureuser-facilityuseradd-cancelsavedelete"
          control={control}
          onCancel={cancel}
          onSave={handleSubmit(save)}
        />
      </Form>
    </Modal>
  );
}
