/*
 * Lists the clinical record cards, each drawn through Cards from a card component and its items.
 * Most items are read from memory by resource type when the state is rendered, while care plans,
 * reviews and medications are written out in place. The loading state skips Cards and renders a
 * consultation that has an id and no record.
 */
import {
  CarePlan,
  Condition,
  Consultation,
  FamilyMemberHistory,
  HospitalizationRequest,
  ImagingRequest,
  Immunization,
  LabRequest,
  Medication,
  Observation,
  Procedure,
  Review,
  SpecialistReferral,
  Task,
  VitalSign,
} from "#/components/clinical/clinicalCards";
import { MedicationRequest } from "#/components/clinical/medications/MedicationRequest";
import { recordsOf } from "../../host/memory";
import { Cards } from "../../page/Cards";
import type { Sample } from "../../sample";
/**
 * Each state is a function, so recordsOf is called on rendering and not when the module loads.
 */
export const samples: Sample[] = [
  {
    name: "Clinical records",
    about: "One card for each kind of record, all drawn alike.",
    states: {
      Condition: () => <Cards card={Condition} items={recordsOf("Condition")} />,
      // The card's name differs from the resource type here: consultations are stored as
      // encounters.
      Consultation: () => <Cards card={Consultation} items={recordsOf("Encounter")} />,
      Observation: () => <Cards card={Observation} items={recordsOf("Observation")} />,
      // Observations have one resource type for both cards. The first three are skipped by
      // position, not by category, so the order of the records decides what appears; with three or
      // fewer the list is empty.
      VitalSign: () => <Cards card={VitalSign} items={recordsOf("Observation").slice(3)} />,
      Procedure: () => <Cards card={Procedure} items={recordsOf("Procedure")} />,
      Immunization: () => <Cards card={Immunization} items={recordsOf("Immunization")} />,
      FamilyMemberHistory: () => (
        <Cards card={FamilyMemberHistory} items={recordsOf("FamilyMemberHistory")} />
      ),
      CarePlan: () => (
        <Cards
          card={CarePlan}
          items={[{ description: "Lose weight", category: [{ text: "Nutrition" }], created: "2026-02-01" }]}
        />
      ),
      Review: () => (
        <Cards
          card={Review}
          items={[
            { source: { reference: "Patient/patient-001" }, questionnaire: "review", authored: "2026-02-01" },
          ]}
        />
      ),
      "while loading": () => <Consultation id="loading" />,
    },
  },
  {
    name: "Prescriptions and requests",
    states: {
      MedicationRequest: () => <Cards card={MedicationRequest} items={recordsOf("MedicationRequest")} />,
      Medication: () => (
        <Cards
          card={Medication}
          items={[
            {
              code: { text: "Paracetamol 500 mg" },
              form: { text: "Tablet" },
              batch: { expirationDate: "2027-01-31" },
            },
          ]}
        />
      ),
      // This card and the next three get the same full list of service requests. Nothing is
      // filtered by category, so each request appears once under every one of these cards.
      LabRequest: () => <Cards card={LabRequest} items={recordsOf("ServiceRequest")} />,
      ImagingRequest: () => <Cards card={ImagingRequest} items={recordsOf("ServiceRequest")} />,
      HospitalizationRequest: () => (
        <Cards card={HospitalizationRequest} items={recordsOf("ServiceRequest")} />
      ),
      SpecialistReferral: () => <Cards card={SpecialistReferral} items={recordsOf("ServiceRequest")} />,
      Task: () => <Cards card={Task} items={recordsOf("Task")} />,
    },
  },
];
