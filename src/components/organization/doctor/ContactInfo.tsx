import { z } from "zod";
import { succeeds } from "#/components/foundation/succeeds";
import { useSavedList } from "#/components/foundation/useSavedList";
import { telecomSchema } from "#/components/patients/demographicSchemas";
import { useConfig } from "#/core/hooks/useConfig";
import { useResettingState } from "#/core/hooks/useResettingState";
import { Telecom } from "../Telecom";
import { TelecomInput } from "../TelecomInput";
import type { ProfileSectionProps } from "./ProfileSectionProps";

/** How to reach a practitioner. */
export function ContactInfo(props: ProfileSectionProps) {
  const { type } = useConfig();
  if (type !== "patient") return <ContactEditor {...props} />;
  return <Telecom borderless id="ui-doctorprofile-contactinfo-telecom" telecom={props.doctor.telecom} />;
}

function ContactEditor({ doctor, onSave }: ProfileSectionProps) {
  const { list, change, submit } = useSavedList(useResettingState(doctor.telecom), async (telecom) => {
    const isValid = z.array(telecomSchema()).safeParse(telecom).success;
    return isValid && succeeds(() => onSave({ ...doctor, telecom }));
  });
  return (
    <TelecomInput
      borderless
      id="ui-doctorprofile-contactinfo-telecominput"
      telecom={list}
      setTelecom={change}
      handleSubmit={submit}
    />
  );
}
