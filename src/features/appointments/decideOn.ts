import type { Appointment } from "fhir/r4";
import { codeOf } from "#/core/answers";
import { showFailed, showWaiting } from "#/core/showOutcome";
import { refusalReason } from "#/features/portal/refusalTexts";
import { i18n } from "#/i18n/i18n";
import { appointmentsService } from "#/services/appointmentsService";
import type { CanGet, CanMutate } from "#/services/requestContext";

/**
 * Sends what the patient has decided about an appointment as it was `seen`, and shows how it stands after that. Never
 * rejects; fails with `false` after it has told why.
 */
export async function decideOn(
  client: CanGet & CanMutate,
  seen: Appointment,
  decided: Appointment,
  show: (appointment: Appointment) => void,
): Promise<Appointment | false> {
  try {
    const stored = await appointmentsService.updateAppointment(client)(decided, seen);
    showWaiting(stored);
    show(stored);
    return stored;
  } catch (error) {
    showFailed(refusalReason(codeOf(error)) ?? i18n.t("unexpected_error"), error);
    // It may have been cancelled or moved elsewhere meanwhile.
    await appointmentsService
      .readAppointment(client)(seen.id ?? "")
      .then(show, () => undefined);
    return false;
  }
}
