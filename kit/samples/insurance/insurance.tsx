/*
 * Samples of the insurance cards, built from records of the in-memory host. The records are read
 * once on import and spread into new objects that add or replace the fields the cards are to show.
 * An extension list given here replaces the record's own list whole.
 */
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { Beneficiary } from "#/components/insurance/Beneficiary";
import { Network } from "#/components/insurance/Network";
import { Policy } from "#/components/insurance/Policy";
import { PolicyCoverage } from "#/components/insurance/PolicyCoverage";
import { PolicySubscriber } from "#/components/insurance/PolicySubscriber";
import { Subscriber } from "#/components/insurance/Subscriber";
import { recordOf } from "../../host/memory";
import { Cards } from "../../page/Cards";
import type { Sample } from "../../sample";

const PATIENT = recordOf("Patient", "patient-001");
const FACILITY = recordOf("Organization", "organization-006");

/**
 * The beneficiary carries the patient record beside its reference; the two must name the same
 * patient.
 */
const COVERAGE: ResolvedCoverage = {
  ...recordOf("Coverage", "coverage-002"),
  relationship: { coding: [{ code: "self", display: "Self" }] },
  beneficiary: {
    reference: "Patient/patient-001",
    resource: PATIENT,
    extension: [{ url: "position", valueString: "Comptable" }],
  },
  payor: [{ display: "Sahaba Assurances" }],
};

const POLICY = {
  ...recordOf("Contract", "contract-001"),
  extension: [{ url: "active", valueBoolean: true }],
};

/**
 * Builds one coded extension: `concept("type", "Spouse")` gives `{ url: "type",
 * valueCodeableConcept: { text: "Spouse" } }`.
 */
const concept = (url: string, display: string) => ({ url, valueCodeableConcept: { text: display } });

/**
 * An organization, to go with the patient in `PERSON`: PolicySubscriber and Network are both shown
 * with each kind of record.
 */
const BROKER = {
  ...FACILITY,
  identifier: [{ value: "NET-0042" }],
  extension: [concept("network-member-type", "Broker"), concept("subscriber-type", "Company")],
};
const PERSON = {
  ...PATIENT,
  extension: [concept("type", "Spouse"), concept("subscriber-type", "Individual")],
};

export const samples: Sample[] = [
  {
    name: "Insurance",
    states: {
      PolicyCoverage: () => <Cards card={PolicyCoverage} items={[COVERAGE]} />,
      Policy: () => <Policy id="policy" item={POLICY} withSubscriber />,
      "compact Policy": () => <Policy id="compact" item={POLICY} showSubscriber={false} />,
      Subscriber: () => <Cards card={Subscriber} items={[POLICY]} />,
      PolicySubscriber: () => <Cards card={PolicySubscriber} items={[BROKER, PERSON]} />,
      // Only `PERSON` has the "type" extension, here "Spouse".
      Beneficiary: () => <Beneficiary id="beneficiary" item={PERSON} forPolicy />,
      Network: () => <Cards card={Network} items={[BROKER, PERSON]} />,
    },
  },
];
