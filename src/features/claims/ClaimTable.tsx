/*
 * Turns a list of claims into the props of a single list component, which gets a card component
 * and a row mapping for the same data. A row is built from the claim alone: nothing is fetched
 * here, so the patient and insurer texts rest on what the caller has embedded in the records.
 * Adding and opening are handed back to the caller through two callbacks.
 */
import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ClaimStatus } from "#/components/billing/claims/ClaimStatus";
import { claimMoney, insurerTitle, type ListedClaim } from "#/components/billing/claims/claimAmounts";
import { exchangeOf } from "#/components/billing/claims/claimExchange";
import { ExchangeBadge } from "#/components/billing/claims/ExchangeBadge";
import { partyName } from "#/components/cards/recordTexts";
import { embedded } from "#/components/cards/resolved";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { OpenButton } from "#/components/lists/OpenButton";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";
import { formatMoney } from "#/fhir/money";
import { ClaimCardWithExchange } from "./ClaimCardWithExchange";

export interface ClaimTableProps {
  /** With their patients and insurers. */
  data: readonly ListedClaim[];
  onAdd: () => void;
  /**
   * Gets the whole claim, both from the list itself and from the button at the end of a table row.
   */
  onDetail: (claim: ListedClaim) => void;
}

/** A facility's claims as cards or, on a wide window, as a table. */
export function ClaimTable({ data, onAdd, onDetail }: ClaimTableProps) {
  const { t } = useTranslation();
  // Bound once per render, so that the row mapping below, which is no component or hook, can call
  // plain functions.
  const dateText = useLocalized(formatDate);
  const moneyText = useLocalized(formatMoney);

  // The keys in `fields` and those of the object that `tableMapFn` returns have to agree, so a new
  // column needs an entry in both. Date, status, exchange and action have fixed widths, 550 in
  // sum; patient, insurer and amount set none. A claim without a status gets no status badge, but
  // its exchange badge is rendered all the same.
  return (
    <ListWrapper
      id="featureclaim-claimlist-list"
      searchable={false}
      data={data}
      itemLabel={t("feature_claim.claim_list.item_count_label")}
      onAdd={onAdd}
      onDetail={onDetail}
      CardComponent={ClaimCardWithExchange}
      fields={[
        { key: "date", label: t("feature_claim.claim_list.date"), width: 170 },
        { key: "patient", label: t("feature_claim.claim_list.patient") },
        { key: "insurer", label: t("feature_claim.claim_list.insurer") },
        { key: "amount", label: t("feature_claim.claim_list.amount") },
        { key: "status", label: t("feature_claim.claim_list.status"), width: 100 },
        { key: "exchange", label: t("feature_claim.clearing.column"), width: 240 },
        { key: "action", label: "", width: 40 },
      ]}
      tableMapFn={(claim) => ({
        date: dateText(claim.created, "LL"),
        patient: partyName(embedded<Patient>(claim.patient)),
        insurer: insurerTitle(claim),
        amount: moneyText(claimMoney(claim)),
        status: claim.status && (
          <ClaimStatus id={`featureclaim-claimlist-status-${claim.id}`} status={claim.status} />
        ),
        exchange: (
          <ExchangeBadge id={`featureclaim-claimlist-exchange-${claim.id}`} exchange={exchangeOf(claim)} />
        ),
        action: <OpenButton record={resourceIdentifier(claim)} onPress={() => onDetail(claim)} />,
      })}
    />
  );
}
