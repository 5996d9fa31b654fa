import { useTranslation } from "react-i18next";
import { z } from "zod";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section } from "#/components/foundation/Section";
import { succeeds } from "#/components/foundation/succeeds";
import { Typography } from "#/components/foundation/Typography";
import { useSavedList } from "#/components/foundation/useSavedList";
import { CommunicationInput } from "#/components/patients/CommunicationInput";
import { codeableConceptSchema } from "#/components/patients/demographicSchemas";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useResettingState } from "#/core/hooks/useResettingState";
import { codeableConceptDisplay } from "#/fhir/display";
import type { ProfileSectionProps } from "./ProfileSectionProps";

/** The languages that a practitioner speaks. */
export function Communication(props: ProfileSectionProps) {
  const { type } = useConfig();
  return type === "patient" ? <Languages {...props} /> : <LanguageEditor {...props} />;
}

function LanguageEditor({ doctor, onSave }: ProfileSectionProps) {
  const { list, change, submit } = useSavedList(
    useResettingState(doctor.communication),
    async (communication) => {
      const isValid = z.array(codeableConceptSchema()).safeParse(communication).success;
      return isValid && succeeds(() => onSave({ ...doctor, communication }));
    },
  );
  return (
    <CommunicationInput
      practitioner
      borderless
      id="ui-communication-communicationinput"
      communication={list}
      setCommunication={change}
      handleSubmit={submit}
    />
  );
}

function Languages({ doctor: { communication = [] } }: ProfileSectionProps) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  return (
    <Section borderless size="sm" id="ui-communication" titleText={t("communication")}>
      {communication.length === 0 && (
        <Placeholder id="ui-communication-placeholder" icons={["global"]} text="no_communications" />
      )}
      {communication.map((language, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list is only read
        <Typography key={index}>{labelOf(language)}</Typography>
      ))}
    </Section>
  );
}
