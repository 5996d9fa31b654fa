import type { PractitionerRole } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Doctor } from "#/components/cards/Doctor";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Section } from "#/components/foundation/Section";
import { CardSelect } from "#/components/inputs/CardSelect";
import { withDoctor } from "#/fhir/consultationChanges";
import { consultationDoctor, type RoleOptions, roleParties } from "./doctors";
import { sectionId } from "./sectionId";
import { type ConsultationEditing, useConsultationEntry } from "./useConsultationEntry";

/** The consultation's doctor, whom somebody else can replace. */
export function DoctorSection({ options, ...editing }: ConsultationEditing & { options: RoleOptions }) {
  const { t } = useTranslation();
  const { role, roleId, practitioner, department } = consultationDoctor(editing.consultation, options);
  const { value, change, actions } = useConsultationEntry(editing, {
    name: "doctor",
    read: (consultation) => consultationDoctor(consultation).roleId,
    write: withDoctor,
  });
  const offered = role && !options[roleId] ? { [roleId]: role, ...options } : options;

  return (
    <Section
      size="sm"
      borderless
      id={sectionId("doctor-section")}
      titleText={t("feature_consultation.ehr_consultation_detail.doctor")}
      addon={editing.editable && <CancelSaveDelete icons id={sectionId("doctor-cancelsave")} {...actions} />}
    >
      {editing.editable ? (
        <CardSelect
          searchable
          borderless
          id={sectionId("doctor")}
          aria-label={t("feature_consultation.ehr_consultation_detail.doctor")}
          placeholder={t("feature_consultation.consultation_form.doctor.placeholder")}
          CardComponent={DoctorOfRole}
          options={offered}
          value={value}
          onChange={change}
        />
      ) : (
        <Doctor
          id={sectionId("doctor")}
          item={practitioner}
          department={department?.name}
          isPressable={false}
        />
      )}
    </Section>
  );
}

/** A doctor by what they do at the facility. */
export function DoctorOfRole({ item, ...card }: ResourceCardProps<PractitionerRole>) {
  const { practitioner, department } = roleParties(item);
  return <Doctor {...card} item={practitioner} department={department?.name} />;
}
