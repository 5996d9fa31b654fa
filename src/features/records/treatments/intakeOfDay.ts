import { readDate } from "#/fhir/dates";
import type { IntakeLog } from "#/services/treatmentsService";

/** The first listed intake of a day, by the device's clock. */
export const intakeOfDay = (intakes: IntakeLog["intakes"], day: Date) =>
  intakes.find(({ effectiveDateTime }) => readDate(effectiveDateTime)?.isSame(day, "day"));
