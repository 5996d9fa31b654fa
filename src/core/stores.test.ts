import type { AuditEvent, Patient, ValueSet } from "fhir/r4";

type Stores = typeof import("./stores");

/** A new process over the same device storage. */
async function start(): Promise<Stores> {
  jest.resetModules();
  const stores: Stores = require("./stores");
  await stores.loadStores();
  return stores;
}

const stored = globalThis as unknown as {
  __storedValues: Map<string, string>;
  __storedSecrets: Map<string, string>;
};

beforeEach(() => {
  stored.__storedValues?.clear();
  stored.__storedSecrets?.clear();
});

const session = { loginId: "login-1", token: "secret-token", expiresAt: "2999-01-01T00:00:00.000Z" };

it("brings everything back after a restart, the token from the secure store alone", async () => {
  const before = await start();
  before.general$.authState.set(session);
  before.general$.userProfile.set({ id: "u1", firstName: "Ada" });
  before.general$.userSettings.language.set("fr");
  before.cacheGet("patient/records?x=1", [1]);
  before.temp$.Condition.c1.set({ resourceType: "Condition" });
  await before.saveStores();
  expect(JSON.stringify([...stored.__storedValues])).not.toContain("secret-token");

  const after = await start();
  expect(after.general$.get()).toMatchObject({
    authState: session,
    userProfile: { id: "u1", firstName: "Ada" },
    userSettings: { language: "fr" },
  });
  expect(after.readCachedGet("patient/records?x=1")).toEqual([1]);
  expect(after.readCachedGet("patient/records")).toBeUndefined();
  expect(after.temp$.Condition.c1.get()).toEqual({ resourceType: "Condition" });
});

it("keeps drafts and the running consultation for the clinician they belong to, unreadable on the device", async () => {
  const before = await start();
  const draft = { resourceType: "Condition", id: "c1", note: "confidential" };
  before.general$.userProfile.set({ id: "u1" });
  before.temp$.Condition.c1.set(draft);
  before.ongoingConsultationActions.start({ id: "e1", patientName: "Clarisse" });
  before.endSession();
  expect([before.temp$.get(), before.ongoingConsultationActions.get()]).toEqual([{}, undefined]);
  before.general$.userProfile.set({ id: "u2" });
  before.temp$.Condition.c2.set({ resourceType: "Condition", id: "c2" });
  before.keepDraft("u1", { resourceType: "Condition", id: "late", subject: {} });
  expect(Object.keys(before.temp$.Condition.get() ?? {})).toEqual(["c2"]);
  before.endSession();
  await before.saveStores();
  expect(JSON.stringify([...stored.__storedValues])).not.toMatch(/confidential|Clarisse/);

  const after = await start();
  after.general$.userProfile.set({ id: "u1" });
  expect(after.temp$.Condition.c1.get()).toEqual(draft);
  expect(Object.keys(after.temp$.Condition.get() ?? {})).toEqual(["c1", "late"]);
  expect(after.ongoingConsultationActions.get()).toEqual({ id: "e1", patientName: "Clarisse" });
});

it("ends the session where the token was lost", async () => {
  const before = await start();
  before.general$.authState.set(session);
  before.general$.userProfile.set({ id: "u1" });
  await before.saveStores();
  stored.__storedSecrets.clear();
  const { general$ } = await start();
  expect(general$.userProfile.get()).toBeUndefined();
  expect(general$.authState.get()).toBeUndefined();
});

it("leaves out answers that another tab saved for another user", async () => {
  const otherTab = await start();
  otherTab.dataOwner$.set({ id: "u1" });
  await otherTab.saveStores();
  const thisTab = await start();
  thisTab.dataOwner$.set({ id: "u2" });
  thisTab.cacheGet("b", "of u2");
  await thisTab.saveStores();
  otherTab.cacheGet("a", "of u1");
  await otherTab.saveStores();

  const { readCachedGet } = await start();
  expect([readCachedGet("a"), readCachedGet("b")]).toEqual([undefined, "of u2"]);
});

it("starts from the defaults where the stored content is damaged", async () => {
  const before = await start();
  before.general$.isFirstUse.set(false);
  before.general$.userSettings.set({ theme: "dark" });
  await before.saveStores();
  stored.__storedValues.set("general/userSettings", "{");
  const { general$ } = await start();
  expect(general$.get()).toMatchObject({ isFirstUse: false, toasts: [] });
  expect(general$.userSettings.get()).toBeUndefined();
});

it("gives new local records an id and a number under which they are found again", async () => {
  const { addResource, getResource, resource$ } = await start();
  const patient: Patient = { resourceType: "Patient", id: "came-with-it" };
  const id = addResource(patient);
  expect(id).not.toBe("came-with-it");
  expect(getResource("Patient", id)).toBe(patient);
  const number = patient.identifier?.[0].value ?? "";
  expect(number).toMatch(/^\d{8}-\d{1,4}$/);
  expect(resource$.Patient.identifier[number].get()).toBe(id);

  const audit = { resourceType: "AuditEvent" } as AuditEvent;
  addResource(audit);
  expect(audit).not.toHaveProperty("identifier");
  expect(addResource({ resourceType: "ValueSet", id: "body-site", status: "active" } as ValueSet)).toBe(
    "body-site",
  );
});

it("changes, resolves and deletes local records", async () => {
  const stores = await start();
  const id = stores.addResource({ resourceType: "Patient", gender: "female", active: true });
  stores.updateResource({ resourceType: "Patient", id, active: false });
  const changed = stores.getResource("Patient", id);
  expect(changed).toMatchObject({ gender: "female", active: false });
  expect(stores.resolveReference({ reference: `Patient/${id}` })).toMatchObject({ resource: changed });
  const known = { reference: "Patient/none", resource: { resourceType: "Patient" } };
  expect(stores.resolveReference(known)).toEqual(known);

  stores.deleteResource(changed as Patient);
  expect(stores.getResource("Patient", id)).toBeUndefined();
  expect(stores.resource$.Patient.identifier.get()).toEqual({});
});

it("empties the local records at once when they are reset, and keeps what is added until the demo data are here", async () => {
  const { addResource, fillResource, getResource, getResources } = await start();
  const before = addResource({ resourceType: "Patient" });
  const fill = fillResource();
  expect(getResources("Patient")).toEqual({});
  const meanwhile = addResource({ resourceType: "Patient" });
  await fill;
  expect(getResource("Patient", before)).toBeUndefined();
  expect(getResource("Patient", meanwhile)).toBeDefined();
  expect(getResource("Patient", "patient-001")).toBeDefined();
});

it("writes a field in under a millisecond with the demo data loaded", async () => {
  const { fillResource, updateResource } = await start();
  await fillResource();
  const times = Array.from({ length: 200 }, (_, round) => {
    const begun = performance.now();
    updateResource({ resourceType: "Patient", id: "patient-001", active: round % 2 === 0 });
    return performance.now() - begun;
  });
  // The slower rounds tell how busy the machine is.
  expect(Math.min(...times)).toBeLessThan(1);
});

it("clears the consultation in progress only when it is the one meant", async () => {
  const { ongoingConsultationActions } = await start();
  ongoingConsultationActions.start({ id: "e1" });
  ongoingConsultationActions.clear("e2");
  expect(ongoingConsultationActions.get()).toEqual({ id: "e1" });
  ongoingConsultationActions.clear();
  expect(ongoingConsultationActions.get()).toBeUndefined();
});
