/*
 * Flattens a claim and its latest task into one row for the insurer's list. Names are looked up
 * through references, first in what came with the claim and then among the records on the device.
 * Texts that cannot be found become a dash, while the values meant for sorting fall back to an
 * empty string or zero.
 */
import type { FhirResource, Organization, Patient, Practitioner, Reference, Task } from "fhir/r4";
import { claimMoney, type ListedClaim } from "#/components/billing/claims/claimAmounts";
import { exchangeBadge, exchangeOf } from "#/components/billing/claims/claimExchange";
import { partyName } from "#/components/cards/recordTexts";
import { embedded } from "#/components/cards/resolved";
import { resolveReference } from "#/core/localRecords";
import { formatDate } from "#/fhir/dates";
import { FhirHumanName } from "#/fhir/humanName";
import { resourceIdentifier } from "#/fhir/identifiers";
import { formatMoney } from "#/fhir/money";
import { i18n } from "#/i18n/i18n";
import { taskStatusKey } from "#/i18n/keys";

const NOTHING = "—";

/** The record behind a reference: it came with it, or the device has it. */
const known = <Resource = FhirResource>(reference?: Reference): Resource | undefined =>
  embedded<Resource>(reference) ??
  (reference && (resolveReference(reference).resource as Resource | undefined));

/** Who gave the care: the facility, the doctor, or both where a post is named. */
function claimProviderName({ provider }: ListedClaim): string | undefined {
  // Stays undefined when the record is neither embedded nor on the device; the switch then ends in
  // its default.
  const resource = known(provider);
  switch (resource?.resourceType) {
    case "Organization":
      return resource.name;
    case "Practitioner":
      return FhirHumanName.fullName(resource.name);
    // A post only points to its doctor and facility, so both are looked up in turn. If one is
    // unknown, the filter drops it and no stray comma is left.
    case "PractitionerRole":
      return [
        FhirHumanName.fullName(known<Practitioner>(resource.practitioner)?.name),
        known<Organization>(resource.organization)?.name,
      ]
        .filter(Boolean)
        .join(", ");
    default:
      return provider?.display;
  }
}

/** The texts and values by which the insurer's list shows, sorts and searches a claim. */
export function insurerClaimRow(claim: ListedClaim, latestTask?: Task) {
  // Without an amount, the text shows the dash but the value is 0, so such claims sort together
  // with those of zero.
  const money = claimMoney(claim);
  const exchange = exchangeOf(claim);
  const taskStatus = latestTask?.status;
  return {
    date: formatDate(claim.created, "LL") || NOTHING,
    createdAt: claim.created ?? "",
    number: resourceIdentifier(claim) || NOTHING,
    beneficiary: partyName(known<Patient>(claim.patient)) || claim.patient?.display || NOTHING,
    providerName: claimProviderName(claim) || NOTHING,
    amount: formatMoney(money) || NOTHING,
    amountValue: money?.value ?? 0,
    statusName: claim.status ? i18n.t(claim.status) : NOTHING,
    processingName: taskStatus ? i18n.t(taskStatusKey(taskStatus)) : NOTHING,
    exchangeName: exchange ? i18n.t(exchangeBadge(exchange.status).labelKey) : NOTHING,
  };
}
