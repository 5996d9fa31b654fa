/*
 * Shows the configured organization for editing. The configuration holds just a reference, so its
 * id is looked up among the host's organizations, and the container stays empty as long as none
 * matches.
 */
import { Container } from "#/components/foundation/Container";
import { OrganizationProfile } from "#/components/organization/OrganizationProfile";
import { useConfig } from "#/core/hooks/useConfig";
import { parseReference } from "#/fhir/references";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

function OwnOrganization() {
  const { organization } = useConfig();
  const { data, onSave } = useHost("Organization");
  const [, id] = parseReference(organization);
  const own = data.find((each) => each.id === id);
  return <Container detail>{own && <OrganizationProfile organization={own} onSave={onSave} />}</Container>;
}

export const screen: Screen = {
  title: "Own organization",
  tenants: ["ehr", "insurer"],
  Component: OwnOrganization,
};
