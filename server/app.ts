/*
 * Puts the backend together and runs it as an HTTP server with a socket on the same port.
 * createServer opens the storage, builds the services on it and gathers them in one Backend
 * object, which the routes, the session check, the reminders and the socket share. A request
 * passes the hooks of the whole app first, then those of the API, and what is thrown on the way
 * leaves as JSON of one shape. Callers await createServer, then listen, and finish with close.
 */
import { createHash } from "node:crypto";
import { mkdirSync } from "node:fs";
import type { AddressInfo } from "node:net";
import path from "node:path";
import Fastify, { type FastifyInstance, type FastifyRequest } from "fastify";
import { type CodeOptions, Codes } from "./auth/codes";
import { ownAccountRoutes, tokenOf } from "./auth/ownAccount";
import { Sessions } from "./auth/sessions";
import { signInRoutes } from "./auth/signIn";
import type { Backend, Routes } from "./backend";
import { Accounts } from "./clinic/accounts";
import { Notifications } from "./clinic/notifications";
import { sendReminders } from "./clinic/reminders";
import { Sharing } from "./clinic/sharing";
import { tenantRoutes } from "./clinic/tenants";
import { compressAnswers } from "./compression";
import { fillCatalogues } from "./demo/fillCatalogues";
import { seedStorage } from "./demo/seedStorage";
import { fhirRoutes } from "./fhir/routes";
import { HttpError } from "./httpError";
import { accountRoutes } from "./patient/account";
import { appointmentRoutes } from "./patient/appointments";
import { coverageRoutes } from "./patient/coverages";
import { dashboardRoutes } from "./patient/dashboard";
import { directoryRoutes } from "./patient/directory";
import { exportRoutes } from "./patient/export";
import { guardianshipRoutes } from "./patient/guardianship";
import { intakeRoutes } from "./patient/intakes";
import { invoiceRoutes } from "./patient/invoices";
import { notificationRoutes } from "./patient/notifications";
import { orderRoutes } from "./patient/orders";
import { recordRoutes } from "./patient/records";
import { reimbursementRoutes } from "./patient/reimbursements";
import { reviewRoutes } from "./patient/reviews";
import { sharingRoutes } from "./patient/sharing";
import { openSocket } from "./socket";
import { administrationRoutes } from "./staff/administration";
import { Storage } from "./storage";
import { addTestControl } from "./testControl";
import { transcription } from "./transcribe";
import { serveWebApp } from "./webApp";

export interface ServerOptions {
  /** Everything that the backend keeps; can be deleted while it is stopped. */
  dataDirectory: string;
  /** The built browser application; without it there is the API alone. */
  appDirectory?: string;
  /** Called in place of sending an SMS. */
  deliverCode: CodeOptions["deliver"];
  /**
   * When on, the answer to a request for a code carries it as devCode, so that signing in takes no
   * phone.
   */
  answerCodes: boolean;
  /** Whether tests can put faults in the way. */
  testControl?: boolean;
}

interface RunningServer {
  listen(address: { port: number; host?: string }): Promise<number>;
  close(): Promise<void>;
}

const API = "/api";
/** Photographed invoices arrive as text within the request. */
const BODY_LIMIT = 64 * 1024 * 1024;
const REMINDER_INTERVAL = 60_000;
/**
 * Bound at both ends: localhost fits with any port or none, but a longer host name that merely
 * begins with it doesn't.
 */
const LOOPBACK_ORIGIN = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

const AREAS: Routes[] = [
  tenantRoutes,
  signInRoutes,
  ownAccountRoutes,
  recordRoutes,
  guardianshipRoutes,
  sharingRoutes,
  notificationRoutes,
  dashboardRoutes,
  appointmentRoutes,
  directoryRoutes,
  reviewRoutes,
  coverageRoutes,
  orderRoutes,
  intakeRoutes,
  invoiceRoutes,
  reimbursementRoutes,
  exportRoutes,
  accountRoutes,
  administrationRoutes,
  fhirRoutes,
];

/** JSON under both names that the application gives it. A request may announce a body and bring none. */
function readJson(app: FastifyInstance) {
  // Both settings refuse a body whose keys could reach an object's prototype, "__proto__" and
  // "constructor", instead of dropping them silently.
  const parse = app.getDefaultJsonParser("error", "error");
  app.removeContentTypeParser("application/json");
  app.addContentTypeParser(
    ["application/json", "application/fhir+json"],
    { parseAs: "string" },
    (request, body, done) => {
      // The default parser would refuse an empty body. Routes get undefined instead and have to
      // reckon with it.
      if (body === "") return done(null, undefined);
      parse(request, body as string, done);
    },
  );
}

/** Answers hold health data: no browser may keep them on its disk. */
function keepOffDisks(app: FastifyInstance) {
  // Set as the request comes in, so that refusals and errors have the header as well as proper
  // answers.
  app.addHook("onRequest", async ({ url }, reply) => {
    if (url.startsWith(`${API}/`)) reply.header("cache-control", "no-store");
  });
}

/** A reader who already has the same answer gets none: a lifetime's record takes megabytes. */
function sendOnlyNews(api: FastifyInstance) {
  api.addHook("onSend", async ({ method, headers }, reply, payload) => {
    // Only a whole text can be hashed here; streams, buffers, other methods and other statuses
    // pass unchanged.
    if (method !== "GET" || reply.statusCode !== 200 || typeof payload !== "string") return payload;
    const tag = `"${createHash("sha256").update(payload).digest("base64url")}"`;
    reply.header("etag", tag);
    // The tag has to match exactly; a list of tags or a weak one gets the full answer. The answer
    // is worked out either way, so this saves the transfer and not the work.
    if (headers["if-none-match"] !== tag) return payload;
    reply.code(304).removeHeader("content-length").removeHeader("content-type");
    return null;
  });
}

/** The application may run on another port of this machine, as with live reload. */
function allowLocalPages(app: FastifyInstance) {
  app.addHook("onRequest", async ({ headers: { origin }, method }, reply) => {
    // Other origins are served without these headers, and it is then the browser that keeps the
    // answer from the page.
    if (!origin || !LOOPBACK_ORIGIN.test(origin)) return;
    reply
      .header("access-control-allow-origin", origin)
      .header("access-control-expose-headers", "date, etag")
      .header("vary", "origin");
    // A browser asks ahead with OPTIONS and sends no token with it, so the answer has to be given
    // here, before the session check would refuse it.
    if (method !== "OPTIONS") return;
    return reply
      .code(204)
      .header("access-control-allow-methods", "GET, POST, PUT, DELETE")
      .header(
        "access-control-allow-headers",
        "authorization, content-type, accept, x-timezone-offset, cache-control, pragma, if-none-match",
      )
      .header("access-control-max-age", "600")
      .send();
  });
}

/** Some screens read the one text, some the other. */
const refusal = (text: string, code = text) => ({ error: text, message: text, code });

/** Refusals keep their text; what went wrong inside stays inside. */
function answerErrors(app: FastifyInstance) {
  app.setNotFoundHandler((_request, reply) => reply.code(404).send(refusal("not_found")));
  app.setErrorHandler((error: Error & { statusCode?: number }, _request, reply) => {
    if (error instanceof HttpError) return reply.code(error.status).send(refusal(error.message, error.code));
    // Fastify's own errors bring a status, such as 413 for a body that is too large, and keep
    // their text. An error without one counts as 500: it is logged, and the caller learns only
    // "internal_error".
    const status = error.statusCode ?? 500;
    if (status < 500) return reply.code(status).send(refusal(error.message, "bad_request"));
    console.error(error);
    return reply.code(500).send(refusal("internal_error"));
  });
}

function requireSession(api: FastifyInstance, { sessions, accounts }: Backend) {
  const identify = async (request: FastifyRequest) => {
    // Unknown addresses pass, so that they end in a 404 and not a 401.
    if (request.routeOptions.config.open || request.is404) return;
    const token = tokenOf(request);
    // No token, an ended session and a deleted account all come to the same: no account, hence
    // 401.
    const account = token && accounts.get(sessions.accountId(token) ?? "");
    if (!account) throw new HttpError(401, "unauthorized");
    request.caller = account;
  };
  // The first check comes before the body is read, so that a stranger's upload is refused without
  // taking it in.
  api.addHook("onRequest", identify);
  // Once more when the body is in: another request may have changed the account meanwhile.
  api.addHook("preHandler", identify);
}

export async function createServer(options: ServerOptions): Promise<RunningServer> {
  mkdirSync(options.dataDirectory, { recursive: true });
  // Milliseconds by which tests have moved the clock. The services get now rather than Date.now,
  // so sessions, codes and notifications all move together.
  let skipped = 0;
  const now = () => Date.now() + skipped;

  const storage = new Storage(path.join(options.dataDirectory, "backend.sqlite"));
  const accounts = new Accounts(storage);
  const backend: Backend = {
    storage,
    accounts,
    sessions: new Sessions(storage, now),
    codes: new Codes(storage, { now, deliver: options.deliverCode, answerCodes: options.answerCodes }),
    notifications: new Notifications(storage, accounts, now),
    sharing: new Sharing(storage),
    now,
  };
  fillCatalogues();
  seedStorage(storage, accounts, now());

  const app = Fastify({ bodyLimit: BODY_LIMIT, forceCloseConnections: true });
  readJson(app);
  answerErrors(app);
  keepOffDisks(app);
  allowLocalPages(app);
  if (options.testControl)
    addTestControl(app, backend.notifications, (ms) => {
      // The steps add up: two skips of an hour put the clock two hours ahead. Reminders that fall
      // due go out at once, as no timer runs here.
      skipped += ms;
      sendReminders(backend);
    });
  // A test says itself when time passes.
  else {
    const reminders = setInterval(() => sendReminders(backend), REMINDER_INTERVAL);
    // A timer left running would keep the process alive and reach for the storage after it has
    // closed.
    app.addHook("onClose", async () => clearInterval(reminders));
  }

  app.register(
    async (api) => {
      // Added within the prefixed part, these hooks hold for the API alone; the web application's
      // files need no session.
      requireSession(api, backend);
      sendOnlyNews(api);
      compressAnswers(api);
      await api.register(transcription);
      for (const area of AREAS) area(api, backend);
    },
    { prefix: API },
  );
  if (options.appDirectory) serveWebApp(app, options.appDirectory);
  const socket = openSocket(app.server, backend);
  // Open sockets would hold up the closing of the server, so they are cut first, connection and
  // all.
  app.addHook("preClose", async () => socket.disconnectSockets(true));

  return {
    async listen(address) {
      // A host in the address replaces localhost, since it is spread last.
      await app.listen({ host: "localhost", ...address });
      // With port 0 the system picks a free one, so the port is read back from the server.
      return (app.server.address() as AddressInfo).port;
    },
    async close() {
      // The storage closes last, because requests and hooks may still use it until the app is
      // down.
      await app.close();
      storage.close();
    },
  };
}
