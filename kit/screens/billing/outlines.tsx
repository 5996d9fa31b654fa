/*
 * Stacks three billing components on one scrolling page, without handing them data or callbacks.
 */
import { Container } from "#/components/foundation/Container";
import { PharmacyRequestAdd, ProviderInvoiceDetail, ProviderInvoiceList } from "#/features/billing";
import type { Screen } from "../../screen";

const Outlines = () => (
  <Container scrollEnabled>
    <PharmacyRequestAdd />
    <ProviderInvoiceDetail />
    <ProviderInvoiceList />
  </Container>
);

export const screen: Screen = { title: "Outlines", tenants: ["ehr"], Component: Outlines };
