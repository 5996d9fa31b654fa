/*
 * Two sections for what the patient reports in free text, one with the chief complaint and
 * additional information, the other with the chief complaint alone. Both hand the consultation and
 * its save callback to TextEntry, which gets a field name and a write function for each text. The
 * two views of the chief complaint share these, so they edit the same field.
 */
import { useTranslation } from "react-i18next";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { withAdditionalInfo, withChiefComplaint } from "#/fhir/consultationChanges";
import { TextEntry } from "./TextEntry";
import type { ConsultationEditing } from "./useConsultationEntry";

type Props = ConsultationEditing & Omit<SectionProps, "children">;

/** What the patient complains of, in words. */
export function ConsultationDetailReasons({ consultation, editable, onSave, ...section }: Props) {
  const { t } = useTranslation();
  // Kept apart from `section`, which goes to Section alone. It is spread last there, so a caller's
  // `titleText` or `bodyStyle` wins over the one set here.
  const editing = { consultation, editable, onSave };
  return (
    <Section
      titleText={t("feature_consultation.consultation_detail.reasons.title")}
      bodyStyle={BODY}
      {...section}
    >
      <TextEntry
        {...editing}
        {...CHIEF_COMPLAINT}
        id="featureconsultation-consultationdetail-reasons-chiefcomplaint"
        label={t("chief_complaint")}
      />
      <TextEntry
        {...editing}
        id="featureconsultation-consultationdetail-reasons-additionalinfo"
        name="additional-info"
        label={t("feature_consultation.consultation_detail.reasons.additional_info")}
        write={withAdditionalInfo}
      />
    </Section>
  );
}

/** The chief complaint alone, as the clinical notes begin with it. */
export function ConsultationDetailChiefComplaint({ consultation, editable, onSave, ...section }: Props) {
  // The section title already names the field, so the entry has a placeholder instead of a label.
  const { t } = useTranslation();
  return (
    <Section titleText={t("chief_complaint")} {...section}>
      <TextEntry
        {...{ consultation, editable, onSave }}
        {...CHIEF_COMPLAINT}
        id="featureconsultation-consultationdetail-chiefcomplaint"
        placeholder={t("chief_complaint")}
      />
    </Section>
  );
}

/**
 * The ids stay out of this, as each place needs its own. `as const` keeps the name a literal type
 * instead of widening it to string.
 */
const CHIEF_COMPLAINT = { name: "chief-complaint", write: withChiefComplaint } as const;

const BODY = { gap: space.md };
