/*
 * Builds a dialog for a doctor in a department: five text inputs for the name parts and the
 * speciality, a choice between two demo facilities and a gender radio. The outline is plain data;
 * addDialog makes the component, and DialogFieldInput picks the control for each field by its
 * input value.
 */
import { addDialog } from "./addDialog";
import { FACILITY_NAMES } from "./demoOptions";

// Its point makes it look like the key of a text, which it isn't.
const ID = ["organization", "adminhealthcareproviderdepartmentdoctoradd"].join(".");

/**
 * The id holds a point where the ids of the buttons have a hyphen, so buttonsId is given on its
 * own: the form gets organization.adminhealthcareproviderdepartmentdoctoradd-form, the cancel
 * button organization-adminhealthcareproviderdepartmentdoctoradd-cancel. Dropping buttonsId would
 * move the buttons to the root with the point. The gender field has no label or placeholder, as
 * radio fields don't take them, and shows male until another option is picked.
 */
export const AdminHealthcareProviderDepartmentDoctorAdd = addDialog({
  id: ID,
  buttonsId: "organization-adminhealthcareproviderdepartmentdoctoradd",
  title: "organization.admin_healthcare_provider_department_doctor_add.title",
  fields: [
    {
      input: "text",
      id: "firstName",
      label: "organization.admin_healthcare_provider_department_doctor_add.first_name.label",
      placeholder: "organization.admin_healthcare_provider_department_doctor_add.first_name.placeholder",
    },
    {
      input: "text",
      id: "lastName",
      label: "organization.admin_healthcare_provider_department_doctor_add.last_name.label",
      placeholder: "organization.admin_healthcare_provider_department_doctor_add.last_name.placeholder",
    },
    {
      input: "text",
      id: "prefix",
      label: "organization.admin_healthcare_provider_department_doctor_add.prefix.label",
      placeholder: "organization.admin_healthcare_provider_department_doctor_add.prefix.placeholder",
    },
    {
      input: "text",
      id: "suffix",
      label: "organization.admin_healthcare_provider_department_doctor_add.suffix.label",
      placeholder: "organization.admin_healthcare_provider_department_doctor_add.suffix.placeholder",
    },
    {
      input: "text",
      id: "speciality",
      label: "organization.admin_healthcare_provider_department_doctor_add.speciality.label",
      placeholder: "organization.admin_healthcare_provider_department_doctor_add.speciality.placeholder",
    },
    {
      input: "select",
      id: "partof",
      label: "organization.admin_healthcare_provider_department_doctor_add.part_of.label",
      placeholder: "organization.admin_healthcare_provider_department_doctor_add.part_of.placeholder",
      options: { organization1: FACILITY_NAMES[0], Organization2: FACILITY_NAMES[1] },
    },
    {
      input: "radio",
      id: "gender",
      options: { female: "female", male: "male" },
      start: "male",
    },
  ],
  cancel: "organization.admin_healthcare_provider_department_doctor_add.cancel",
  save: "organization.admin_healthcare_provider_department_doctor_add.save",
});
