/*
 * Shows the claims of useClaimHost, unfiltered here, as a patient's reimbursement requests; adding
 * one merely raises a toast.
 */
import Toast from "react-native-toast-message";
import { PatientReimbursementRequestList } from "#/features/claims/patient/PatientReimbursementRequestList";
import { useClaimHost } from "../../host/useClaimHost";
import type { Screen } from "../../screen";

const OwnRequests = () => (
  <PatientReimbursementRequestList
    data={useClaimHost().claims}
    onAdd={() => Toast.show({ type: "info", text1: "Add" })}
  />
);

export const screen: Screen = { title: "Own requests", tenants: ["patient"], Component: OwnRequests };
