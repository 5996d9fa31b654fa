/*
 * Lists a patient's reimbursement claims as cards or as a table, with a filter by stage and a
 * search. One function derives the texts of a row, and both the columns and the search use them,
 * so what can be read in a row can also be found. Adding a claim and opening one are left to the
 * caller.
 */
import type { FhirResource, Organization } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Claim, type ClaimProps } from "#/components/billing/claims/Claim";
import { ClaimStatus } from "#/components/billing/claims/ClaimStatus";
import { insurerTitle, type ListedClaim } from "#/components/billing/claims/claimAmounts";
import { exchangeOf } from "#/components/billing/claims/claimExchange";
import { claimTexts } from "#/components/billing/claims/claimTexts";
import { claimTypeText } from "#/components/billing/claims/claimTypeText";
import { ExchangeBadge } from "#/components/billing/claims/ExchangeBadge";
import { exchangeText } from "#/components/billing/claims/exchangeText";
import { referredName } from "#/components/cards/recordTexts";
import { embedded } from "#/components/cards/resolved";
import { space } from "#/components/foundation/spacing";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { OpenButton } from "#/components/lists/OpenButton";
import { useListPage } from "#/components/shell/useListPage";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";
import { useStageFilter } from "./useStageFilter";

/**
 * Opening a claim goes through the same onDetail from the list itself and from the button in the
 * last column.
 */
interface PatientReimbursementClaimListProps {
  data: readonly ListedClaim[];
  onAdd: () => void;
  onDetail: (claim: ListedClaim) => void;
}

/** The facility that a claim's provider belongs to, or who else gave the care. */
export function providerName({ provider }: ListedClaim): string | undefined {
  // Only a record that came with the reference is looked at; the device's own records are not
  // searched.
  const resource = embedded<FhirResource>(provider);
  // Anything but a post is named directly. An empty name becomes undefined, so callers have a
  // single case for no name.
  if (resource?.resourceType !== "PractitionerRole") return referredName(provider) || undefined;
  const department = embedded<Organization>(resource.organization);
  // A post may belong to a department, and patients are shown the organization above it. A post in
  // a ward that is part of a hospital gives the hospital's name; if that didn't come along, the
  // ward's own name is used.
  return embedded<Organization>(department?.partOf)?.name ?? department?.name;
}

/**
 * The keys must match those of the table's columns below. A claim without a number is shown by its
 * id.
 */
const claimRow = (claim: ListedClaim) => ({
  claimId: resourceIdentifier(claim) || claim.id,
  insurerCompany: insurerTitle(claim),
  date: formatDate(claim.created, "LL"),
  prescription: claimTypeText(claim),
  healthcareProvider: providerName(claim),
});

/**
 * The search reaches further than the columns: it also covers the claim's other texts and where it
 * stands with the insurer.
 */
function shownTexts(claim: ListedClaim) {
  const exchange = exchangeOf(claim);
  // Without an exchange the last entry is undefined, as the texts of a row can be too.
  return [...Object.values(claimRow(claim)), ...claimTexts(claim), exchange && exchangeText(exchange)];
}

/**
 * The styles are defined at the end, which works because they are read only on drawing, after the
 * whole module has run.
 */
const ExchangeOf = ({ claim }: { claim?: ListedClaim }) => (
  <ExchangeBadge
    id={`claim-patientreimbursementclaimlist-exchange-${claim?.id}`}
    exchange={exchangeOf(claim)}
    containerStyle={styles.atStart}
  />
);

/**
 * The badge is passed only if there is an exchange. An element would count as present even if it
 * drew nothing, so the check is made here and not left to the badge.
 */
const ClaimOfPatient = (props: ClaimProps) => (
  <Claim {...props} exchangeBadge={exchangeOf(props.item) && <ExchangeOf claim={props.item} />} />
);

/** What a patient has asked insurers to pay back. */
export function PatientReimbursementClaimList({ data, onAdd, onDetail }: PatientReimbursementClaimListProps) {
  const { t } = useTranslation();
  // Used twice for each row: for the cells, and for the claim number that tells the open button
  // which record it is for.
  const rowOf = useLocalized(claimRow);
  const list = useListPage({
    label: t("reimbursements"),
    data,
    filters: [useStageFilter()],
    searchedTexts: useLocalized(shownTexts),
  });

  return (
    <ListWrapper
      {...list}
      id="claim-patientreimbursementclaimlist-listwrapper"
      scrollEnabled
      onAdd={onAdd}
      onDetail={onDetail}
      CardComponent={ClaimOfPatient}
      fields={[
        { key: "claimId", label: t("feature_claim.patient_reimbursment_claim_list.claim_id"), width: 130 },
        {
          key: "insurerCompany",
          label: t("feature_claim.patient_reimbursment_claim_list.insurer_company"),
          minWidth: 155,
        },
        { key: "date", label: t("feature_claim.patient_reimbursment_claim_list.date") },
        {
          key: "prescription",
          label: t("feature_claim.patient_reimbursment_claim_list.prescription"),
          width: 135,
        },
        {
          key: "healthcareProvider",
          label: t("feature_claim.patient_reimbursment_claim_list.healthcare_provider"),
          minWidth: 130,
        },
        { key: "status", label: t("feature_claim.patient_reimbursment_claim_list.status"), width: 260 },
        { key: "action", label: "", width: 40 },
      ]}
      tableMapFn={(claim) => ({
        ...rowOf(claim),
        status: (
          <View style={styles.badges}>
            {claim.status && (
              <ClaimStatus
                id="claim-patientreimbursementclaimlist-status"
                status={claim.status}
                containerStyle={styles.atStart}
              />
            )}
            <ExchangeOf claim={claim} />
          </View>
        ),
        action: <OpenButton record={rowOf(claim).claimId} onPress={() => onDetail(claim)} />,
      })}
    />
  );
}

/**
 * The badges may shrink within the fixed width of their column, and each keeps to the start
 * instead of stretching across it.
 */
const styles = StyleSheet.create({
  badges: { flexShrink: 1, gap: space.sm },
  atStart: { alignSelf: "flex-start" },
});
