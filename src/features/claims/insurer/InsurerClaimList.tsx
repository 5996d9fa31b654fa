/*
 * Lists claims in a table or as cards, with search, a status filter and a way to open each one.
 * Every claim is paired with its latest processing task, and both are turned into one row of
 * localized texts. The search reads that row, and the table shows it with badges in place of some
 * texts. The width of the window decides whether the number and processing columns are there.
 */
import type { Claim, Task } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ClaimStatus } from "#/components/billing/claims/ClaimStatus";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { exchangeOf } from "#/components/billing/claims/claimExchange";
import { taskStatusColor } from "#/components/billing/claims/claimStatusColors";
import { ExchangeBadge } from "#/components/billing/claims/ExchangeBadge";
import { InsurerClaim } from "#/components/billing/claims/InsurerClaim";
import { Badge } from "#/components/foundation/Badge";
import { Container } from "#/components/foundation/Container";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { OpenButton } from "#/components/lists/OpenButton";
import { useStatusFilter } from "#/components/lists/useStatusFilter";
import { useListPage } from "#/components/shell/useListPage";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { resourceIdentifier } from "#/fhir/identifiers";
import { insurerClaimRow } from "./insurerClaimRow";
import { latestTaskByClaim } from "./latestTaskByClaim";

interface InsurerClaimListProps {
  data?: readonly ListedClaim[];
  /** The steps of processing them. */
  tasks?: readonly Task[];
  /**
   * Goes to the list itself as well as to the open button in each row, so both lead to the same
   * detail.
   */
  onDetail: (claim: ListedClaim) => void;
  onAdd?: () => void;
}

/**
 * The filter takes a group of statuses for each choice, and here each group holds just the one.
 * The Record type makes the compiler ask for an entry for every claim status.
 */
const STATUSES: Record<Claim["status"], [Claim["status"]]> = {
  draft: ["draft"],
  active: ["active"],
  cancelled: ["cancelled"],
  "entered-in-error": ["entered-in-error"],
};

/** On a narrower window the detail alone tells the number and the step. */
const ROOM_FOR_ALL_COLUMNS = 1500;

const ID = "featureclaim-insurerclaimlist";

/** What an insurer was asked to pay. */
export function InsurerClaimList({ data = [], tasks, onDetail, onAdd }: InsurerClaimListProps) {
  const { t } = useTranslation();
  // At a width of 1500 all columns are there. At 1499 the number and processing columns give false
  // in the list of fields.
  const isRoomy = useWindowSize().width >= ROOM_FOR_ALL_COLUMNS;
  const textsOf = useLocalized(insurerClaimRow);
  const latestTasks = latestTaskByClaim(tasks);
  // The map is keyed by the reference to the claim and not by its bare id, so the claim c1 is
  // looked up as Claim/c1. A claim without a task gives undefined.
  const taskOf = ({ id }: ListedClaim) => latestTasks.get(`Claim/${id}`);
  // Search and table both take their texts from here, so a change to the row reaches both.
  const rowOf = (claim: ListedClaim) => textsOf(claim, taskOf(claim));
  const status = useStatusFilter<ListedClaim>(STATUSES);
  const list = useListPage({
    label: t("claims"),
    data,
    // A claim without a status can't be chosen, so it is always there.
    filters: [{ ...status, fn: (claim: ListedClaim) => !claim.status || status.fn(claim) }],
    // All values of the row are searched, whether or not their column is shown. The name of the
    // processing step can therefore find a claim in a narrow window too. String is needed because
    // the row may hold values that aren't text.
    searchedTexts: (claim: ListedClaim) => Object.values(rowOf(claim)).map(String),
  });

  return (
    <Container id="claim-insurerclaimlist-container">
      <ListWrapper
        {...list}
        id="claim-insurerclaimlist-listwrapper"
        scrollEnabled
        itemLabel={t("feature_claim.insurer_claim_list.item_count_label")}
        onAdd={onAdd}
        onDetail={onDetail}
        CardComponent={InsurerClaim}
        fields={[
          {
            key: "date",
            label: t("feature_claim.insurer_claim_list.date"),
            width: 170,
            orderBy: "createdAt",
          },
          isRoomy && {
            key: "number",
            label: t("feature_claim.insurer_claim_list.policy"),
            orderBy: "number",
          },
          {
            key: "beneficiary",
            label: t("feature_claim.insurer_claim_list.beneficiary"),
            orderBy: "beneficiary",
          },
          {
            key: "providerName",
            label: t("feature_claim.insurer_claim_list.provider"),
            orderBy: "providerName",
          },
          {
            key: "amount",
            label: t("feature_claim.insurer_claim_list.amount"),
            width: 115,
            right: true,
            orderBy: "amountValue",
          },
          {
            key: "status",
            label: t("feature_claim.insurer_claim_list.status"),
            width: 95,
            orderBy: "statusName",
          },
          isRoomy && {
            key: "processing",
            label: t("feature_claim.insurer_claim_list.processing"),
            width: 130,
            orderBy: "processingName",
          },
          { key: "exchange", label: t("feature_claim.clearing.column"), width: 195, orderBy: "exchangeName" },
          { key: "action", label: "", width: 40 },
        ]}
        tableMapFn={(claim) => {
          // The plain texts come first and the elements after them, so that status, processing and
          // exchange replace texts of the same key. The names that the columns are ordered by,
          // such as statusName, stay in the row beside the badges.
          const row = rowOf(claim);
          // Without a task, or with one that has no status, the cell falls back to the text of the
          // row. Exchange and claim status do likewise.
          const taskStatus = taskOf(claim)?.status;
          const exchange = exchangeOf(claim);
          return {
            ...row,
            status: claim.status ? (
              <ClaimStatus id={`${ID}-status-${claim.id}`} status={claim.status} />
            ) : (
              row.statusName
            ),
            processing: taskStatus ? (
              <Badge
                type="bulk"
                id={`${ID}-processing-${claim.id}`}
                status={taskStatusColor(taskStatus)}
                value={row.processingName}
              />
            ) : (
              row.processingName
            ),
            exchange: exchange ? (
              <ExchangeBadge id={`${ID}-exchange-${claim.id}`} exchange={exchange} />
            ) : (
              row.exchangeName
            ),
            action: (
              <OpenButton
                id={`${ID}-detail-${claim.id}`}
                record={resourceIdentifier(claim)}
                onPress={() => onDetail(claim)}
              />
            ),
          };
        }}
      />
    </Container>
  );
}
