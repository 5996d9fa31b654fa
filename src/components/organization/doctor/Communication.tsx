import { useTranslation } from "react-i18next";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section } from "#/components/foundation/Section";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import type { ProfileSectionProps } from "./ProfileSectionProps";

/** The languages that a practitioner speaks. */
export function Communication({ doctor: { communication = [] } }: ProfileSectionProps) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  return (
    <Section borderless size="sm" id="ui-communication" titleText={t("communication")}>
      {communication.length === 0 && (
        <Placeholder id="ui-communication-placeholder" icons={["global"]} text="no_communications" />
      )}
      {communication.map((language, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list is only read
        <Typography key={index} color="grey5">
          {labelOf(language)}
        </Typography>
      ))}
    </Section>
  );
}
