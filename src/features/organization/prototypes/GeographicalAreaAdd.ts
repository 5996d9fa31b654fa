/*
 * Builds a dialog for a geographical area from an outline of a type, a title, a country and a
 * multiple choice of features, with the choices taken from demoOptions. Both buttons close it
 * through the caller's setShow, and the entries stay inside the component.
 */
import { addDialog } from "./addDialog";
import { CHOSEN_FEATURES, FEATURES, TENANT_TYPES } from "./demoOptions";

/**
 * The field ids double as keys of the entries, so two fields with the same id would share one
 * value.
 */
export const GeographicalAreaAdd = addDialog({
  id: "organization-geographicalareaadd",
  title: "organization.geographical_area.add_organization.title",
  fields: [
    {
      input: "select",
      options: TENANT_TYPES,
      id: "type",
      label: "organization.geographical_area_add.type.label",
      placeholder: "organization.geographical_area_add.type.placeholder",
    },
    {
      input: "text",
      id: "title",
      label: "organization.geographical_area_add.title.label",
      placeholder: "organization.geographical_area_add.title.placeholder",
    },
    {
      input: "text",
      id: "country",
      label: "organization.geographical_area_add.country.label",
      placeholder: "organization.geographical_area_add.country.placeholder",
    },
    {
      input: "selectMultiple",
      options: FEATURES,
      start: CHOSEN_FEATURES,
      id: "features",
      label: "organization.geographical_area_add.features.label",
      placeholder: "organization.geographical_area_add.features.placeholder",
    },
  ],
  cancel: "organization.geographical_area_add.cancel",
  save: "organization.geographical_area_add.save",
});
