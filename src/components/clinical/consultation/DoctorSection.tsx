/*
 * Shows the consultation's doctor, as a searchable select when editable and as a plain card
 * otherwise. consultationDoctor finds the doctor among the options and the consultation, while
 * useConsultationEntry holds the choice and its cancel and save actions. A read-only section
 * without a known practitioner has no content and leaves NOT_KNOWN to stand in.
 */
import { useTranslation } from "react-i18next";
import { Doctor } from "#/components/cards/Doctor";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Captioned } from "#/components/foundation/Captioned";
import { Section } from "#/components/foundation/Section";
import { CardSelect } from "#/components/inputs/CardSelect";
import { DoctorOfRole } from "#/components/organization/doctor/DoctorOfRole";
import type { RoleOptions } from "#/components/organization/doctor/doctorOptions";
import { withDoctor } from "#/fhir/consultationChanges";
import { consultationDoctor } from "./doctors";
import { sectionId } from "./sectionId";
import { NOT_KNOWN, SECTION_LOOK } from "./sectionLook";
import { type ConsultationEditing, useConsultationEntry } from "./useConsultationEntry";

/** The consultation's doctor, whom somebody else can replace. */
export function DoctorSection({ options, ...editing }: ConsultationEditing & { options: RoleOptions }) {
  const { t } = useTranslation();
  const { role, roleId, practitioner, department } = consultationDoctor(editing.consultation, options);
  // The select works on the entry's value, whereas the read-only card shows the practitioner found
  // in the consultation.
  const { value, change, actions } = useConsultationEntry(editing, "doctor", withDoctor);
  // A current doctor who is no longer among the options is added, so that the select can still
  // show the choice. With options r1 and r2 and the consultation on r9, r9, r1 and r2 are offered;
  // if r9 is listed already, the options pass through unchanged.
  const offered = role && !options[roleId] ? { [roleId]: role, ...options } : options;

  return (
    <Section
      {...SECTION_LOOK}
      id={sectionId("doctor-section")}
      titleText={t("feature_consultation.ehr_consultation_detail.doctor")}
      addon={editing.editable && <CancelSaveDelete icons id={sectionId("doctor-cancelsave")} {...actions} />}
      placeholder={NOT_KNOWN}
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
        practitioner && (
          <Captioned>
            <Doctor
              id={sectionId("doctor")}
              item={practitioner}
              department={department?.name}
              isPressable={false}
            />
          </Captioned>
        )
      )}
    </Section>
  );
}
