/*
 * Stacks the patient's claim components on one scrolling page. They get no records from here, and
 * opening an entry merely raises a toast.
 */
import { useState } from "react";
import Toast from "react-native-toast-message";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import {
  PatientClaimList,
  PatientClaimRequestAdd,
  PatientClaimRequestList,
  PatientReimbursementAdd,
} from "#/features/claims";
import type { Screen } from "../../screen";

/**
 * Returns a handler with its text fixed, so whatever the list passes on a press is ignored.
 */
const tellPress = (what: string) => () => Toast.show({ type: "info", text1: what });

function Outlines() {
  // The reimbursement form is opened from a button, since it takes its visibility from outside.
  const [show, setShow] = useState(false);
  return (
    <Container scrollEnabled>
      <PatientClaimList onPatientClaimDetail={tellPress("Claim")} />
      <PatientClaimRequestList onPatientClaimRequestDetail={tellPress("Request")} />
      <PatientClaimRequestAdd />
      <Button type="outline" title="PatientReimbursementAdd" onPress={() => setShow(true)} />
      <PatientReimbursementAdd show={show} setShow={setShow} />
    </Container>
  );
}

export const screen: Screen = { title: "Outlines", tenants: ["patient"], Component: Outlines };
