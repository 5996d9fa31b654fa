/** @jest-environment node */
import { CLARISSE, startTestServer, type TestServer, WITH_CLOSED_DEPENDENT, WITH_PIN } from "../testServer";

/**
 * Taken from what signIn resolves to, so that it follows the helper.
 */
type Person = Awaited<ReturnType<TestServer["signIn"]>>;

/**
 * One server and its data serve all tests here, so a write that is wrongly let through can also
 * upset the tests after it.
 */
let server: TestServer;
let owner: Person;
let stranger: Person;
beforeAll(async () => {
  server = await startTestServer();
  owner = await server.signIn(...CLARISSE);
  stranger = await server.signIn(...WITH_PIN);
});
afterAll(() => server.stop());

/** Each names something of Clarisse's or her child's. */
const READS = [
  "patient/records/patient-001",
  "patient/records/patient-002",
  "patient/records/patient-001/consultations/encounter-001",
  "patient/records/patient-001/coverages/coverage-001",
  "patient/records/patient-001/medication-requests/medicationrequest-001",
  "patient/records/patient-001/tests/servicerequest-001",
  "patient/records/patient-001/vision-prescriptions/visionprescription-001",
  "patient/consultations/encounter-001",
  "patient/coverages/coverage-001",
  "patient/appointments/upcoming-1",
  "patient/appointments/upcoming-2/slots",
  "patient/tests/servicerequest-001",
  "patient/medication-requests/medicationrequest-001",
  "patient/medication-requests/medicationrequest-001/dispenses",
  "patient/vision-prescriptions/visionprescription-001",
  "patient/treatments/medicationrequest-001/intakes",
  "patient/invoices/invoice-001",
  "patient/reimbursements/claim-001",
  "patient/reimbursements/claim-001/attachments/0",
  "patient/reviews/eligibility?encounter=encounter-001",
  "patient/sharing?patientId=patient-001",
  "patient/export?format=json&patients=patient-001",
  "Patient/patient-001",
  "Encounter/encounter-001",
  "Observation/weight-encounter-001",
  "Claim/claim-001",
  "Communication/notification-1",
];

// The owner's 200 proves that the path leads to something. Without it a misspelt path would pass,
// as the stranger would get a 404 for it too.
test.each(READS)("%s is there for its owner and for no other patient", async (path) => {
  expect((await owner.get(path)).status).toBe(200);
  // Either answer refuses: 403 says no, 404 says that nothing is there for this caller.
  expect([403, 404]).toContain((await stranger.get(path)).status);
});

/** What the owner was given, sent back by somebody else. */
const WRITES = [
  ["patient/appointments", "patient/appointments/upcoming-1"],
  ["patient/tests", "patient/tests/servicerequest-004"],
  ["patient/medication-requests", "patient/medication-requests/medicationrequest-004"],
  ["patient/vision-prescriptions", "patient/vision-prescriptions/visionprescription-001"],
  ["patient/records", "Patient/patient-001"],
  ["patient/notifications", "Communication/notification-1"],
  ["Observation/weight-encounter-001", "Observation/weight-encounter-001"],
];

// The body is one the server gave out itself, with the owner's ids in it. A refusal therefore has
// to come from whose it is, not from a malformed resource.
test.each(WRITES)("PUT %s is refused to other patients", async (path, source) => {
  const { body } = await owner.get(source);
  expect([403, 404]).toContain((await stranger.put(path, body)).status);
});

// Several bodies are incomplete on purpose, as the owner has to be checked before the details. The
// coverage without a payor shows it: were its insurer looked up first, the answer would be 422,
// which fails the test.
test.each([
  ["patient/treatments/medicationrequest-001/intakes", {}],
  ["patient/records/patient-002/guardianship", { phoneNumber: "237 612345602" }],
  ["patient/records/patient-002/guardianship/verify", { code: "123456" }],
  ["patient/reviews", { encounterId: "encounter-001", rating: 1 }],
  [
    "patient/coverages",
    { resourceType: "Coverage", beneficiary: { reference: "Patient/patient-001" }, payor: [] },
  ],
  ["patient/reimbursements", { resourceType: "Claim", patient: { reference: "Patient/patient-001" } }],
])("POST %s is refused to other patients", async (path, body) => {
  expect([403, 404]).toContain((await stranger.post(path, body)).status);
});

// None of these requests names anything of the stranger's: they touch the sharing of patient-001,
// a request for access and the record of patient-002.
test("changes of sharing and removals are refused to other patients", async () => {
  const choice = { patientId: "patient-001", active: false };
  expect([403, 404]).toContain((await stranger.put("patient/sharing", choice)).status);
  expect([403, 404]).toContain(
    (await stranger.put("patient/sharing/requests/request-1", { decision: "approve" })).status,
  );
  expect([403, 404]).toContain((await stranger.delete("patient/records/patient-002")).status);
});

test("lists hold nothing of other patients", async () => {
  const lists = [
    "records",
    "appointments",
    "consultations",
    "tests",
    "medication-requests",
    "vision-prescriptions",
    "coverages",
    "invoices",
    "reimbursements",
    "notifications",
    "sharing/requests",
    "dashboard",
  ];
  for (const list of lists) {
    // Finding the id for the owner shows that the list is filled; otherwise an empty answer would
    // make the next line pass for nothing. Searching the whole JSON text also catches an id deep
    // inside a resource.
    expect(JSON.stringify((await owner.get(`patient/${list}`)).body)).toContain("patient-001");
    expect(JSON.stringify((await stranger.get(`patient/${list}`)).body)).not.toContain("patient-001");
  }
});

test.each(["patient-113", "patient-114"])(
  "the record of a relative who hasn't agreed is closed: %s",
  async (id) => {
    // Here the caller does have a tie to the record, unlike the stranger above, and still gets
    // nothing.
    const guardian = await server.signIn(...WITH_CLOSED_DEPENDENT);
    // The same record is tried through the patient routes, the plain FHIR route and the sharing
    // settings, since a block on one says nothing about the others.
    for (const path of [`patient/records/${id}`, `Patient/${id}`, `patient/sharing?patientId=${id}`])
      expect([403, 404]).toContain((await guardian.get(path)).status);
  },
);
