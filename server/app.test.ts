/** @jest-environment node */
import { mkdirSync, mkdtempSync, writeFileSync } from "node:fs";
import { request } from "node:http";
import { tmpdir } from "node:os";
import path from "node:path";
import { text } from "node:stream/consumers";
import { io, type Socket } from "socket.io-client";
import { CLARISSE, startTestServer, type TestServer } from "./testServer";

/**
 * A script with a hash of 32 hexadecimal digits in its name may be kept for a year, as the table
 * below expects; the page and sw.js have fixed names and are asked for anew.
 */
const SCRIPT = "entry-0123456789abcdef0123456789abcdef.js";

let server: TestServer;
beforeAll(async () => {
  const folder = mkdtempSync(path.join(tmpdir(), "web-"));
  mkdirSync(path.join(folder, "app"));
  // Lies one level above the served folder, just where the address with ..%2f would lead.
  writeFileSync(path.join(folder, "secret.txt"), "secret");
  writeFileSync(path.join(folder, "app/index.html"), "<title>App</title>");
  writeFileSync(path.join(folder, "app/sw.js"), "//");
  writeFileSync(path.join(folder, "app", SCRIPT), "run()");
  server = await startTestServer({ appDirectory: path.join(folder, "app") });
});
afterAll(() => server.stop());

// Each row holds address, status, body and cache-control. An address without a file gets the page,
// since the application finds its own way from there, but a missing script gets a 404 rather than
// HTML. The last row can't be decoded.
test.each([
  ["/", 200, "<title>App</title>", "no-cache"],
  ["/records/patient-001?section=tests", 200, "<title>App</title>", "no-cache"],
  ["/sw.js", 200, "//", "no-cache"],
  [`/${SCRIPT}`, 200, "run()", "public, max-age=31536000, immutable"],
  ["/gone.js", 404, { error: "not_found", message: "not_found", code: "not_found" }, undefined],
  ["/..%2fsecret.txt", 200, "<title>App</title>", "no-cache"],
  ["/%zz", 400, expect.objectContaining({ error: expect.any(String) }), undefined],
])("%s answers %i", async (address, status, body, caching) => {
  const answer = await server.send("GET", address);
  expect(answer).toMatchObject({ status, body });
  expect(answer.headers["cache-control"]).toBe(caching);
});

test("what the caller sends wrongly gets a JSON refusal", async () => {
  const { token } = await server.signIn(...CLARISSE);
  // Sends raw text, so that broken JSON and other content types reach the server as they are. The
  // answer's body is drained unread, as only its status and type matter.
  const post = (body: string, type: string) =>
    new Promise<number | undefined>((resolve, reject) => {
      const headers = { "content-type": type, authorization: `Bearer ${token}` };
      request(`${server.origin}/api/Observation`, { method: "POST", headers }, (answer) => {
        answer.resume();
        expect(answer.headers["content-type"]).toContain("json");
        resolve(answer.statusCode);
      })
        .on("error", reject)
        .end(body);
    });
  expect(await post("{", "application/json")).toBe(400);
  // The JSON parser lets an empty body through as undefined, so this refusal comes from further on
  // than the one for "{".
  expect(await post("", "application/json")).toBe(400);
  expect(await post("a=b", "application/x-www-form-urlencoded")).toBe(415);
  // 65 MiB is just above the server's limit of 64 MiB.
  expect(await post(`"${"x".repeat(65 * 1024 * 1024)}"`, "application/json")).toBe(413);
  const refused = await server.withToken("wrong").get("patient/records");
  // The header is set before the session is checked, so a refusal carries it too.
  expect([refused.status, refused.headers["cache-control"]]).toEqual([401, "no-store"]);
  expect((await server.anonymous.get("patient/records")).status).toBe(401);
});

test("a slow upload doesn't undo what changed in the account meanwhile", async () => {
  const { token, user, put } = await server.signIn(...CLARISSE);
  // Made before the PIN is set, so this copy of the account knows nothing of it.
  const content = JSON.stringify({ ...user, firstName: "Clara" });
  const headers = {
    "content-type": "application/json",
    "content-length": Buffer.byteLength(content),
    authorization: `Bearer ${token}`,
  };
  const upload = request(`${server.origin}/api/me/user`, { method: "PUT", headers });
  const answered = new Promise<string>((resolve, reject) => {
    upload.on("error", reject).on("response", (answer) => resolve(text(answer)));
  });
  // The first nine characters go out and the rest is held back, so that the request is under way
  // while the PIN changes.
  await new Promise((resolve) => upload.write(content.slice(0, 9), resolve));
  await put("me/pin", { pin: "135791" });
  upload.end(content.slice(9));
  const { firstName, extension } = JSON.parse(await answered);
  expect(firstName).toBe("Clara");
  // The PIN set in between survives, because the account is looked up again once the body is in.
  expect(extension).toContainEqual({ url: "pin-enabled", valueBoolean: true });
});

test("a session ends", async () => {
  const person = await server.signIn(...CLARISSE);
  // Puts the server's clock 49 hours ahead instead of waiting. It stays ahead for the tests that
  // follow, whose sessions begin at the later time.
  await server.control("POST", "clock", { ms: 49 * 3_600_000 });
  expect((await person.get("auth/me")).status).toBe(401);
});

describe("socket", () => {
  // Without reconnection a refusal or an end is final, and no further attempt outlives the test.
  const connect = (token: string): Socket =>
    io(server.origin, {
      path: "/socket.io/",
      transports: ["websocket"],
      auth: { token },
      reconnection: false,
    });

  test("brings new notifications to those who manage the record", async () => {
    const { token } = await server.signIn(...CLARISSE);
    const socket = connect(token);
    await new Promise<void>((resolve, reject) => {
      socket.on("connect", resolve);
      socket.on("connect_error", reject);
    });
    // Listens before anything is sent, so that the first notification can't be missed.
    const arrived = new Promise((resolve) => socket.on("notification", resolve));
    const notify = (patientId: string) =>
      server.control("POST", "notifications", {
        patientId,
        text: "invoice_issued",
        about: "Invoice/invoice-001",
      });
    // This one is for a record that the caller doesn't manage. The promise keeps whatever arrives
    // first, so if it came through, the comparison with patient-002 would fail.
    await notify("patient-104");
    await notify("patient-002");
    expect(await arrived).toMatchObject({
      type: "Communication",
      data: {
        recipient: [{ reference: "Patient/patient-002" }],
        payload: [{ contentString: "invoice_issued" }],
      },
    });
    socket.close();
  });

  test("ends with its session", async () => {
    const person = await server.signIn(...CLARISSE);
    const socket = connect(person.token);
    await new Promise<void>((resolve) => socket.on("connect", resolve));
    // Nothing is compared here: if deleting the account left the socket open, the wait would run
    // into the test's time limit.
    const ended = new Promise((resolve) => socket.on("disconnect", resolve));
    const { devCode } = (await person.post("patient/account/deletion-code")).body;
    await person.delete("patient/account", { code: devCode });
    await ended;
  });

  test("refuses a bad token", async () => {
    const socket = connect("wrong");
    const error = await new Promise<Error>((resolve) => socket.on("connect_error", resolve));
    expect(error.message).toBe("unauthorized");
    socket.close();
  });
});

describe("faults for tests", () => {
  const address = "/api/env/tenant-patient?type=patient";
  const env = () => server.send("GET", address);

  test("an answer can fail, make no sense or never arrive, as often as asked", async () => {
    // Each fault serves one request and they are used up in the order they were put, so four
    // faults spoil four answers and the fifth is sound.
    const put = (fault: object) =>
      server.control("POST", "faults", { pathPattern: "env/", times: 1, ...fault });
    await put({ failStatus: 503 });
    await put({ body: "<html>", contentType: "text/html" });
    await put({ dropConnection: "before" });
    await put({ dropConnection: "after" });
    expect((await env()).status).toBe(503);
    expect((await env()).body).toBe("<html>");
    // Whether the connection drops before or after, the caller sees the same: no answer.
    await expect(env()).rejects.toThrow();
    await expect(env()).rejects.toThrow();
    expect((await env()).status).toBe(200);
  });

  test("there are none unless asked for", async () => {
    // Needs a server of its own, since the shared one has test control, and has to stop it itself.
    const plain = await startTestServer({ testControl: false });
    expect((await plain.control("GET", "requests")).status).toBe(404);
    await plain.stop();
  });
});
