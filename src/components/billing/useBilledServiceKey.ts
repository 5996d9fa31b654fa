/*
 * Finds the translation key for the service that a reference points to. The hook asks readKey,
 * which fetches the record through the client and has keyOf choose the key from its type or, for
 * service requests, its category. Answers are shared per client, so one client's records never
 * answer for another.
 */
import type { FhirResource } from "fhir/r4";
import { useEffect, useState } from "react";
import type { Client } from "#/core/Client";
import { useClient } from "#/core/ClientProvider";
import { requestCategory } from "#/fhir/categories";
import { SERVICE_REQUEST } from "#/fhir/constants";

const KEYS: Partial<Record<FhirResource["resourceType"], string>> = {
  Encounter: "ui.claim.consultation",
  MedicationDispense: "ui.claim.drug_prescription",
  VisionPrescription: "ui.claim.vision_prescription",
};

function keyOf(resource: FhirResource): string | undefined {
  if (resource.resourceType !== "ServiceRequest") return KEYS[resource.resourceType];
  const isLabAnalysis = requestCategory(resource) === SERVICE_REQUEST.LAB_ANALYSIS;
  return isLabAnalysis ? "ui.claim.lab_analysis" : "ui.claim.imaging_study";
}

/** What a record says here never changes, so each one is read once. */
const answers = new WeakMap<Client, Map<string, Promise<string | undefined>>>();

function readKey(client: Client, reference: string): Promise<string | undefined> {
  const known = answers.get(client) ?? new Map<string, Promise<string | undefined>>();
  answers.set(client, known);

  // The promise itself is kept, so callers that ask while the read is under way share one request.
  const answer = known.get(reference) ?? client.get<FhirResource>(reference).then(keyOf);
  known.set(reference, answer);
  // A failed read is forgotten, so that the next caller tries again.
  answer.catch(() => known.delete(reference));
  return answer;
}

/** The translation key of the kind of service that a claim bills; nothing until the service has been read. */
export function useBilledServiceKey(reference?: string): string | undefined {
  const { client } = useClient();
  const [found, setFound] = useState<{ reference: string; key?: string }>();

  useEffect(() => {
    if (!client || !reference) return;
    let isGone = false;
    readKey(client, reference).then(
      (key) => !isGone && setFound({ reference, key }),
      () => undefined,
    );
    return () => {
      isGone = true;
    };
  }, [client, reference]);

  // After a change of reference the state still holds the previous answer until the new one
  // arrives; comparing hides it.
  return found?.reference === reference ? found?.key : undefined;
}
