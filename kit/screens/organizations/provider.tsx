/*
 * Shows the general information of one healthcare provider, read from the demo data when the
 * module loads. The billing contact given here takes the place of any contacts in the stored
 * record.
 */
import { Container } from "#/components/foundation/Container";
import { HealthcareProviderGeneralInfo } from "#/features/organization/agreements/HealthcareProviderGeneralInfo";
import { recordOf } from "../../host/memory";
import type { Screen } from "../../screen";

const PROVIDER = {
  ...recordOf("Organization", "organization-006"),
  contact: [{ name: { family: "Bikoko", given: ["Irène"] }, purpose: { text: "Billing" } }],
};

const ProviderScreen = () => (
  <Container detail>
    <HealthcareProviderGeneralInfo organization={PROVIDER} />
  </Container>
);

export const screen: Screen = {
  title: "Provider's contract",
  tenants: ["insurer"],
  Component: ProviderScreen,
};
