import type { Communication, Patient, Task } from "fhir/r4";
import { additionName } from "#/fhir/additionName";
import { storage } from "#/platform/storage";
import { Client } from "./Client";
import { consumeDictation, enqueueDictation } from "./dictationQueue";
import type { FhirClientOptions } from "./FhirClient";
import { FhirStateSync } from "./FhirStateSync";
import { addResource } from "./localRecords";
import { network$ } from "./network";
import { enqueue, queuedWrites, replayQueue } from "./offlineQueue";
import { refusedWrites$ } from "./refusedWrites";
import { onNews } from "./serverNews";
import { cacheGet, dataOwner$, expireSession, general$, loadStores, readCachedGet } from "./stores";
import { isWaiting } from "./waitingAnswer";

jest.mock("#/platform/recordedFile", () => ({
  readRecordedFile: async () => '"sound"',
  deleteRecording: () => undefined,
}));

type Reply = { status?: number; body?: unknown; text?: string; type?: string };
type Handler = (body: unknown, token?: string) => Reply | Promise<Reply>;

/** The server's side of the conversation: handlers by "METHOD path"; what has none answers `{}`. */
let handlers: Record<string, Handler> = {};
let requests: string[] = [];
/**
 * Both are made anew in `beforeEach`; helpers and table rows must reach them when they run, not
 * when the tables are built.
 */
let client: Client;
let sync: FhirStateSync;

const fetch = (async (url: string, { method, headers, body }: RequestInit) => {
  // Thrown before the call is noted, so `requests` lists what reached the server and not what was
  // tried offline. A TypeError is what `fetch` itself rejects with when no answer comes.
  if (!network$.isConnected.get()) throw new TypeError("Network request failed");
  // The query stays in the key: "GET patient/sharing?patientId=q" and "GET patient/sharing" have
  // separate handlers.
  const call = `${method} ${url.replace("https://api.example/", "")}`;
  requests.push(call);
  const token = (headers as Record<string, string>).Authorization?.replace("Bearer ", "");
  // The handler is looked up when the call arrives, so a test can change the server's mind between
  // two requests. A handler that throws stands for a broken connection, one that returns a status
  // for an answer.
  const reply = await (handlers[call]?.(body && JSON.parse(body as string), token) ?? {});
  // `text` takes precedence over `body`, which allows answers that aren't JSON at all.
  const { status = 200, body: answer = {}, text = JSON.stringify(answer), type = "application/json" } = reply;
  return {
    ok: status < 300,
    status,
    statusText: "Status text",
    headers: new Headers({ "content-type": type }),
    text: async () => text,
    // Parsed only when it is read: an empty `text` under the JSON type is an answer that arrived
    // and can't be understood.
    json: async () => JSON.parse(text),
  };
}) as unknown as FhirClientOptions["fetch"];

const queuedBodies = async (url: string) => (await queuedWrites(url)).map(({ body }) => body);
const connect = (isConnected: boolean) => network$.set({ isConnected });
/**
 * It needs the real `setTimeout`: under fake timers it would never resolve, so tests return to
 * real ones, or leave `setTimeout` unfaked, before they await it.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));
const later = (ms: number) => new Date(Date.now() + ms);

/**
 * Token and login are made from the id, so a handler can tell from the token whose session a
 * request went out under. The event is enough to give the client its token too, as the test of
 * signing out offline shows.
 */
function signIn(id = "u1", expiresAt = later(3_600_000)) {
  client.emit("auth", {
    isAuthenticated: true,
    accessToken: `token-${id}`,
    loginId: `login-${id}`,
    profile: { id, firstName: "Ada", lastName: "L" },
    expiresAt,
  });
}

beforeAll(loadStores);

beforeEach(() => {
  for (const level of ["error", "warn", "info"] as const) jest.spyOn(console, level).mockImplementation();
  handlers = {};
  requests = [];
  // Set before the sync is made, so that it starts connected whatever the last test left behind.
  connect(true);
  general$.set({ isFirstUse: false });
  dataOwner$.set({});
  refusedWrites$.set({});
  client = new Client({ baseUrl: "https://api.example", fetch, tenantId: "tenant-patient", type: "patient" });
  sync = new FhirStateSync(client);
});

afterEach(async () => {
  connect(true);
  // Destroyed before the queue is emptied, so that the sync doesn't send the leftovers itself.
  sync.destroy();
  await settled();
  // The sender answers without doing anything, so what still waits is cleared away. Null stands
  // for writes that were queued with nobody signed in.
  for (const owner of [null, "u1", "u2"]) await replayQueue(async () => undefined, owner);
});

describe("session", () => {
  it("stores a sign-in before the event returns, and ends with a 401 to a read", async () => {
    signIn();
    // There is no await after the sign-in: whoever reads the store right after the event must find
    // the session there.
    expect(general$.authState.get()).toMatchObject({ loginId: "login-u1", token: "token-u1" });
    // Put there so that the check below can see that the end of the session clears it.
    general$.toasts.set([{ id: "news" } as Communication]);
    handlers["GET patient/invoices"] = () => ({ status: 401 });
    await expect(sync.get("patient/invoices")).rejects.toThrow("Unauthorized");
    expect(general$.get()).toMatchObject({ error: "Unauthorized", toasts: [] });
    expect(general$.hasExpired.get()).toBe(true);
    // The message is another one than before, because this read is refused for want of a session
    // and not for the server's 401.
    await expect(sync.get("patient/invoices")).rejects.toThrow("Utilisateur non authentifié");
  });

  it("ends with the first read after it ran out", async () => {
    signIn();
    // Only the time changes here. The profile is still there on the next line, and it's the read
    // that notices the end.
    general$.authState.expiresAt.set(later(-1).toISOString());
    expect(general$.userProfile.get()).toBeDefined();
    await expect(sync.get("patient/invoices")).rejects.toThrow("Utilisateur non authentifié");
    expect(general$.hasExpired.get()).toBe(true);
  });

  // Unlike a read. `GET auth/me` has no handler here and so answers with success; where it answers
  // 401 as well, in a test further down, the session does end.
  it("stays after a 401 to a write", async () => {
    signIn();
    handlers["POST a"] = () => ({ status: 401 });
    await expect(sync.mutate("a", "POST", {})).rejects.toMatchObject({ status: 401 });
    expect(general$.authState.token.get()).toBe("token-u1");
  });

  it("signs in with credentials and shows what wasn't received yet", async () => {
    general$.tenantSettings.set({ type: "patient" } as never);
    // The code of the first answer is part of the second address. If it weren't passed on, the
    // handler for "auth/login/c1" wouldn't be reached and no token would come.
    handlers["POST auth/login"] = () => ({ body: { login: "l1", code: "c1" } });
    handlers["POST auth/login/c1"] = () => ({ body: { access_token: "t1" } });
    // The one that bears a `received` date was shown before and must not become a toast again.
    const notifications = [{ id: "new" }, { id: "old", received: "2024-01-01" }];
    handlers["GET patient/bootstrap"] = () => ({ body: { profile: { id: "u1" }, notifications } });
    await sync.startLogin({ any: "thing" });
    expect(general$.get()).toMatchObject({
      authState: { loginId: "l1", token: "t1" },
      userProfile: { id: "u1" },
      toasts: [{ id: "new" }],
    });
  });

  const restored = { loginId: "l1", token: "t1" };

  // Only a refusal may end a stored session. A missing answer or a 503 says nothing about it, and
  // ending it then would sign people out on a poor line.
  it.each<[string, Reply | "no answer", boolean]>([
    ["an answer", { body: { user: { id: "u1" } } }, true],
    ["no answer", "no answer", true],
    ["a server that is down", { status: 503 }, true],
    ["a refusal", { status: 401 }, false],
  ])("restores the stored session on %s: %p", async (_name, reply, stays) => {
    handlers["GET auth/me"] = () => {
      if (reply === "no answer") throw new TypeError("Network request failed");
      return reply;
    };
    // The profile comes first: setting `authState` starts the check with the server, and the
    // handler for it stands ready by then.
    general$.userProfile.set({ id: "u1" });
    general$.authState.set({ ...restored, expiresAt: later(1000).toISOString() });
    await settled();
    expect(general$.userProfile.get()).toEqual(stays ? { id: "u1" } : undefined);
  });

  it("clears a stored session that has run out", async () => {
    general$.userProfile.set({ id: "u1" });
    // Here the whole state arrives already expired, and it is cleared at once: the next lines
    // expect that without waiting.
    general$.authState.set({ ...restored, expiresAt: later(-1).toISOString() });
    expect(general$.authState.get()).toBeUndefined();
    expect(general$.userProfile.get()).toBeUndefined();
  });

  it("greets the next user with their own name while a change of the last one's waits", async () => {
    signIn("u1");
    connect(false);
    await sync.updateProfile({ firstName: "Clara" });
    connect(true);
    // Ends the session but leaves the queue, so the change to "Clara" still waits for u1 when u2
    // signs in.
    expireSession();
    handlers["GET auth/me"] = () => ({ body: { user: { id: "u2", firstName: "Ben" } } });
    // `completeAuth` gets only the login; the token has to be with the client beforehand for the
    // profile to be read.
    client.setAccessToken("token-u2");
    await sync.completeAuth({ loginId: "login-u2" });
    // Laid over the new profile, the waiting change would have greeted Ben as Clara.
    expect(general$.userProfile.get()).toEqual({ id: "u2", firstName: "Ben" });
  });

  it("isn't brought back by an answer that comes after the sign-out", async () => {
    // The handler hands its `resolve` out, so the test decides when the server answers. Other
    // tests here use the same device.
    let answer: (reply: Reply) => void = () => undefined;
    handlers["GET auth/me"] = () => new Promise((resolve) => (answer = resolve));
    client.setAccessToken("t1");
    const completed = sync.completeAuth({ loginId: "l1" });
    // Lets the request get under way, so that the sign-out falls between question and answer.
    await settled();
    await sync.signOut();
    answer({ body: { user: { id: "u1" } } });
    // The sign-in that was overtaken ends without an error; it just stores nothing.
    await completed;
    expect(general$.userProfile.get()).toBeUndefined();
  });

  it("keeps the client's token when signing out offline, and nothing of the user", async () => {
    signIn();
    // Put straight into the cache to stand for something that was read earlier.
    cacheGet("patient/records/me", "private");
    connect(false);
    await sync.signOut();
    expect(client.getAccessToken()).toBe("token-u1");
    expect(general$.userProfile.get()).toBeUndefined();
    expect(readCachedGet("patient/records/me")).toBeUndefined();
  });
});

describe("reads", () => {
  it("answers from what was read before when there is no connection", async () => {
    signIn();
    handlers["GET patient/appointments"] = () => ({ body: [{ id: "a1" }] });
    await sync.get("patient/appointments");
    connect(false);
    await expect(sync.get("patient/appointments")).resolves.toEqual([{ id: "a1" }]);
    await expect(sync.get("patient/x")).rejects.toThrow("Offline: patient/x not cached");
    // The same user signing in again keeps what was read, while the sign-in of u2 below makes it
    // unreachable.
    signIn("u1");
    await expect(sync.get("patient/appointments")).resolves.toEqual([{ id: "a1" }]);
    signIn("u2");
    await expect(sync.get("patient/appointments")).rejects.toThrow("not cached");
  });

  it("keeps the good answer when a web page comes in place of a new one", async () => {
    signIn();
    handlers["GET patient/appointments"] = () => ({ body: ["good"] });
    await sync.get("patient/appointments");
    // The page comes with status 200, so only its type gives it away. The read falls back to the
    // earlier answer, and the offline read after it shows that the page wasn't stored either.
    handlers["GET patient/appointments"] = () => ({
      text: "<html>Pay for your data</html>",
      type: "text/html",
    });
    await expect(sync.get("patient/appointments")).resolves.toEqual(["good"]);
    connect(false);
    await expect(sync.get("patient/appointments")).resolves.toEqual(["good"]);
  });

  it("shows what was read before while the server is silent, and tells of the answer when it comes", async () => {
    signIn();
    handlers["GET patient/appointments"] = () => ({ body: "old" });
    await sync.get("patient/appointments");
    let answer: (reply: Reply) => void = () => undefined;
    handlers["GET patient/appointments"] = () => new Promise((resolve) => (answer = resolve));
    const onLateAnswer = jest.fn();
    // Fake time covers just the wait. Five seconds are enough for the sync to stop waiting for the
    // server when it has something to show.
    jest.useFakeTimers();
    const reading = sync.get("patient/appointments", { onLateAnswer });
    await jest.advanceTimersByTimeAsync(5_000);
    jest.useRealTimers();
    await expect(reading).resolves.toBe("old");
    // The caller was given the old answer and must not be told of news before there is some.
    expect(onLateAnswer).not.toHaveBeenCalled();
    answer({ body: "new" });
    await settled();
    expect(onLateAnswer).toHaveBeenCalledWith("new");
    // The late answer replaces the stored one as well, so the next read without a connection shows
    // it.
    expect(readCachedGet("patient/appointments")).toBe("new");
  });

  it("shows a record that was never opened as the page before has it while the server is silent", async () => {
    signIn();
    // Both kinds of treatment stand in one list, and may have the same id.
    const [medicine, glasses] = ["MedicationRequest", "VisionPrescription"].map((type) => ({
      resourceType: type,
      id: "a/1",
    }));
    handlers["GET patient/medication-requests"] = () => ({ body: [medicine, glasses] });
    // This list is the only place where the two treatments were seen. The path of the single
    // record must lead to the right resource type, or the glasses would be shown as a medicine.
    await sync.get("patient/medication-requests");
    const visit = { resourceType: "Appointment", id: "a" };
    // The visit stands in a field of the dashboard and not in a list, and has to be found there as
    // well.
    handlers["GET patient/dashboard"] = () => ({ body: { nextAppointment: visit } });
    await sync.get("patient/dashboard");
    // A promise that never settles: the requests stay open, so what is returned can only come from
    // earlier reads.
    const silent = () => new Promise<Reply>(() => undefined);
    handlers["GET patient/medication-requests/a%2F1"] = silent;
    handlers["GET patient/vision-prescriptions/a%2F1"] = silent;
    handlers["GET patient/appointments/a"] = silent;
    jest.useFakeTimers();
    const readings = [
      sync.get("patient/medication-requests/a%2F1"),
      sync.get("patient/vision-prescriptions/a%2F1"),
      sync.get("patient/appointments/a"),
    ];
    await jest.advanceTimersByTimeAsync(5_000);
    jest.useRealTimers();
    await expect(Promise.all(readings)).resolves.toEqual([medicine, glasses, visit]);
  });

  it("lets a screen without anything to show try again when the server stays silent", async () => {
    signIn();
    let answer: (reply: Reply) => void = () => undefined;
    handlers["GET patient/invoices"] = () => new Promise((resolve) => (answer = resolve));
    const onLateAnswer = jest.fn();
    jest.useFakeTimers();
    // The expectation is attached before the time runs, so that the rejection has a handler when
    // it comes. With nothing to show the read holds out longer than the five seconds above, but
    // gives up within 61.
    const reading = expect(sync.get("patient/invoices", { onLateAnswer })).rejects.toThrow("silent");
    await jest.advanceTimersByTimeAsync(61_000);
    jest.useRealTimers();
    await reading;
    answer({ body: "late" });
    await settled();
    // The read has been rejected by now, and still the answer must reach the screen when it comes.
    expect(onLateAnswer).toHaveBeenCalledWith("late");
  });

  it("forgets what it has read of a record that was closed since", async () => {
    signIn();
    handlers["GET patient/records/p2"] = () => ({ body: "a record" });
    await sync.get("patient/records/p2");
    // A 404 is the server's word that the record is closed, so the stored copy goes. A 500 leaves
    // it, as the last test of this group shows.
    handlers["GET patient/records/p2"] = () => ({ status: 404 });
    await expect(sync.get("patient/records/p2")).rejects.toMatchObject({ status: 404 });
    connect(false);
    await expect(sync.get("patient/records/p2")).rejects.toThrow("not cached");
  });

  it("keeps no answer that arrives after another user has signed in", async () => {
    signIn("u1");
    // The answer takes 20 ms, which leaves time to change the user.
    handlers["GET slow"] = async () => {
      await settled();
      return { body: "of u1" };
    };
    const reading = sync.get("slow");
    // One turn for the read to set out under u1 before u2 takes over.
    await Promise.resolve();
    signIn("u2");
    await reading;
    // Stored now, the answer to u1 would be shown to u2.
    expect(readCachedGet("slow")).toBeUndefined();
  });

  it("shares one request among reads of the same resource", async () => {
    handlers["GET Patient/p1"] = () => ({ body: { resourceType: "Patient", id: "p1" } });
    const [one, two] = await Promise.all([
      sync.readResource("Patient", "p1"),
      sync.readResource("Patient", "p1"),
    ]);
    // The same object, not an equal one: both readers were served by one answer.
    expect(one).toBe(two);
    await sync.readResource("Patient", "p1");
    // Three reads make two requests. What is shared is a request under way; the third read came
    // after it had ended and asks again.
    expect(requests).toEqual(["GET Patient/p1", "GET Patient/p1"]);
  });

  it("gives nobody the answer to another user's request", async () => {
    signIn("u1");
    // The server judges by the token. If the second read joined the first one's request, u2 would
    // receive what only u1 may see, in place of the 403.
    handlers["GET Patient/p1"] = async (_, token) => {
      await settled();
      return token === "token-u1" ? { body: { resourceType: "Patient", id: "p1" } } : { status: 403 };
    };
    const first = sync.readResource("Patient", "p1");
    signIn("u2");
    await expect(sync.readResource("Patient", "p1")).rejects.toThrow("403");
    await expect(first).resolves.toMatchObject({ id: "p1" });
  });

  it("shows of a single record what the server last said of it, never the built-in demo data", async () => {
    const errors = jest.fn();
    client.on("error", errors);
    // A local record with the same id that the server is asked for. Neither an error nor a missing
    // connection may bring it up in place of the server's record.
    const id = addResource({ resourceType: "Patient", gender: "other" });
    const path = `GET Patient/${id}`;
    const read = () => sync.readResource("Patient", id);
    handlers[path] = () => ({ status: 500 });
    await expect(read()).rejects.toMatchObject({ status: 500 });
    connect(false);
    await expect(read()).rejects.toThrow("not in cache");
    connect(true);
    const stored = { resourceType: "Patient", id, gender: "female" };
    handlers[path] = () => ({ body: stored });
    await read();
    handlers[path] = () => ({ status: 500 });
    // The same 500 as before, but now there is an answer of the server's to fall back on.
    await expect(read()).resolves.toEqual(stored);
    connect(false);
    await expect(read()).resolves.toEqual(stored);
    connect(true);
    // Two answers with 500 and two reads without a connection come to one "error" event; falling
    // back on a stored answer isn't reported.
    expect(errors).toHaveBeenCalledTimes(1);
    handlers[path] = () => ({ status: 404 });
    // The 404 is passed on and the stored copy goes with it, so the offline read that follows
    // finds nothing.
    await expect(read()).rejects.toMatchObject({ status: 404 });
    connect(false);
    await expect(read()).rejects.toThrow("not in cache");
    connect(true);
    handlers["GET Patient/none"] = () => ({ status: 410 });
    // A reference to something that is gone resolves to undefined, whereas a direct read rejects.
    await expect(sync.readReference({ reference: "Patient/none" })).resolves.toBeUndefined();
  });
});

describe("writes", () => {
  const visit = { resourceType: "Appointment", id: "a", status: "pending", start: "2030-01-01T08:00:00Z" };

  it("wait without a connection and go out once it is back", async () => {
    signIn();
    // Lets the work that the sign-in starts come to an end, so that `requests` is still empty
    // further down.
    await settled();
    connect(false);
    const patient: Patient = { resourceType: "Patient" };
    await expect(sync.mutate("patient/appointments", "POST", { a: 1 })).resolves.toEqual({ a: 1 });
    // The caller gets its own object back, since no answer of the server's exists yet.
    await expect(sync.createResource(patient)).resolves.toBe(patient);
    await expect(sync.deleteResource("Task", "t1")).resolves.toBeUndefined();
    expect(requests).toEqual([]);
    connect(true);
    await settled();
    // Sorted, because the order between different addresses isn't what is tested.
    expect(requests.sort()).toEqual(["DELETE Task/t1", "POST Patient", "POST patient/appointments"]);
  });

  // A waiting write looks like a success to its form, which would be wrong for a PIN check or a
  // password. One address starts with a slash to show that the slash makes no difference.
  it.each([
    ["me/pin", "PUT"],
    ["me/pin", "DELETE"],
    ["/me/pin/verify", "POST"],
    ["me/change-password", "PUT"],
    ["patient/records", "POST"],
    ["patient/records/p1/guardianship/verify", "POST"],
  ] as const)("never wait when they must be answered: %s", async (url, method) => {
    signIn();
    connect(false);
    await expect(sync.mutate(url, method, { pin: "1" })).rejects.toThrow("needs a connection");
    connect(true);
    await settled();
    // The refused write wasn't kept in the queue either, so reconnecting sends nothing.
    expect(requests).toEqual([]);
  });

  it("go out by themselves after a start on a connection that was only thought to be there", async () => {
    signIn();
    await settled();
    connect(false);
    await sync.mutate("patient/appointments", "POST", { a: 1 });
    // Destroyed first, so that the connection's return on the next line doesn't set off a replay
    // by the old sync.
    sync.destroy();
    connect(true);
    // The device believes that it is connected, yet the check of the session gets no answer.
    handlers["GET auth/me"] = () => {
      throw new TypeError("Network request failed");
    };
    client.signOut();
    requests = [];
    sync = new FhirStateSync(client);
    await settled();
    // The write follows although the check failed: there is no change of the connection later that
    // could start a replay.
    expect(requests).toEqual(["GET auth/me", "POST patient/appointments"]);
  });

  it("show in what was read before while they wait, and no longer once they are refused", async () => {
    signIn();
    const record = (id: string, status: string) => ({ resourceType: "Appointment", id, status });
    handlers["GET patient/appointments"] = () => ({ body: [record("a", "booked"), record("b", "booked")] });
    handlers["GET patient/dashboard"] = () => ({ body: { nextAppointment: record("a", "booked") } });
    await sync.get("patient/appointments");
    await sync.get("patient/dashboard");
    connect(false);
    // The address names no record. The change is matched by the resource in the body, and shows
    // both in the list and in the dashboard's field.
    await sync.mutate("patient/appointments", "PUT", record("a", "cancelled"));
    await expect(sync.get("patient/appointments")).resolves.toEqual([
      record("a", "cancelled"),
      record("b", "booked"),
    ]);
    await expect(sync.get("patient/dashboard")).resolves.toEqual({
      nextAppointment: record("a", "cancelled"),
    });
    // The refusal takes the waiting change away, and the last read then shows again what the
    // server had said: "booked".
    handlers["PUT patient/appointments"] = () => ({ status: 409, body: { code: "appointment_changed" } });
    connect(true);
    await settled();
    connect(false);
    await expect(sync.get("patient/dashboard")).resolves.toEqual({ nextAppointment: record("a", "booked") });
  });

  describe("that have arrived", () => {
    const moved = { ...visit, start: "2030-01-02T08:00:00Z" };
    const others = [{ ...visit, id: "b" }];
    const sentCoverage = {
      resourceType: "Coverage",
      subscriberId: "7",
      beneficiary: { reference: "Patient/p" },
    };
    const coverage = { ...sentCoverage, id: "c" };
    const recordOf = (id: string, coverages: object[]) => ({
      patient: { resourceType: "Patient", id },
      data: { coverages },
    });
    const dose = { id: "d", effectiveDateTime: "2030-01-01T08:00:00Z" };
    const request = { id: "r", name: "Clinic" };

    // One row of the table below: the arguments for `mutate`, the server's answer to them, and the
    // reads that have to follow suit.
    interface Written {
      write: Parameters<FhirStateSync["mutate"]>;
      answer: unknown;
      /** By path, what the server says before the write and after it. */
      stored: Record<string, readonly [before: unknown, after: unknown]>;
    }

    // Some rows hold a path that must stay as it was, such as the record of patient q when the
    // coverage belongs to p. A change that reached too far would fail there.
    const WRITTEN: Record<string, Written> = {
      "a moved appointment": {
        write: ["patient/appointments", "PUT", moved, { before: visit }],
        answer: moved,
        stored: {
          "patient/appointments": [
            [visit, ...others],
            [moved, ...others],
          ],
          "patient/appointments/a": [visit, moved],
          "patient/dashboard": [{ nextAppointment: visit }, { nextAppointment: moved }],
        },
      },
      "a coverage": {
        write: ["patient/coverages", "POST", sentCoverage],
        answer: coverage,
        stored: {
          "patient/coverages": [[], [coverage]],
          "patient/records/p": [recordOf("p", []), recordOf("p", [coverage])],
          "patient/records/q": [recordOf("q", []), recordOf("q", [])],
        },
      },
      "a dose": {
        write: ["patient/treatments/t/intakes", "POST", { effectiveDateTime: dose.effectiveDateTime }],
        answer: dose,
        stored: { "patient/treatments/t/intakes": [{ intakes: [] }, { intakes: [dose] }] },
      },
      "a facility that is shut out": {
        write: ["patient/sharing", "PUT", { patientId: "p", exclusions: ["f"] }],
        answer: { patientId: "p", exclusions: ["f"] },
        stored: {
          "patient/sharing": [
            { patientId: "p", exclusions: [] },
            { patientId: "p", exclusions: ["f"] },
          ],
          "patient/sharing?patientId=q": [
            { patientId: "q", exclusions: [] },
            { patientId: "q", exclusions: [] },
          ],
        },
      },
      "an access request": {
        write: ["patient/sharing/requests/r", "PUT", { decision: "deny" }],
        answer: { decision: "deny" },
        stored: { "patient/sharing/requests": [[request], []] },
      },
    };

    // Three ways for a write to reach the server, each of which must leave the stored reads in the
    // same state.
    const ARRIVALS: Record<string, (send: () => Promise<unknown>, written: Written) => Promise<unknown>> = {
      "at once": (send) => send(),
      async "in a replay"(send) {
        connect(false);
        await send();
        connect(true);
        await settled();
      },
      // The server carries the write out, which the changed reads show, and then the connection
      // breaks. The sender can't tell this from a write that never arrived, so it goes into the
      // queue.
      async "though the answer was lost"(send, { write: [url, method], answer, stored }) {
        handlers[`${method} ${url}`] = () => {
          for (const [path, [, after]] of Object.entries(stored))
            handlers[`GET ${path}`] = () => ({ body: after });
          throw new TypeError("Failed to fetch");
        };
        await send();
        handlers[`${method} ${url}`] = () => ({ body: answer });
        connect(false);
        // Going offline and back is what starts a replay; tests below use the same two lines for
        // it.
        connect(true);
        await settled();
      },
    };

    // Every write is paired with every way of arriving: five by three makes fifteen tests.
    it.each(Object.keys(WRITTEN).flatMap((what) => Object.keys(ARRIVALS).map((how) => [what, how])))(
      "show without a connection: %s, %s",
      async (what, how) => {
        signIn();
        const written = WRITTEN[what];
        const { write, answer, stored } = written;
        for (const [path, [before]] of Object.entries(stored)) {
          handlers[`GET ${path}`] = () => ({ body: before });
          // Fills the cache with the state before the write; there would be nothing to bring up to
          // date otherwise.
          await sync.get(path);
        }
        handlers[`${write[1]} ${write[0]}`] = () => ({ body: answer });
        await ARRIVALS[how](() => sync.mutate(...write), written);
        // Without a connection the reads can only answer from the cache, so they show what the
        // write did to it.
        connect(false);
        for (const [path, [, after]] of Object.entries(stored))
          await expect(sync.get(path)).resolves.toEqual(after);
      },
    );

    it("show in what was being read meanwhile, and in nothing of another user", async () => {
      signIn("u1");
      let answerRead: (reply: Reply) => void = () => undefined;
      handlers["GET patient/appointments/a"] = () => new Promise((resolve) => (answerRead = resolve));
      handlers["PUT patient/appointments"] = () => ({ body: moved });
      const reading = sync.get("patient/appointments/a");
      await settled();
      await sync.mutate("patient/appointments", "PUT", moved);
      // The read set out before the write and brings the older state. The write's result has to be
      // laid over it, both for the caller and in the cache.
      answerRead({ body: visit });
      await expect(reading).resolves.toEqual(moved);
      expect(readCachedGet("patient/appointments/a")).toEqual(moved);

      let answerWrite: (reply: Reply) => void = () => undefined;
      handlers["PUT patient/appointments"] = () => new Promise((resolve) => (answerWrite = resolve));
      const writing = sync.mutate("patient/appointments", "PUT", moved);
      await settled();
      // The user changes while u1's write is on its way. Its answer must not be entered into what
      // u2 has read since.
      signIn("u2");
      handlers["GET patient/appointments/a"] = () => ({ body: visit });
      await sync.get("patient/appointments/a");
      answerWrite({ body: moved });
      await writing;
      expect(readCachedGet("patient/appointments/a")).toEqual(visit);
    });
  });

  it.each([
    ["moved", { start: "2030-01-02T08:00:00Z" }],
    ["cancelled", { status: "cancelled" }],
  ])("never confirm an appointment that was %s since it was seen", async (_how, change) => {
    signIn();
    const received = jest.fn(() => ({}));
    // The server's record differs from `before`, the visit that the user was looking at when
    // deciding.
    handlers["GET patient/appointments/a"] = () => ({ body: { ...visit, ...change } });
    handlers["PUT patient/appointments"] = received;
    const decide = (status: string) =>
      sync.mutate("patient/appointments", "PUT", { ...visit, status }, { before: visit });
    await expect(decide("booked")).rejects.toMatchObject({ code: "appointment_changed" });
    connect(false);
    // Without a connection nobody can compare, so the write waits. The comparison comes with the
    // replay, and the refusal ends up in `refusedWrites$` because the form is gone by then.
    await decide("booked");
    connect(true);
    await settled();
    expect(received).not.toHaveBeenCalled();
    expect(Object.values(refusedWrites$.get())).toMatchObject([{ code: "appointment_changed" }]);
    await decide("cancelled");
    // Cancelling goes ahead in spite of the change. Only the status, which differs from `before`,
    // is laid over the server's record; the new start survives.
    expect(received).toHaveBeenCalledWith({ ...visit, ...change, status: "cancelled" }, "token-u1");
  });

  it("refuse an address that could never be asked, rather than keep it", async () => {
    signIn();
    connect(false);
    // Checked although nothing is sent: in the queue it would fail at each replay. The next line
    // shows that other writes can still wait.
    await expect(sync.mutate("patient/../me", "PUT", {})).rejects.toThrow("Invalid path");
    await expect(sync.mutate("patient/appointments", "POST", {})).resolves.toEqual({});
  });

  it("aren't taken for accepted when a web page answers them", async () => {
    signIn();
    await settled();
    connect(false);
    await sync.mutate("patient/reviews", "POST", { a: 1 });
    // Status 200 with a web page: taken for an answer, it would strike the write off the queue
    // without the server having seen it.
    handlers["POST patient/reviews"] = () => ({ text: "<html>", type: "text/html" });
    connect(true);
    await settled();
    const received = jest.fn(() => ({}));
    handlers["POST patient/reviews"] = received;
    connect(false);
    connect(true);
    await settled();
    expect(received).toHaveBeenCalledWith({ a: 1 }, "token-u1");
  });

  it("aren't taken for accepted when a web page comes in place of the record that they change", async () => {
    signIn();
    await settled();
    connect(false);
    const cancelled = { ...visit, status: "cancelled" };
    await sync.mutate("patient/appointments", "PUT", cancelled, { before: visit });
    // The replay reads the record before it writes. The page comes in place of that read, so there
    // is nothing to compare with and the write has to stay.
    handlers["GET patient/appointments/a"] = () => ({ text: "<html>", type: "text/html" });
    connect(true);
    await settled();
    handlers["GET patient/appointments/a"] = () => ({ body: visit });
    const received = jest.fn((body: unknown) => ({ body }));
    handlers["PUT patient/appointments"] = received;
    connect(false);
    connect(true);
    await settled();
    expect(received).toHaveBeenCalledWith(cancelled, "token-u1");
  });

  it("go out once over a line that needs half a minute for them", async () => {
    signIn();
    jest.useFakeTimers();
    handlers["POST patient/reviews"] = () => new Promise((resolve) => setTimeout(() => resolve({}), 40_000));
    // The time allowed grows with the size of the body. This write is still waited for after 40
    // seconds, while the small silent one in a later test counts as waiting after nine.
    const writing = sync.mutate("patient/reviews", "POST", { document: "A".repeat(70_000) });
    await jest.advanceTimersByTimeAsync(60_000);
    jest.useRealTimers();
    await writing;
    expect(requests.filter((request) => request.startsWith("POST"))).toHaveLength(1);
    expect(await queuedBodies("patient/reviews")).toEqual([]);
  });

  it("outlast a gateway that knows no address for a minute", async () => {
    signIn();
    connect(false);
    await sync.mutate("patient/reviews", "POST", { a: 1 });
    // A 404 with a web page isn't the server's own refusal, so the write is kept and not entered
    // in `refusedWrites$`.
    handlers["POST patient/reviews"] = () => ({ status: 404, text: "<html>", type: "text/html" });
    jest.useFakeTimers();
    connect(true);
    await jest.advanceTimersByTimeAsync(60_000);
    const received = jest.fn(() => ({}));
    handlers["POST patient/reviews"] = received;
    // The connection doesn't change in this minute; the queue has to try again by itself.
    await jest.advanceTimersByTimeAsync(60_000);
    jest.useRealTimers();
    expect(received).toHaveBeenCalledWith({ a: 1 }, "token-u1");
    expect(refusedWrites$.get()).toEqual({});
  });

  it("outlive a success of another change at the same address", async () => {
    signIn();
    await settled();
    connect(false);
    await sync.mutate("patient/sharing", "PUT", { active: false });
    const received: unknown[] = [];
    // The first attempt fails, so that the older change still waits when the newer one is made.
    handlers["PUT patient/sharing"] = () => ({ status: 503 });
    connect(true);
    await settled();
    handlers["PUT patient/sharing"] = (body) => {
      received.push(body);
      return { body };
    };
    await sync.mutate("patient/sharing", "PUT", { exclusions: ["x"] });
    connect(false);
    connect(true);
    await settled();
    // The two set different fields of one address. The older one goes first, and the newer one's
    // success doesn't strike it off.
    expect(received).toEqual([{ active: false }, { exclusions: ["x"] }]);
  });

  it("leave what others have written meanwhile, also when several waited", async () => {
    let stored: object = { resourceType: "Patient", id: "p1", gender: "other", telecom: [{ value: "1" }] };
    handlers["GET Patient/p1"] = () => ({ body: stored });
    handlers["PUT patient/records"] = (body) => {
      stored = body as object;
      return { body };
    };
    signIn();
    // Three states as the user saw them: the first change adds "2", the second takes it out and
    // adds "3". Each is sent as the difference from its `before`.
    const first = { ...stored };
    const second = { ...first, telecom: [{ value: "1" }, { value: "2" }] };
    const third = { ...second, telecom: [{ value: "1" }, { value: "3" }] };
    connect(false);
    await sync.mutate("patient/records", "PUT", second, { before: first });
    await sync.mutate("patient/records", "PUT", third, { before: second });
    // Another device has put "0" first and changed the gender. The first change makes 0, 1 into 0,
    // 1, 2; the second makes it 0, 1, 3.
    stored = { ...stored, gender: "female", telecom: [{ value: "0" }, { value: "1" }] };
    connect(true);
    await settled();
    // Two writes wait, and each takes a read and a write, so they get the time twice.
    await settled();
    const telecom = [{ value: "0" }, { value: "1" }, { value: "3" }];
    expect(stored).toEqual({ ...first, gender: "female", telecom });
    await sync.mutate("patient/records", "PUT", { ...third, gender: "male" }, { before: third });
    // The gender was "other" in `before` and is "male" now, so it is a change of the user's own
    // and replaces "female".
    expect(stored).toEqual({ ...first, gender: "male", telecom });
  });

  it("change the entries of a list that they are about, each by the last decision on it", async () => {
    const received = jest.fn((_body: unknown): Reply => ({}));
    // The first attempt at sending fails, so the two decisions made offline still wait when the
    // third one comes.
    received.mockReturnValueOnce({ status: 503 });
    handlers["GET patient/sharing"] = () => ({ body: { exclusions: ["a", "b"], active: false } });
    handlers["PUT patient/sharing"] = received;
    signIn();
    connect(false);
    const [none, onlyA] = [{ exclusions: [] }, { exclusions: ["a"] }];
    // "a" is shut out and let in again. The later decision counts, so "a" has to leave the
    // server's list, where it stood from before.
    await sync.mutate("patient/sharing", "PUT", onlyA, { before: none });
    await sync.mutate("patient/sharing", "PUT", none, { before: onlyA });
    connect(true);
    await settled();
    await sync.mutate("patient/sharing", "PUT", { exclusions: ["c"] }, { before: none });
    expect(received).toHaveBeenCalledTimes(2);
    // The server's a and b, without a by the last decision and with c by the new one, give b and
    // c. Sending the user's own list would have let b back in.
    expect(received).toHaveBeenLastCalledWith({ exclusions: ["b", "c"] }, "token-u1");

    // Those whom an unread list shuts out must not be let in.
    handlers["GET patient/sharing"] = () => ({ status: 403 });
    await expect(sync.mutate("patient/sharing", "PUT", onlyA, { before: none })).rejects.toThrow();
    expect(received).toHaveBeenCalledTimes(2);
  });

  it("outlive a late answer to an older change of the same resource", async () => {
    signIn();
    let answer: (reply: Reply) => void = () => undefined;
    handlers["PUT me/user"] = () => new Promise((resolve) => (answer = resolve));
    const older = sync.mutate("me/user", "PUT", { v: 1 });
    await settled();
    connect(false);
    // The newer change waits under the same method and address as the one under way. The late
    // answer may strike off the older one alone.
    await sync.mutate("me/user", "PUT", { v: 2 });
    answer({ body: {} });
    await older;
    const received = jest.fn(() => ({}));
    handlers["PUT me/user"] = received;
    connect(true);
    await settled();
    expect(received).toHaveBeenCalledWith({ v: 2 }, "token-u1");
  });

  it("wait for a failing server where nobody is there to repeat them", async () => {
    signIn();
    handlers["PUT patient/sharing"] = () => ({ status: 503 });
    // A 503 rejects an ordinary write. With `keepsTrying` it joins the queue, since no form will
    // offer to send it again.
    await sync.mutate("patient/sharing", "PUT", { active: false }, { keepsTrying: true });
    const received = jest.fn(() => ({}));
    handlers["PUT patient/sharing"] = received;
    connect(false);
    connect(true);
    await settled();
    expect(received).toHaveBeenCalledTimes(1);
    // A 422 is a decision, and repeating the write wouldn't alter it, so it is thrown even with
    // `keepsTrying`.
    handlers["PUT patient/sharing"] = () => ({ status: 422 });
    await expect(sync.mutate("patient/sharing", "PUT", {}, { keepsTrying: true })).rejects.toThrow();
  });

  it("leave the last decision standing, from whichever page it came", async () => {
    signIn();
    let isShared: unknown;
    handlers["PUT patient/sharing"] = () => ({ status: 503 });
    await sync.mutate("patient/sharing", "PUT", { active: true }, { keepsTrying: true });
    handlers["PUT patient/sharing"] = (body) => {
      isShared = (body as { active: boolean }).active;
      return { body };
    };
    // This body also names the patient, so the two aren't alike, yet both decide on `active`. The
    // older "true" must not arrive after this "false".
    await sync.mutate("patient/sharing", "PUT", { patientId: "p1", active: false });
    connect(false);
    connect(true);
    await settled();
    expect(isShared).toBe(false);
    expect(await queuedBodies("patient/sharing")).toEqual([]);
  });

  it("wait with a photograph whose sending broke off, but pass on what the server answered", async () => {
    signIn();
    handlers["POST photos"] = () => {
      // The device still counts as online; that no answer came is enough for the write to wait.
      // The 503 below is an answer and goes to the caller.
      throw new TypeError("Failed to fetch");
    };
    const photo = { data: "AAAA" };
    expect(await sync.mutate("photos", "POST", photo)).toBe(photo);
    handlers["POST others"] = () => ({ status: 503 });
    await expect(sync.mutate("others", "POST", photo)).rejects.toThrow();
  });

  it("count as waiting when the server stays silent, and leave the queue once it answers", async () => {
    signIn();
    let answer: (reply: Reply) => void = () => undefined;
    handlers["PUT patient/sharing"] = () => new Promise((resolve) => (answer = resolve));
    // After nine silent seconds the caller is told that the write waits, though its request is
    // still open. It must stand in the queue by then, in case the answer never comes.
    const silentWrite = async (body: object) => {
      jest.useFakeTimers();
      const writing = sync.mutate("patient/sharing", "PUT", body);
      await jest.advanceTimersByTimeAsync(9_000);
      jest.useRealTimers();
      expect(isWaiting(await writing)).toBe(true);
      expect(await queuedBodies("patient/sharing")).toEqual([body]);
    };
    await silentWrite({ active: false });
    answer({});
    await settled();
    expect(await queuedBodies("patient/sharing")).toEqual([]);

    // Refused after the user was told that it waits: no form is there any more to say so.
    await silentWrite({ active: true });
    answer({ status: 422, body: { error: "No", code: "no" } });
    await settled();
    expect(await queuedBodies("patient/sharing")).toEqual([]);
    expect(Object.values(refusedWrites$.get())).toMatchObject([{ url: "patient/sharing", code: "no" }]);
    // One request for each of the two writes: while the first attempt is open, nothing sends the
    // write again.
    expect(requests.filter((request) => request.startsWith("PUT"))).toHaveLength(2);
  });

  it("are kept before they are sent, so that a page that ends then loses none", async () => {
    signIn();
    // Looks into the storage itself, since only what is there survives the end of the page.
    const countKept = async () => (await storage.entries("queue-ticket/")).length;
    let keptMeanwhile = 0;
    handlers["POST a"] = async () => {
      keptMeanwhile = await countKept();
      return {};
    };
    await sync.mutate("a", "POST", {});
    // One ticket while the server is at work, none once it has answered.
    expect([keptMeanwhile, await countKept()]).toEqual([1, 0]);
  });

  const booking = { resourceType: "Appointment", status: "pending", start: "2030-01-02T09:00:00Z" };
  const claim = { resourceType: "Claim", item: [{ net: { value: 4321 } }] };
  const coverage = { resourceType: "Coverage", subscriberId: "7" };
  const takenAt = (time: string) => ({ effectiveDateTime: `2026-01-02T${time}Z` });
  const earlier = takenAt("08:00:00");

  // After a lost answer the replay looks into the list first. The third entry makes that list from
  // the body as it was sent, the last says whether the write should be found in it.
  it.each<[string, object, (sent: object) => unknown, boolean]>([
    ["patient/appointments", booking, (sent) => [{ ...sent, id: "a", status: "cancelled" }], true],
    ["patient/appointments", booking, (sent) => [{ ...sent, id: "a", start: "2030-02-01" }], true],
    // Cancelled before the same time was booked anew.
    ["patient/appointments", booking, () => [{ ...booking, id: "a", status: "cancelled" }], false],
    ["patient/reimbursements", claim, (sent) => [claim, { ...sent, id: "c" }], true],
    ["patient/reimbursements", claim, () => [{ ...claim, id: "c" }], false],
    ["patient/coverages", coverage, (sent) => [{ ...sent, id: "c" }], true],
    ["patient/coverages", coverage, () => [{ ...coverage, id: "c" }], false],
    // The server's clock isn't the device's.
    [
      "patient/treatments/1/intakes",
      takenAt("12:00:00"),
      () => ({ intakes: [takenAt("12:00:09"), earlier] }),
      true,
    ],
    ["patient/treatments/1/intakes", takenAt("12:00:00"), () => ({ intakes: [earlier] }), false],
  ])("to %s are not added twice when the answer was lost", async (url, body, storedOf, hasArrived) => {
    signIn();
    let sent = {};
    handlers[`POST ${url}`] = (received) => {
      // Noted before the failure, so the lists can be built from what really went over the line.
      sent = received as object;
      throw new TypeError("Failed to fetch");
    };
    const answer = await sync.mutate(url, "POST", body);
    expect(isWaiting(answer)).toBe(true);
    expect(answer).toEqual(body);
    handlers[`GET ${url}`] = () => ({ body: storedOf(sent) });
    const sentAgain = jest.fn(() => ({}));
    handlers[`POST ${url}`] = sentAgain;
    connect(false);
    connect(true);
    await settled();
    // If the write is sent again it is the same body as the first time, so that a further replay
    // could still recognise it.
    expect(sentAgain.mock.calls).toEqual(hasArrived ? [] : [[sent, "token-u1"]]);
    expect(await queuedBodies(url)).toEqual([]);
  });

  it.each([502, 504])("are stored once when a gateway answers %i in place of the server", async (status) => {
    signIn();
    const stored: unknown[] = [];
    handlers["GET patient/reimbursements"] = () => ({ body: stored });
    handlers["POST patient/reimbursements"] = (sent) => {
      // Stored before the gateway's page is returned, so a second sending would show as a second
      // entry.
      stored.push(sent);
      return { status, text: "<html>", type: "text/html" };
    };
    // Behind a 502 or 504 the server may have done its work, so the write counts as waiting
    // instead of failed. The replay then finds it in the list.
    expect(isWaiting(await sync.mutate("patient/reimbursements", "POST", claim))).toBe(true);
    connect(false);
    connect(true);
    await settled();
    expect(await queuedBodies("patient/reimbursements")).toEqual([]);
    expect(stored).toHaveLength(1);
  });

  it("tell of a dose as taken when it was noted, however late they are sent", async () => {
    signIn();
    await settled();
    connect(false);
    // The clock is faked so that it can jump three hours; `setTimeout` stays real because
    // `settled` depends on it.
    jest.useFakeTimers({ now: Date.parse("2030-01-01T09:00:00Z"), doNotFake: ["setTimeout", "performance"] });
    // The body has no time of its own; it is given the moment of noting, 09:00, and not that of
    // sending, 12:00.
    await sync.mutate("patient/treatments/1/intakes", "POST", {});
    jest.setSystemTime(Date.parse("2030-01-01T12:00:00Z"));
    const received = jest.fn(() => ({}));
    handlers["POST patient/treatments/1/intakes"] = received;
    connect(true);
    await settled();
    jest.useRealTimers();
    expect(received).toHaveBeenCalledWith({ effectiveDateTime: "2030-01-01T09:00:00.000Z" }, "token-u1");
  });

  it("have a name each, however alike they are", async () => {
    signIn();
    const names = new Set<string>();
    handlers["POST patient/reimbursements"] = (sent) => {
      // A missing name counts as "", so two writes without names would leave one entry in the set
      // and fail the test.
      names.add(additionName(sent as object) ?? "");
      return {};
    };
    for (const _time of ["once", "twice"]) await sync.mutate("patient/reimbursements", "POST", claim);
    expect(names.size).toBe(2);
  });

  const ward = { name: "Ward", authorized: true, excluded: false };
  const request = { id: "r1", patientId: "p1", name: "Ward" };

  // The third entry is what the server's reads say afterwards, the last whether that matches the
  // wish. An approval is fulfilled if the facility is in the list, a denial if it isn't.
  it.each<[string, unknown, object, boolean]>([
    ["PUT patient/sharing/requests/r1", { decision: "approve" }, { facilities: [ward] }, true],
    ["PUT patient/sharing/requests/r1", { decision: "approve" }, { facilities: [] }, false],
    ["PUT patient/sharing/requests/r1", { decision: "deny" }, { facilities: [] }, true],
    ["PUT patient/sharing/requests/r1", { decision: "deny" }, { facilities: [ward] }, false],
    ["PUT patient/appointments", { ...visit, status: "cancelled" }, { ...visit, status: "cancelled" }, true],
    ["PUT patient/appointments", { ...visit, status: "cancelled" }, visit, false],
    ["DELETE Task/1", undefined, {}, true],
  ])(
    "that are refused are told of unless it is as the user wanted: %s %p, %p",
    async (call, body, state, isSo) => {
      const [method, url] = call.split(" ") as ["PUT" | "DELETE", string];
      handlers[call] = () => {
        throw new TypeError("Failed to fetch");
      };
      signIn();
      // The address holds only the id of the request. Its patient and name come from `before`, and
      // tell where to look and for which facility.
      await sync.mutate(url, method, body, url.includes("requests") ? { before: request } : {});
      // The second attempt is refused; whether the first one arrived can only be seen from the
      // state that is read next.
      handlers[call] = () => ({ status: 404, body: { code: "not_found" } });
      handlers["GET patient/sharing?patientId=p1"] = () => ({ body: state });
      handlers["GET patient/appointments/a"] = () => ({ body: state });
      connect(false);
      connect(true);
      await settled();
      expect(await queuedBodies(url)).toEqual([]);
      expect(Object.values(refusedWrites$.get())).toHaveLength(isSo ? 0 : 1);
    },
  );

  it.each<[string, () => void]>([
    ["has run out", () => general$.authState.expiresAt.set(later(-1).toISOString())],
    [
      "was ended by the server",
      () => {
        // Both the write and the question about the session are refused, which is what marks the
        // session as ended.
        handlers["POST a"] = () => ({ status: 401 });
        handlers["GET auth/me"] = () => ({ status: 401 });
      },
    ],
  ])("say that the session %s, and go out at the next sign-in", async (_name, end) => {
    signIn();
    await settled();
    end();
    // The write isn't lost with the session: it waits for its owner, and a sign-in by u2 in
    // between doesn't release it.
    expect(isWaiting(await sync.mutate("a", "POST", { x: 1 }))).toBe(true);
    expect(general$.hasExpired.get()).toBe(true);
    expect(general$.error.get()).toBeTruthy();
    const received = jest.fn(() => ({}));
    handlers["POST a"] = received;
    signIn("u2");
    await settled();
    expect(received).not.toHaveBeenCalled();
    signIn("u1");
    await settled();
    expect(received).toHaveBeenCalledWith({ x: 1 }, "token-u1");
  });

  it("pass a refusal on and don't wait, even when the connection has gone by then", async () => {
    signIn();
    handlers["POST a"] = () => {
      // The connection goes while the answer is on its way. The 422 did arrive, so the write was
      // refused and must not be queued as if it had been sent offline.
      connect(false);
      return { status: 422, body: { error: "Slot taken", code: "slot_taken" } };
    };
    const refusal = { message: "Slot taken", code: "slot_taken", status: 422 };
    await expect(sync.mutate("a", "POST", {})).rejects.toMatchObject(refusal);
    handlers["POST b"] = () => {
      connect(false);
      // An empty text under the JSON type can't be parsed. The server has answered all the same,
      // so the write is rejected and not repeated.
      return { text: "" };
    };
    connect(true);
    await expect(sync.mutate("b", "POST", {})).rejects.toThrow();
    connect(true);
    await settled();
    expect(requests).toEqual(["POST a", "POST b"]);
  });

  it("have pages read again that were opened before the answer", async () => {
    signIn();
    const readAgain = jest.fn();
    const stop = onNews(readAgain);
    await sync.mutate("a", "PUT", {});
    // Nothing was read while this write was under way, so no page can show an outdated state.
    expect(readAgain).not.toHaveBeenCalled();

    handlers["PUT a"] = async () => {
      // A read that falls between sending and answer may show the state before the write, so it
      // has to be repeated.
      await sync.get("a");
      return {};
    };
    await sync.mutate("a", "PUT", {});
    expect(readAgain).toHaveBeenCalledTimes(1);
    // The listeners belong to a module, and this one would go on into later tests.
    stop();
  });

  it("wait when the connection broke under way", async () => {
    signIn();
    handlers["POST a"] = () => {
      connect(false);
      throw new TypeError("Network request failed");
    };
    await expect(sync.mutate("a", "POST", { x: 1 })).resolves.toEqual({ x: 1 });
    delete handlers["POST a"];
    connect(true);
    await settled();
    // After the connection returns, the session is checked first and the write is sent a second
    // time.
    expect(requests).toEqual(["POST a", "GET auth/me", "POST a"]);
  });

  it("of one user are never sent with another's token, and go out at their own next sign-in", async () => {
    signIn("u1");
    connect(false);
    await sync.mutate("me/user", "PUT", { id: "u1" });
    // Signing out clears what was read but not the queue, which is kept under the name of its
    // owner.
    await sync.signOut();
    signIn("u2");
    const tokens: unknown[] = [];
    handlers["PUT me/user"] = (_body, token) => {
      tokens.push(token);
      return {};
    };
    connect(true);
    await settled();
    expect(tokens).toEqual([]);
    signIn("u1");
    await settled();
    expect(tokens).toEqual(["token-u1"]);
  });

  it.each<[string, () => Promise<unknown>]>([
    ["JSON", () => sync.mutate("Task/t1", "PUT", { status: "new" })],
    ["a resource", () => sync.updateResource({ resourceType: "Task", id: "t1", status: "ready" } as Task)],
  ])(
    "that must wait for an older one aren't sent for whoever signs in meanwhile: %s",
    async (_kind, write) => {
      signIn("u1");
      await settled();
      connect(false);
      await sync.mutate("Task/t1", "PUT", { status: "old" });
      const tokens: unknown[] = [];
      let refuseOlder: (reply: Reply) => void = () => undefined;
      // The older write is held at the server, so that the newer one for the same record has to
      // wait behind it.
      handlers["PUT Task/t1"] = () => new Promise((resolve) => (refuseOlder = resolve));
      connect(true);
      await settled();
      const written = write();
      await settled();
      // The user changes while the newer write waits. Once its turn comes it must not take the
      // token that is current then.
      signIn("u2");
      handlers["PUT Task/t1"] = (_body, token) => {
        tokens.push(token);
        return {};
      };
      refuseOlder({ status: 503 });
      await written;
      await settled();
      expect(tokens).toEqual([]);
      signIn("u1");
      await settled();
      // A single request: the newer write has taken the place of the older one, which the 503 had
      // left waiting.
      expect(tokens).toEqual(["token-u1"]);
    },
  );

  it("aren't undone by an older one that a replay sends at the same time", async () => {
    signIn();
    await settled();
    connect(false);
    await sync.mutate("Task/t1", "PUT", { v: 1 });
    handlers["PUT Task/t1"] = () => ({ status: 503 });
    connect(true);
    await settled();
    const received: unknown[] = [];
    const accept = (body: unknown) => {
      received.push(body);
      return {};
    };
    // While the newer one is on its way the connection comes back.
    handlers["PUT Task/t1"] = async (body) => {
      // From here on a further PUT is accepted and noted, so a replay of the older change would be
      // seen in `received`.
      handlers["PUT Task/t1"] = accept;
      connect(false);
      // Starts a replay while the newer change is still unanswered. The older one, sent now, could
      // arrive last and undo it.
      connect(true);
      await settled();
      return accept(body);
    };
    await sync.mutate("Task/t1", "PUT", { v: 2 });
    await settled();
    expect(received).toEqual([{ v: 2 }]);
  });

  it("are kept while the session has run out", async () => {
    signIn("u1");
    await enqueue({ method: "POST", url: "a", body: {} });
    handlers["POST a"] = () => ({ status: 401 });
    // Five replays end in a 401 and the write stays: the refusals are about the session, not about
    // the write.
    for (let round = 0; round < 5; round++) {
      connect(false);
      connect(true);
      await settled();
    }
    delete handlers["POST a"];
    requests = [];
    signIn("u1");
    await settled();
    expect(requests).toEqual(["POST a"]);
  });
});

describe("profile", () => {
  it("changes follow one another, each on top of the one before", async () => {
    signIn();
    handlers["PUT me/user"] = async (body) => {
      await settled();
      return { body };
    };
    // The answers echo the body. Had the second change been built on the profile from before the
    // first, its answer would bring "Ada" back.
    await Promise.all([sync.updateProfile({ firstName: "B" }), sync.updateProfile({ lastName: "C" })]);
    expect(general$.userProfile.get()).toEqual({ id: "u1", firstName: "B", lastName: "C" });
  });

  it.each([true, false])("changes leave what another device has changed (online: %p)", async (online) => {
    signIn();
    const sms = (valueBoolean: boolean) => ({ url: "sms", valueBoolean });
    const mail = (valueBoolean: boolean) => ({ url: "mail", valueBoolean });
    general$.userProfile.extension.set([sms(false), mail(false)]);
    let stored: object = { id: "u1", firstName: "Clara", lastName: "L", extension: [sms(true), mail(false)] };
    handlers["GET auth/me"] = () => ({ body: { user: stored } });
    handlers["PUT me/user"] = (body) => {
      stored = body as object;
      return { body };
    };
    connect(online);
    // Compared with the profile on this device only "mail" has changed; "sms" is false as before.
    // On the server another device has set "sms" to true, and that has to stay.
    await sync.updateProfile({ extension: [sms(false), mail(true)] });
    connect(true);
    await settled();
    // The list is merged entry by entry, by `url`: "mail" from this device, "sms" and "Clara" from
    // the other.
    const expected = { id: "u1", firstName: "Clara", lastName: "L", extension: [sms(true), mail(true)] };
    expect(stored).toEqual(expected);
    expect(general$.userProfile.get()).toEqual(expected);
  });

  it("changes at once without a connection, and the last change wins on the server", async () => {
    signIn();
    let onServer: unknown;
    handlers["PUT me/user"] = (body) => {
      onServer = body;
      return { body };
    };
    connect(false);
    await sync.updateProfile({ firstName: "B" });
    // Seen without waiting for the server, which hasn't been asked yet.
    expect(general$.userProfile.get()).toEqual({ id: "u1", firstName: "B", lastName: "L" });
    connect(true);
    await sync.updateProfile({ firstName: "C" });
    await settled();
    expect(onServer).toMatchObject({ firstName: "C" });
    // The change made offline isn't skipped. There are two writes, each with a read of the profile
    // before it, and the later one prevails.
    expect(requests).toEqual(["GET auth/me", "PUT me/user", "GET auth/me", "PUT me/user"]);
  });
});

it("has a recording transcribed once the service is back, though the device was online all the time", async () => {
  jest.useFakeTimers();
  try {
    signIn();
    handlers["POST transcribe?lang=fr-FR"] = () => ({ status: 503 });
    enqueueDictation({ fieldId: "Encounter/1/chief-complaint", lang: "fr-FR", uri: "file:///note.wav" });
    // Time for the first attempt, which meets the 503.
    await jest.advanceTimersByTimeAsync(6_000);
    handlers["POST transcribe?lang=fr-FR"] = () => ({ body: { text: "Fièvre" } });
    // `connect` isn't called here, so the second attempt has to come from the queue's own timer.
    await jest.advanceTimersByTimeAsync(60_000);
    expect(consumeDictation("Encounter/1/chief-complaint")).toBe("Fièvre");
  } finally {
    // Also when an expectation fails: otherwise the `settled` in `afterEach` would wait for ever.
    jest.useRealTimers();
  }
});

it("changes nothing any more once it is destroyed", () => {
  sync.destroy();
  // The client still emits the event, but the sync must not pass it on to the stores any more.
  signIn();
  expect(general$.authState.get()).toBeUndefined();
});
