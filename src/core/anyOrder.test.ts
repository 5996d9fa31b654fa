/*
 * Runs the application's write queue against a small in-memory server under a fake clock, and
 * compares what both hold at the end with a tally of what the user was told had worked. Device
 * wires a freshly loaded application to the Server through its own fetch, which loses, delays or
 * refuses requests according to the current network. For each seed, the test draws random events,
 * each of which may press a button, change the network, edit the profile elsewhere or restart the
 * application. Time moves only when the test advances it, so a promise that needs a timer is
 * started first and awaited after the clock has run.
 */
import type { Appointment, Claim } from "fhir/r4";
import type { UserProfile } from "#/fhir/userProfile";
import { randomFrom } from "#/testing/randomFrom";

/**
 * A user's writes in random orders, on a connection that fails in every way and with restarts in between. Each sequence
 * ends with a good connection, on which the server has to hold what the user has decided.
 */
const SEQUENCES = 24;
const LENGTH = 14;

/**
 * Left out, the status counts as 200 and the body as an empty object.
 */
type Reply = { status?: number; body?: unknown };

const START = "2040-01-01T08:00:00Z";
const MINUTE = 60_000;

/** "dead": nothing is answered; "deaf" and "mute": writes arrive, and their answers are lost at once or never come. */
type Network = "fine" | "off" | "dead" | "cut" | "down" | "deaf" | "mute";

/** The little of a server that the user's decisions need. */
class Server {
  /**
   * A write replaces the whole profile, so one built on an old copy would wipe out a phone number
   * set by another device.
   */
  profile = { id: "u1", firstName: "", lastName: "", phone: "" } as UserProfile & { phone: string };
  sharing = { patientId: "p1", active: true, exclusions: [] as string[] };
  visits: Appointment[] = [];
  claims: Claim[] = [];
  private count = 0;

  answer(method: string, path: string, body: never): Reply {
    const [, id] = /^patient\/appointments\/(.*)/.exec(path) ?? [];
    if (id) return { body: this.visits.find((visit) => visit.id === id) };
    switch (`${method} ${path.split("?")[0]}`) {
      case "GET auth/me":
        return { body: { user: this.profile } };
      case "PUT me/user":
        this.profile = body;
        return { body };
      case "GET patient/sharing":
        return { body: this.sharing };
      case "PUT patient/sharing":
        // Merged, unlike the profile: a write of "active" alone leaves the exclusions as they are,
        // while a list of exclusions replaces the former one.
        this.sharing = { ...this.sharing, ...(body as object) };
        return { body: this.sharing };
      case "GET patient/appointments":
        return { body: this.visits };
      case "PUT patient/appointments":
        this.visits = this.visits.map((visit) => (visit.id === (body as Appointment).id ? body : visit));
        return { body };
      case "POST patient/appointments":
        // A repeated booking whose first attempt arrived gets this refusal too, so the application
        // has to find out that the visit is its own. Claims have no such guard: a repeat is stored
        // as a second claim.
        if (this.visits.some(isLive)) return { status: 409, body: { code: "slot_taken" } };
        return { body: this.add(this.visits, body) };
      case "GET patient/reimbursements":
        return { body: this.claims };
      case "POST patient/reimbursements":
        return { body: this.add(this.claims, body) };
      default:
        return { status: 404 };
    }
  }

  /** It doesn't know a repeated addition: the device has to see to that. */
  private add<T extends object>(list: T[], record: T) {
    const stored = { ...record, id: `r${this.count++}` };
    list.push(stored);
    return stored;
  }
}

const isLive = ({ status }: Appointment) => status !== "cancelled";

const pause = () => new Promise((resolve) => setTimeout(resolve, 40));
/**
 * Never settles, so a request that gets it ends only when its signal is aborted.
 */
const silence = new Promise<never>(() => undefined);

const lost = () => new TypeError("Network request failed");

const givenUp = (signal: AbortSignal | null | undefined) =>
  new Promise<never>((_resolve, reject) => signal?.addEventListener("abort", () => reject(lost())));

/** The application on one device, whose storage outlives it. */
class Device {
  network: Network = "fine";
  private requests = 0;

  constructor(private readonly server: Server) {}

  isBusy = () => this.requests > 0;

  start() {
    // Comes first, so that pauses of requests still under way never end: these can't reach the new
    // run or lower its count of open requests. A write already carried out stays on the server
    // with its answer lost, as in a real restart.
    jest.clearAllTimers();
    // Makes the calls of require below load new modules, so nothing kept in memory survives and
    // the application must rely on what it stored.
    jest.resetModules();
    this.requests = 0;
    const { Client }: typeof import("./Client") = require("./Client");
    const { FhirStateSync }: typeof import("./FhirStateSync") = require("./FhirStateSync");
    const { isWaiting }: typeof import("./waitingAnswer") = require("./waitingAnswer");
    const { network$ }: typeof import("./network") = require("./network");
    const stores: typeof import("./stores") = require("./stores");
    network$.set({ isConnected: this.network !== "off" });
    const fetch = (address: string, request: RequestInit) => this.fetch(address, request);
    const options = { baseUrl: "https://api.example", tenantId: "tenant-patient", type: "patient" } as const;
    const client = new Client({ ...options, fetch: fetch as typeof globalThis.fetch });
    return { ...stores, network$, isWaiting, client, sync: new FhirStateSync(client) };
  }

  private async fetch(address: string, { method = "GET", body, signal }: RequestInit) {
    const path = address.replace("https://api.example/", "");
    this.requests++;
    try {
      const { status = 200, body: answer = {} } = await Promise.race([
        this.ask(method, path, body && JSON.parse(body as string)),
        givenUp(signal),
      ]);
      const headers = new Headers({ "content-type": "application/json" });
      // Turned into text here, so the application gets a copy and can't change the server's own
      // records.
      const text = JSON.stringify(answer);
      return {
        ok: status < 300,
        status,
        headers,
        text: async () => text,
        json: async () => JSON.parse(text),
      };
    } finally {
      this.requests--;
    }
  }

  private async ask(method: string, path: string, body: unknown): Promise<Reply> {
    // Read once, before the first pause: a request keeps the network it was sent on, even if that
    // changes on the way.
    const { network } = this;
    await pause();
    if (network === "off" || network === "cut") throw lost();
    if (network === "dead") return silence;
    if (network === "down") return { status: 503 };
    // From here on a write has been carried out. "deaf" and "mute" lose only its answer, whereas
    // the cases above end before the server sees anything.
    const reply = this.server.answer(method, path, body as never);
    await pause();
    if (method !== "GET" && network === "deaf") throw lost();
    return method !== "GET" && network === "mute" ? silence : reply;
  }
}

beforeAll(() => {
  for (const level of ["error", "warn", "info"] as const) jest.spyOn(console, level).mockImplementation();
});
beforeEach(() => {
  jest.useFakeTimers({ now: Date.parse("2030-01-01") });
  const device = globalThis as unknown as {
    __storedValues?: Map<string, string>;
    __storedSecrets?: Map<string, string>;
  };
  device.__storedValues?.clear();
  device.__storedSecrets?.clear();
});
afterEach(() => jest.useRealTimers());

const seeds = Array.from({ length: SEQUENCES }, (_, count) => count + 1);

it.each(seeds)(
  "a user's decisions reach the server once and last as they were made: seed %i",
  async (seed) => {
    // All choices of a sequence draw on this generator, so one more call to it shifts every later
    // choice of that seed.
    const random = randomFrom(seed);
    const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];
    const pass = (time: number) => jest.advanceTimersByTimeAsync(time);
    const server = new Server();
    const device = new Device(server);
    // What the server has to hold in the end. The user's own changes enter it only after press has
    // returned true.
    const wanted = {
      profile: { firstName: "", lastName: "", phone: "" },
      sharing: { active: true, exclusions: [] as string[] },
      visits: 0,
      claims: 0,
    };
    const story: string[] = [];
    let app = device.start();
    let count = 0;

    async function open() {
      // The stores are loaded before signing in, because the profile handed over is the stored one
      // if there is any; the server's serves only as a fallback.
      await app.loadStores();
      app.client.emit("auth", {
        isAuthenticated: true,
        accessToken: "token",
        profile: app.general$.userProfile.get() ?? server.profile,
      });
      await pass(1000);
    }

    async function read<T>(path: string): Promise<T> {
      const reading = app.sync.get<T>(path);
      // Keeps a failure during the wait from counting as unhandled; the caller still gets it from
      // the promise returned.
      reading.catch(() => undefined);
      await pass(61_000);
      return reading;
    }

    /** Whether the user was told that it is done or waits. */
    async function press(what: string, work: () => Promise<unknown>): Promise<boolean> {
      let told: string | undefined;
      work().then(
        (answer) => (told = app.isWaiting(answer) ? "waits" : "done"),
        () => (told = "failed"),
      );
      await pass(pick([100, 10_000]));
      // With no word after the first wait, the user waits 10 seconds more. A press still open then
      // counts as decided, since only a reported failure returns false.
      if (!told) await pass(10_000);
      story.push(`${what}: ${told}`);
      return told !== "failed";
    }

    const isConnected = () => device.network !== "off";
    // Each booking asks for the same start, so a new one after a cancellation looks just like the
    // cancelled one did when it was sent.
    const visit = { resourceType: "Appointment", status: "pending", start: START };

    const EVENTS: Record<string, () => Promise<unknown>> = {
      async network() {
        device.network = pick(["fine", "fine", "off", "off", "dead", "dead", "cut", "down", "deaf", "mute"]);
        story.push(device.network);
        // Only "off" is announced to the application. In the other bad states it believes itself
        // connected and has to learn from its requests that they fail.
        app.network$.set({ isConnected: isConnected() });
        await pass(pick([100, 5_000, MINUTE]));
      },
      async profile() {
        // The counter gives each change its own value, such as v0 and then v1, so an older write
        // landing last shows up in the final comparison.
        const change = { [pick(["firstName", "lastName"])]: `v${count++}` };
        if (await press(JSON.stringify(change), () => app.sync.updateProfile(change)))
          Object.assign(wanted.profile, change);
      },
      async sharing() {
        const active = random() < 0.5;
        const send = () => app.sync.mutate("patient/sharing", "PUT", { patientId: "p1", active });
        if (await press(`sharing ${active}`, send)) wanted.sharing.active = active;
      },
      async exclusion() {
        // Toggles one entry, from an empty list to "clinic" and back. The list it started from
        // goes along as "before".
        const seen = wanted.sharing.exclusions;
        const exclusions = seen.includes("clinic")
          ? seen.filter((one) => one !== "clinic")
          : [...seen, "clinic"];
        const send = () =>
          app.sync.mutate(
            "patient/sharing",
            "PUT",
            { patientId: "p1", exclusions },
            { before: { exclusions: seen } },
          );
        if (await press(`excluded ${exclusions}`, send)) wanted.sharing.exclusions = exclusions;
      },
      async claim() {
        // Identical each time, so two deliberate claims differ from a repeated one only in number,
        // which is what the tally checks.
        const claim = { resourceType: "Claim" };
        if (await press("claim", () => app.sync.mutate("patient/reimbursements", "POST", claim)))
          wanted.claims++;
      },
      async visit() {
        if (wanted.visits === 0) {
          if (await press("book", () => app.sync.mutate("patient/appointments", "POST", visit)))
            wanted.visits = 1;
          return;
        }
        // Cancelling needs the stored record with its id. If the read fails or shows no live
        // visit, the event ends and the tally stays.
        const shown = await read<Appointment[]>("patient/appointments").catch(() => []);
        const seen = shown.find(isLive);
        if (!seen) return;
        const cancel = () =>
          app.sync.mutate("patient/appointments", "PUT", { ...seen, status: "cancelled" }, { before: seen });
        if (await press("cancel", cancel)) wanted.visits = 0;
      },
      /** Another device of the user. What is read and written at the same moment no server without versions can keep apart. */
      async others() {
        // Waits until no request is open, which on a silent network takes until the application
        // aborts it.
        while (device.isBusy()) await pass(1000);
        const phone = `v${count++}`;
        story.push(`others: ${phone}`);
        server.profile = { ...server.profile, phone };
        wanted.profile.phone = phone;
      },
      async restart() {
        story.push("restart");
        await app.saveStores();
        // Reassigns the shared variable, so the other events and helpers use the new run from now
        // on.
        app = device.start();
        app.network$.set({ isConnected: isConnected() });
        await open();
      },
    };

    await open();
    for (const path of ["patient/appointments", "patient/sharing"]) await read(path);
    for (let event = 0; event < LENGTH; event++) await pick(Object.values(EVENTS))();
    device.network = "fine";
    app.network$.set({ isConnected: true });
    // Two hours on a good connection, for whatever still waits to be sent again.
    await pass(120 * MINUTE);

    const { visits, claims, sharing, profile } = server;
    const stored = { profile, sharing, visits: visits.filter(isLive).length, claims: claims.length };
    // The story stands on both sides, so it can't fail the comparison but is there to read when
    // something else does.
    expect({ story, ...stored }).toMatchObject({ story, ...wanted });

    // Without a connection, the reads below can be answered only from what the device holds, which
    // must agree with the server as well.
    device.network = "off";
    app.network$.set({ isConnected: false });
    // The phone number is left out, as the device need not have heard of a change made elsewhere.
    const { phone: _changedElsewhere, ...names } = wanted.profile;
    expect(app.general$.userProfile.get()).toMatchObject(names);
    expect(await read("patient/sharing")).toEqual(sharing);
    const byId = (one: Appointment, other: Appointment) => String(one.id).localeCompare(String(other.id));
    expect((await read<Appointment[]>("patient/appointments")).toSorted(byId)).toEqual(visits.toSorted(byId));
  },
);
