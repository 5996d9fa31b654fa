import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import type { OptionsMap } from "#/fhir/display";
import type { Codes } from "../block/ClinicalKind";
import type { ServiceRequestKind } from "./serviceRequestKinds";

const offered = new WeakMap<OptionsMap, OptionsMap>();

/** What can be ordered. All cards of a screen share the list, which is long. */
export function useRequestCodes({ procedures, isOffered, isExtendable }: ServiceRequestKind): Codes {
  const { options: all, contains, groups, onAdd } = useCodeSystem("procedure-code", procedures);
  const options =
    offered.get(all) ??
    Object.fromEntries(Object.entries(all).filter(([code, label]) => isOffered(code, label)));
  offered.set(all, options);
  return isExtendable ? { options, contains, groups, onAdd } : { options, contains };
}
