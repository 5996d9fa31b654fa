import type { Encounter } from "fhir/r4";
import { useLatest } from "#/components/foundation/useLatest";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { type DiagnosisRelevance, diagnosisRelevance, withDiagnosisRelevance } from "#/fhir/consultation";
import { getReferenceString } from "#/fhir/references";
import { listedFrom } from "./CodedField";
import { type Identity, useUnsavedWork } from "./unsavedWork";

interface Host {
  consultation?: Encounter;
  setConsultation?: (consultation: Encounter) => unknown;
}

/** Reads and writes a record's place among the consultation's diagnoses, which the consultation holds. */
export function useDiagnosisRelevance(host: Host) {
  const { additions } = useUnsavedWork();
  const roles = useCodeSystem("diagnosis-role");
  const latestHost = useLatest(host);

  const read = (item: Identity) => diagnosisRelevance(host.consultation, getReferenceString(item));

  async function write(item: Identity, { isRelevant, use }: DiagnosisRelevance) {
    // The entry would name a temporary id for good.
    const addition = item.id ? additions.get(item.id) : undefined;
    const id = (addition && (await addition.answer)) || item.id;
    const { consultation, setConsultation } = latestHost.current;
    if (!consultation) return;
    const reference = getReferenceString({ ...item, id });
    const concept = use ? listedFrom(roles, use) : undefined;
    await setConsultation?.(withDiagnosisRelevance(consultation, reference, isRelevant, concept));
  }

  return { roles, read, write };
}
