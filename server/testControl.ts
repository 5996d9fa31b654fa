import type { FastifyInstance } from "fastify";
import { OPEN } from "./backend";
import type { Notifications } from "./clinic/notifications";
import { badRequest } from "./httpError";

/** What happens to the requests that match; without `times` to all of them. */
interface Fault {
  /** Regular expression over the path with its query. */
  pathPattern?: string;
  method?: string;
  times?: number;
  /** Share of the matching requests that are hit, from 0 to 1. */
  probability?: number;
  delayMs?: number;
  failStatus?: number;
  /** Sent as it is, in place of the answer. */
  body?: string;
  contentType?: string;
  /** Cut before the request is worked on, or after, so that only its answer is lost. */
  dropConnection?: "before" | "after";
}

interface LoggedRequest {
  method: string;
  url: string;
  status: number;
}

const CONTROL = "/__test/";
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Lets tests make the backend slow, failing, unreachable or senseless, and see what it was asked. */
export function addTestControl(
  app: FastifyInstance,
  notifications: Notifications,
  skipTime: (ms: number) => void,
) {
  let faults: Fault[] = [];
  let log: LoggedRequest[] = [];
  const routes: { method: string; url: string }[] = [];
  app.addHook("onRoute", ({ method, url }) => {
    for (const one of [method].flat()) if (one !== "HEAD") routes.push({ method: one, url });
  });

  const isHit = ({ pathPattern = "", method, times, probability = 1 }: Fault, url: string, used: string) =>
    times !== 0 &&
    (!method || method === used) &&
    new RegExp(pathPattern).test(url) &&
    Math.random() < probability;

  app.addHook("onRequest", async ({ url, method, raw }, reply) => {
    if (url.startsWith(CONTROL) || method === "OPTIONS") return;
    const fault = faults.find((candidate) => isHit(candidate, url, method));
    if (!fault) return;
    if (fault.times !== undefined) fault.times -= 1;
    if (fault.delayMs) await pause(fault.delayMs);
    const isStopped = !app.server.listening;
    if (isStopped || fault.dropConnection === "before") {
      reply.hijack();
      raw.socket.destroy();
      return;
    }
    if (fault.dropConnection === "after") {
      reply.raw.writeHead = () => {
        raw.socket.destroy();
        return reply.raw;
      };
      return;
    }
    if (fault.failStatus === undefined && fault.body === undefined) return;
    return reply
      .code(fault.failStatus ?? 200)
      .type(fault.contentType ?? "application/json")
      .send(fault.body ?? JSON.stringify({ error: "fault" }));
  });

  // Not "onResponse": what was done for a page that had gone by then counts too, though it gets no response.
  app.addHook("onSend", async ({ method, url }, reply) => {
    if (url.startsWith(CONTROL)) return;
    const note = () => log.push({ method, url, status: reply.statusCode });
    if (reply.raw.destroyed) note();
    else reply.raw.once("close", note);
  });

  app.post<{ Body: Fault }>(`${CONTROL}faults`, OPEN, ({ body }) => {
    if (typeof body !== "object" || !body) throw badRequest("fault expected");
    faults.push(body);
    return { faults };
  });
  app.delete(`${CONTROL}faults`, OPEN, () => {
    faults = [];
    return { faults };
  });

  app.get(`${CONTROL}routes`, OPEN, () => routes.filter(({ url }) => !url.startsWith(CONTROL)));

  app.get(`${CONTROL}requests`, OPEN, () => log);
  app.delete(`${CONTROL}requests`, OPEN, () => {
    log = [];
    return log;
  });

  app.post<{ Body: { ms: number } }>(`${CONTROL}clock`, OPEN, ({ body }) => {
    skipTime(body.ms);
    return body;
  });

  app.post<{ Body: { patientId: string; text: string; about: string } }>(
    `${CONTROL}notifications`,
    OPEN,
    ({ body }) => {
      notifications.send(body.patientId, body.text, body.about);
      return body;
    },
  );
}
