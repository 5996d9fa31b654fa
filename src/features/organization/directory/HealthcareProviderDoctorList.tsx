import type { Practitioner } from "fhir/r4";
import { useContext } from "react";
import { Doctor, specialtyOf } from "#/components/cards/Doctor";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { biographyText } from "#/components/organization/doctor/biographyText";
import { DoctorProfile } from "#/components/organization/doctor/DoctorProfile";
import { useLocalized } from "#/core/hooks/useLocalized";
import { labelsOf } from "#/fhir/display";
import { FhirHumanName } from "#/fhir/humanName";
import { type DirectoryActions, DirectoryActionsContext } from "./directoryActions";

type HealthcareProviderDoctorListProps = DirectoryActions & {
  data: Practitioner[];
  /** Whether the selected doctor's profile stands beside the list; by default where there is room. */
  split?: boolean;
};

/** Who looks for a dentist knows no name, and may find the word only in what the doctor writes. */
const shownTexts = (doctor: Practitioner) => [
  FhirHumanName.fullName(doctor.name),
  specialtyOf(doctor),
  biographyText(doctor),
  labelsOf(doctor.qualification?.map(({ code }) => code)),
  labelsOf(doctor.communication),
];

export function HealthcareProviderDoctorList({ data, split, ...actions }: HealthcareProviderDoctorListProps) {
  return (
    <DirectoryActionsContext value={actions}>
      <MasterDetailWrapper
        data={data}
        CardComponent={Doctor}
        DetailComponent={SelectedDoctor}
        searchedTexts={useLocalized(shownTexts)}
        onDetail={actions.onDoctorProfile}
        split={split}
      />
    </DirectoryActionsContext>
  );
}

function SelectedDoctor({ item }: { item: Practitioner }) {
  const { onBook } = useContext(DirectoryActionsContext);
  return <DoctorProfile doctor={item} onBook={onBook} />;
}
