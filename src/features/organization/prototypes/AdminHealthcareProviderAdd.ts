/*
 * Builds a dialog for a healthcare provider from an outline of four fields: a code, a name picked
 * from two demo facilities, alias tags and a status switch. addDialog turns the outline into a
 * component that the caller steers through show and setShow.
 */
import { addDialog } from "./addDialog";
import { FACILITY_NAMES } from "./demoOptions";

/**
 * The switch stands at true until it is changed. Without a buttonsId the buttons take their ids
 * from id as well.
 */
export const AdminHealthcareProviderAdd = addDialog({
  id: "organization-adminhealthcareprovideradd",
  title: "organization.admin_healthcare_provider_add.title",
  fields: [
    {
      input: "text",
      id: "code",
      label: "organization.admin_healthcare_provider_add.code.label",
      placeholder: "organization.admin_healthcare_provider_add.code.placeholder",
    },
    {
      input: "select",
      id: "name",
      label: "organization.admin_healthcare_provider_add.name.label",
      placeholder: "organization.admin_healthcare_provider_add.name.placeholder",
      options: { provider1: FACILITY_NAMES[0], provider2: FACILITY_NAMES[1] },
    },
    {
      input: "tags",
      id: "alias",
      label: "organization.admin_healthcare_provider_add.alias.label",
      placeholder: "organization.admin_healthcare_provider_add.alias.placeholder",
    },
    {
      input: "switch",
      id: "status",
      label: "organization.admin_healthcare_provider_add.status.label",
      start: true,
    },
  ],
  cancel: "organization.admin_healthcare_provider_add.cancel",
  save: "organization.admin_healthcare_provider_add.save",
});
