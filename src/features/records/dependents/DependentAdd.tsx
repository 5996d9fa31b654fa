/*
 * A dialog that collects a person's details and, for an adult, how access to the record is to be
 * justified. The entries live in one form whose schema runs before `save`. The birth date steers
 * the rest: it decides whether AdultFields draws the guardianship section and whether `save` needs
 * a request. The patient and the request then go to `onSave` together, and the dialog closes only
 * if that succeeds.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { Patient } from "fhir/r4";
import { type Control, useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { useKeptForm } from "#/components/inputs/useKeptForm";
import { Modal } from "#/components/overlays/Modal";
import { PersonFields } from "#/components/patients/PersonFields";
import { Select } from "#/components/pickers/Select";
import { isAdultBirthDate } from "#/fhir/adulthood";
import type { GuardianshipRequest } from "#/services/recordsService";
import {
  type DependentEntries,
  dependentSchema,
  enteredPhone,
  NO_DEPENDENT,
  toPatient,
} from "./dependentEntries";
import type { FacilityChoice } from "./GuardianshipFields";
import { GuardianshipInput } from "./GuardianshipInput";
import { resolveGuardianshipRequest } from "./guardianshipRequest";

interface DependentAddProps extends FacilityChoice {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Tells whether the dependent was added; if not, the dialog keeps its entries. An adult comes with a request. */
  onSave: (patient: Patient, request?: GuardianshipRequest) => Promise<boolean>;
}

/** Adds somebody whose record the user wants to follow. */
export function DependentAdd({ show, setShow, onSave, ...facilityChoice }: DependentAddProps) {
  const { t } = useTranslation();
  // Validates on each change, so messages follow the typing instead of waiting for the first save.
  const form = useForm({
    defaultValues: NO_DEPENDENT,
    resolver: zodResolver(dependentSchema(t)),
    mode: "onChange",
  });
  const { control, handleSubmit, reset } = form;
  useKeptForm("dependent", form);

  // Clears the entries for the next person; used for cancelling and after a successful save, but
  // not after a refused one.
  function close() {
    reset();
    setShow(false);
  }

  // Runs through handleSubmit, so only with entries that have passed the schema.
  async function save(entries: DependentEntries) {
    const { birthdate, phoneNumber, relationship, guardianship } = entries;
    // Worked out anew from the birth date on saving. Guardianship entries left over from an
    // earlier, adult date therefore don't turn into a request for a minor.
    const isAdult = isAdultBirthDate(birthdate);
    // A child of five gives undefined and is saved without a request. For someone born on
    // 1960-04-02 with the number 612345678 and the code as the way, the request holds "237
    // 612345678" and the relationship, which may be empty.
    const request = isAdult
      ? resolveGuardianshipRequest({ ...guardianship, phoneNumber, relationship })
      : undefined;
    // For a minor a missing request is normal, for an adult it means that the declaration is
    // incomplete. The user is told so in a toast, and the dialog stays open with its entries.
    if (isAdult && !request) {
      Toast.show({ type: "error", text1: t("feature_record.dependent_add.guardianship.incomplete") });
      return;
    }
    // `succeeds` reduces the outcome to yes or no; on no, nothing is cleared, so the user can try
    // again.
    if (await succeeds(() => onSave(toPatient(entries), request))) close();
  }

  return (
    <Modal
      show={show}
      setShow={setShow}
      fullScreen
      icon="health-records"
      title={t("feature_record.dependent_add.title")}
      subtitle={t("feature_record.dependent_add.subtitle")}
    >
      <Form>
        <PersonFields
          control={control}
          id="record-dependentadd"
          texts={{
            gender: {
              label: t("feature_record.dependent_add.gender.label"),
              options: {
                male: t("feature_record.dependent_add.gender.male"),
                female: t("feature_record.dependent_add.gender.female"),
              },
            },
            firstName: {
              label: t("feature_record.dependent_add.first_name.label"),
              placeholder: t("feature_record.dependent_add.first_name.placeholder"),
            },
            lastName: {
              label: t("feature_record.dependent_add.last_name.label"),
              placeholder: t("feature_record.dependent_add.last_name.placeholder"),
            },
            birthdate: {
              label: t("feature_record.dependent_add.birthdate.label"),
              placeholder: t("feature_record.dependent_add.birthdate.placeholder"),
            },
            phoneNumber: {
              label: t("feature_record.dependent_add.phone.label"),
              placeholder: t("feature_record.dependent_add.phone.placeholder"),
            },
          }}
        />
        <FormField
          control={control}
          name="relationship"
          input={Select}
          bordered
          id="record-dependentadd-relationship"
          label={t("feature_record.dependent_add.relationship.label")}
          placeholder={t("feature_record.dependent_add.relationship.placeholder")}
          options={{
            spouse: t("feature_record.dependent_add.relationship.options.spouse"),
            child: t("feature_record.dependent_add.relationship.options.child"),
            parent: t("feature_record.dependent_add.relationship.options.parent"),
            sibling: t("feature_record.dependent_add.relationship.options.sibling"),
            other: t("feature_record.dependent_add.relationship.options.other"),
          }}
        />
        <AdultFields {...facilityChoice} control={control} />
        <CancelSaveDelete id="record-dependentadd" onCancel={close} onSave={handleSubmit(save)} />
      </Form>
    </Modal>
  );
}

/**
 * The choice of facilities is only passed through to GuardianshipInput; the form's control is what
 * this part works with.
 */
interface AdultFieldsProps extends FacilityChoice {
  /**
   * The third type is that of the entries after validation; it has to match what `save` takes.
   */
  control: Control<DependentEntries, unknown, DependentEntries>;
}

/** An adult's record doesn't open on the user's word alone. */
function AdultFields({ control, ...facilityChoice }: AdultFieldsProps) {
  // Both values are read before the early return below, since hooks must run in the same order on
  // each render. Reading the birth date here makes the section come and go as the date is changed.
  const birthdate = useFormValue(control, "birthdate");
  // Reduced below to the number as it would be used, or to undefined while there is none, so that
  // no empty number is shown as the one a code goes to.
  const phoneNumber = useFormValue(control, "phoneNumber");
  if (!isAdultBirthDate(birthdate)) return null;
  return (
    <FormField
      {...facilityChoice}
      control={control}
      name="guardianship"
      input={GuardianshipInput}
      id="record-dependentadd-guardianship"
      phoneNumber={enteredPhone(phoneNumber) || undefined}
    />
  );
}
