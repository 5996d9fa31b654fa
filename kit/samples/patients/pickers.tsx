import { useState } from "react";
import { BiometryFaceEnroll } from "#/components/patients/biometry/BiometryFaceEnroll";
import { BiometryFaceVerify } from "#/components/patients/biometry/BiometryFaceVerify";
import { BiometryFingerprintEnroll } from "#/components/patients/biometry/BiometryFingerprint";
import { Patient } from "#/components/patients/Patient";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { PatientSelect } from "#/components/patients/PatientSelect";
import { PATIENTS } from "#/seed/patients";
import { PRACTITIONER_ROLES } from "#/seed/practitionerRoles";
import { resolvedRole } from "../../host/resolved";
import type { Sample } from "../../sample";

function Chosen({ addable }: { addable?: boolean }) {
  const [patient, setPatient] = useState("");
  return <PatientSelect addable={addable} value={patient} onChange={setPatient} />;
}

export const samples: Sample[] = [
  {
    name: "Patient",
    about: "A facility's card, with what can be started.",
    states: {
      "with its actions": () => (
        <Patient
          id="patient"
          item={PATIENTS[1]}
          roles={PRACTITIONER_ROLES.map(resolvedRole)}
          onSaveAppointment={async (appointment) => appointment}
          onSaveConsultation={() => true}
        />
      ),
    },
  },
  {
    name: "Patient.Pure",
    states: {
      "to scan and share": () => <PatientIdentity id="shared" qr share item={PATIENTS[0]} />,
      unknown: () => <PatientIdentity missing />,
      "on the way": () => <PatientIdentity />,
    },
  },
  {
    name: "PatientSelect",
    states: { "to choose": () => <Chosen />, "to choose or add": () => <Chosen addable /> },
  },
  {
    name: "Biometrics",
    about: "Who somebody is.",
    states: {
      "a first picture": () => <BiometryFaceEnroll onConfirm={() => {}} />,
      "a picture to compare": () => <BiometryFaceVerify template="" onConfirm={() => {}} />,
      "a fingerprint": () => <BiometryFingerprintEnroll />,
    },
  },
];
