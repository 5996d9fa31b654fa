/*
 * Builds a dialog for a department from an outline of a name, a code, alias tags and a multiple
 * choice of services. addDialog returns the component, which holds the entries itself and gives
 * none of them to its caller.
 */
import { addDialog } from "./addDialog";

/**
 * With buttonsId the two roots differ: the name input gets
 * organization-adminhealthcareproviderdepartmentadd-name, the save button
 * organization-adminhealthcareproviderdepartment-save. The start list of services is shown until
 * the first change, whose list then replaces it.
 */
export const AdminHealthcareProviderDepartmentAdd = addDialog({
  id: "organization-adminhealthcareproviderdepartmentadd",
  buttonsId: "organization-adminhealthcareproviderdepartment",
  title: "organization._add.title",
  fields: [
    {
      input: "text",
      id: "name",
      label: "organization.admin_healthcare_provider_department_add.name.label",
      placeholder: "organization.admin_healthcare_provider_department_add.name.placeholder",
    },
    {
      input: "text",
      id: "code",
      label: "organization.admin_healthcare_provider_department_add.code.label",
      placeholder: "organization.admin_healthcare_provider_department_add.code.placeholder",
    },
    {
      input: "tags",
      id: "alias",
      label: "organization.admin_healthcare_provider_department_add.alias.label",
      placeholder: "organization.admin_healthcare_provider_department_add.alias.placeholder",
    },
    {
      input: "selectMultiple",
      id: "services",
      label: "organization.admin_healthcare_provider_department_add.services.label",
      placeholder: "organization.admin_healthcare_provider_department_add.services.placeholder",
      options: { service1: "Aged care", service2: "Friendly Visiting " },
      start: ["Personal Care", "Acupuncture"],
    },
  ],
  cancel: "organization.admin_healthcare_provider_department_change.cancel",
  save: "organization.admin_healthcare_provider_department_change.save",
});
