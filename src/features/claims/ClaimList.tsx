/*
 * Shows claims in two tabs, open and closed, with search, filters and sorting on top. The whole
 * list goes through `useListPage` and `useListRows` first, and only the resulting rows are divided
 * between the tabs. `isClosedClaim` decides both the tab and the "history" group of the filter, so
 * the two agree.
 */
import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { claimMoney, insurerTitle, type ListedClaim } from "#/components/billing/claims/claimAmounts";
import { exchangeOf } from "#/components/billing/claims/claimExchange";
import { exchangeText } from "#/components/billing/claims/exchangeText";
import { isClosedClaim } from "#/components/billing/claims/isClosedClaim";
import { partyName } from "#/components/cards/recordTexts";
import { embedded } from "#/components/cards/resolved";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { ListFilter } from "#/components/lists/ListFilter";
import { useGroupFilter } from "#/components/lists/useGroupFilter";
import { useListRows } from "#/components/lists/useListRows";
import { usePatientFilter } from "#/components/patients/usePatientFilter";
import { useListPage } from "#/components/shell/useListPage";
import { Tabs } from "#/components/tabs/Tabs";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatDate } from "#/fhir/dates";
import { formatMoney } from "#/fhir/money";
import { i18n } from "#/i18n/i18n";
import { ClaimTable, type ClaimTableProps } from "./ClaimTable";
import { claimSortOptions } from "./claimSortOptions";

/**
 * The closed check comes first, so a closed claim counts as history whatever its status. Of the
 * rest, drafts stand apart and any other status is active.
 */
const groupOf = (claim: ListedClaim) => {
  if (isClosedClaim(claim)) return "history";
  return claim.status === "draft" ? "draft" : "active";
};

/** What the user sees of a claim. */
function shownTexts(claim: ListedClaim) {
  // The amount is listed both formatted and bare, so that 12500 can be found whether or not it is
  // typed with separators. A missing amount adds an empty text.
  const money = claimMoney(claim);
  const exchange = exchangeOf(claim);
  return [
    formatDate(claim.created, "LL"),
    partyName(embedded<Patient>(claim.patient)),
    insurerTitle(claim),
    formatMoney(money),
    String(money?.value ?? ""),
    claim.status && i18n.t(claim.status),
    exchange && exchangeText(exchange),
  ];
}

/** A facility's claims, the open ones apart from the closed. */
export function ClaimList({ data, onAdd, onDetail }: ClaimTableProps) {
  const { isLarge } = useWindowSize();
  const { t } = useTranslation();
  // One object serves both the list page and the filter controls. Calling the filter hooks
  // separately for each would give them separate states, and a choice in the controls would not
  // reach the rows.
  const filters = {
    filters: [useGroupFilter({ draft: t("draft"), active: t("active"), history: t("history") }, groupOf)],
    more: [usePatientFilter(data, ({ patient }) => patient)],
  };
  const list = useListPage({
    label: t("claims"),
    data,
    ...filters,
    sortOptions: claimSortOptions(),
    searchedTexts: useLocalized(shownTexts),
  });
  // The rows come before the split, so filtering by "history" leaves the active tab empty, and
  // filtering by "draft" the archives.
  const { rows: claims, sortProps } = useListRows(list);
  // Both tabs use the same table and callbacks and differ only in their rows.
  const table = (rows: readonly ListedClaim[]) => <ClaimTable {...{ onAdd, onDetail }} data={rows} />;

  // The controls stand here only on a large window. The two tab conditions are exact opposites, so
  // each row lands in one tab and none is lost.
  return (
    <Container id="featureclaim-claimlist" style={{ gap: space.md }}>
      {isLarge && (
        <View style={styles.controls}>
          <ListFilter {...filters} {...sortProps} />
        </View>
      )}
      <Tabs
        id="featureclaim-claimlist-tabs"
        scrollEnabled
        items={{
          active: table(claims.filter((claim) => !isClosedClaim(claim))),
          archives: table(claims.filter(isClosedClaim)),
        }}
      />
    </Container>
  );
}

/**
 * Pushes the filter controls to the end of their row.
 */
const styles = StyleSheet.create({ controls: { flexDirection: "row", justifyContent: "flex-end" } });
