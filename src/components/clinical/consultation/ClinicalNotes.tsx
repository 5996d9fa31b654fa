/*
 * Lays out the notes of a consultation as a column of sections. The data is first sorted into
 * lists by kind, and these lists, the template answers and the editable flag then decide which
 * sections appear. Saving and the handling of single items come from the host and reach the blocks
 * through one shared set of props. An editable consultation also shows empty sections to write in,
 * while one that is read shows what has content, or a single placeholder if there is nothing.
 */
import { useTranslation } from "react-i18next";
import { AllergyBlock } from "#/components/clinical/AllergyBlock";
import { ConditionBlock } from "#/components/clinical/ConditionBlock";
import { ImmunizationBlock } from "#/components/clinical/ImmunizationBlock";
import { ObservationBlock } from "#/components/clinical/ObservationBlock";
import { ProcedureBlock } from "#/components/clinical/ProcedureBlock";
import { SpecialistReferralBlock } from "#/components/clinical/referrals/SpecialistReferralBlock";
import {
  HospitalizationRequestBlock,
  ImagingRequestBlock,
  LabRequestBlock,
} from "#/components/clinical/requests/ServiceRequestBlock";
import { VitalSignBlock } from "#/components/clinical/VitalSignBlock";
import { Placeholder } from "#/components/foundation/Placeholder";
import type { RoleOptions } from "#/components/organization/doctor/doctorOptions";
import { consultationChiefComplaint } from "#/fhir/consultation";
import { TEMPLATE_SLOTS, type TemplateSlot } from "#/fhir/consultationChanges";
import {
  consultationNotes,
  followUpAppointment,
  type KnownConsultation,
  withDiagnoses,
} from "#/fhir/consultationNotes";
import { MedicationRequestBlock } from "../medications/MedicationRequestBlock";
import { VisionPrescriptionBlock } from "../vision/VisionPrescriptionBlock";
import { ConsultationDetailChiefComplaint } from "./ConsultationDetailReasons";
import { consultationDoctor } from "./doctors";
import { FollowUpSection } from "./FollowUpSection";
import { OrderSetButton, TemplateButton } from "./Slots";
import { sectionId } from "./sectionId";
import { SECTION_LOOK } from "./sectionLook";
import { isSectionHidden } from "./specialty";
import type { useConsultationHost } from "./useConsultationHost";
import { useSlots } from "./useSlots";

interface Props {
  data: KnownConsultation;
  /**
   * Taken from the hook's return type, so the two can't drift apart; the import is for types only
   * and loads nothing.
   */
  host: ReturnType<typeof useConsultationHost>;
  editable: boolean;
  /**
   * Used twice: to find the role of this consultation's doctor, and as the choice of practitioners
   * for a specialist referral.
   */
  doctors: RoleOptions;
}

/** What is found, decided and ordered during the consultation, in the order in which a doctor works. */
export function ClinicalNotes({ data, host, editable, doctors }: Props) {
  const { t } = useTranslation();
  // This hook and the one above must stay ahead of the early return below, because React needs the
  // same hooks in each render, and editable can change while the notes are on screen.
  const slots = useSlots(data, host);
  // Each value is a list. A new kind of list counts towards isEmpty by itself, but is seen only
  // once it gets its own section below.
  const notes = consultationNotes(data);
  const { consultation } = data;
  const { onSave, items } = host;
  // May be undefined; then an editable consultation offers no follow-up section unless an
  // appointment already exists.
  const { role: doctor } = consultationDoctor(consultation, doctors);
  // An appointment found by followUpAppointment wins over the one handed in with the data. Here it
  // serves only to decide what is shown; FollowUpSection gets the data itself.
  const appointment = followUpAppointment(data) ?? data.appointment;
  const hasComplaint = !!consultationChiefComplaint(consultation);
  // Slots that have a stored response. They keep a section visible even when its own list is
  // empty.
  const answered = TEMPLATE_SLOTS.filter((slot) => slots.responseIn(slot));
  // One source with content is enough to make this false. With nothing but answers in the HPI
  // slot, the lists are all empty but answered has one entry, so the present illness section is
  // drawn with its template button instead of the placeholder.
  const isEmpty =
    !hasComplaint &&
    !appointment &&
    answered.length === 0 &&
    Object.values(notes).every((list) => !list.length);
  // An editable consultation skips this even when empty, since the placeholder would leave nowhere
  // to begin writing.
  if (!editable && isEmpty) {
    return <Placeholder id={sectionId("notes-none")} size="lg" icons={["folder-favorite"]} text="N/A" />;
  }

  /** The answers to a health template are read in its section, be they all that was noted there. */
  const shows = (name: keyof typeof notes, slot?: TemplateSlot) =>
    editable || notes[name].length > 0 || (!!slot && answered.includes(slot));
  /** While the consultation lasts, the medical history is where these are written. */
  const isDone = (name: keyof typeof notes) => !editable && notes[name].length > 0;
  // Spread first into the blocks, so that props written after it win. Later entries also win
  // within it: editable, consultation and the saving props override anything of the same name from
  // the look or the items. The blocks get the consultation as withDiagnoses returns it, whereas
  // the chief complaint above them gets the plain one.
  const block = {
    ...SECTION_LOOK,
    ...items,
    editable,
    consultation: withDiagnoses(consultation, notes.diagnoses),
    setConsultation: onSave,
    autoSave: true,
  };

  // Common props of the template and order set buttons. They are spread after the slot prop of a
  // button, which is harmless as long as no key here is itself called slot.
  const slot = { slots, data, editable, items };

  // The order here is the order on screen. Three conditions combine: shows opens a section for
  // writing or for content, isDone waits until the consultation is read-only, and isSectionHidden
  // removes a section even if it has content. One recorded immunization, for example, is absent
  // here while editable is true and appears when it turns false.
  return (
    <>
      {(editable || hasComplaint) && (
        <ConsultationDetailChiefComplaint
          {...SECTION_LOOK}
          {...{ consultation, editable, onSave }}
          id={sectionId("chiefcomplaint")}
        />
      )}
      {shows("vitalSigns") && (
        <VitalSignBlock {...block} id={sectionId("vitalsignblock")} vitalSigns={notes.vitalSigns} />
      )}
      {shows("illnesses", "HPI") && (
        <ConditionBlock
          {...block}
          id={sectionId("presentillness")}
          addon={<TemplateButton slot="HPI" {...slot} />}
          titleText={t("feature_consultation.ehr_consultation_detail.present_illness")}
          type="problem-list-item"
          conditions={notes.illnesses}
        />
      )}
      {shows("symptoms", "ROS") && (
        <ConditionBlock
          {...block}
          id={sectionId("reviewsymptoms")}
          addon={<TemplateButton slot="ROS" {...slot} />}
          titleText={t("feature_consultation.ehr_consultation_detail.review_symptoms")}
          type="symptom"
          conditions={notes.symptoms}
        />
      )}
      {shows("observations", "PE") && (
        <ObservationBlock
          {...block}
          id={sectionId("physicalexamination")}
          addon={<TemplateButton slot="PE" {...slot} />}
          titleText={t("feature_consultation.ehr_consultation_detail.physical_examination")}
          category="exam"
          observations={notes.observations}
        />
      )}
      {shows("diagnoses") && (
        <ConditionBlock
          {...block}
          diagnosis
          id={sectionId("diagnosis")}
          titleText={t("feature_consultation.ehr_consultation_detail.diagnosis")}
          type="encounter-diagnosis"
          conditions={notes.diagnoses}
        />
      )}
      {isDone("procedures") && (
        <ProcedureBlock
          {...block}
          id={sectionId("procedures")}
          titleText={t("feature_consultation.ehr_consultation_detail.surgeries")}
          procedures={notes.procedures}
        />
      )}
      {isDone("immunizations") && (
        <ImmunizationBlock
          {...block}
          id={sectionId("newimmunizations")}
          immunizations={notes.immunizations}
        />
      )}
      {isDone("allergies") && (
        <AllergyBlock {...block} id={sectionId("newallergies")} allergies={notes.allergies} />
      )}
      {shows("medicationRequests") && (
        <MedicationRequestBlock
          {...block}
          diagnosis
          id={sectionId("drugprescriptions")}
          addon={<OrderSetButton slot="MR" {...slot} />}
          medicationRequests={notes.medicationRequests}
        />
      )}
      {shows("visionPrescriptions") && !isSectionHidden("vision-prescription") && (
        <VisionPrescriptionBlock
          {...block}
          id={sectionId("visionprescriptions")}
          visionPrescriptions={notes.visionPrescriptions}
        />
      )}
      {shows("labRequests") && (
        <LabRequestBlock
          {...block}
          diagnosis
          id={sectionId("labanalyses")}
          addon={<OrderSetButton slot="LR" {...slot} />}
          labRequests={notes.labRequests}
        />
      )}
      {shows("imaging") && (
        <ImagingRequestBlock
          {...block}
          diagnosis
          id={sectionId("imagingstudies")}
          addon={<OrderSetButton slot="IR" {...slot} />}
          imagingRequests={notes.imaging}
        />
      )}
      {shows("hospitalizationRequests") && !isSectionHidden("hospitalization") && (
        <HospitalizationRequestBlock
          {...block}
          diagnosis
          id={sectionId("hospitalizationrequests")}
          titleText={t("feature_consultation.ehr_consultation_detail.inpatient_admission")}
          hospitalizationRequests={notes.hospitalizationRequests}
        />
      )}
      {shows("specialistReferrals") && !isSectionHidden("referrals") && (
        <SpecialistReferralBlock
          {...block}
          diagnosis
          id={sectionId("specialistreferrals")}
          titleText={t("feature_consultation.ehr_consultation_detail.referrals")}
          specialistReferrals={notes.specialistReferrals}
          practitionerOptions={doctors}
          onAddAppointment={items.onAdd}
        />
      )}
      {((editable && doctor) || appointment) && (
        <FollowUpSection {...{ data, editable, items }} role={doctor} />
      )}
    </>
  );
}
