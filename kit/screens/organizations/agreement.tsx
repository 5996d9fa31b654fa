/*
 * Shows an insurer's agreement with a healthcare provider. The contract and its lookup tables are
 * built once, when the module loads. Both tables are keyed by full references such as
 * Organization/organization-006, the same form in which the contract names its subject and its
 * service.
 */
import type { Contract, ContractTermAssetValuedItem } from "fhir/r4";
import { InsurerHealthcareProviderDetail } from "#/features/organization/agreements/InsurerHealthcareProviderDetail";
import { recordOf, recordsOf } from "../../host/memory";
import type { Screen } from "../../screen";

const FRAMES = { coding: [{ code: "frames", display: "Frames" }] };
/**
 * The contract reads the first service while the module loads, so the demo data must hold at least
 * one.
 */
const SERVICES = recordsOf("HealthcareService");
const PROVIDERS = Object.fromEntries(
  ["organization-006", "organization-007"].map((id) => [`Organization/${id}`, recordOf("Organization", id)]),
);

const priced = (item: ContractTermAssetValuedItem, value: number): ContractTermAssetValuedItem => ({
  ...item,
  unitPrice: { value, currency: "XAF" },
});

/**
 * The stored contract is spread first, so the subject and term below replace its own. One priced
 * item names a service by reference, the other a category by code.
 */
const AGREEMENT: Contract = {
  ...recordOf("Contract", "contract-001"),
  subject: [
    {
      reference: "Organization/organization-006",
      display: PROVIDERS["Organization/organization-006"].name,
      identifier: { value: "provider-006" },
    },
  ],
  term: [
    {
      offer: {},
      asset: [
        {
          valuedItem: [
            priced(
              { entityReference: { reference: `HealthcareService/${SERVICES[0].id}` }, factor: 1.5 },
              12_000,
            ),
            priced({ entityCodeableConcept: FRAMES }, 25_000),
          ],
        },
      ],
    },
  ],
};

const OPTIONS = Object.fromEntries(SERVICES.map(({ id, name = "" }) => [`HealthcareService/${id}`, name]));

const AgreementScreen = () => (
  <InsurerHealthcareProviderDetail
    agreement={AGREEMENT}
    healthcareServiceOptions={OPTIONS}
    providers={PROVIDERS}
    organizations={Object.fromEntries(Object.entries(PROVIDERS).map(([key, { name = "" }]) => [key, name]))}
  />
);

export const screen: Screen = {
  title: "Provider agreement",
  tenants: ["insurer"],
  Component: AgreementScreen,
};
