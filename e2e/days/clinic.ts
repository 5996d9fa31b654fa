/*
 * Plays the facility and the insurer against the test server, through one doctor's session that is
 * opened first. The returned functions write FHIR resources and then send the patient a
 * Communication, whose payload is a code such as `appointment_confirmed` and whose `about` names
 * the resource concerned. What the message points to is written before the message, so that a
 * patient who follows it at once finds the new state.
 */
import type { Appointment, Claim, Communication, FhirResource, Patient, Reference } from "fhir/r4";
import type { TestServer } from "../../server/testServer";

const now = () => new Date().toISOString();
const LABORATORY = { coding: [{ system: "http://snomed.info/sct", code: "108252007" }] };

/** The other side of the patients' days: what their facility and insurer do meanwhile. */
export async function openClinic(server: TestServer) {
  const doctor = await server.signInStaff("doctor@example.com");

  // A resource with an id replaces the stored one by PUT, and one without is created by POST. A
  // status of 300 or more throws, which stops the day at the write that failed and not at some
  // later expectation. Callers take the new id from the returned body.
  const write = async <T extends FhirResource>(resource: T): Promise<T & { id: string }> => {
    const { resourceType: type, id } = resource;
    const answer = id
      ? await doctor.put(`${type}/${id}`, { ...resource })
      : await doctor.post(type, { ...resource });
    if (answer.status >= 300) throw new Error(`${type} not written: ${JSON.stringify(answer.body)}`);
    return answer.body;
  };
  const read = async (reference: string) => (await doctor.get(reference)).body;

  const tell = (recipient: Reference, text: string, about: string) =>
    write<Communication>({
      resourceType: "Communication",
      status: "completed",
      sent: now(),
      recipient: [recipient],
      about: [{ reference: about }],
      payload: [{ contentString: text }],
    });

  // Goes through up to 1000 patients and takes the first whose first name entry has this family
  // name. The patient must have signed up by then, as the reference is built from the id found.
  const patientNamed = async (family: string): Promise<Reference> => {
    const { entry = [] } = await read("Patient?_count=1000");
    const patients: Patient[] = entry.map(({ resource }: { resource: Patient }) => resource);
    const { id } = patients.find(({ name }) => name?.[0].family === family) ?? {};
    return { reference: `Patient/${id}` };
  };

  return {
    patientNamed,
    // The appointment is read afresh and spread, so that the write changes nothing but its status.
    // Among the participants the patient is the one whose reference starts with `Patient/`.
    async confirm(appointmentId: string) {
      const appointment: Appointment = await read(`Appointment/${appointmentId}`);
      await write<Appointment>({ ...appointment, status: "booked" });
      const patient = appointment.participant.find(({ actor }) => actor?.reference?.startsWith("Patient/"));
      await tell(patient?.actor ?? {}, "appointment_confirmed", `Appointment/${appointmentId}`);
    },
    remind: (patient: Reference, appointmentId: string) =>
      tell(patient, "appointment_reminder", `Appointment/${appointmentId}`),

    // Writes the chain from its end: the report needs the id of the observation, and the request
    // needs that of the report. The message names the request, from which the patient gets to the
    // report and then to the value.
    async reportHaemoglobin(subject: Reference, value: number) {
      const code = { text: "Hémoglobine" };
      const result = await write<FhirResource>({
        resourceType: "Observation",
        status: "final",
        code,
        subject,
        effectiveDateTime: now(),
        valueQuantity: { value, unit: "g/dL" },
      });
      const report = await write<FhirResource>({
        resourceType: "DiagnosticReport",
        status: "final",
        code,
        subject,
        issued: now(),
        result: [{ reference: `Observation/${result.id}` }],
        conclusion: "Anémie modérée.",
      });
      const test = await write<FhirResource>({
        resourceType: "ServiceRequest",
        status: "completed",
        intent: "order",
        category: [LABORATORY],
        code,
        subject,
        requester: { reference: "PractitionerRole/practitionerrole-004" },
        authoredOn: now(),
        extension: [{ url: "results", valueReference: { reference: `DiagnosticReport/${report.id}` } }],
      });
      await tell(subject, "laboratory_results_ready", `ServiceRequest/${test.id}`);
    },

    /** The insurer's answer, as its exchange with the facility brings it. */
    async accept(claimId: string, totalBenefit: number) {
      const claim: Claim & { exchange: object } = await read(`Claim/${claimId}`);
      const response = { outcome: "complete", totalBenefit, disposition: "Remboursement à 80 %." };
      // Spreading the old `exchange` keeps its other fields, and only the status and the response
      // are replaced. The cast is there because a FHIR Claim has no `exchange`.
      await write({ ...claim, exchange: { ...claim.exchange, status: "accepted", response } } as Claim);
      await tell(claim.patient, "claim_accepted", `Claim/${claimId}`);
    },
  };
}
