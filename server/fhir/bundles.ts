import { randomUUID } from "node:crypto";
import type { Bundle, BundleEntry } from "fhir/r4";
import { badRequest, HttpError } from "../httpError";
import type { Storage } from "../storage";
import { type Resources, resourceType } from "./resources";

const METHODS = ["DELETE", "POST", "PUT", "GET"] as const;
type Method = (typeof METHODS)[number];

interface Step {
  method: Method;
  type: ReturnType<typeof resourceType>;
  id: string;
  query: URLSearchParams;
  fullUrl?: string;
  body: unknown;
}

function readStep(entry: BundleEntry | null): Step {
  const { request, resource, fullUrl } = entry ?? {};
  const method = METHODS.find((known) => known === request?.method);
  if (!method || typeof request?.url !== "string") throw badRequest("each entry needs a request");
  const [path, query] = request.url.replace(/^\//, "").split("?");
  const [type, given = ""] = path.split("/");
  if (method === "POST" && given) throw badRequest("POST takes no id");
  if (!given && (method === "PUT" || method === "DELETE")) throw badRequest(`${method} needs an id`);
  const id = method === "POST" ? randomUUID() : given;
  return { method, type: resourceType(type), id, query: new URLSearchParams(query), fullUrl, body: resource };
}

/** Entries name each other by `fullUrl` before they have an id. */
function withFinalReferences(steps: Step[]): Step[] {
  const addresses = new Map(
    steps.flatMap(({ fullUrl, type, id }) => (fullUrl && id ? [[fullUrl, `${type}/${id}`]] : [])),
  );
  const replace = (key: string, value: unknown) =>
    key === "reference" ? (addresses.get(value as string) ?? value) : value;
  return steps.map((step) => ({
    ...step,
    body: step.body && JSON.parse(JSON.stringify(step.body), replace),
  }));
}

function run(resources: Resources, { method, type, id, query, body }: Step): BundleEntry {
  if (method === "GET") {
    const resource = id ? resources.read(type, id) : resources.search(type, Object.fromEntries(query));
    return { resource, response: { status: "200" } };
  }
  if (method === "DELETE") {
    resources.delete(type, id);
    return { response: { status: "204" } };
  }
  if (method === "POST") {
    const resource = resources.create(type, body, id);
    return { resource, response: { status: "201", location: `${type}/${id}` } };
  }
  const { resource, isNew } = resources.update(type, id, body);
  return { resource, response: { status: isNew ? "201" : "200" } };
}

const failure = (error: unknown): BundleEntry => {
  if (!(error instanceof HttpError)) throw error;
  const issue = [{ severity: "error" as const, code: "processing" as const, diagnostics: error.message }];
  return {
    response: { status: String(error.status), outcome: { resourceType: "OperationOutcome", issue } },
  };
};

/** A transaction is stored whole or not at all; the entries of a batch succeed or fail one by one. */
export function executeBundle(storage: Storage, resources: Resources, body: unknown): Bundle {
  const { resourceType: type, type: kind, entry = [] } = (body ?? {}) as Bundle;
  if (type !== "Bundle" || !Array.isArray(entry)) throw badRequest("Bundle expected");

  if (kind === "batch") {
    const runAlone = (item: BundleEntry) => {
      try {
        return storage.transaction(() => run(resources, readStep(item)));
      } catch (error) {
        return failure(error);
      }
    };
    return { resourceType: "Bundle", type: "batch-response", entry: entry.map(runAlone) };
  }

  if (kind !== "transaction") throw badRequest("a transaction or batch Bundle expected");
  const steps = withFinalReferences(entry.map(readStep));
  const answers = new Map<Step, BundleEntry>();
  storage.transaction(() => {
    for (const method of METHODS)
      for (const step of steps) if (step.method === method) answers.set(step, run(resources, step));
  });
  return {
    resourceType: "Bundle",
    type: "transaction-response",
    entry: steps.map((step) => answers.get(step) as BundleEntry),
  };
}
