/*
 * Shows a facility in three tabs: its profile with opening hours, its services and its doctors.
 * One query reads the location and another the services and doctors together, so the last two tabs
 * wait for the same answer. The opening hours draw on both queries.
 */
import type { Location, Organization } from "fhir/r4";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { OrganizationProfile } from "#/components/organization/OrganizationProfile";
import { hoursByDay } from "#/components/organization/openingDays";
import { Tabs } from "#/components/tabs/Tabs";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { getReferenceString } from "#/fhir/references";
import { ServiceList } from "../departments/ServiceList";
import type { DirectoryActions } from "./directoryActions";
import { facilityOpeningHours } from "./facilityOpeningHours";
import { HealthcareProviderDoctorList } from "./HealthcareProviderDoctorList";
import { readFacilityCare } from "./readFacilityCare";

type HealthcareProviderDetailProps = DirectoryActions & { organization: Organization };

/** One facility as patients see it. */
export function HealthcareProviderDetail(props: HealthcareProviderDetailProps) {
  // The key makes React mount the tabs anew for another facility. Without it, state of the former
  // one would live on when the selection beside a list changes.
  return <FacilityTabs key={props.organization.id} {...props} />;
}

function FacilityTabs({ organization, ...actions }: HealthcareProviderDetailProps) {
  const facility = getReferenceString(organization);
  const location = useQuery(async (service) => {
    // Only the first location found counts; a facility without one gives undefined, and the hours
    // then come from its services.
    const [first] = await service.searchResources<Location>("Location", { organization: facility });
    return first;
  });
  const care = useQuery((service) => readFacilityCare(service, facility));
  // Either query may have no data yet. The profile is drawn regardless, with the hours known so
  // far or none, and follows when an answer arrives.
  const hours = facilityOpeningHours(location.data, care.data?.services);

  // The doctors' list is told not to split, so a pressed doctor goes to onDoctorProfile instead of
  // opening beside the list.
  return (
    <Tabs
      id="organization-healthcareproviderdetail-tabs"
      items={{
        "feature_organization.healthcare_provider_detail.organization_info": (
          <OrganizationProfile organization={organization} operatingHours={hoursByDay(hours)} />
        ),
        "feature_organization.healthcare_provider_detail.service_list": (
          <PageContent query={care} skeleton={<SkeletonList hasAvatar={false} />}>
            {({ services }) => <ServiceList data={services} />}
          </PageContent>
        ),
        "feature_organization.healthcare_provider_detail.doctors_list": (
          <PageContent query={care} skeleton={<SkeletonList />}>
            {({ doctors }) => <HealthcareProviderDoctorList {...actions} data={doctors} split={false} />}
          </PageContent>
        ),
      }}
    />
  );
}
