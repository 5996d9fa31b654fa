/**
 * Exercises the stores across restarts, on fake device storage held in two maps, one for plain
 * values and one for secrets. A test usually starts an instance, changes its observables, awaits
 * `saveStores`, then starts another and looks at what came back. The save has to be awaited before
 * the next start, since the two instances share nothing but those maps. Several tests also read or
 * alter the maps directly, to see what was really written or to imitate loss and damage.
 */
type Stores = typeof import("./stores");

/** A new process over the same device storage. */
async function start(): Promise<Stores> {
  // Emptying the module registry makes the `require` below run the module again with its default
  // state. An instance from an earlier call keeps working on its own observables, so two of them
  // can also stand for two tabs.
  jest.resetModules();
  const stores: Stores = require("./stores");
  await stores.loadStores();
  return stores;
}

/**
 * They hang on `globalThis` because that outlives `jest.resetModules()`; state inside a module
 * would be gone with each start.
 */
const stored = globalThis as unknown as {
  __storedValues: Map<string, string>;
  __storedSecrets: Map<string, string>;
};

// The optional calls allow for maps that don't exist yet when the first test begins.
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
  // The query is part of the key, so an answer to a filtered request is never taken for the whole
  // list.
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
  // `endSession` removes the profile whose id chooses the owner, so both views empty at once while
  // the entries stay kept under u1.
  expect([before.temp$.get(), before.ongoingConsultationActions.get()]).toEqual([{}, undefined]);
  before.general$.userProfile.set({ id: "u2" });
  before.temp$.Condition.c2.set({ resourceType: "Condition", id: "c2" });
  // u2 is signed in by now. `keepDraft` names its owner itself, so "late" goes to u1 and must not
  // show up among the drafts of u2.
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
  // Only the token goes, the profile is still among the plain values. `loadStores` finds a user
  // without a token and ends the session.
  stored.__storedSecrets.clear();
  const { general$ } = await start();
  expect(general$.userProfile.get()).toBeUndefined();
  expect(general$.authState.get()).toBeUndefined();
});

it("loses neither session nor drafts where the device can't open them at a start", async () => {
  const before = await start();
  before.general$.set({ isFirstUse: false, authState: session, userProfile: { id: "u9" } });
  before.temp$.Condition.c1.set({ resourceType: "Condition", id: "c1" });
  await before.saveStores();

  // The steps of `start` are spelled out here because the spies must sit on the fresh modules,
  // after the reset and before the stores load.
  jest.resetModules();
  const outOfReach = new Error("Out of reach");
  // Only the first read of the secure store fails, so the session can still arrive by a later one,
  // whereas decryption fails until `mockRestore`.
  const secrets = jest.spyOn(require("expo-secure-store"), "getItemAsync").mockRejectedValueOnce(outOfReach);
  const texts = jest.spyOn(require("expo-crypto"), "aesDecryptAsync").mockRejectedValue(outOfReach);
  const without: Stores = require("./stores");
  await without.loadStores();
  expect(secrets).toHaveBeenCalled();
  expect(without.general$.authState.get()).toEqual(session);
  texts.mockRestore();
  without.general$.userProfile.set({ id: "u9" });
  without.temp$.Condition.c2.set({ resourceType: "Condition", id: "c2" });
  // This saves c2 at a time when c1 may not have been readable. It must not replace the stored
  // drafts with c2 alone, which the next start checks by looking for c1.
  await without.saveStores();

  const after = await start();
  after.general$.userProfile.set({ id: "u9" });
  expect(after.temp$.Condition.c1.get()).toEqual({ resourceType: "Condition", id: "c1" });
});

it("never puts a new session beside the profile of another user where the storage is full", async () => {
  const before = await start();
  before.general$.userProfile.set({ id: "u1" });
  await before.saveStores();
  // No reset came since `start`, so this is the very instance that `before` writes through.
  const { storage } = require("#/platform/storage");
  jest.spyOn(storage, "write").mockRejectedValue(new Error("full"));
  before.general$.set({ isFirstUse: false, authState: session, userProfile: { id: "u2" } });
  await before.saveStores();

  const { general$ } = await start();
  // The device still holds the profile of u1, while the secure store may have taken the token of
  // u2. Nobody being signed in is the only acceptable outcome of such a half-done save.
  expect([general$.authState.get(), general$.userProfile.get()]).toEqual([undefined, undefined]);
});

it("writes an answer that was read again only where it says something new", async () => {
  const { cacheGet, saveStores } = await start();
  const place = "get-cache/patient/records";
  const read = async (answer: object) => {
    // The marker is put in behind the store's back: if it is still there after saving, nothing was
    // written to this place.
    stored.__storedValues.set(place, "untouched");
    cacheGet("patient/records", answer);
    await saveStores();
    return new Map([...stored.__storedValues]).get(place);
  };
  expect(await read({ names: ["Ada"] })).toContain("Ada");
  // `cacheGet` sets a new time each time, but the comparison looks at the data and its version
  // only, so the same names cause no write.
  expect(await read({ names: ["Ada"] })).toBe("untouched");
  expect(await read({ names: ["Eve"] })).toContain("Eve");
});

it("still knows after a start which answer the server has sent", async () => {
  const before = await start();
  const answer = { names: ["Ada"] };
  // Required after `start`, so that it is the instance these stores use; one from before the reset
  // would remember versions for nobody.
  require("./answerVersions").rememberVersion(answer, "v1");
  before.cacheGet("patient/records", answer);
  // A version belongs to the answer object itself. The copy has equal content but no version, as
  // an answer altered on the device would.
  before.cacheGet("changed here", { ...answer });
  await before.saveStores();
  const { readCachedGet } = await start();
  const { versionOf } = require("./answerVersions");
  expect([versionOf(readCachedGet("patient/records")), versionOf(readCachedGet("changed here"))]).toEqual([
    "v1",
    undefined,
  ]);
});

it("leaves out answers that another tab saved for another user", async () => {
  const otherTab = await start();
  otherTab.dataOwner$.set({ id: "u1" });
  await otherTab.saveStores();
  const thisTab = await start();
  thisTab.dataOwner$.set({ id: "u2" });
  thisTab.cacheGet("b", "of u2");
  await thisTab.saveStores();
  // This tab still has u1 as its data owner and packs the answer with that id. The device's owner
  // is u2 by then, so unpacking at the next start leaves "a" out and keeps "b".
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
  // A lone brace can't be parsed as JSON. Fields are stored one by one, so only the settings are
  // lost and `isFirstUse` keeps its saved `false`.
  stored.__storedValues.set("general/userSettings", "{");
  const { general$ } = await start();
  expect(general$.get()).toMatchObject({ isFirstUse: false, toasts: [] });
  expect(general$.userSettings.get()).toBeUndefined();
});

it("clears the consultation in progress only when it is the one meant", async () => {
  const { ongoingConsultationActions } = await start();
  ongoingConsultationActions.start({ id: "e1" });
  ongoingConsultationActions.clear("e2");
  expect(ongoingConsultationActions.get()).toEqual({ id: "e1" });
  ongoingConsultationActions.clear();
  expect(ongoingConsultationActions.get()).toBeUndefined();
});
