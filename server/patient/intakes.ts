/*
 * Records when a patient took a medicine and compares the last seven days with what was due. Both
 * routes first read the treatment through ownRecords, so one that is unknown or not the patient's
 * ends with 404. The intakes of all treatments lie in one collection and are told apart by
 * treatmentId.
 */
import { randomUUID } from "node:crypto";
import { type Intake, isSameIntake } from "#/fhir/intakes";
import type { Routes } from "../backend";
import { newestFirst } from "../clinic/newestFirst";
import { DAY } from "../dates";
import { badRequest } from "../httpError";
import type { Storage } from "../storage";
import { expectedIntakes } from "./expectedIntakes";
import { ownRecords } from "./ownRecords";

interface StoredIntake extends Intake {
  id: string;
  treatmentId: string;
}

interface Request {
  Params: { id: string };
  Body: { effectiveDateTime?: unknown } | null | undefined;
}

const PERIOD_DAYS = 7;

export const intakesIn = (storage: Storage) => storage.collection<StoredIntake>("intake");

export const intakeRoutes: Routes = (api, backend) => {
  const { storage, now } = backend;
  const intakes = intakesIn(storage);

  api.get<Request>("/patient/treatments/:id/intakes", (request) => {
    const treatment = ownRecords(backend, request).read("MedicationRequest", request.params.id);
    const taken = intakes
      .all()
      .filter(({ treatmentId }) => treatmentId === treatment.id)
      .sort(newestFirst(({ effectiveDateTime }) => effectiveDateTime));
    // The window is seven times a day's length back from now, not calendar days, and both counts
    // use the same start. An intake exactly at the start isn't counted.
    const since = now() - PERIOD_DAYS * DAY;
    return {
      intakes: taken.map(({ id, effectiveDateTime }) => ({ id, effectiveDateTime })),
      adherence: {
        taken: taken.filter(({ effectiveDateTime }) => Date.parse(effectiveDateTime) > since).length,
        expected: expectedIntakes(treatment, since, now()),
        days: PERIOD_DAYS,
      },
    };
  });

  api.post<Request>("/patient/treatments/:id/intakes", (request) => {
    const treatment = ownRecords(backend, request).read("MedicationRequest", request.params.id);
    // Without a time the intake is now. The default doesn't apply to null, which becomes NaN and
    // is refused.
    const { effectiveDateTime = new Date(now()).toISOString() } = request.body ?? {};
    const time = typeof effectiveDateTime === "string" ? Date.parse(effectiveDateTime) : Number.NaN;
    if (Number.isNaN(time)) throw badRequest("effectiveDateTime must be a time");
    // A device's clock may be fast, but not by a day.
    if (time > now() + DAY) throw badRequest("effectiveDateTime lies in the future");
    const intake = { id: randomUUID(), effectiveDateTime: new Date(time).toISOString() };
    // A request that is sent again gets the stored id back, and the id just made is dropped.
    const known = intakes
      .all()
      .find((other) => other.treatmentId === treatment.id && isSameIntake(other, intake));
    if (known) return { id: known.id, effectiveDateTime: known.effectiveDateTime };
    intakes.set(intake.id, { ...intake, treatmentId: treatment.id });
    return intake;
  });
};
