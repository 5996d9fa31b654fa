import type { ContactPoint, Address as FhirAddress, Organization } from "fhir/r4";
import { ScrollView, View } from "react-native";
import { Address } from "#/components/address/Address";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { OperatingHours } from "#/components/organization/OperatingHours";
import { OrganizationBanner } from "#/components/organization/OrganizationBanner";
import { Telecom } from "#/components/organization/Telecom";
import { Tabs } from "#/components/tabs/Tabs";

interface ContactDetailProps {
  id: string;
  /** Root of the sections' ids. */
  sectionId: string;
  /** Translation key of the only tab. */
  tab: string;
  /** Who stands above the tab. */
  organization?: Organization;
  telecom?: ContactPoint[];
  /** Persons have neither address nor opening hours here. */
  place?: { address?: FhirAddress[] };
}

/** How to reach an organization or one of its people. */
export const ContactDetail = ({ id, sectionId, tab, organization, telecom, place }: ContactDetailProps) => (
  <Container id={`${id}-container`} style={{ gap: space.md }}>
    {organization && <OrganizationBanner id={`${id}-organizationbanner`} organization={organization} />}
    <Tabs
      id={`${id}-tabs`}
      items={{
        [tab]: (
          <ScrollView>
            <View style={{ gap: space.md }}>
              <Telecom id={`${sectionId}-telecom`} telecom={telecom} />
              {place && (
                <>
                  <Address id={`${sectionId}-address`} address={place.address} />
                  <OperatingHours id={`${sectionId}-operating-hours`} />
                </>
              )}
            </View>
          </ScrollView>
        ),
      }}
    />
  </Container>
);
