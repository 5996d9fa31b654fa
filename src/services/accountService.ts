import type { FhirClient } from "#/core/FhirClient";
import { enqueue } from "#/core/offlineQueue";
import { signedInUser } from "#/core/stores";
import type { UserProfile } from "#/fhir/userProfile";
import { patientEndpoints } from "./patientEndpoints";
import type { CanMutate } from "./requestContext";

type DirectClient = Pick<FhirClient, "buildUrl" | "authorization" | "fetch">;

export interface ExportChoice {
  format: "json" | "pdf";
  /** Of the headings in a PDF. */
  language: string;
  /** Ids of the records; without any the export holds all that the user may open. */
  patientIds?: readonly string[];
}

const { account } = patientEndpoints;

/** The user's own account. Profile changes go through `updateProfile` of the client context. */
export const accountService = {
  /** Needs a connection. */
  setPin: (context: CanMutate) => (pin: string) => context.mutate<UserProfile>(account.pin, "PUT", { pin }),

  /** Needs a connection. */
  removePin: (context: CanMutate) => () => context.mutate<UserProfile>(account.pin, "DELETE"),

  /**
   * Readies the removal of a forgotten PIN, to be sent once this device has let go of the session: a restart before
   * the answer would otherwise find the application open. What fails is sent with the next sign-in, which would
   * otherwise end at the same PIN.
   */
  forgetPin(client: DirectClient): () => Promise<unknown> {
    const method = "DELETE";
    const owner = signedInUser();
    const address = client.buildUrl(account.pin);
    const headers = client.authorization(address);
    return async () => {
      const answer = await client.fetch(address, { method, headers }).catch(() => undefined);
      if (!answer?.ok) await enqueue({ method, url: account.pin }, owner);
    };
  },

  checkPin: (context: CanMutate) => (pin: string) =>
    context.mutate<{ valid?: boolean }>(account.pinCheck, "POST", { pin }),

  /** Where the file of the user's records is to be downloaded from, and with what headers. */
  exportRequest:
    (client: DirectClient) =>
    ({ format, language, patientIds = [] }: ExportChoice) => {
      const patients = patientIds.join(",");
      const query = new URLSearchParams({ format, language, ...(patients && { patients }) });
      const address = client.buildUrl(`${account.export}?${query}`);
      return { address, headers: client.authorization(address) };
    },

  requestDeletionCode: (context: CanMutate) => () =>
    context.mutate<{ devCode?: string } | undefined>(account.deletionCode, "POST"),

  deleteAccount: (context: CanMutate) => (code: string, reason?: string) =>
    context.mutate<unknown>(account.base, "DELETE", { code, reason }),
};
