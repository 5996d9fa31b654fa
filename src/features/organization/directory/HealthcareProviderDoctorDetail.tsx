import type { Practitioner, PractitionerRole } from "fhir/r4";
import { Address } from "#/components/address/Address";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { DoctorBanner } from "#/components/organization/doctor/DoctorBanner";
import { Telecom } from "#/components/organization/Telecom";

interface HealthcareProviderDoctorDetailProps {
  doctor: Practitioner;
  doctorRole: PractitionerRole;
}

/** A doctor in one role, and how to reach them. */
export const HealthcareProviderDoctorDetail = ({
  doctor,
  doctorRole,
}: HealthcareProviderDoctorDetailProps) => (
  <Container scrollEnabled style={{ gap: space.xl }}>
    <DoctorBanner id="organization-healthcareproviderdoctordetail-doctorbanner" role={doctorRole} />
    <Telecom id="organization-healthcareproviderdoctordetail-telecom" telecom={doctor.telecom} />
    <Address id="organization-healthcareproviderdoctordetail-address" address={doctor.address} />
  </Container>
);
