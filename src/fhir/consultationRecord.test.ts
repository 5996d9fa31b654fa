/*
 * Checks how a consultation is changed and how its records are found before and after it is
 * finished. The cases call the functions directly on plain objects from shared builders:
 * consultation gives an Encounter in progress with the id "e", and record gives a resource that
 * refers to it unless told otherwise. idsOf then reduces the resulting lists to ids, so that
 * expectations stay short.
 */
import type { Encounter } from "fhir/r4";
import { relatedDiagnosisOptions } from "./consultation";
import { withChiefComplaint, withCoverage, withReason } from "./consultationChanges";
import { consultationNotes, followUpAppointment, withDiagnoses } from "./consultationNotes";
import { canChangeDoctor, isDocumentable } from "./consultationStatus";
import { medicalHistory } from "./medicalHistory";

/**
 * The given fields are spread last and so override the defaults, status included.
 */
const consultation = (fields: Partial<Encounter> = {}): Encounter => ({
  resourceType: "Encounter",
  id: "e",
  class: {},
  status: "in-progress",
  ...fields,
});

// Only a planned or open visit without an end can change doctors. "planned" is the one status
// where the two answers differ, and a period end closes both whatever the status says.
test.each<[Partial<Encounter>, boolean, boolean]>([
  [{ status: "planned" }, true, false],
  [{ status: "planned", period: { end: "2025-01-01" } }, false, false],
  [{ status: "arrived" }, true, true],
  [{ status: "triaged" }, true, true],
  [{ status: "in-progress" }, true, true],
  [{ status: "in-progress", period: { end: "2025-01-01" } }, false, false],
  [{ status: "finished" }, false, false],
  [{ status: "cancelled" }, false, false],
  [{ status: "entered-in-error" }, false, false],
])("%j: doctor may change: %s, documentation is open: %s", (fields, doctor, documentation) => {
  expect(canChangeDoctor(consultation(fields))).toBe(doctor);
  expect(isDocumentable(consultation(fields))).toBe(documentation);
});

test("each reason keeps its place, and every entry of an extension follows", () => {
  const withComplaint = withChiefComplaint("Fever")(consultation());
  // The first place stays empty instead of the complaint moving up, since readers of the complaint
  // skip the first reason.
  expect(withComplaint.reasonCode).toEqual([undefined, { text: "Fever" }]);
  const kind = { coding: [{ code: "walk-in", display: "Walk-in" }], text: "Walk-in" };
  expect(withReason("walk-in", "Walk-in")(withComplaint).reasonCode).toEqual([kind, { text: "Fever" }]);

  const other = { url: "insurance" };
  // Two entries share the url: both must get the new reference, while the id, the order and the
  // unrelated entry stay.
  const extension = [{ url: "coverage" }, other, { url: "coverage", id: "x" }];
  const valueReference = { reference: "Coverage/2" };
  expect(withCoverage("2")(consultation({ extension })).extension).toEqual([
    { url: "coverage", valueReference },
    other,
    { url: "coverage", id: "x", valueReference },
  ]);
});

/**
 * Without a category the field is left out altogether, which makes the record an unfiled one. The
 * cast to never lets the result stand in for any resource type.
 */
const record = (resourceType: string, id: string, category?: string, encounter = "e") =>
  ({
    resourceType,
    id,
    encounter: { reference: `Encounter/${encounter}` },
    ...(category && { category: [{ coding: [{ code: category }] }] }),
  }) as never;
/**
 * Empty lists are dropped because consultationNotes returns a list for every name it knows, filled
 * or not.
 */
const idsOf = (lists: object) =>
  Object.fromEntries(
    Object.entries(lists)
      .filter(([, list]) => list.length > 0)
      .map(([name, list]) => [name, list.map(({ id }: { id: string }) => id)]),
  );

test("records lie in the consultation until it is finished, then refer to it", () => {
  // "unfiled" still counts as an observation, because only vital signs are kept out of that list.
  const contained = [
    record("Observation", "pulse", "vital-signs"),
    record("Observation", "lungs", "exam"),
    record("Observation", "unfiled"),
    record("Condition", "flu", "encounter-diagnosis"),
    record("ServiceRequest", "blood", "108252007"),
    record("MedicationRequest", "pill"),
  ];
  // "old" refers to Encounter/f, so it must not show up even when the separate lists are read.
  const symptoms = [record("Condition", "cough", "symptom"), record("Condition", "old", "symptom", "f")];
  const data = {
    consultation: consultation({ contained }),
    symptoms,
    appointment: record("Appointment", "a"),
  };
  expect(idsOf(consultationNotes(data))).toEqual({
    vitalSigns: ["pulse"],
    observations: ["lungs", "unfiled"],
    diagnoses: ["flu"],
    labRequests: ["blood"],
    medicationRequests: ["pill"],
  });
  // Before the end only an appointment inside the consultation counts, so the one passed beside it
  // is ignored.
  expect(followUpAppointment(data)).toBeUndefined();

  const finished = { ...data, consultation: consultation({ contained, status: "finished" }) };
  // The contained records no longer count once the status is "finished"; of the separate ones,
  // "cough" alone refers to Encounter/e.
  expect(idsOf(consultationNotes(finished))).toEqual({ symptoms: ["cough"] });
  expect(followUpAppointment(finished)).toBe(data.appointment);
});

test("the history holds what other consultations found and what this one has added", () => {
  const contained = [record("Procedure", "stitches"), record("Observation", "pulse", "vital-signs")];
  const done = {
    ...(record("ServiceRequest", "done", undefined, "f") as object),
    status: "completed",
  } as never;
  const history = medicalHistory({
    consultation: consultation({ contained }),
    procedures: [record("Procedure", "hip")],
    diagnoses: [record("Condition", "own"), record("Condition", "asthma", undefined, "f")],
    labRequests: [record("ServiceRequest", "open", undefined, "f"), done],
  });
  // The diagnosis "own" refers to this consultation and is left out, whereas "asthma" from
  // Encounter/f appears among the illnesses. Of the two requests, the completed one alone becomes
  // a test.
  expect(idsOf(history)).toEqual({ procedures: ["hip", "stitches"], illnesses: ["asthma"], tests: ["done"] });
});

test("an appointment with a specialist isn't the follow-up, whether its referral is still there or not", () => {
  // All of these carry the code "Follow Up", so nothing but the link to a referral can rule one
  // out.
  const booked = (id: string, fields = {}) =>
    ({
      ...(record("Appointment", id) as object),
      appointmentType: { coding: [{ code: "Follow Up" }] },
      ...fields,
    }) as never;
  const referral = { ...(record("ServiceRequest", "r") as object), contained: [booked("held")] } as never;
  // "held" is recognised by its id inside the referral, "later" by basedOn alone, as
  // ServiceRequest/x isn't in the consultation.
  const contained = [
    referral,
    booked("held"),
    booked("later", { basedOn: [{ reference: "ServiceRequest/x" }] }),
  ];
  expect(followUpAppointment({ consultation: consultation({ contained }) })).toBeUndefined();
  const withOwn = consultation({ contained: [...contained, booked("own")] });
  expect(followUpAppointment({ consultation: withOwn })?.id).toBe("own");
});

test("the orders of a finished consultation name its diagnoses, listed in it or not", () => {
  const malaria = {
    ...(record("Condition", "m", "encounter-diagnosis") as object),
    code: { text: "Malaria" },
  } as never;
  // The first entry has no display, so its label has to come from the Condition that withDiagnoses
  // adds. The second has no Condition and relies on its display; the third names no condition and
  // gives no option.
  const diagnosis = [
    { condition: { reference: "Condition/m" } },
    { condition: { reference: "Condition/old", display: "Anaemia" } },
    // Another system left out which.
    { use: { text: "Comorbidity" } } as never,
  ];
  const finished = consultation({ status: "finished", diagnosis });
  expect(relatedDiagnosisOptions(withDiagnoses(finished, [malaria]))).toEqual({
    "Condition/m": "Malaria",
    "Condition/old": "Anaemia",
  });
});
