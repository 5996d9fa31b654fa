/**
 * Tests the queue of writes from enqueue to replay over the values left in storage. A test queues
 * writes, runs replayQueue for one or more rounds with a sender that accepts or throws, then
 * checks what was accepted, in which order, and what is still stored. Resetting the modules stands
 * for a restart, so only storage carries over. Other modules that a test shares with the queue
 * must be required after that reset, or they would be different instances with a state of their
 * own.
 */
type Queue = typeof import("./offlineQueue");
type Entry = import("./storedWrites").QueuedMutation;

/** Another process, or another tab, over the same storage. */
function start(): Queue {
  jest.resetModules();
  return require("./offlineQueue");
}

const stored = globalThis as unknown as { __storedValues: Map<string, string> };

beforeEach(() => stored.__storedValues?.clear());

const refused = (status: number) => Object.assign(new Error(`Refused: ${status}`), { status });

/** Answers the entries by their url and keeps what it accepted. */
function server(answers: Record<string, number | "unreachable"> = {}) {
  const accepted: Entry[] = [];
  const send = async (entry: Entry) => {
    // A url without an answer is accepted. Only what gets past both throws is recorded, so urls()
    // lists successes and not attempts.
    const answer = answers[entry.url];
    if (answer === "unreachable") throw new TypeError("Network request failed");
    if (answer) throw refused(answer);
    accepted.push(entry);
  };
  return { accepted, send, urls: () => accepted.map(({ url }) => url) };
}

it("sends the waiting writes in order after a restart, each once, and keeps no body readable", async () => {
  const { enqueue } = start();
  const pin = { pin: "my secret text, é" };
  // Neither call waits for the other, yet their order must hold at the replay.
  await Promise.all([
    enqueue({ method: "POST", url: "notes/of/one", body: pin }, "u1"),
    enqueue({ method: "DELETE", url: "notes/of/two" }, "u1"),
  ]);
  // The pattern has a word from the body and the end of the first url, so neither may be readable
  // in a key or a value.
  expect(JSON.stringify([...stored.__storedValues])).not.toMatch(/secret|one/);

  const { replayQueue } = start();
  const { accepted, send } = server();
  // The second replay either joins a turn that hasn't begun or runs after it and finds nothing
  // left. The match below also checks the length, so a repeated write would fail it.
  await Promise.all([replayQueue(send, "u1"), replayQueue(send, "u1")]);
  expect(accepted).toMatchObject([
    { method: "POST", url: "notes/of/one", body: pin },
    { method: "DELETE", url: "notes/of/two" },
  ]);
});

it("sends nothing of one user for another", async () => {
  const { enqueue, replayQueue } = start();
  await enqueue({ method: "PUT", url: "me/user", body: {} }, "u1");
  // Queued without an owner, this one goes out in the replay for u2, while the write of u1 waits
  // for its own user.
  await enqueue({ method: "POST", url: "public", body: {} });
  const { send, urls } = server();
  await replayQueue(send, "u2");
  expect(urls()).toEqual(["public"]);
  await replayQueue(send, "u1");
  expect(urls()).toEqual(["public", "me/user"]);
});

it.each([
  ["a missing session", 401],
  ["too many requests", 429],
] as const)("stops at %s and discards nothing, however often it happens", async (_name, answer) => {
  const { enqueue, replayQueue } = start();
  for (const url of ["notes/of/a", "notes/of/b"]) await enqueue({ method: "POST", url }, "u1");
  for (let round = 0; round < 5; round++) {
    const { send, urls } = server({ "notes/of/a": answer });
    expect(await replayQueue(send, "u1")).toEqual({ succeeded: 0, discarded: 0 });
    // The server would take b, but sendMatter breaks off at a, so b can't get ahead of it.
    expect(urls()).toEqual([]);
  }
  const { send, urls } = server();
  await replayQueue(send, "u1");
  expect(urls()).toEqual(["notes/of/a", "notes/of/b"]);
});

it("keeps all of them in order while the device has no connection", async () => {
  const { enqueue, replayQueue } = start();
  const { network$ }: typeof import("./network") = require("./network");
  await enqueue({ method: "POST", url: "a" }, "u1");
  await enqueue({ method: "POST", url: "b" }, "u1");
  // With isOnline false, sendMatter stops before its first run. The sender isn't called and no
  // failure is counted, however many rounds follow.
  network$.set({ isConnected: false });
  for (let round = 0; round < 5; round++) await replayQueue(server({ a: "unreachable" }).send, "u1");
  network$.set({ isConnected: true });
  const { send, urls } = server();
  await replayQueue(send, "u1");
  expect(urls()).toEqual(["a", "b"]);
});

it("keeps a booking behind the cancellation that makes room for it, and other matters behind nothing", async () => {
  const { enqueue, replayQueue } = start();
  await enqueue({ method: "PUT", url: "patient/appointments", body: { id: "a", status: "cancelled" } }, "u1");
  await enqueue({ method: "POST", url: "patient/appointments", body: "the same time" }, "u1");
  await enqueue({ method: "PUT", url: "me/user", body: "a name" }, "u1");
  const received: unknown[] = [];
  // The four failing rounds stay below MAX_FAILURES, so the booking keeps waiting behind the
  // cancellation. The name is another matter with its own turn and arrives in the first round.
  for (const isThere of [false, false, false, false, true])
    await replayQueue(async ({ url, body }) => {
      if (!isThere && url !== "me/user") throw new TypeError("Network request failed");
      received.push(body);
    }, "u1");
  expect(received).toEqual(["a name", { id: "a", status: "cancelled" }, "the same time"]);
});

it("goes on behind a write that fails though the server is there, and keeps trying it", async () => {
  const { enqueue, replayQueue } = start();
  const { UnansweredError }: typeof import("./answers") = require("./answers");
  for (const body of ["too large", "a", "b"]) await enqueue({ method: "POST", url: "photos", body }, "u1");
  const received: unknown[] = [];
  const send = (limit: number) => async (entry: Entry) => {
    if (String(entry.body).length > limit) throw new UnansweredError("cut");
    received.push(entry.body);
  };
  for (let round = 0; round < 3; round++) await replayQueue(send(5), "u1");
  expect(received).toEqual([]);
  // A round goes by the failures noted before it, one for each earlier round here. The seventh is
  // the first to find 6 and to go on to a and b, so three rounds let nothing past and eight do.
  for (let round = 0; round < 5; round++) await replayQueue(send(5), "u1");
  expect(received).toEqual(["a", "b"]);
  // The long body has 9 characters: over the limit of 5, within that of 20. It was still queued,
  // only no longer waited for.
  await replayQueue(send(20), "u1");
  expect(received).toEqual(["a", "b", "too large"]);
});

it("drops a state that never got through once a newer one of the same resource did", async () => {
  const { enqueue, replayQueue } = start();
  await enqueue({ method: "PUT", url: "patient/records", body: { id: "ann", v: 1 } }, "u1");
  await enqueue({ method: "PUT", url: "patient/records", body: { id: "ann", v: 2 } }, "u1");
  const accepted: unknown[] = [];
  // Both writes are about the same record and form one run, so the sender gets v 2 as the body and
  // v 1 in earlier. It looks at the body alone and accepts, and finish then drops both entries.
  const send = async ({ body }: Entry) => {
    if ((body as { v: number }).v === 1) throw new TypeError("Network request failed");
    accepted.push(body);
  };
  for (let round = 0; round < 4; round++) await replayQueue(send, "u1");
  expect(accepted).toEqual([{ id: "ann", v: 2 }]);
  expect(stored.__storedValues.size).toBe(0);
});

it("lists no write that is gone while it is being read", async () => {
  const { enqueue, queuedWrites, replayQueue } = start();
  for (const url of ["a", "b", "c", "d"]) await enqueue({ method: "POST", url, body: { url } });
  const sending = replayQueue(server().send);
  const lists = await Promise.all(
    Array.from({ length: 40 }, async (_, pause) => {
      // The readers start 0, 4, 8 and up to 156 microtasks late, so that their reads fall between
      // different steps of the sending.
      for (let tick = 0; tick < pause * 4; tick++) await undefined;
      return queuedWrites();
    }),
  );
  await sending;
  const writes = lists.flat();
  // Without this, empty lists would let the loop below pass with nothing checked.
  expect(writes.length).toBeGreaterThan(0);
  for (const write of writes) expect(write.body).toEqual({ url: write.url });
});

it("leaves word of what was refused for good, for its user, until it was read", async () => {
  const { enqueue, replayQueue } = start();
  const time = "2030-01-01T09:00:00Z";
  await enqueue({ method: "POST", url: "patient/appointments", body: { start: time } }, "u1");
  const refuse = async () => {
    // The code makes this refusal final at once; without one the entry would be tried again for a
    // while.
    throw Object.assign(refused(409), { code: "slot_taken" });
  };
  expect(await replayQueue(refuse, "u1")).toEqual({ succeeded: 0, discarded: 1 });

  // After this restart the note can come from storage alone, which is why it is loaded before the
  // store is read.
  start();
  const notes: typeof import("./refusedWrites") = require("./refusedWrites");
  await notes.loadRefusedWrites();
  const unread = (user: string) => notes.unreadRefusals(notes.refusedWrites$.get(), user);
  expect(unread("u2")).toEqual([]);
  const [[id, refusal]] = unread("u1");
  expect(refusal).toMatchObject({ url: "patient/appointments", code: "slot_taken", start: time });
  notes.dismissRefusal(id);
  expect(unread("u1")).toEqual([]);
});

describe("what can't be opened", () => {
  const profile = { method: "PUT", url: "me/user", body: { v: 1 }, before: { v: 0 } } as const;

  it.each([
    ["nothing", 0],
    ["no photograph", 500],
  ])("waits while the device can open %s, and is overtaken by nothing about the same", async (_, memory) => {
    const { enqueue, replayQueue } = start();
    // A photo as long as the limit makes its encrypted body larger than the limit, while smaller
    // parts still open. With a limit of 0 nothing opens.
    const photo = "x".repeat(memory);
    await enqueue({ ...profile, body: { v: 1, photo } }, "u1");
    await enqueue({ ...profile, body: { v: 2 } }, "u1");
    const crypto: typeof import("expo-crypto") = require("expo-crypto");
    // Taken before the spy is set: the mock still opens what fits, and would otherwise call
    // itself.
    const decrypt = crypto.aesDecryptAsync as (...given: unknown[]) => Promise<string>;
    const open = jest.spyOn(crypto, "aesDecryptAsync");
    open.mockImplementation(async (box, key) => {
      if (box.combinedSize > memory) throw new Error("Out of memory");
      return decrypt(box, key);
    });
    const { accepted, send } = server();
    // Running out of memory isn't a sign of damage, so the replay rejects and gives nothing up,
    // and the writes are all there once memory suffices.
    for (let round = 0; round < 5; round++) await expect(replayQueue(send, "u1")).rejects.toThrow();
    expect(accepted).toEqual([]);
    open.mockRestore();
    await replayQueue(send, "u1");
    const [{ earlier = [], body }] = accepted;
    // Both changes arrive in a single call, the older one in earlier, so their order is kept.
    expect([...earlier.map((change) => change.body), body]).toEqual([{ v: 1, photo }, { v: 2 }]);
  });

  it.each([
    ["ticket", ""],
    ["body", "me/user"],
    ["before", "me/user"],
  ])("is told as not done where its %s is damaged, and holds up nothing", async (part, url) => {
    const { enqueue, replayQueue } = start();
    await enqueue(profile, "u1");
    // Replaces the last eight characters of the one part under test and leaves the others whole.
    // Setting a key that exists adds no entry, so the loop over the same map still ends.
    for (const [key, value] of stored.__storedValues)
      if (key.startsWith(`queue-${part}/`)) stored.__storedValues.set(key, `${value.slice(0, -8)}AAAAAAA=`);
    // Queued after the damage, so its own parts are intact.
    await enqueue({ method: "POST", url: "other" }, "u1");
    const { send, urls } = server();
    await replayQueue(send, "u1");
    expect(urls()).toEqual(["other"]);
    // Giving a write up must remove its undamaged parts as well.
    expect([...stored.__storedValues].filter(([key]) => key.startsWith("queue"))).toEqual([]);
    const notes: typeof import("./refusedWrites") = require("./refusedWrites");
    expect(notes.unreadRefusals(notes.refusedWrites$.get(), "u1")).toMatchObject([
      [expect.anything(), { url }],
    ]);
  });
});

it("discards a write that is refused for two minutes, however often, without holding up the others", async () => {
  const { enqueue, replayQueue } = start();
  await enqueue({ method: "POST", url: "bad" }, "u1");
  await enqueue({ method: "POST", url: "good" }, "u1");
  // This refusal carries no code, so it is its age that decides when the write is given up.
  const { send, urls } = server({ bad: 422 });
  let now = Date.now();
  const clock = jest.spyOn(Date, "now").mockImplementation(() => now);
  const rounds = [];
  // The rounds run at 0, 30, 60, 90, 120 and 150 seconds by the mocked clock. In the fifth the
  // refusals have lasted two minutes and the write is discarded; the sixth finds nothing.
  for (let round = 0; round < 6; round++) {
    rounds.push((await replayQueue(send, "u1")).discarded);
    now += 30_000;
  }
  clock.mockRestore();
  expect(urls()).toEqual(["good"]);
  expect(rounds).toEqual([0, 0, 0, 0, 1, 0]);
});

it("refuses of several changes the wrong one alone", async () => {
  const { enqueue, replayQueue } = start();
  for (const body of [1, 2, 3]) await enqueue({ method: "PUT", url: "me/user", body, before: 0 }, "u1");
  const accepted: unknown[] = [];
  const send = async ({ body, earlier = [] }: Entry) => {
    const changes = [...earlier.map((change) => change.body), body];
    // The run first goes out whole as 1, 2, 3 and is refused, then one by one: 1 is accepted, 2 is
    // refused with a code and given up at once, and 3 still gets its turn.
    if (changes.includes(2)) throw Object.assign(refused(422), { code: "invalid" });
    accepted.push(changes);
  };
  expect(await replayQueue(send, "u1")).toEqual({ succeeded: 2, discarded: 1 });
  expect(accepted).toEqual([[1], [3]]);
});

it("loses and repeats nothing of 1,000 writes while the connection is cut and the application restarted", async () => {
  let queue = start();
  const photos = Array.from({ length: 1000 }, (_, index) => `photo ${index}`);
  await Promise.all(photos.map((body) => queue.enqueue({ method: "POST", url: "photos", body }, "u1")));

  const arrived: string[] = [];
  for (let round = 0; round < 8; round++) {
    // Each round lets 130 more through, so seven bring 910 and the eighth the remaining 90. The
    // write at the cut throws before it is recorded, and must be the first of the next round.
    const cutAfter = arrived.length + 130;
    const send = async ({ body }: Entry) => {
      if (arrived.length >= cutAfter) throw new TypeError("Network request failed");
      arrived.push(String(body));
    };
    await queue.replayQueue(send, "u1");
    queue = start();
  }
  // Equality with the whole list rules out a loss, a repetition and a change of order at once.
  expect(arrived).toEqual(photos);
  expect(stored.__storedValues.size).toBe(0);
}, 30_000);
