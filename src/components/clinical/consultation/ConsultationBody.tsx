/*
 * Shows one consultation as tabs and decides whether it can be changed. The outer component turns
 * away data without a consultation, the keyed layer beneath supplies the holder of unsaved work
 * and the dictation scope, and the innermost layer builds the tabs. The host's callbacks travel
 * down through these layers to useConsultationHost, and the tabs save through what it returns.
 */
import type { PractitionerRole } from "fhir/r4";
import { type ReactNode, useState } from "react";
import { DictationScope } from "#/components/dictation/DictationScope";
import { doctorOptions } from "#/components/organization/doctor/doctorOptions";
import { Tabs } from "#/components/tabs/Tabs";
import { useValue } from "#/core/hooks/useValue";
import type { ConsultationData, KnownConsultation } from "#/fhir/consultationNotes";
import { isDocumentable } from "#/fhir/consultationStatus";
import { createUnsavedWork, resumeWork, UnsavedWorkContext } from "../block/unsavedWork";
import { ClinicalNotes } from "./ClinicalNotes";
import { finishing$ } from "./consultationWrites";
import { GeneralInfo } from "./GeneralInfo";
import { MedicalHistory } from "./MedicalHistory";
import { sectionId } from "./sectionId";
import { type ConsultationHost, useConsultationHost } from "./useConsultationHost";

interface ConsultationBodyProps extends ConsultationHost {
  data?: ConsultationData;
  /** To read, as part of a patient's medical record. */
  medicalRecord?: boolean;
  /** Role id → role of those who can treat the patient. */
  practitionerOptions?: Record<string, PractitionerRole>;
  /** Stands above the medical history. */
  addon?: ReactNode;
}

/** One consultation, to read or to document. Whoever shows it stores what changes. */
export function ConsultationBody({ data, ...props }: ConsultationBodyProps) {
  const { consultation } = data ?? {};
  // Missing data and data without a consultation both end here and show nothing. The check also
  // narrows the type, so the data rebuilt below can be passed on as KnownConsultation.
  if (!consultation) return null;
  // Nothing that was typed for one patient may show in the consultation of the next.
  return <Workspace key={consultation.id} data={{ ...data, consultation }} {...props} />;
}

type WorkspaceProps = Omit<ConsultationBodyProps, "data"> & { data: KnownConsultation };

function Workspace(props: WorkspaceProps) {
  const { id } = props.data.consultation;
  // Leaves out the finishing flag that `editable` takes in further down, so that setting this flag
  // alone doesn't swap the holder of unsaved work.
  const isWritten = !props.medicalRecord && isDocumentable(props.data.consultation);
  // Kept in state so that rerenders find the same holder. It serves consultations that are only
  // read or have no id.
  const [own] = useState(createUnsavedWork);
  // The page may have been opened before the patient came.
  const work = id && isWritten ? resumeWork(id) : own;
  return (
    <UnsavedWorkContext value={work}>
      <DictationScope of={id && `Encounter/${id}`}>
        <WorkspaceTabs {...props} />
      </DictationScope>
    </UnsavedWorkContext>
  );
}

function WorkspaceTabs(props: WorkspaceProps) {
  // Whatever isn't named here goes to the host hook as a callback, so a new prop that is no
  // callback has to be taken out on this line.
  const { data, medicalRecord = false, practitionerOptions = {}, addon, ...callbacks } = props;
  const { consultation, coverages, diagnoses } = data;
  const host = useConsultationHost(consultation, callbacks);
  const isFinishing = useValue(finishing$[consultation.id ?? ""]);
  // While a documentable consultation is being finished this turns false: the first two tabs stay
  // but get `editable` false, and the medical history tab is left out.
  const editable = !medicalRecord && isDocumentable(consultation) && !isFinishing;
  const editing = { consultation, editable, onSave: host.onSave };
  const doctors = doctorOptions(Object.values(practitionerOptions));

  return (
    <Tabs
      scrollEnabled
      keepsPages
      id={sectionId("tabs")}
      items={{
        "feature_consultation.ehr_consultation_detail.general_info": (
          <GeneralInfo {...editing} {...{ medicalRecord, doctors, coverages, diagnoses }} />
        ),
        "feature_consultation.ehr_consultation_detail.notes": (
          <ClinicalNotes {...{ data, host, editable, doctors }} />
        ),
        ...(editable && {
          "feature_consultation.ehr_consultation_detail.medical_history": (
            <MedicalHistory {...{ data, host, addon }} />
          ),
        }),
      }}
    />
  );
}
