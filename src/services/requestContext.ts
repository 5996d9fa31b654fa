import type { FhirResource } from "fhir/r4";
import type { WriteOptions } from "#/core/ServerWrites";

/** What a service needs to reach the server; the client context and the data-sync service both offer it. */
interface RequestContext {
  get: <T>(path: string) => Promise<T>;
  /** Without a connection the write is queued and the body itself is the reply. */
  mutate: <T>(
    path: string,
    method: "POST" | "PUT" | "DELETE",
    body?: unknown,
    options?: WriteOptions,
  ) => Promise<T>;
  readResource: <T extends FhirResource>(type: T["resourceType"], id: string) => Promise<T>;
  searchResources: <T extends FhirResource>(
    type: T["resourceType"],
    params: Record<string, string | number | undefined>,
  ) => Promise<T[]>;
}

export type CanGet = Pick<RequestContext, "get">;
export type CanMutate = Pick<RequestContext, "mutate">;
export type CanRead = Pick<RequestContext, "readResource">;
export type CanSearch = Pick<RequestContext, "searchResources">;
