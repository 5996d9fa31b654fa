import { useTranslation } from "react-i18next";
import { ConditionBlock } from "#/components/clinical/ConditionBlock";
import { MedicationRequestBlock } from "#/components/clinical/MedicationRequestBlock";
import { ObservationBlock } from "#/components/clinical/ObservationBlock";
import { VitalSignBlock } from "#/components/clinical/VitalSignBlock";
import { Placeholder } from "#/components/foundation/Placeholder";
import { consultationChiefComplaint } from "#/fhir/consultation";
import type { KnownConsultation } from "#/fhir/consultationNotes";
import { ConsultationDetailChiefComplaint } from "./ConsultationDetailReasons";
import { OrderSetButton, TemplateButton } from "./Slots";
import { sectionId } from "./sectionId";
import type { useConsultationHost } from "./useConsultationHost";
import type { useNotes } from "./useNotes";
import { useSlots } from "./useSlots";

interface Props extends ReturnType<typeof useNotes> {
  data: KnownConsultation;
  host: ReturnType<typeof useConsultationHost>;
  editable: boolean;
}

/** What is found, decided and ordered during the consultation, in the order in which a doctor works. */
export function ClinicalNotes({ data, host, editable, notes, setterOf }: Props) {
  const { t } = useTranslation();
  const slots = useSlots(data, host);
  const { consultation } = data;
  const { onSave, items } = host;
  const hasComplaint = !!consultationChiefComplaint(consultation);
  const isEmpty = !hasComplaint && !data.appointment && Object.values(notes).every((list) => !list.length);
  if (!editable && isEmpty) {
    return <Placeholder id={sectionId("notes-none")} size="lg" icons={["folder-favorite"]} text="N/A" />;
  }

  const shows = (name: keyof typeof notes) => editable || notes[name].length > 0;
  const look = { size: "sm", borderless: true } as const;
  const block = { ...look, ...items, editable, consultation, setConsultation: onSave, autoSave: true };

  const slot = { slots, data, editable };

  return (
    <>
      {(editable || hasComplaint) && (
        <ConsultationDetailChiefComplaint
          {...look}
          {...{ consultation, editable, onSave }}
          id={sectionId("chiefcomplaint")}
        />
      )}
      {shows("vitalSigns") && (
        <VitalSignBlock {...block} id={sectionId("vitalsignblock")} vitalSigns={notes.vitalSigns} />
      )}
      {shows("illnesses") && (
        <ConditionBlock
          {...block}
          id={sectionId("presentillness")}
          addon={<TemplateButton slot="HPI" {...slot} />}
          titleText={t("feature_consultation.ehr_consultation_detail.present_illness")}
          type="problem-list-item"
          conditions={notes.illnesses}
          setConditions={setterOf("illnesses")}
        />
      )}
      {shows("symptoms") && (
        <ConditionBlock
          {...block}
          id={sectionId("reviewsymptoms")}
          addon={<TemplateButton slot="ROS" {...slot} />}
          titleText={t("feature_consultation.ehr_consultation_detail.review_symptoms")}
          type="symptom"
          conditions={notes.symptoms}
          setConditions={setterOf("symptoms")}
        />
      )}
      {shows("observations") && (
        <ObservationBlock
          {...block}
          id={sectionId("physicalexamination")}
          addon={<TemplateButton slot="PE" {...slot} />}
          titleText={t("feature_consultation.ehr_consultation_detail.physical_examination")}
          category="exam"
          observations={notes.observations}
          setObservations={setterOf("observations")}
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
          setConditions={setterOf("diagnoses")}
        />
      )}
      {shows("medicationRequests") && (
        <MedicationRequestBlock
          {...block}
          diagnosis
          id={sectionId("drugprescriptions")}
          addon={<OrderSetButton slot="MR" {...slot} items={items} />}
          medicationRequests={notes.medicationRequests}
          setMedicationRequests={setterOf("medicationRequests")}
        />
      )}
    </>
  );
}
