/*
 * Lays out the general part of a consultation: provider and doctor, classification, coverage,
 * services and reasons. medicalRecord chooses between two forms. As a record it shows provider and
 * doctor as plain cards and ends with further facts; otherwise the doctor and coverage sections
 * take their place and can be edited. The editing props are passed on to the sections, so changes
 * leave through the same onSave.
 */
import type { Condition, Coverage } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Organization } from "#/components/cards/catalogueCards";
import { Doctor } from "#/components/cards/Doctor";
import { FurtherFacts } from "#/components/clinical/FurtherFacts";
import { HealthcareServiceBlock } from "#/components/clinical/HealthcareServiceBlock";
import { Captioned, Parties } from "#/components/foundation/Captioned";
import { space } from "#/components/foundation/spacing";
import type { RoleOptions } from "#/components/organization/doctor/doctorOptions";
import { withoutListedDiagnoses } from "#/fhir/consultation";
import { canChangeDoctor } from "#/fhir/consultationStatus";
import { ConsultationDetailClassification } from "./ConsultationDetailClassification";
import { ConsultationDetailReasons } from "./ConsultationDetailReasons";
import { CoverageSection } from "./CoverageSection";
import { coverageReference } from "./consultationFields";
import { DoctorSection } from "./DoctorSection";
import { consultationDoctor } from "./doctors";
import { sectionId } from "./sectionId";
import { SECTION_LOOK } from "./sectionLook";
import type { ConsultationEditing } from "./useConsultationEntry";

interface Props extends ConsultationEditing {
  /**
   * True for the record form, in which doctors and coverages aren't used; diagnoses matter in that
   * form alone.
   */
  medicalRecord: boolean;
  doctors: RoleOptions;
  coverages?: Coverage[];
  /** Those that the notes show. */
  diagnoses?: Condition[];
}

/** Who treats the patient, for what and why, and who pays. */
export function GeneralInfo({ medicalRecord, doctors, coverages, diagnoses, ...editing }: Props) {
  const { t } = useTranslation();
  // editable holds for the other sections, but DoctorSection gets canChangeDoctor instead, written
  // after the spread so that it wins. The doctor may thus be changeable by a different rule than
  // the rest.
  const { consultation, editable, onSave } = editing;
  // Called without the options, so the record form relies on what the consultation itself brings.
  // With roleId "r1" but neither role nor practitioner, isUnread is true, and the provider and
  // doctor cards are drawn with undefined items. When there is no role id, facility or
  // practitioner, both captions are left without a card.
  const { roleId, role, facility, practitioner, department } = consultationDoctor(consultation);
  // A listed consultation may bring no more than the doctor's reference, which "N/A" would deny.
  const isUnread = !!roleId && !role && !practitioner;
  // Services are saved straight through onSave, and their coverage flag is set only outside the
  // record form and when the consultation refers to a coverage.
  return (
    <>
      {medicalRecord ? (
        <View style={PARTIES}>
          <Parties>
            <Captioned
              id={sectionId("provider-section")}
              label={t("feature_consultation.ehr_consultation_detail.provider")}
            >
              {(facility || isUnread) && (
                <Organization id={sectionId("provider")} item={facility} isPressable={false} />
              )}
            </Captioned>
            <Captioned
              id={sectionId("doctor-section")}
              label={t("feature_consultation.ehr_consultation_detail.doctor")}
            >
              {(practitioner || isUnread) && (
                <Doctor
                  id={sectionId("doctor")}
                  item={practitioner}
                  department={department?.name}
                  isPressable={false}
                />
              )}
            </Captioned>
          </Parties>
        </View>
      ) : (
        <DoctorSection {...editing} editable={canChangeDoctor(consultation)} options={doctors} />
      )}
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
        coverage={!medicalRecord && !!coverageReference(consultation)}
      />
      <ConsultationDetailReasons {...SECTION_LOOK} {...editing} id={sectionId("reasons")} />
      {medicalRecord && <FurtherFacts record={withoutListedDiagnoses(consultation, diagnoses)} />}
    </>
  );
}

/**
 * Kept outside the component so that the style object stays the same between renders.
 */
const PARTIES = { marginBottom: space.lg };
