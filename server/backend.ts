import type { FastifyInstance } from "fastify";
import type { Codes } from "./auth/codes";
import type { Sessions } from "./auth/sessions";
import type { Account, Accounts } from "./clinic/accounts";
import type { Notifications } from "./clinic/notifications";
import type { Sharing } from "./clinic/sharing";
import type { Storage } from "./storage";

/** What the routes work with. */
export interface Backend {
  storage: Storage;
  accounts: Accounts;
  sessions: Sessions;
  codes: Codes;
  notifications: Notifications;
  sharing: Sharing;
  now: () => number;
}

/** One area of the API; paths are relative to its base address. */
export type Routes = (api: FastifyInstance, backend: Backend) => void;

declare module "fastify" {
  interface FastifyContextConfig {
    /** Answers without a session. Every other route refuses callers that have none. */
    open?: boolean;
  }
  interface FastifyRequest {
    /** The signed-in user; only absent on open routes. */
    caller: Account;
  }
}

export const OPEN = { config: { open: true } };
