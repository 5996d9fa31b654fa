/*
 * Stacks a doctor's banner, contact details, address and hours in one container. The two records
 * share the work: the role feeds the banner and the hours, the practitioner the contact details
 * and the address.
 */
import type { Practitioner, PractitionerRole } from "fhir/r4";
import { Address } from "#/components/address/Address";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { DoctorBanner } from "#/components/organization/doctor/DoctorBanner";
import { OperatingHours } from "#/components/organization/OperatingHours";
import { Telecom } from "#/components/organization/Telecom";
import { availableHours } from "./facilityOpeningHours";

interface HealthcareProviderDoctorDetailProps {
  doctor: Practitioner;
  doctorRole: PractitionerRole;
}

/** A doctor in one role: where they work, how to reach them and when. */
export function HealthcareProviderDoctorDetail({ doctor, doctorRole }: HealthcareProviderDoctorDetailProps) {
  // One entry for each day, so a time given for Monday and Tuesday becomes two. A role without
  // times, or with times that name no days, gives an empty list, and the section is then left out
  // instead of standing empty.
  const hours = availableHours(doctorRole.availableTime);
  return (
    <Container detail style={{ gap: space.xl }}>
      <DoctorBanner id="organization-healthcareproviderdoctordetail-doctorbanner" role={doctorRole} />
      <Telecom borderless id="organization-healthcareproviderdoctordetail-telecom" telecom={doctor.telecom} />
      <Address borderless id="organization-healthcareproviderdoctordetail-address" address={doctor.address} />
      {hours.length > 0 && (
        <OperatingHours
          borderless
          id="organization-healthcareproviderdoctordetail-operatinghours"
          operatingHours={hours}
        />
      )}
    </Container>
  );
}
