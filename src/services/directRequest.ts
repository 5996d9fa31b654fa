import type { FhirClient } from "#/core/FhirClient";

export type DirectClient = Pick<FhirClient, "buildUrl" | "authorization" | "fetch">;

/**
 * A JSON request past the data sync: never kept for later, and a refusal doesn't end the session. An
 * unreadable answer to an accepted request counts as an empty one.
 */
export const directRequest =
  (client: DirectClient) =>
  async <T>(path: string, method: "POST" | "PUT" | "DELETE", body?: object): Promise<T | undefined> => {
    const address = client.buildUrl(path);
    const response = await client.fetch(address, {
      method,
      headers: { "Content-Type": "application/json", ...client.authorization(address) },
      ...(body && { body: JSON.stringify(body) }),
    });
    const answer = await response.json().catch(() => undefined);
    if (!response.ok) {
      const error = new Error(answer?.message || response.statusText);
      throw Object.assign(error, { status: response.status });
    }
    return answer ?? undefined;
  };
