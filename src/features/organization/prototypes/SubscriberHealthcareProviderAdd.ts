/*
 * Builds a dialog for a subscriber's healthcare provider from an outline of a type, a title, a
 * country and a multiple choice of features, with the choices taken from demoOptions. It leaves
 * out size and so takes the whole screen.
 */
import { addDialog } from "./addDialog";
import { CHOSEN_FEATURES, FEATURES, TENANT_TYPES } from "./demoOptions";

/**
 * Inputs and buttons share one id root, giving for example
 * organization-subscriberhealthcareprovideradd-country and
 * organization-subscriberhealthcareprovideradd-save. The last field's id is feature, so its entry
 * is kept under that key.
 */
export const SubscriberHealthcareProviderAdd = addDialog({
  id: "organization-subscriberhealthcareprovideradd",
  title: "organization.subscriber_healthcare_provider_add.heading",
  fields: [
    {
      input: "select",
      options: TENANT_TYPES,
      id: "type",
      label: "organization.subscriber_healthcare_provider_add.type.label",
      placeholder: "organization.subscriber_healthcare_provider_add.type.placeholder",
    },
    {
      input: "text",
      id: "title",
      label: "organization.subscriber_healthcare_provider_add.title.label",
      placeholder: "organization.subscriber_healthcare_provider_add.title.placeholder",
    },
    {
      input: "text",
      id: "country",
      label: "organization.subscriber_healthcare_provider_add.country.label",
      placeholder: "organization.subscriber_healthcare_provider_add.country.placeholder",
    },
    {
      input: "selectMultiple",
      options: FEATURES,
      start: CHOSEN_FEATURES,
      id: "feature",
      label: "organization.subscriberhealthcare_provider_add.features.label",
      placeholder: "organization.subscriberhealthcare_provider_add.features.placeholder",
    },
  ],
  cancel: "organization.subscriberhealthcare_provider_add.cancel",
  save: "organization.subscriberhealthcare_provider_add.save",
});
