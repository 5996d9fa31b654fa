import type { Contract, ContractTermAssetValuedItem } from "fhir/r4";
import { InsurerHealthcareProviderDetail } from "#/features/organization/agreements/InsurerHealthcareProviderDetail";
import { recordOf, recordsOf } from "../../host/memory";
import type { Screen } from "../../screen";

const FRAMES = { coding: [{ code: "frames", display: "Frames" }] };
const SERVICES = recordsOf("HealthcareService");

const priced = (item: ContractTermAssetValuedItem, value: number): ContractTermAssetValuedItem => ({
  ...item,
  unitPrice: { value, currency: "XAF" },
});

const AGREEMENT: Contract = {
  ...recordOf("Contract", "contract-001"),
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
  <InsurerHealthcareProviderDetail agreement={AGREEMENT} healthcareServiceOptions={OPTIONS} />
);

export const screen: Screen = {
  title: "Provider agreement",
  tenants: ["insurer"],
  Component: AgreementScreen,
};
