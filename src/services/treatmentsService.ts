import { patientEndpoints } from "./patientEndpoints";
import type { CanGet, CanMutate } from "./requestContext";

export interface IntakeLog {
  intakes: { id: string; effectiveDateTime: string }[];
  /** Over the last `days` days; `expected` is null when no number of intakes is planned. */
  adherence?: { taken: number; expected: number | null; days: number };
}

const { intakes } = patientEndpoints.treatments;

export const treatmentsService = {
  getIntakes: (context: CanGet) => (treatmentId: string) => context.get<IntakeLog>(intakes(treatmentId)),

  /** Without a time the medicine was taken now, which stays so when the message has to wait. */
  addIntake: (context: CanMutate) => (treatmentId: string, effectiveDateTime?: string) =>
    effectiveDateTime
      ? context.mutate<unknown>(intakes(treatmentId), "POST", { effectiveDateTime })
      : context.mutate<unknown>(
          intakes(treatmentId),
          "POST",
          {},
          {
            laterBody: { effectiveDateTime: new Date().toISOString() },
          },
        ),
};
