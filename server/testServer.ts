/*
 * Starts the backend for tests and gives them clients that speak to it over HTTP. Anonymous calls,
 * calls with a token and calls to the test controls go through one function, which writes JSON and
 * resolves with status, headers and body even when the status is an error. Codes that the server
 * delivers are collected in a shared list, from which the patient sign-in takes its PIN. Whoever
 * starts a server has to stop it, which also removes its folder.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { type IncomingHttpHeaders, request } from "node:http";
import { tmpdir } from "node:os";
import path from "node:path";
import { text } from "node:stream/consumers";
import { createServer, type ServerOptions } from "./app";
import { DEMO_PASSWORD } from "./demo/people";

type Json = Record<string, unknown>;

interface Answer {
  status: number;
  headers: IncomingHttpHeaders;
  // biome-ignore lint/suspicious/noExplicitAny: each test knows the shape of the answer it looks into
  body: any;
}

const parsed = (content: string) => {
  try {
    return JSON.parse(content);
  } catch {
    return content;
  }
};

/** A backend of its own for one test file, on a free port and with an empty folder. */
export async function startTestServer(options: Partial<ServerOptions> = {}) {
  const dataDirectory = mkdtempSync(path.join(tmpdir(), "backend-"));
  const sentCodes: string[] = [];
  // The caller's options are spread last and so win over these defaults; with a `deliverCode` of
  // their own, `sentCodes` stays empty and `signIn` finds no PIN there.
  const server = await createServer({
    dataDirectory,
    deliverCode: (_phone, code) => sentCodes.push(code),
    answerCodes: true,
    testControl: true,
    ...options,
  });
  const port = await server.listen({ port: 0 });
  const origin = `http://localhost:${port}`;

  // Not `fetch`: the test environment puts the device's in its place.
  const send = (method: string, address: string, body?: Json, token?: string) =>
    new Promise<Answer>((resolve, reject) => {
      const content = body ? JSON.stringify(body) : "";
      // The length is in bytes, not characters: "é" counts as two. An empty token adds no
      // authorization header.
      const headers = {
        "content-length": Buffer.byteLength(content),
        "content-type": "application/fhir+json",
        ...(token && { authorization: `Bearer ${token}` }),
      };
      const sent = request(`${origin}${address}`, { method, headers }, async (response) => {
        // A body that breaks off rejects the promise; the `resolve` that still follows then has no
        // effect.
        const received = await text(response).catch(reject);
        resolve({
          status: response.statusCode ?? 0,
          headers: response.headers,
          body: received && parsed(received),
        });
      });
      sent.on("error", reject).end(content);
    });

  const api = (token?: string) => ({
    get: (address: string) => send("GET", `/api/${address}`, undefined, token),
    post: (address: string, body?: Json) => send("POST", `/api/${address}`, body, token),
    put: (address: string, body?: Json) => send("PUT", `/api/${address}`, body, token),
    delete: (address: string, body?: Json) => send("DELETE", `/api/${address}`, body, token),
  });

  return {
    origin,
    sentCodes,
    send,
    anonymous: api(),
    withToken: api,

    async signIn(phoneNumber: string, birthDate: string) {
      const login = await api().post("patient/login", { phoneNumber, birthDate });
      // The newest code is taken to be this login's, so sign-ins on one server must not overlap.
      const pin = sentCodes.at(-1);
      const { body } = await api().post("patient/otp", { user: phoneNumber, pin });
      if (!login.body.success || !body.success) throw new Error("sign-in failed");
      return { ...api(body.accessToken), token: body.accessToken as string, user: body.user };
    },

    async signInStaff(login: string) {
      // Staff sign in with two calls: the password yields a code, and the code yields the token.
      const { body } = await api().post("auth/login", { login, password: DEMO_PASSWORD });
      return api((await api().post(`auth/login/${body.code}`)).body.access_token);
    },

    control: (method: string, name: string, body?: Json) => send(method, `/__test/${name}`, body),

    async stop() {
      await server.close();
      rmSync(dataDirectory, { recursive: true });
    },
  };
}

export type TestServer = Awaited<ReturnType<typeof startTestServer>>;

/**
 * Phone number and birth date, in the order `signIn` takes them; `as const` keeps each a pair that
 * can be spread into it.
 */
export const CLARISSE = ["237 612345678", "1988-12-12"] as const;
export const CONSENT_DUE = ["237 612345601", "1990-01-01"] as const;
export const WITH_PIN = ["237 612345602", "1990-02-02"] as const;
export const WITH_CLOSED_DEPENDENT = ["237 612345603", "1990-03-03"] as const;
export const WITH_NEWS = ["237 612345604", "1990-04-04"] as const;
