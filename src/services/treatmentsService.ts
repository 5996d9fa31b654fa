import { timed } from "#/core/lostAnswers";
import { queuedWrites } from "#/core/offlineQueue";
import { serverTime } from "#/core/serverClock";
import { readCachedGet } from "#/core/stores";
import { type Intake, isSameIntake } from "#/fhir/intakes";
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet, CanMutate } from "./requestContext";

export interface IntakeLog {
  intakes: (Intake & { id: string })[];
  /** Over the last `days` days; `expected` is null when no number of intakes is planned. */
  adherence?: { taken: number; expected: number | null; days: number };
}

const { intakes } = patientEndpoints.treatments;

export const treatmentsService = {
  /** With the intakes that wait for a connection: who doesn't see them might take the medicine again. */
  getIntakes:
    (context: CanGet) =>
    async (treatmentId: string): Promise<IntakeLog> => {
      const waiting = await waitingIntakes(treatmentId);
      const log = await context.get<IntakeLog>(intakes(treatmentId)).catch((error) => {
        if (waiting.length === 0) throw error;
        return (readCachedGet(intakes(treatmentId)) as IntakeLog | undefined) ?? { intakes: [] };
      });
      // One may have been sent since, or have arrived without an answer.
      const unsent = waiting.filter(
        (intake, index) =>
          ![...log.intakes, ...waiting.slice(0, index)].some((other) => isSameIntake(other, intake)),
      );
      return { ...log, intakes: [...unsent, ...log.intakes] };
    },

  /**
   * Without a time the medicine was taken now, by the server's clock: then each attempt to tell of the same dose
   * names the same time, and none lies in the server's future. Where that clock isn't known the server takes its own.
   */
  addIntake: (context: CanMutate) => (treatmentId: string, effectiveDateTime?: string) => {
    const now = serverTime();
    const time = effectiveDateTime ?? (now && new Date(now).toISOString());
    return context.mutate<unknown>(intakes(treatmentId), "POST", time ? { effectiveDateTime: time } : {});
  },
};

/** Known by their times until the server gives them ids. */
async function waitingIntakes(treatmentId: string): Promise<IntakeLog["intakes"]> {
  const writes = await queuedWrites(intakes(treatmentId));
  const doses = writes.map((write) => timed(write).body as Intake);
  return doses.map(({ effectiveDateTime }) => ({ id: effectiveDateTime, effectiveDateTime }));
}
