/*
 * Builds a dialog for a department's service from an outline of a type, a title, a country and a
 * multiple choice of features. The choices come from demoOptions, which other dialogs here share,
 * so a change there shows in those dialogs too.
 */
import { addDialog } from "./addDialog";
import { CHOSEN_FEATURES, FEATURES, TENANT_TYPES } from "./demoOptions";

/**
 * CHOSEN_FEATURES is handed on as the same array, not a copy, and shown until the user changes the
 * field; altering it in place would alter the start of the other dialogs. The last field's id is
 * feature, in the singular, so its input ends in -feature.
 */
export const AdminHealthcareProviderDepartmentServiceAdd = addDialog({
  id: "organization-adminhealthcareproviderdepartmentservicesadd",
  title: "organization.adminhealthcare_providerdepartment_services.add_organization.title",
  fields: [
    {
      input: "select",
      options: TENANT_TYPES,
      id: "type",
      label: "organization.admin_healthcare_provider_department_services_add.type.label",
      placeholder: "organization.admin_healthcare_provider_department_services_add.type.placeholder",
    },
    {
      input: "text",
      id: "title",
      label: "organization.admin_healthcare_provider_department_services_add.title.label",
      placeholder: "organization.admin_healthcare_provider_department_services_add.title.placeholder",
    },
    {
      input: "text",
      id: "country",
      label: "organization.admin_healthcare_provider_department_services_add.country.label",
      placeholder: "organization.admin_healthcare_provider_department_services_add.country.placeholder",
    },
    {
      input: "selectMultiple",
      options: FEATURES,
      start: CHOSEN_FEATURES,
      id: "feature",
      label: "organization.admin_healthcare_provider_department_services_add.features.label",
      placeholder: "organization.admin_healthcare_provider_department_services_add.features.placeholder",
    },
  ],
  cancel: "organization.admin_healthcare_provider_department_services_add.cancel",
  save: "organization.admin_healthcare_provider_department_services_add.save",
});
