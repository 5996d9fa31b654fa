import { useClient } from "#/core/ClientProvider";
import { accountService } from "#/services/accountService";

/** The two requests of a deletion; both need a connection, and a refusal doesn't end the session. */
export function useDeletionApi() {
  const { client } = useClient();
  const connected = () => {
    if (!client) throw new Error("No client provided");
    return client;
  };
  return {
    requestCode: async () => accountService.requestDeletionCode(connected())(),
    deleteAccount: async (code: string, reason?: string) =>
      accountService.deleteAccount(connected())(code, reason),
  };
}
