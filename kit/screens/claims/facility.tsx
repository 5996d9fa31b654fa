/*
 * Shows a facility's claims, opens one in detail, and offers forms to submit a claim and to check
 * a patient's eligibility. Claims and their submission come from useClaimHost, invoices and
 * coverages from useHost. Both forms choose by patient, so the records are first grouped that way.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { ClaimAdd } from "#/features/claims/ClaimAdd";
import { ClaimDetail } from "#/features/claims/ClaimDetail";
import { ClaimList } from "#/features/claims/ClaimList";
import { EligibilityCheck } from "#/features/claims/insurer/EligibilityCheck";
import { parseReference } from "#/fhir/references";
import { fetch } from "#/services/fetch";
import { checkedEligibility } from "../../host/checkedEligibility";
import { answerLater } from "../../host/pace";
import { useClaimHost } from "../../host/useClaimHost";
import { useHost } from "../../host/useHost";
import { BackButton } from "../../page/BackButton";
import { PageButton } from "../../page/PageButton";
import type { Screen } from "../../screen";

/**
 * Builds an object from patient to that patient's options. The Set drops repeated patients: items
 * of patients a, b and a give the keys a and b, with two items behind a. A patient without items
 * has no key, so a lookup can yield undefined.
 */
const byPatient = <Item extends { id?: string }>(items: readonly Item[], patientOf: (item: Item) => string) =>
  Object.fromEntries(
    [...new Set(items.map(patientOf))].map((patient) => [
      patient,
      makeOptionsById(items.filter((item) => patientOf(item) === patient)),
    ]),
  );

/** What a facility claims from insurers, from the invoice to the payment. */
function Claims() {
  const { t } = useTranslation();
  const { claims, submit } = useClaimHost();
  const invoices = useHost("Invoice").data;
  const coverages = useHost("Coverage").data;
  // Holding the id lets the detail follow the claim as it changes in the host.
  const [openedId, setOpenedId] = useState<string>();
  const [isAdding, setIsAdding] = useState(false);
  const [isChecking, setIsChecking] = useState(false);
  // Grouped once per render and shared by the claim form and the eligibility check.
  const patientCoverageOptions = byPatient(coverages, ({ beneficiary }) => parseReference(beneficiary)[1]);
  const opened = claims.find(({ id }) => id === openedId);

  // Both forms stand outside the choice between detail and list, so they stay mounted when a claim
  // is opened or closed. The check is answered from the coverages of the current render.
  return (
    <View style={{ flex: 1, minHeight: 0 }}>
      {opened ? (
        <>
          <BackButton list="claims" onPress={() => setOpenedId(undefined)} />
          <ClaimDetail item={opened} />
        </>
      ) : (
        <>
          <PageButton
            icon="shield-security"
            title={t("feature_claim.eligibility.action")}
            onPress={() => setIsChecking(true)}
          />
          <ClaimList data={claims} onAdd={() => setIsAdding(true)} onDetail={({ id }) => setOpenedId(id)} />
        </>
      )}
      <ClaimAdd
        allowPreauth
        show={isAdding}
        setShow={setIsAdding}
        onSave={submit}
        patientInvoiceOptions={byPatient(invoices, ({ subject }) => parseReference(subject)[1])}
        patientCoverageOptions={patientCoverageOptions}
      />
      <EligibilityCheck
        show={isChecking}
        setShow={setIsChecking}
        patientCoverageOptions={patientCoverageOptions}
        onCheck={(query) => fetch(() => answerLater(() => checkedEligibility(query, coverages)))}
      />
    </View>
  );
}

export const screen: Screen = { title: "Claims", tenants: ["ehr"], Component: Claims };
