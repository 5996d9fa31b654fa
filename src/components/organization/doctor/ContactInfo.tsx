/*
 * Shows a practitioner's contact points to patients and makes them editable for other tenants,
 * through a list bound to the telecom field and the profile's save.
 */
import { fieldList, useRecordList } from "#/components/foundation/useRecordList";
import { telecomSchema } from "#/components/patients/demographicSchemas";
import { useConfig } from "#/core/hooks/useConfig";
import { Telecom } from "../Telecom";
import { TelecomInput } from "../TelecomInput";
import { telecomDraft } from "../telecomEntries";
import type { ProfileSectionProps } from "./ProfileSectionProps";

/** How to reach a practitioner. */
export function ContactInfo(props: ProfileSectionProps) {
  const { type } = useConfig();
  if (type !== "patient") return <ContactEditor {...props} />;
  return <Telecom borderless id="ui-doctorprofile-contactinfo-telecom" telecom={props.doctor.telecom} />;
}

function ContactEditor({ doctor, save }: ProfileSectionProps) {
  // Takes the usual field list, with the schema deciding which entries are valid, and adds a rule
  // of its own.
  const { list, save: setList } = useRecordList(doctor, save, {
    ...fieldList("telecom", telecomDraft, (entry) => telecomSchema().safeParse(entry).success),
    // An entry counts as begun as long as it has no value: one with just a system gives true, one
    // with the value "123" gives false. An empty text counts as no value.
    isBegun: ({ value }) => !value,
  });
  return (
    <TelecomInput
      borderless
      id="ui-doctorprofile-contactinfo-telecominput"
      telecom={list}
      setTelecom={setList}
    />
  );
}
