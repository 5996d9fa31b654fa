/*
 * Builds a dialog for a subscriber from an outline of a type, a title, a country and a multiple
 * choice of features, with the choices taken from demoOptions. The caller opens it with show and
 * hears of its closing through setShow.
 */
import { addDialog } from "./addDialog";
import { CHOSEN_FEATURES, FEATURES, TENANT_TYPES } from "./demoOptions";

/**
 * The size standard makes AddDialog pass fullScreen as false; without it the dialog would fill the
 * screen.
 */
export const SubscriberAdd = addDialog({
  id: "organization-subscriberadd",
  title: "organization.subscriber_add.heading",
  size: "standard",
  fields: [
    {
      input: "select",
      options: TENANT_TYPES,
      id: "type",
      label: "organization.subscriber_add.type.label",
      placeholder: "organization.subscriber_add.type.placeholder",
    },
    {
      input: "text",
      id: "title",
      label: "organization.subscriber_add.title.label",
      placeholder: "organization.subscriber_add.title.placeholder",
    },
    {
      input: "text",
      id: "country",
      label: "organization.subscriber_add.country.label",
      placeholder: "organization.subscriber_add.country.placeholder",
    },
    {
      input: "selectMultiple",
      options: FEATURES,
      start: CHOSEN_FEATURES,
      id: "features",
      label: "organization.subscriber_add.features.label",
      placeholder: "organization.subscriber_add.features.placeholder",
    },
  ],
  cancel: "organization.subscriber_add.cancel",
  save: "organization.subscriber_add.save",
});
