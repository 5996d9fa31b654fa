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
  await Promise.all([
    enqueue({ method: "POST", url: "one", body: pin }, "u1"),
    enqueue({ method: "DELETE", url: "two" }, "u1"),
  ]);
  expect(JSON.stringify([...stored.__storedValues])).not.toMatch(/secret|one/);

  const { replayQueue } = start();
  const { accepted, send } = server();
  const [first, second] = await Promise.all([replayQueue(send, "u1"), replayQueue(send, "u1")]);
  expect([first.succeeded, second.succeeded]).toEqual([2, 0]);
  expect(accepted).toEqual([
    { method: "POST", url: "one", body: pin },
    { method: "DELETE", url: "two" },
  ]);
});

it("sends nothing of one user for another", async () => {
  const { enqueue, replayQueue } = start();
  await enqueue({ method: "PUT", url: "me/user", body: {} }, "u1");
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
  await enqueue({ method: "POST", url: "a" }, "u1");
  await enqueue({ method: "POST", url: "b" }, "u1");
  for (let round = 0; round < 5; round++) {
    const { send, urls } = server({ a: answer });
    expect(await replayQueue(send, "u1")).toEqual({ succeeded: 0, discarded: 0 });
    expect(urls()).toEqual([]);
  }
  const { send, urls } = server();
  await replayQueue(send, "u1");
  expect(urls()).toEqual(["a", "b"]);
});

it("keeps all of them in order while the device has no connection", async () => {
  const { enqueue, replayQueue } = start();
  const { network$ }: typeof import("./network") = require("./network");
  await enqueue({ method: "POST", url: "a" }, "u1");
  await enqueue({ method: "POST", url: "b" }, "u1");
  network$.set({ isConnected: false });
  for (let round = 0; round < 5; round++) await replayQueue(server({ a: "unreachable" }).send, "u1");
  network$.set({ isConnected: true });
  const { send, urls } = server();
  await replayQueue(send, "u1");
  expect(urls()).toEqual(["a", "b"]);
});

it("goes on behind writes that never get an answer, and keeps trying each of them", async () => {
  const { enqueue, replayQueue } = start();
  for (const url of ["stuck", "stuck too", "a", "b"]) await enqueue({ method: "POST", url }, "u1");
  const { send, urls } = server({ stuck: "unreachable", "stuck too": "unreachable" });
  for (let round = 0; round < 6; round++) await replayQueue(send, "u1");
  expect(urls()).toEqual(["a", "b"]);
  const later = server({ stuck: "unreachable" });
  for (let round = 0; round < 2; round++) await replayQueue(later.send, "u1");
  expect(later.urls()).toEqual(["stuck too"]);
  const last = server();
  await replayQueue(last.send, "u1");
  expect(last.urls()).toEqual(["stuck"]);
});

it("drops a state that never got through once a newer one of the same resource did", async () => {
  const { enqueue, replayQueue } = start();
  await enqueue({ method: "PUT", url: "patient/records", body: { id: "ann", v: 1 } }, "u1");
  await enqueue({ method: "PUT", url: "patient/records", body: { id: "ann", v: 2 } }, "u1");
  const accepted: unknown[] = [];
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
      for (let tick = 0; tick < pause * 4; tick++) await undefined;
      return queuedWrites();
    }),
  );
  await sending;
  const writes = lists.flat();
  expect(writes.length).toBeGreaterThan(0);
  for (const write of writes) expect(write.body).toEqual({ url: write.url });
});

it("lets a failing change to one child hold up nothing of the other", async () => {
  const { enqueue, replayQueue } = start();
  await enqueue({ method: "PUT", url: "patient/records", body: { id: "ann" } }, "u1");
  await enqueue({ method: "PUT", url: "patient/records", body: { id: "ben" } }, "u1");
  const accepted: unknown[] = [];
  const send = async ({ body }: Entry) => {
    if ((body as { id: string }).id === "ann") throw refused(503);
    accepted.push(body);
  };
  await replayQueue(send, "u1");
  expect(accepted).toEqual([{ id: "ben" }]);
  const later = server();
  await replayQueue(later.send, "u1");
  expect(later.accepted.map(({ body }) => body)).toEqual([{ id: "ann" }]);
});

it("leaves word of what was refused for good, for its user, until it was read", async () => {
  const { enqueue, replayQueue } = start();
  const time = "2030-01-01T09:00:00Z";
  await enqueue({ method: "POST", url: "patient/appointments", body: { start: time } }, "u1");
  const refuse = async () => {
    throw Object.assign(refused(409), { code: "slot_taken" });
  };
  expect(await replayQueue(refuse, "u1")).toEqual({ succeeded: 0, discarded: 1 });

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
    const photo = "x".repeat(memory);
    await enqueue({ ...profile, body: { v: 1, photo } }, "u1");
    await enqueue({ ...profile, body: { v: 2 } }, "u1");
    const crypto: typeof import("expo-crypto") = require("expo-crypto");
    const decrypt = crypto.aesDecryptAsync as (...given: unknown[]) => Promise<string>;
    const open = jest.spyOn(crypto, "aesDecryptAsync");
    open.mockImplementation(async (box, key) => {
      if (box.combinedSize > memory) throw new Error("Out of memory");
      return decrypt(box, key);
    });
    const { accepted, send } = server();
    for (let round = 0; round < 5; round++) await expect(replayQueue(send, "u1")).rejects.toThrow();
    expect(accepted).toEqual([]);
    open.mockRestore();
    await replayQueue(send, "u1");
    expect(accepted.map(({ body }) => body)).toEqual([{ v: 1, photo }, { v: 2 }]);
  });

  it.each([
    ["ticket", ""],
    ["body", "me/user"],
    ["before", "me/user"],
  ])("is told as not done where its %s is damaged, and holds up nothing", async (part, url) => {
    const { enqueue, replayQueue } = start();
    await enqueue(profile, "u1");
    for (const [key, value] of stored.__storedValues)
      if (key.startsWith(`queue-${part}/`)) stored.__storedValues.set(key, `${value.slice(0, -8)}AAAAAAA=`);
    await enqueue({ method: "POST", url: "other" }, "u1");
    const { send, urls } = server();
    await replayQueue(send, "u1");
    expect(urls()).toEqual(["other"]);
    expect([...stored.__storedValues].filter(([key]) => key.startsWith("queue"))).toEqual([]);
    const notes: typeof import("./refusedWrites") = require("./refusedWrites");
    expect(notes.unreadRefusals(notes.refusedWrites$.get(), "u1")).toMatchObject([
      [expect.anything(), { url }],
    ]);
  });
});

it("discards a write that the server keeps refusing, without holding up the others", async () => {
  const { enqueue, replayQueue } = start();
  await enqueue({ method: "POST", url: "bad" }, "u1");
  await enqueue({ method: "POST", url: "good" }, "u1");
  const { send, urls } = server({ bad: 422 });
  const rounds = [];
  for (let round = 0; round < 4; round++) rounds.push((await replayQueue(send, "u1")).discarded);
  expect(urls()).toEqual(["good"]);
  expect(rounds).toEqual([0, 0, 1, 0]);
});

it("never sends an older state of a resource after a newer one", async () => {
  const { enqueue, replayQueue } = start();
  await enqueue({ method: "PUT", url: "me/user", body: 1 }, "u1");
  await enqueue({ method: "PUT", url: "me/user", body: 2 }, "u1");
  await replayQueue(server({ "me/user": 503 }).send, "u1");
  const { accepted, send } = server();
  await replayQueue(send, "u1");
  expect(accepted.map(({ body }) => body)).toEqual([1, 2]);
});

it("loses and repeats nothing of 1,000 writes while the connection is cut and the application restarted", async () => {
  let queue = start();
  const urls = Array.from({ length: 1000 }, (_, index) => `write-${index}`);
  await Promise.all(urls.map((url) => queue.enqueue({ method: "POST", url, body: { photo: url } }, "u1")));

  const arrived: string[] = [];
  for (let round = 0; round < 8; round++) {
    const cutAfter = arrived.length + 130;
    const send = async ({ url }: Entry) => {
      if (arrived.length >= cutAfter) throw new TypeError("Network request failed");
      arrived.push(url);
    };
    await queue.replayQueue(send, "u1");
    queue = start();
  }
  expect(arrived).toEqual(urls);
  expect(stored.__storedValues.size).toBe(0);
}, 30_000);
