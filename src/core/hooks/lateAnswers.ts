import type { FhirResource } from "fhir/r4";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { pathTo } from "#/core/pathTo";
import type { ReadOptions } from "#/core/ServerReads";

type LateOptions = Pick<ReadOptions, "onLateAnswer">;

/**
 * The data service for one load of a screen. Where a silent server made it show something kept, `onLate` is
 * called once the answer is there after all; loading again then takes that answer and asks for nothing twice.
 */
export function awaitingLateAnswers(fhirSync: FhirStateSync, onLate: () => void): FhirStateSync {
  const answers = new Map<string, unknown>();

  async function follow(path: string, read: (late: LateOptions) => Promise<unknown>) {
    if (answers.has(path)) return answers.get(path);
    const onLateAnswer = (answer: unknown) => {
      answers.set(path, answer);
      onLate();
    };
    const answer = await read({ onLateAnswer });
    if (!answers.has(path)) answers.set(path, answer);
    return answers.get(path);
  }

  const reads = new Map<PropertyKey, unknown>([
    [
      "get",
      (path: string, options?: ReadOptions) =>
        follow(path, (late) => fhirSync.get(path, { ...options, ...late })),
    ],
    [
      "readResource",
      (type: FhirResource["resourceType"], id: string) =>
        follow(pathTo`${type}/${id}`, (late) => fhirSync.readResource(type, id, late)),
    ],
  ]);
  return new Proxy(fhirSync, {
    get: (service, name, receiver) => reads.get(name) ?? Reflect.get(service, name, receiver),
  });
}
