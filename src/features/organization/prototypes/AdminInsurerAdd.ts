/*
 * Builds a dialog for an insurer from an outline of a type, a title, a country and a multiple
 * choice of features, with the choices taken from demoOptions. The component keeps what was
 * entered while it stays mounted, even when hidden.
 */
import { addDialog } from "./addDialog";
import { CHOSEN_FEATURES, FEATURES, TENANT_TYPES } from "./demoOptions";

/**
 * The outlines test finds the save button as organization-admininsureradd-save, so a new id here
 * must be carried over there.
 */
export const AdminInsurerAdd = addDialog({
  id: "organization-admininsureradd",
  title: "organization.admin_insurer.add_organization.title",
  fields: [
    {
      input: "select",
      options: TENANT_TYPES,
      id: "type",
      label: "organization.admin_insurer_add.type.label",
      placeholder: "organization.admin_insurer_add.type.placeholder",
    },
    {
      input: "text",
      id: "title",
      label: "organization.admin_insurer_add.title.label",
      placeholder: "organization.admin_insurer_add.title.placeholder",
    },
    {
      input: "text",
      id: "country",
      label: "organization.admin_insurer_add.country.label",
      placeholder: "organization.admin_insurer_add.country.placeholder",
    },
    {
      input: "selectMultiple",
      options: FEATURES,
      start: CHOSEN_FEATURES,
      id: "features",
      label: "organization.admin_insurer_add.features.label",
      placeholder: "organization.admin_insurer_add.features.placeholder",
    },
  ],
  cancel: "organization.admin_insurer_add.cancel",
  save: "organization.admin_insurer_add.save",
});
