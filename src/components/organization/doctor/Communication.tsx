/*
 * Lists a practitioner's languages for patients and lets other tenants edit them. The editor gets
 * its list and setter from useRecordList, which connects the communication field with the
 * profile's save, and leaves the drawing to CommunicationInput. The reading variant touches
 * neither and labels each language through useLocalized.
 */
import { useTranslation } from "react-i18next";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section } from "#/components/foundation/Section";
import { Typography } from "#/components/foundation/Typography";
import { fieldList, useRecordList } from "#/components/foundation/useRecordList";
import { CommunicationInput } from "#/components/patients/CommunicationInput";
import { codeableConceptSchema } from "#/components/patients/demographicSchemas";
import { languageDraft } from "#/components/patients/spokenLanguage";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import type { ProfileSectionProps } from "./ProfileSectionProps";

/** The languages that a practitioner speaks. */
export function Communication(props: ProfileSectionProps) {
  // The variants are separate components, so the record list is set up just for those who edit.
  const { type } = useConfig();
  return type === "patient" ? <Languages {...props} /> : <LanguageEditor {...props} />;
}

function LanguageEditor({ doctor, save }: ProfileSectionProps) {
  // The last function tells whether an entry passes the schema. safeParse reports a failure
  // instead of throwing, so a half-filled language gives false and doesn't break the page.
  const { list, save: setList } = useRecordList(
    doctor,
    save,
    fieldList("communication", languageDraft, (entry) => codeableConceptSchema().safeParse(entry).success),
  );
  // The input works on the list as a whole: it receives all entries and hands back a list, not a
  // single language.
  return (
    <CommunicationInput
      practitioner
      borderless
      id="ui-communication-communicationinput"
      communication={list}
      setCommunication={setList}
    />
  );
}

/**
 * The default turns a missing field into an empty list, so the length check covers both cases and
 * shows the placeholder.
 */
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
