/*
 * Hands the claims of useClaimHost, with no filter here, to the insurer's list of reimbursement
 * requests.
 */
import { InsurerReimbursmentRequestList } from "#/features/claims/insurer/InsurerReimbursmentRequestList";
import { useClaimHost } from "../../host/useClaimHost";
import type { Screen } from "../../screen";

const Requests = () => <InsurerReimbursmentRequestList data={useClaimHost().claims} />;

export const screen: Screen = { title: "Reimbursement requests", tenants: ["insurer"], Component: Requests };
