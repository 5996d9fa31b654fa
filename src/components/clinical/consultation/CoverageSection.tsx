/*
 * Shows the coverage that pays for the consultation and lets it be changed when editable. The
 * choices are the patient's coverages keyed by id, completed with the consultation's own. The
 * choice goes through useConsultationEntry, which supplies the value, the change handler and the
 * cancel and save actions, with withCoverage as the way to write it into the consultation.
 */
import type { Coverage } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { embedded, type ResolvedCoverage } from "#/components/cards/resolved";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Section } from "#/components/foundation/Section";
import { CardSelect } from "#/components/inputs/CardSelect";
import { PolicyCoverage } from "#/components/insurance/PolicyCoverage";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { withCoverage } from "#/fhir/consultationChanges";
import { CONSULTATION_FIELDS, coverageReference } from "./consultationFields";
import { sectionId } from "./sectionId";
import { SECTION_LOOK } from "./sectionLook";
import { type ConsultationEditing, useConsultationEntry } from "./useConsultationEntry";

/**
 * The same reader that the field table uses, so the id looked up here matches the entry's value.
 */
const coverageOf = CONSULTATION_FIELDS.coverage.read;

/** The patient's coverages, with the consultation's own should it have left them. */
function coverageOptions(consultation: ConsultationEncounter, coverages: Coverage[] = []) {
  const options = makeOptionsById(coverages as ResolvedCoverage[]);
  const id = coverageOf(consultation);
  // Nothing to add when the consultation names no coverage or the list already holds it.
  if (!id || options[id]) return options;
  const known = embedded<ResolvedCoverage>(coverageReference(consultation));
  // The selected id needs an option, or the select would have no card for it. With coverages a and
  // b and the consultation on c, the result holds a, b and c; c is the embedded coverage or,
  // failing that, a bare one with only its id.
  return { ...options, [id]: known ?? ({ resourceType: "Coverage", id } as ResolvedCoverage) };
}

/** The insurance that pays for the consultation. */
export function CoverageSection({ coverages, ...editing }: ConsultationEditing & { coverages?: Coverage[] }) {
  const { t } = useTranslation();
  const { editable } = editing;
  const { value, change, actions } = useConsultationEntry(editing, "coverage", withCoverage);
  return (
    <Section
      {...SECTION_LOOK}
      id={sectionId("coverage-section")}
      titleText={t("feature_consultation.ehr_consultation_detail.coverage.label")}
      addon={editable && <CancelSaveDelete icons id={sectionId("coverage-cancelsave")} {...actions} />}
    >
      <CardSelect
        borderless
        id={sectionId("coverage")}
        aria-label={t("feature_consultation.ehr_consultation_detail.coverage.label")}
        placeholder={t("feature_consultation.ehr_consultation_detail.coverage.placeholder")}
        CardComponent={PolicyCoverage}
        options={coverageOptions(editing.consultation, coverages)}
        value={value}
        editable={editable}
        onChange={change}
      />
    </Section>
  );
}
