import type { Address } from "fhir/r4";
import { useConfig } from "#/core/hooks/useConfig";
import { draftOf } from "./addressDraft";

/** Gives what a card shows of an address. */
export function useAddressDraft() {
  const { country } = useConfig();
  return (address: Address) => draftOf(address, country);
}
