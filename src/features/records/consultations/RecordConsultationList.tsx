/*
 * Draws consultations as a searchable list with details, in one of two modes that `patientData`
 * decides. With it, all belong to one patient, and a detail merges that data with its
 * consultation. Without it, cards and search include the patient's name, and a detail reads the
 * record itself. Patient data and review callbacks reach the detail through a context, because the
 * list hands it nothing but the item.
 */
import type { Encounter, Patient } from "fhir/r4";
import { createContext, useContext } from "react";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { embedded } from "#/components/cards/resolved";
import { Consultation } from "#/components/clinical/clinicalCards";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { FhirHumanName } from "#/fhir/humanName";
import type { PatientRecordData } from "#/fhir/patientRecord";
import type { ReviewOperations } from "./ConsultationReview";
import { ReadConsultation } from "./ReadConsultation";
import { RecordConsultationDetail } from "./RecordConsultationDetail";

interface RecordConsultationListProps extends ReviewOperations {
  data: readonly Encounter[];
  onDetail?: (consultation: Encounter) => void;
  /** Reads a consultation for the detail beside the list. */
  onRead?: (consultation: Encounter) => unknown;
  /** Of the patient whose consultations these are; those of several patients are read one by one. */
  patientData?: PatientRecordData;
  scrollEnabled?: boolean;
}

/**
 * Needs the patient embedded in the subject; if it isn't there, fullName is asked with undefined.
 */
const patientName = (consultation?: Encounter) =>
  FhirHumanName.fullName(embedded<Patient>(consultation?.subject)?.name);

/**
 * Adds the name that NamedConsultation shows, so that what can be read on a card can also be
 * searched for.
 */
const namedTexts = (consultation: Encounter) => [
  ...Consultation.texts(consultation),
  patientName(consultation),
];

/** What a detail needs beside its consultation, which is all that a list hands it. */
const Surroundings = createContext<ReviewOperations & { patientData?: PatientRecordData }>({});

export const RecordConsultationList = ({
  patientData,
  onAddReview,
  onCheckReviewed,
  ...list
}: RecordConsultationListProps) => (
  <Surroundings value={{ patientData, onAddReview, onCheckReviewed }}>
    <MasterDetailWrapper
      {...list}
      id="record-consultationlist"
      CardComponent={patientData ? Consultation : NamedConsultation}
      DetailComponent={Detail}
      searchedTexts={useLocalized(patientData ? Consultation.texts : namedTexts)}
    />
  </Surroundings>
);

/** Says whose it is. */
const NamedConsultation = (card: ResourceCardProps<Encounter>) => (
  <Consultation {...card} subtitle={patientName(card.item)} />
);

function Detail({ item }: { item: Encounter }) {
  const { patientData, ...review } = useContext(Surroundings);
  // The key remounts the reader for each consultation, so nothing of the last one stays on screen.
  if (!patientData) return <ReadConsultation key={item.id} consultation={item} />;
  // The consultation is spread last and so wins over one that the patient data might hold.
  return <RecordConsultationDetail {...review} data={{ ...patientData, consultation: item }} />;
}
