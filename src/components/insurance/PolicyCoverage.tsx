/*
 * Draws one insurance coverage as a party card named after its payor, with the insured person's
 * name, birth date and position inside. The coverage's number goes through a chain of fallbacks
 * first, since the stored subscriber number may be a reference instead. Labels and dates pass
 * through localized formatters.
 */
import { useTranslation } from "react-i18next";
import { PartyCard } from "#/components/cards/PartyCard";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { partyName } from "#/components/cards/recordTexts";
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { Badge } from "#/components/foundation/Badge";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { resourceIdentifier } from "#/fhir/identifiers";

/**
 * Matches a resource type, one slash and an id: "Patient/p1" is a reference, while "AB-12" has no
 * slash and counts as a real number.
 */
const REFERENCE = /^[A-Z][A-Za-z]*\/[\w-]+$/;

/** Demo and older records hold a reference to the subscriber where their number should stand. */
const coverageNumber = (coverage: ResolvedCoverage) =>
  (!REFERENCE.test(coverage.subscriberId ?? "") && coverage.subscriberId) ||
  resourceIdentifier(coverage) ||
  coverage.id;

/** What one person is insured for, and by whom. */
export function PolicyCoverage({ item, value: _value, ...card }: ResourceCardProps<ResolvedCoverage>) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const labelOf = useLocalized(codeableConceptDisplay);
  // Only the first payor is shown. Its name comes from the resolved resource, else from the
  // display text, else from the bare reference.
  const payor = item?.payor?.[0];
  const patient = item?.beneficiary?.resource;
  const beneficiaryName = partyName(patient);
  const position = getExtension(item?.beneficiary, "position")?.valueString;
  // Without a birth date the whole line is dropped, position included. With a date but no
  // position, the filter removes the gap, so no bullet is left dangling.
  const details = patient?.birthDate && [dateText(patient.birthDate, "LL"), position].filter(Boolean);
  return (
    <PartyCard
      {...card}
      code={{ id: `${item?.id}-ref`, text: item && coverageNumber(item) }}
      kind={{ id: `${item?.id}-category`, text: labelOf(item?.relationship) }}
      status={item?.status && <Badge type="bulk" id={`${item.id}-status`} value={t(item.status)} />}
      picture="shield-security"
      name={partyName(payor?.resource) || payor?.display || payor?.reference}
    >
      {beneficiaryName ? <Typography>{beneficiaryName}</Typography> : null}
      {details ? <Typography size="sm">{details.join(" • ")}</Typography> : null}
    </PartyCard>
  );
}
