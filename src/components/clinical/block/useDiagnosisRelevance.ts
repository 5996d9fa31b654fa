/*
 * Reads and changes whether a record counts among a consultation's diagnoses, and in which role.
 * `relevance` comes from the consultation as last drawn, while `write` waits for the record's
 * stored id and then hands the host a changed consultation together with the one it was made from.
 */
import type { Encounter } from "fhir/r4";
import { useLatest } from "#/components/foundation/useLatest";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { type DiagnosisRelevance, diagnosisRelevance, withDiagnosisRelevance } from "#/fhir/consultation";
import { getReferenceString } from "#/fhir/references";
import { listedFrom } from "./CodedField";
import { type Identity, storedId, useUnsavedWork } from "./unsavedWork";

interface Host {
  item: Identity;
  consultation?: Encounter;
  setConsultation?: (consultation: Encounter, from: Encounter) => unknown;
}

/** A record's place among the consultation's diagnoses, which the consultation holds. */
export function useDiagnosisRelevance(host: Host) {
  const work = useUnsavedWork();
  const roles = useCodeSystem("diagnosis-role");
  const latestHost = useLatest(host);

  const relevance = diagnosisRelevance(host.consultation, getReferenceString(host.item));

  async function write({ isRelevant, use }: DiagnosisRelevance, stored?: Identity) {
    const { item } = latestHost.current;
    if (!latestHost.current.consultation) return;
    const id = stored?.id ?? (await storedId(work, item));
    // The entry would name a temporary id for good.
    if (!id) throw new Error("The record isn't stored yet");
    // Read again after the wait: the consultation may have changed meanwhile, and writing the
    // earlier one back would undo that.
    const { consultation, setConsultation } = latestHost.current;
    if (!consultation) return;
    const reference = getReferenceString({ ...item, id });
    const concept = use ? listedFrom(roles, use) : undefined;
    const changed = withDiagnosisRelevance(consultation, reference, isRelevant, concept);
    await setConsultation?.(changed, consultation);
  }

  return {
    roles,
    relevance,
    write,
    // Writes nothing for a record that isn't among the diagnoses, so its deletion leaves the
    // consultation alone.
    forget: () => relevance.isRelevant && write({ isRelevant: false, use: "" }),
  };
}
