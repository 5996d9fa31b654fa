/** @jest-environment node */

import type { Appointment, Coverage, Encounter, Slot } from "fhir/r4";
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { withAdditionName, withoutAdditionName } from "#/fhir/additionName";
import { getExtension } from "#/fhir/extensions";
import { withAllParties } from "#/fhir/recordParties";
import { CLARISSE, startTestServer, type TestServer, WITH_CLOSED_DEPENDENT, WITH_NEWS } from "../testServer";

/**
 * Follows whatever signIn resolves to, so it needs no upkeep here.
 */
type Person = Awaited<ReturnType<TestServer["signIn"]>>;

let server: TestServer;
let clarisse: Person;
// One server and one session serve the whole file, so what a test stores is there for the later
// ones. Several tests depend on their place in the file for that reason.
beforeAll(async () => {
  server = await startTestServer();
  clarisse = await server.signIn(...CLARISSE);
});
afterAll(() => server.stop());

const ids = (list: { id: string }[]) => list.map(({ id }) => id);

describe("records", () => {
  // Has no birth date; the tests add one to make a child or an adult of the same person.
  const child = { resourceType: "Patient", name: [{ family: "ESSOMBA", given: ["Léa"] }], gender: "female" };
  // The first of January has passed on any day of the year, so the person has already reached the
  // given age: with 5 in 2030 this gives 2025-01-01.
  const birthDateAt = (age: number) => `${new Date().getFullYear() - age}-01-01`;

  test("the list shows own and dependent records and can be searched without accents", async () => {
    const { body } = await clarisse.get("patient/records");
    // Holds as long as no earlier test adds a record for this patient.
    expect(ids(body.data)).toEqual(["patient-001", "patient-002", "patient-003", "patient-004"]);
    expect(body).toMatchObject({ total: 4, overflow: false });
    // `%2C` is a comma, so two genders are asked for at once.
    const found = await clarisse.get("patient/records?search=clarisse%20ess&gender=female%2Cother");
    expect(ids(found.body.data)).toEqual(["patient-001"]);
    // Of the four records, two belong to children born since the start of the year ten years ago.
    expect((await clarisse.get(`patient/records?birthdateStart=${birthDateAt(10)}`)).body.total).toBe(2);
  });

  test("a record has all its lists and is read entry by entry", async () => {
    const { body } = await clarisse.get("patient/records/patient-001");
    // A list added to the record or removed from it has to be counted here.
    expect(Object.keys(body.data)).toHaveLength(21);
    const [consultation] = body.data.consultations;
    const entry = await clarisse.get(`patient/records/patient-001/consultations/${consultation.id}`);
    expect(entry.body.subject.resource.id).toBe("patient-001");
    // Both patients are open to the caller, yet the consultation is found only under the one it
    // belongs to.
    const elsewhere = await clarisse.get(`patient/records/patient-002/consultations/${consultation.id}`);
    expect(elsewhere.status).toBe(404);
  });

  test("a record names what surrounds its orders, but not its consultations with every measurement", async () => {
    const { body } = await clarisse.get("patient/records/patient-001");
    // The answer carries shared parties once; withAllParties puts them back at each reference, and
    // the checks below read the result.
    const { data } = withAllParties(body) as typeof body;
    // Not every order names an encounter, so one that does is looked for.
    const order = data.medicationRequests.find(({ encounter }: { encounter?: object }) => encounter);
    expect(order.requester.resource.organization.resource.partOf.resource.name).toBe("Centre médical TALVO");
    expect(order.encounter.resource.type).toBeDefined();
    const coverage = getExtension(order, "coverage")?.valueReference as { resource: ResolvedCoverage };
    expect(coverage.resource.payor?.[0].resource?.name).toBe("Sahaba Assurances SA");
    // Within a record the beneficiary stays a bare reference, whereas the claim read by itself,
    // below, brings the patient along.
    expect(coverage.resource.beneficiary).not.toHaveProperty("resource");
    const claim = (await clarisse.get("patient/reimbursements/claim-001")).body;
    expect(claim.insurance[0].coverage.resource.beneficiary.resource.id).toBe("patient-001");
    const findings = [data.vitalSigns, data.observations, data.conditions, data.immunizations];
    // Searching the serialised text finds an embedded resource at any depth, so a single one in
    // these four lists fails the test.
    expect(JSON.stringify(findings)).not.toContain('"resource":');
  });

  test("a record brings each person once, and its entries are read as whole as by themselves", async () => {
    const { body } = await clarisse.get("patient/records/patient-001");
    // Kept as a text before withAllParties runs; the last line compares it again to show that the
    // input wasn't changed.
    const sent = JSON.stringify(body);
    const patients = body.data.consultations.filter(
      ({ subject }: { subject: object }) => "resource" in subject,
    );
    // All consultations refer to the same patient, but only one of them carries the resource.
    expect(patients).toHaveLength(1);

    const { data } = withAllParties(body);
    // The keys are path segments, while the record uses its own list names. Tests lie in two lists
    // there but are read under one path.
    const lists = {
      consultations: data.consultations,
      "medication-requests": data.medicationRequests,
      "vision-prescriptions": data.visionPrescriptions,
      tests: [...data.labRequests, ...data.imaging],
    };
    // After the parties are put back, an entry taken from the record must equal the one fetched
    // alone, field by field.
    for (const [path, entries] of Object.entries(lists))
      for (const entry of entries)
        expect(entry).toEqual((await clarisse.get(`patient/records/patient-001/${path}/${entry.id}`)).body);
    expect(JSON.stringify(body)).toBe(sent);
  });

  test("a record lists what no order and no panel holds, with the results that it names", async () => {
    const staff = await server.signInStaff("doctor@example.com");
    const subject = { reference: "Patient/patient-001" };
    // Stores a resource for the patient as staff and gives its id, which the next resources refer
    // to. The fields come last and could replace the subject.
    const store = async (type: string, fields: object) =>
      (await staff.post(type, { resourceType: type, subject, ...fields })).body.id as string;
    const code = { text: "ALT" };
    // Has to be stored first, because the panel and the report below refer to it by its id.
    const alt = await store("Observation", { status: "final", code });
    const named = [{ reference: `Observation/${alt}` }];
    const panel = await store("Observation", { status: "final", code: { text: "Liver" }, hasMember: named });
    const report = await store("DiagnosticReport", {
      status: "final",
      code: { text: "Liver" },
      result: named,
    });
    const tea = await store("MedicationStatement", {
      status: "active",
      medicationCodeableConcept: { text: "Artemisia tea" },
    });

    // "me" stands for the caller's own record.
    const { data } = (await clarisse.get("patient/records/me")).body;
    // An exact list: no other statement may be in the record, nor, in the next check, another
    // report.
    expect(ids(data.medicationStatements)).toEqual([tea]);
    expect(ids(data.reports)).toEqual([report]);
    // The result arrives resolved, not as a bare reference; the panel's member is checked in the
    // same way below.
    expect(data.reports[0].result[0].resource.code).toEqual(code);
    const shownPanel = data.observations.find(({ id }: { id: string }) => id === panel);
    expect(shownPanel.hasMember[0].resource.code).toEqual(code);

    const { body } = await clarisse.get("patient/export?format=json");
    const exported = body.entry.map(({ resource }: { resource: { id: string } }) => resource.id);
    // The export holds much more than these two, so only their presence is checked.
    expect(exported).toEqual(expect.arrayContaining([tea, report]));
  });

  test("what another system knows of a person doesn't block other changes", async () => {
    const doctor = await server.signInStaff("doctor@example.com");
    const address = "Patient/patient-001";
    const { body: before } = await doctor.get(address);
    // A name given as text alone and a birth date of just a year can come from another system and
    // are valid in FHIR.
    const stored = { ...before, name: [{ text: "Clarisse" }], birthDate: "1957" };
    expect((await doctor.put(address, stored)).status).toBe(200);
    const save = (patient: object) => clarisse.put("patient/records", { ...stored, ...patient });
    // Such values pass while they stay as stored. Changing them, as in the two lines below, has
    // them checked anew and refused with 422.
    expect((await save({ gender: "other" })).body).toMatchObject({ birthDate: "1957", gender: "other" });
    expect((await save({ birthDate: "1958" })).status).toBe(422);
    expect((await save({ name: [{}] })).status).toBe(422);
    // Puts the patient back as before, since the later tests share this record.
    await doctor.put(address, before);
  });

  test("a child's record opens at once and can be removed again", async () => {
    const { body } = await clarisse.post("patient/records", { ...child, birthDate: birthDateAt(5) });
    // The same child sent twice gives the first record's id and no second record.
    const again = await clarisse.post("patient/records", { ...child, birthDate: birthDateAt(5) });
    expect(again.body.record.id).toBe(body.record.id);
    const address = `patient/records/${body.record.id}`;
    // The answer brings the caller's profile along, which must name the new record now and must no
    // longer name it after the removal.
    expect(JSON.stringify(body.user)).toContain(body.record.id);
    expect((await clarisse.get(address)).status).toBe(200);
    const removed = await clarisse.delete(address);
    expect(JSON.stringify(removed.body.user)).not.toContain(body.record.id);
    expect((await clarisse.get(address)).status).toBe(404);
    // One's own record can't be removed; unlike a closed one it answers 403, not 404.
    expect((await clarisse.delete("patient/records/patient-001")).status).toBe(403);
  });

  test("an adult's record stays closed until the adult's code is entered", async () => {
    const phone = "237 677123456";
    const adult = { ...child, birthDate: birthDateAt(40), telecom: [{ system: "phone", value: phone }] };
    const { record } = (await clarisse.post("patient/records", adult)).body;
    // Without a birth date nobody can tell that it is a child, so the record stays closed like an
    // adult's.
    const ageless = (await clarisse.post("patient/records", child)).body.record;
    expect((await clarisse.get(`patient/records/${ageless.id}`)).status).toBe(404);
    const address = `patient/records/${record.id}`;
    expect((await clarisse.get(address)).status).toBe(404);

    const ask = (phoneNumber: string) => clarisse.post(`${address}/guardianship`, { phoneNumber });
    // The record names another phone, so the caller's own is refused even though nobody was
    // refused before.
    expect((await ask(CLARISSE[0])).status).toBe(422);
    // The test server hands the code out in its answer, which stands in for reading the message.
    const { devCode } = (await ask(phone)).body;
    const verify = (code: string) => clarisse.post(`${address}/guardianship/verify`, { code });
    expect((await verify("wrong!")).body).toEqual({ status: "pending" });
    // The code is spent after the first round. The second is granted because the record no longer
    // has an access status, not because the code is accepted again.
    for (const _time of ["first", "again, as its answer was lost"])
      expect((await verify(devCode)).body.status).toBe("granted");
    expect((await clarisse.get(address)).status).toBe(200);
  });

  test("who was refused can't open the record with a phone of their own, nor after asking again", async () => {
    const guardian = await server.signIn(...WITH_CLOSED_DEPENDENT);
    const ask = (body: object) => guardian.post("patient/records/patient-114/guardianship", { ...body });
    const ownPhone = { phoneNumber: WITH_CLOSED_DEPENDENT[0] };
    // Nothing has been declared yet; the refusal is already part of the sample data.
    expect((await ask(ownPhone)).body.error).toBe("other_phone");
    // Ties the facility to the guardian's own record. Without this the declaration would end with
    // facility_not_related.
    await guardian.put("patient/sharing", { authorized: ["tenant-ehr"] });
    expect((await ask({ type: "mandate", facility: "tenant-ehr" })).body.status).toBe("pending");
    // The status is now pending and no longer says refused, so the stored followsRefusal alone
    // keeps this phone out.
    expect((await ask(ownPhone)).body.error).toBe("other_phone");
  });

  // Each row gets one check further than the one before: nothing given, no such facility, and one
  // that exists but has neither an appointment nor an authorization.
  test.each([
    ["", "facility_required"],
    ["nowhere", "unknown_facility"],
    ["organization-200", "facility_not_related"],
  ])("a guardianship cannot be declared at facility '%s'", async (facility, error) => {
    const person = await server.signIn(...WITH_CLOSED_DEPENDENT);
    const body = { type: "mandate", facility };
    const answer = await person.post("patient/records/patient-113/guardianship", body);
    expect(answer).toMatchObject({ status: 422, body: { error } });
  });
});

test("nothing can be put into another patient's record beside one's own", async () => {
  const coverage = {
    resourceType: "Coverage",
    status: "active",
    beneficiary: { reference: "Patient/patient-001" },
    payor: [{ reference: "Organization/organization-010" }],
  };
  // The beneficiary is the caller's own record, but the additional subject names a patient who
  // isn't open to the caller. One such reference is enough for a 404.
  const both = { ...coverage, subject: { reference: "Patient/patient-104" } };
  expect((await clarisse.post("patient/coverages", both)).status).toBe(404);
});

// All three are valid JSON but no texts; they have to end as a bad request and not as a failed
// lookup.
test.each([true, { a: 1 }, null])("an id of the wrong kind is refused: %p", async (id) => {
  const { status } = await clarisse.put("patient/appointments", {
    resourceType: "Appointment",
    id,
    start: "2030-01-01T08:00:00Z",
    end: "2030-01-01T08:30:00Z",
    participant: [],
  });
  expect(status).toBe(400);
});

test("sharing: a change leaves the rest as it was; an accepted request authorises the facility", async () => {
  // Sets the exclusion first. The approval and the change of `active` that follow each send one
  // thing, and the exclusion must outlast both.
  await clarisse.put("patient/sharing", { exclusions: ["tenant-ehr"] });
  const [request] = (await clarisse.get("patient/sharing/requests")).body;
  expect(request).toMatchObject({ patientId: "patient-001", name: "Clinique des Sept Collines" });
  await clarisse.put(`patient/sharing/requests/${request.id}`, { decision: "approve" });
  expect((await clarisse.get("patient/sharing/requests")).body).toEqual([]);
  const { body } = await clarisse.put("patient/sharing", { active: true });
  // The authorization comes from approving the request, the exclusion from the first change.
  expect(body).toMatchObject({ active: true, exclusions: ["tenant-ehr"], authorized: ["organization-200"] });
  // An excluded facility stays in the list with both marks, so enrolment and exclusion don't
  // cancel each other.
  expect(body.facilities).toContainEqual(
    expect.objectContaining({ tenantId: "tenant-ehr", enrolled: true, excluded: true }),
  );
  expect((await clarisse.put("patient/sharing", { active: "yes" })).status).toBe(400);
  expect((await clarisse.get("patient/sharing?patientId=patient-104")).status).toBe(404);
});

test("a notification is unread until it is opened, and nothing else in it can be changed", async () => {
  const person = await server.signIn(...WITH_NEWS);
  const unread = async () => (await person.get("patient/bootstrap")).body.notifications;
  // The first one is opened below; the others must stay unread.
  const [first, ...rest] = await unread();
  const received = new Date().toISOString();
  // Tries to empty the payload along with setting the time. The answer below equals the original
  // with just the time added.
  const { body } = await person.put("patient/notifications", { ...first, received, payload: [] });
  expect(body).toEqual({ ...first, received });
  expect(await unread()).toEqual(rest);
  // The notification belongs to the other person, so it counts as not there.
  expect((await clarisse.put("patient/notifications", { ...rest[0], received })).status).toBe(404);
});

describe("appointments", () => {
  const role = "practitionerrole-005";
  // Keeps the slots whose id starts with "opening" and takes the one at twice the given number: 4
  // gives index 8. The tests pass different numbers so that they don't take each other's times.
  const freeSlot = async (day: number) => {
    const { body } = await clarisse.get("patient/directory/doctors/practitioner-005/availability");
    return (body.slots as Slot[]).filter(({ id = "" }) => id.startsWith("opening")).slice(2 * day)[0];
  };
  // Makes a visit of 30 minutes that starts the given minutes after the slot does. A slot from
  // 08:00 with 60 gives 09:00 to 09:30, while the reference still names the same slot.
  const booking = ({ start, id }: Slot, patientId: string, minutes = 0) => {
    const at = Date.parse(start) + minutes * 60_000;
    return {
      resourceType: "Appointment",
      status: "pending",
      start: new Date(at).toISOString(),
      end: new Date(at + 30 * 60_000).toISOString(),
      slot: [{ reference: `Slot/${id}` }],
      participant: [
        { actor: { reference: `PractitionerRole/${role}` }, status: "needs-action" },
        { actor: { reference: `Patient/${patientId}` }, status: "accepted" },
      ],
    };
  };

  test("a time is booked once, moved, and cancelled for good", async () => {
    const slot = await freeSlot(4);
    // The addition name stays the same each time this request is sent, which is how a repetition
    // is told from a new booking.
    const request = withAdditionName(booking(slot, "patient-001"));
    const booked = await clarisse.post("patient/appointments", request);
    expect(booked.body).toMatchObject({ status: "pending", start: slot.start });
    const sendAgain = () => clarisse.post("patient/appointments", request);
    expect((await sendAgain()).body.id).toBe(booked.body.id);
    // Without an addition name this is a new request, not a repetition. The same patient gets
    // already_booked, another one slot_taken.
    const { body: refusal } = await clarisse.post("patient/appointments", booking(slot, "patient-001"));
    expect(refusal.code).toBe("already_booked");
    expect((await clarisse.post("patient/appointments", booking(slot, "patient-002"))).body.code).toBe(
      "slot_taken",
    );
    // Shifting the time by an hour doesn't help while the first visit stands.
    expect((await clarisse.post("patient/appointments", booking(slot, "patient-001", 60))).body.code).toBe(
      "already_booked",
    );

    const { body: options } = await clarisse.get(`patient/appointments/${booked.body.id}/slots`);
    // The times offered for a move leave out the one that the appointment has now.
    expect(options.map(({ start }: Slot) => start)).not.toContain(slot.start);
    const { start, end } = booking(slot, "patient-001", 60);
    const moved = await clarisse.put("patient/appointments", { ...booked.body, start, end });
    expect(moved.body).toMatchObject({ start, status: "pending" });

    // From a page that still shows the earlier time.
    const late = (status: string) => clarisse.put("patient/appointments", { ...booked.body, status });
    // This page would confirm a time that no longer holds, so it is refused. Cancelling from the
    // same page goes through, and the answer shows the moved time.
    expect((await late("booked")).body.code).toBe("appointment_changed");
    expect((await late("cancelled")).body).toMatchObject({ start, status: "cancelled" });
    // Sent again after its answer was lost.
    expect((await late("cancelled")).body).toMatchObject({ start, status: "cancelled" });
    // A cancelled appointment can't be brought back by sending its earlier state.
    expect((await clarisse.put("patient/appointments", moved.body)).status).toBe(409);

    // What is over isn't booked again by a request that was lost on its way.
    expect((await sendAgain()).body).toMatchObject({ id: booked.body.id, status: "cancelled" });
    // A new addition name makes it a new request, and the cancelled visit has left the time free
    // again.
    const anew = await clarisse.post("patient/appointments", withAdditionName(request));
    expect(anew.body).toMatchObject({ status: "pending", start: slot.start });
    expect(anew.body.id).not.toBe(booked.body.id);
  });

  test("a time that runs into another visit is taken", async () => {
    const slot = await freeSlot(8);
    // With a slot from 08:00 this visit runs from 08:15 to 08:45. The two attempts, 08:00 to 08:30
    // and 08:30 to 09:00, overlap it from either side.
    await clarisse.post("patient/appointments", booking(slot, "patient-001", 15));
    for (const minutes of [0, 30])
      expect(
        (await clarisse.post("patient/appointments", booking(slot, "patient-002", minutes))).body,
      ).toEqual({
        error: "slot_taken",
        message: "slot_taken",
        code: "slot_taken",
      });
  });

  test("only open records and offered times can be booked", async () => {
    const slot = await freeSlot(6);
    expect((await clarisse.post("patient/appointments", booking(slot, "patient-104"))).status).toBe(404);
    // Ten hours before the opening begins.
    expect((await clarisse.post("patient/appointments", booking(slot, "patient-001", -600))).status).toBe(
      409,
    );
    // Ends with the opening itself instead of after 30 minutes, so the length isn't one that is
    // offered.
    const wholeMorning = { ...booking(slot, "patient-001"), end: slot.end };
    expect((await clarisse.post("patient/appointments", wholeMorning)).status).toBe(409);
  });

  test("the next ones come first, then the past ones from the latest", async () => {
    const { body: list } = await clarisse.get("patient/appointments");
    const ids = list.map(({ id }: Appointment) => id);
    // Earlier tests have added visits, so beyond the first place only relative positions are
    // checked.
    expect(ids[0]).toBe("upcoming-1");
    expect(ids.indexOf("upcoming-2")).toBeLessThan(ids.indexOf("appointment-001"));
    expect(ids.indexOf("appointment-001")).toBeLessThan(ids.indexOf("appointment-002"));
  });

  test("a proposed appointment is confirmed", async () => {
    const { body: list } = await clarisse.get("patient/appointments");
    const proposed = list.find(({ id }: Appointment) => id === "upcoming-2");
    // The times still agree with the stored ones, unlike in the late confirmation above, so this
    // one succeeds.
    const { body } = await clarisse.put("patient/appointments", { ...proposed, status: "booked" });
    expect(body.status).toBe("booked");
  });
});

test("a consultation is reviewed once", async () => {
  const { body: consultations } = await clarisse.get("patient/consultations");
  const encounter = consultations.find(({ status }: Encounter) => status === "finished");
  const review = { encounterId: encounter.id, rating: 5, comment: "Thank you" };
  const canReview = async () =>
    (await clarisse.get(`patient/reviews/eligibility?encounter=${encounter.id}`)).body;
  expect((await clarisse.post("patient/reviews", { ...review, rating: 6 })).status).toBe(422);
  const endless = { ...review, comment: "x".repeat(100_000) };
  expect((await clarisse.post("patient/reviews", endless)).status).toBe(422);
  // The two refused attempts haven't used up the one review.
  expect(await canReview()).toEqual({ canReview: true });
  const { practitionerId } = (await clarisse.post("patient/reviews", review)).body;
  expect((await clarisse.post("patient/reviews", review)).body.code).toBe("already_reviewed");
  expect(await canReview()).toEqual({ canReview: false });
  const [newest] = (await clarisse.get(`patient/reviews?practitioner=${practitionerId}`)).body;
  // An exact comparison: the list of reviews may hold nothing that tells who wrote them.
  expect(newest).toEqual({
    id: expect.any(String),
    date: expect.any(String),
    rating: 5,
    comment: "Thank you",
  });
});

test("the patient chooses who carries out an order, and changes nothing else in it", async () => {
  const { body: order } = await clarisse.get("patient/medication-requests/medicationrequest-004");
  // The shape that the order routes read: `ref` names the facility, and `accepted` decides whether
  // the choice is still open.
  const provider = {
    url: "assigned-provider",
    extension: [
      { url: "ref", valueReference: { reference: "Organization/organization-110" } },
      { url: "accepted", valueBoolean: false },
    ],
  };
  // Also sends an empty dosage, which must not reach the stored order.
  const { body } = await clarisse.put("patient/medication-requests", {
    ...order,
    dosageInstruction: [],
    extension: [...order.extension, provider],
  });
  expect(body.dosageInstruction).toEqual(order.dosageInstruction);
  expect(JSON.stringify(body.extension)).toContain("Pharmacie de la Corniche");
  // Read as stored, the extension holds the bare reference. The facility's name in the earlier
  // answer was embedded for that answer alone.
  const { body: stored } = await clarisse.get("MedicationRequest/medicationrequest-004");
  expect(stored.extension).toContainEqual(provider);
  // The id exists, but under another type, so this path doesn't find it.
  expect((await clarisse.get("patient/medication-requests/visionprescription-001")).status).toBe(404);

  const { body: accepted } = await clarisse.get("patient/medication-requests/medicationrequest-003");
  const changed = { ...accepted, extension: [provider] };
  // This order's provider has already accepted, so naming a different one comes too late.
  expect((await clarisse.put("patient/medication-requests", changed)).status).toBe(409);
});

test("intakes are counted against the prescription", async () => {
  const address = "patient/treatments/medicationrequest-003/intakes";
  // An empty body means now. The two moments differ slightly and still count as one intake.
  for (const _time of ["first", "again, as its answer was lost"]) await clarisse.post(address, {});
  const past = { effectiveDateTime: "2020-01-01T08:00:00Z" };
  const { body: intake } = await clarisse.post(address, past);
  expect((await clarisse.post(address, past)).body).toEqual(intake);
  const { body } = await clarisse.get(address);
  expect(body.intakes).toHaveLength(2);
  // Both intakes are listed, but the one from 2020 lies outside the seven days. For this
  // prescription expectedIntakes gives no number, hence null.
  expect(body.adherence).toEqual({ taken: 1, expected: null, days: 7 });
  expect((await clarisse.post(address, { effectiveDateTime: "soon" })).status).toBe(400);
});

test("a reimbursement is asked for with files that are fetched on demand", async () => {
  const claim = {
    resourceType: "Claim",
    status: "draft",
    use: "claim",
    patient: { reference: "Patient/patient-001" },
    insurance: [{ sequence: 1, focal: false, coverage: { reference: "Coverage/coverage-001" } }],
    item: [{ sequence: 1, productOrService: { text: "Amount paid" }, net: { value: 5000, currency: "XAF" } }],
    supportingInfo: [
      { sequence: 1, valueAttachment: { title: "bill.pdf", data: "AAAA", url: "file:///bill.pdf" } },
    ],
  };
  const { body: coverage } = await clarisse.get("patient/coverages/coverage-001");
  expect(coverage.beneficiary.resource.id).toBe("patient-001");
  const request = withAdditionName(claim);
  const { body } = await clarisse.post("patient/reimbursements", request);
  expect(body.exchange.status).toBe("submitted");
  // Neither the content nor the sender's own url comes back with the claim; the content is fetched
  // by itself further down.
  expect(body.supportingInfo[0].valueAttachment).toEqual({ title: "bill.pdf" });
  expect((await clarisse.post("patient/reimbursements", request)).body.id).toBe(body.id);
  // The same content under a new addition name is a claim of its own.
  expect((await clarisse.post("patient/reimbursements", withAdditionName(claim))).body.id).not.toBe(body.id);
  // The position counts from 0, although the entry's sequence is 1.
  const file = await clarisse.get(`patient/reimbursements/${body.id}/attachments/0`);
  expect(file.body.data).toBe("AAAA");
  // The coverage belongs to patient-001, so it can't pay for another patient, even one whose
  // record is open.
  const foreign = { ...claim, patient: { reference: "Patient/patient-002" } };
  expect((await clarisse.post("patient/reimbursements", foreign)).status).toBe(422);
});

test("the dashboard gathers what comes next", async () => {
  const { body } = await clarisse.get("patient/dashboard");
  expect(body.nextAppointment.id).toBe("upcoming-1");
  // Two references deep: the role is resolved, and so is the practitioner it names.
  expect(body.nextAppointment.participant[0].actor.resource.practitioner.resource.id).toBe(
    "practitioner-004",
  );
  for (const list of [
    body.ongoingTreatments,
    body.availableTests,
    body.prescriptionsToAssign,
    body.providers,
  ])
    expect(list.length).toBeGreaterThan(0);
});

test("the records can be taken along as FHIR or as a document", async () => {
  const { body } = await clarisse.get(
    "patient/export?format=json&language=en&patients=patient-001%2Cpatient-002",
  );
  const types = body.entry.map(
    ({ resource }: { resource: { resourceType: string } }) => resource.resourceType,
  );
  // Just the two that were asked for, although the caller has more open records.
  expect(types.filter((type: string) => type === "Patient")).toHaveLength(2);
  const pdf = await clarisse.get("patient/export?format=pdf&language=fr");
  expect(pdf.headers["content-type"]).toBe("application/pdf");
  // Checks the frame of a PDF, from its header to the end mark, since the sizes in between vary.
  expect(pdf.body).toMatch(/^%PDF-1\.4[\s\S]+%%EOF\n$/);
  // Read as a text in another encoding, accented letters are lost.
  for (const line of [
    /Amlodipine 5 mg {2}Prendre 1 comprim/,
    /Amoxicilline 500 mg {2}Entr. par erreur/,
    /nicillines {2}Urticaire/,
    /OD -0\.75 SPH/,
  ])
    expect(pdf.body).toMatch(line);
  expect((await clarisse.get("patient/export?format=json&patients=patient-104")).status).toBe(404);
});

test("an account is deleted with a code, and its sessions with it", async () => {
  const person = await server.signIn(...WITH_NEWS);
  const { devCode } = (await person.post("patient/account/deletion-code")).body;
  expect((await person.delete("patient/account", { code: "wrong!" })).status).toBe(422);
  expect((await person.delete("patient/account", { code: devCode, reason: "reason1" })).status).toBe(200);
  // The session was valid until the deletion, so it is the deletion that ended it.
  expect((await person.get("auth/me")).status).toBe(401);
  const staff = await server.signInStaff("doctor@example.com");
  const { body: kept } = await staff.get("Patient/patient-104");
  // The record stays but loses its name and contact data, and the birth date is cut to the year.
  // An exact comparison, so any further field left behind would fail.
  expect(kept).toEqual({
    resourceType: "Patient",
    id: "patient-104",
    active: false,
    gender: "female",
    birthDate: "1990",
  });
  // The account can't sign in from here on, which is why the notification test, which uses it too,
  // has to come earlier.
  await expect(server.signIn(...WITH_NEWS)).rejects.toThrow();
});

test("a coverage that is sent again stands once in the record, and its export says nothing of that", async () => {
  const coverage = withAdditionName({
    resourceType: "Coverage",
    status: "active",
    beneficiary: { reference: "Patient/patient-001" },
    subscriber: { reference: "Patient/patient-001" },
    subscriberId: "NEW-1",
    identifier: [{ value: "NEW-1" }],
    payor: [{ reference: "Organization/organization-028" }],
  });
  const add = async (sent: typeof coverage) => (await clarisse.post("patient/coverages", sent)).body;
  const first = await add(coverage);
  // The answer embeds the payor, while the request carried a bare reference.
  expect(first.payor[0].resource.name).toBe("Nkol Santé Assurances SARL");
  expect((await add(coverage)).id).toBe(first.id);
  expect((await add(withAdditionName(coverage))).id).not.toBe(first.id);

  const { body } = await clarisse.get("patient/export?format=json");
  const exported = body.entry.find(({ resource }: { resource: Coverage }) => resource.id === first.id);
  // What is exported equals what was sent plus the id: no addition name and no embedded resource
  // remains in it.
  expect(exported.resource).toEqual({ ...withoutAdditionName(coverage), id: first.id });
});
