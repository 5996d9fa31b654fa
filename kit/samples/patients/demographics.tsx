import type { Patient, Practitioner } from "fhir/r4";
import { useState } from "react";
import { Demographics } from "#/components/patients/Demographics";
import { PATIENTS } from "#/seed/patients";
import { PRACTITIONERS } from "#/seed/practitioners";
import type { Sample } from "../../sample";

function Edited<Person extends Patient | Practitioner>({ person }: { person: Person }) {
  const [patient, setPatient] = useState(person);
  return (
    <Demographics
      patient={patient}
      onSave={async (saved) => {
        setPatient(saved);
        return saved;
      }}
    />
  );
}

export const samples: Sample[] = [
  {
    name: "Demographics",
    wide: true,
    states: {
      "of a patient": () => <Edited person={PATIENTS[0]} />,
      "of a practitioner": () => <Edited person={PRACTITIONERS[0]} />,
    },
  },
];
