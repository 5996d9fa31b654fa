import type { QueuedMutation } from "./storedWrites";

/** Addresses that stand for one whole resource, whatever is sent there. */
const WHOLE = /^([A-Z]\w*\/[^/?]+|me\/\w+)$/;

const pathOf = ({ url }: Pick<QueuedMutation, "url">) => url.replace(/^\//, "");

/**
 * What a write is about. Of two writes about the same, the newer stands for both; a write without a subject
 * adds something and is never replaced. Many addresses serve several records, each in its own body, and some
 * take a few fields alone.
 */
export function subjectOf({ method, url, body }: QueuedMutation): string | undefined {
  const path = pathOf({ url });
  if (method === "POST") return undefined;
  if (method === "DELETE" || WHOLE.test(path) || typeof body !== "object" || !body) return path;
  const { id, patientId = "", ...fields } = body as { id?: unknown; patientId?: unknown };
  return id ? `${path}/${id}` : `${path} ${patientId} ${Object.keys(fields).sort()}`;
}

/** A kind of resource, or an area of the API. */
const MATTER = /^([A-Z]\w*|[^/?]+(\/[^/?]+)?)/;

/**
 * Writes of one matter reach the server in the order in which they were made: a booking can take the time of an
 * appointment that was cancelled before. Those of different matters don't wait for each other.
 */
export const matterOf = (write: Pick<QueuedMutation, "url">): string => MATTER.exec(pathOf(write))?.[0] ?? "";
