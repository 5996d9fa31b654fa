/*
 * Provides detail pages for organizations and a practitioner. All but the broker's hand their
 * record's parts to ContactDetail, where leaving out organization drops the banner and leaving out
 * place drops address and opening hours.
 */
import type { Organization, Practitioner } from "fhir/r4";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { OrganizationBanner } from "#/components/organization/OrganizationBanner";
import { OrganizationProfile } from "#/components/organization/OrganizationProfile";
import { ContactDetail } from "./ContactDetail";

/**
 * The broker's page has no tabs: the profile stands straight below the banner.
 */
export const AdminBrokerDetail = ({ organization }: { organization: Organization }) => (
  <Container id="organization-adminbrokerdetail-container" style={{ gap: space.md }}>
    <OrganizationBanner id="organization-adminbrokerdetail-organizationbanner" organization={organization} />
    <OrganizationProfile organization={organization} />
  </Container>
);

/**
 * An empty place is still truthy, so the address and opening hours parts are drawn, with undefined
 * as the address.
 */
export const AdminHealthcareProviderDetail = ({ provider }: { provider: Organization }) => (
  <ContactDetail
    id="organization-adminhealthcareproviderdetail"
    sectionId="provider-detail"
    tab="feature_organization.admin_healthcare_provider_detail.user"
    organization={provider}
    telecom={provider.telecom}
    place={{}}
  />
);

/**
 * The insurer itself serves as place, since ContactDetail reads just its address.
 */
export const AdminInsurerDetail = ({ insurer }: { insurer: Organization }) => (
  <ContactDetail
    id="organization-admininsurerdetail"
    sectionId="insurer-detail"
    tab="feature_organization.admin_insurer_detail.user"
    organization={insurer}
    telecom={insurer.telecom}
    place={insurer}
  />
);

/**
 * No organization is passed, so the page starts with its tab.
 */
export const AdminInsurerDepartmentDetail = ({ department }: { department: Organization }) => (
  <ContactDetail
    id="organization-admininsurerdepartmentdetail"
    sectionId="organization-admininsurerdepartmentdetail"
    tab="feature_organization.admininsurer_department_detail.user"
    telecom={department.telecom}
    place={{}}
  />
);

/**
 * Without organization and place, the contact points are all that the tab holds.
 */
export const AdminHealthcareProviderDepartmentDoctorDetail = ({ doctor }: { doctor: Practitioner }) => (
  <ContactDetail
    id="organization-adminhealthcareproviderdepartmentdoctordetail"
    sectionId="adminhealthcareproviderdepartmentdoctor-detail"
    tab="feature_organization.adminhealthcareprovider_department_doctor_detail.user"
    telecom={doctor.telecom}
  />
);
