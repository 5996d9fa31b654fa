/*
 * Lists coverages with a search, a filter by insurer and a detail for the chosen one. The insurers
 * to filter by are collected from the coverages themselves, so the choice follows the data.
 * Whether cards name the beneficiary is decided by useNamesPatients from the ids of all
 * beneficiaries. Adding and reading are left to the caller's callbacks, which are passed through
 * to MasterDetailWrapper.
 */
import type { Coverage as CoverageRecord, Organization, Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { momentText, partyName } from "#/components/cards/recordTexts";
import { embedded, type ResolvedCoverage } from "#/components/cards/resolved";
import { Coverage } from "#/components/insurance/Coverage";
import { CoverageDetail } from "#/components/insurance/CoverageDetail";
import { makeListFilterResourceOptionsSync } from "#/components/lists/filterOptions";
import type { ListTagFilter } from "#/components/lists/filterRecords";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useNamesPatients } from "#/core/hooks/useNamesPatients";
import { useResettingState } from "#/core/hooks/useResettingState";
import { FhirHumanName } from "#/fhir/humanName";
import { resourceIdentifier } from "#/fhir/identifiers";
import { getReferenceId } from "#/fhir/references";

interface CoverageListProps {
  data: readonly CoverageRecord[];
  onAdd?: () => void;
  /** Reads a coverage for the detail beside the list. */
  onRead?: (coverage: CoverageRecord) => unknown;
  scrollEnabled?: boolean;
}

/**
 * Keeps just the payors that are embedded organizations: of an organization and a patient the
 * organization remains, and a bare reference adds nothing to the filter.
 */
const insurersOf = ({ payor }: CoverageRecord) =>
  payor.flatMap((reference) => {
    const insurer = embedded<Organization>(reference);
    return insurer?.resourceType === "Organization" ? [insurer] : [];
  });

const beneficiaryName = (coverage?: CoverageRecord) =>
  FhirHumanName.fullName(embedded<Patient>(coverage?.beneficiary)?.name);

/**
 * A payor without an embedded name is searched by the display text of its reference.
 */
const shownTexts = (coverage: CoverageRecord) => [
  resourceIdentifier(coverage),
  ...coverage.payor.map((payor) => partyName(embedded<Organization>(payor)) || payor.display),
  momentText(coverage.period?.start),
  beneficiaryName(coverage),
];

export function CoverageList({ data, ...list }: CoverageListProps) {
  const { t } = useTranslation();
  const searchedTexts = useLocalized(shownTexts);
  const insurers = makeListFilterResourceOptionsSync(data, insurersOf);
  // All insurers are handed over as the choice to start from, so at first the filter hides
  // nothing.
  const [chosen, setChosen] = useResettingState(Object.keys(insurers));

  // Choosing none or all lets everything pass, even a coverage whose insurer isn't among the
  // options. With insurers a and b and only a chosen, a coverage stays if one of its payors has
  // the reference "Organization/a". Comparing references instead of embedded insurers lets a
  // coverage match before its insurer is resolved.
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

  const namesPatients = useNamesPatients(data.map(({ beneficiary }) => getReferenceId(beneficiary)));
  return (
    <MasterDetailWrapper
      {...list}
      id="record-coveragelist-masterdetailwrapper"
      data={data}
      more={data.length > 0 ? [insurerFilter] : []}
      CardComponent={namesPatients ? NamedCoverage : Coverage}
      DetailComponent={Detail}
      searchedTexts={searchedTexts}
    />
  );
}

/** Says whose it is. */
function NamedCoverage(card: ResourceCardProps<CoverageRecord>) {
  return <Coverage {...card} prepend={beneficiaryName(card.item)} />;
}

/**
 * The cast only changes the type; no reference is resolved here.
 */
const Detail = ({ item }: { item: CoverageRecord }) => <CoverageDetail coverage={item as ResolvedCoverage} />;
