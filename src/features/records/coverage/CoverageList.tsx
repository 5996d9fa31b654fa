import type { Coverage as CoverageRecord, Organization, Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { embedded, type ResolvedCoverage } from "#/components/cards/resolved";
import { Coverage } from "#/components/insurance/Coverage";
import { CoverageDetail } from "#/components/insurance/CoverageDetail";
import { makeListFilterResourceOptionsSync } from "#/components/lists/filterOptions";
import type { ListTagFilter } from "#/components/lists/filterRecords";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { useResettingState } from "#/core/hooks/useResettingState";
import { FhirHumanName } from "#/fhir/humanName";

interface CoverageListProps {
  data: readonly CoverageRecord[];
  onAdd?: () => void;
  /** Reads a coverage for the detail beside the list. */
  onRead?: (coverage: CoverageRecord) => unknown;
  scrollEnabled?: boolean;
}

const insurersOf = ({ payor }: CoverageRecord) =>
  payor.flatMap((reference) => {
    const insurer = embedded<Organization>(reference);
    return insurer?.resourceType === "Organization" ? [insurer] : [];
  });

export function CoverageList({ data, ...list }: CoverageListProps) {
  const { t } = useTranslation();
  const insurers = makeListFilterResourceOptionsSync(data, insurersOf);
  const [chosen, setChosen] = useResettingState(Object.keys(insurers));

  const insurerFilter: ListTagFilter<CoverageRecord> = {
    type: "tag",
    label: t("feature_record.coverage_list.insurer"),
    options: insurers,
    displayFn: (insurer: Organization) => insurer.name ?? "",
    value: chosen,
    onChange: setChosen,
    // One that was just added doesn't know its insurer's name yet, and mustn't be missing.
    fn: ({ payor }) =>
      chosen.length === 0 ||
      chosen.length === Object.keys(insurers).length ||
      payor.some(({ reference }) => chosen.some((id) => reference === `Organization/${id}`)),
  };

  const areMixed = new Set(data.map(({ beneficiary }) => beneficiary.reference)).size > 1;
  return (
    <MasterDetailWrapper
      {...list}
      id="record-coveragelist-masterdetailwrapper"
      data={data}
      more={[insurerFilter]}
      CardComponent={areMixed ? NamedCoverage : Coverage}
      DetailComponent={Detail}
    />
  );
}

/** Says whose it is, among those of several patients. */
function NamedCoverage(card: ResourceCardProps<CoverageRecord>) {
  const beneficiary = embedded<Patient>(card.item?.beneficiary);
  return <Coverage {...card} prepend={FhirHumanName.fullName(beneficiary?.name)} />;
}

const Detail = ({ item }: { item: CoverageRecord }) => <CoverageDetail coverage={item as ResolvedCoverage} />;
