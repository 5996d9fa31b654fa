import type { Coverage } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Organization } from "#/components/cards/catalogueCards";
import { FurtherFacts } from "#/components/clinical/FurtherFacts";
import { HealthcareServiceBlock } from "#/components/clinical/HealthcareServiceBlock";
import { Section } from "#/components/foundation/Section";
import type { RoleOptions } from "#/components/organization/doctor/doctorOptions";
import { canChangeDoctor } from "#/fhir/consultationStatus";
import { ConsultationDetailClassification } from "./ConsultationDetailClassification";
import { ConsultationDetailReasons } from "./ConsultationDetailReasons";
import { CoverageSection, coverageOf } from "./CoverageSection";
import { DoctorSection } from "./DoctorSection";
import { consultationDoctor } from "./doctors";
import { sectionId } from "./sectionId";
import { NOT_KNOWN, SECTION_LOOK } from "./sectionLook";
import type { ConsultationEditing } from "./useConsultationEntry";

interface Props extends ConsultationEditing {
  medicalRecord: boolean;
  doctors: RoleOptions;
  coverages?: Coverage[];
}

/** Who treats the patient, for what and why, and who pays. */
export function GeneralInfo({ medicalRecord, doctors, coverages, ...editing }: Props) {
  const { t } = useTranslation();
  const { consultation, editable, onSave } = editing;
  const { facility } = consultationDoctor(consultation);
  return (
    <>
      {medicalRecord && (
        <Section
          {...SECTION_LOOK}
          id={sectionId("provider-section")}
          titleText={t("feature_consultation.ehr_consultation_detail.provider")}
          placeholder={NOT_KNOWN}
        >
          {facility && <Organization id={sectionId("provider")} item={facility} isPressable={false} />}
        </Section>
      )}
      <DoctorSection
        {...editing}
        editable={!medicalRecord && canChangeDoctor(consultation)}
        options={doctors}
      />
      <ConsultationDetailClassification {...SECTION_LOOK} {...editing} id={sectionId("classification")} />
      {!medicalRecord && <CoverageSection {...editing} coverages={coverages} />}
      <HealthcareServiceBlock
        {...SECTION_LOOK}
        headerless
        id={sectionId("healthcareserviceblock")}
        healthcareServices={consultation.type}
        consultation={consultation}
        editable={editable}
        setConsultation={onSave}
        coverage={!medicalRecord && !!coverageOf(consultation)}
      />
      <ConsultationDetailReasons {...SECTION_LOOK} {...editing} id={sectionId("reasons")} />
      {medicalRecord && <FurtherFacts record={consultation} />}
    </>
  );
}
