/*
 * Shows one test order with a doctor's role. Both are the first of their kind in the host's
 * memory, so the order of the records decides what appears: a request that is no test is passed
 * over.
 */
import { Container } from "#/components/foundation/Container";
import { TestDispenseDetail } from "#/features/records/tests/TestDispenseDetail";
import { isTest } from "#/fhir/categories";
import { recordsOf } from "../../host/memory";
import { resolvedRole } from "../../host/resolved";
import type { Screen } from "../../screen";

const TestOrder = () => (
  <Container scrollEnabled detail>
    <TestDispenseDetail
      data={recordsOf("ServiceRequest").filter(isTest)[0]}
      doctorRole={resolvedRole(recordsOf("PractitionerRole")[0])}
    />
  </Container>
);

export const screen: Screen = { title: "Test order", tenants: ["patient", "ehr"], Component: TestOrder };
