import type { FhirStateSync } from "#/core/FhirStateSync";
import type { ReadOptions } from "#/core/ServerReads";

/**
 * The data service for one load of a screen. Where a silent server made it show something kept, `onLate` is
 * called once the answer is there after all; loading again then takes that answer and asks for nothing twice.
 */
export function awaitingLateAnswers(fhirSync: FhirStateSync, onLate: () => void): FhirStateSync {
  const answers = new Map<string, unknown>();

  async function get(path: string, options?: ReadOptions) {
    if (answers.has(path)) return answers.get(path);
    const onLateAnswer = (answer: unknown) => {
      answers.set(path, answer);
      onLate();
    };
    const answer = await fhirSync.get(path, { ...options, onLateAnswer });
    if (!answers.has(path)) answers.set(path, answer);
    return answers.get(path);
  }

  return new Proxy(fhirSync, {
    get: (service, name, receiver) => (name === "get" ? get : Reflect.get(service, name, receiver)),
  });
}
