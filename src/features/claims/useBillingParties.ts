/*
 * Loads the billing parties of a claim's provider, handing `billingParties` a way to look up
 * references.
 */
import type { FhirResource, Reference } from "fhir/r4";
import { embedded } from "#/components/cards/resolved";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { billingParties } from "./billingParties";

/** Who bills for a claim, as far as it is known yet. */
export function useBillingParties(provider?: Reference) {
  const { resolveReference } = useClient();
  // A resource embedded in the reference wins; the client is asked only without one, and with a
  // copy of the reference.
  const resolve = async (reference?: Reference) =>
    reference && (embedded<FhirResource>(reference) ?? (await resolveReference({ ...reference })).resource);
  const { data, isLoaded } = useQuery(() => billingParties(provider, resolve), [provider?.reference]);
  return { ...data, isLoading: !isLoaded };
}
