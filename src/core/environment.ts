import type { Client, TenantEnvironment } from "./Client";
import { isOnline, isReachable, onNetworkChange } from "./network";
import { general$ } from "./stores";
import { builtInTenant } from "./tenant";

const PATIENCE = 5_000;
const RETRY_PAUSE = 15_000;

/**
 * Asks for the tenant's environment until the server gives it; the client announces it then. Whoever waits
 * for one gets the last known environment when that takes too long, so that start-up ends without a server.
 */
export function followEnvironment(client: Client, fallBack: (env: TenantEnvironment) => void): () => void {
  let isDone = false;
  let isAsking = false;
  let retry: ReturnType<typeof setTimeout> | undefined;

  const goOn = () => {
    clearTimeout(patience);
    if (isDone) return;
    fallBack({ tenant: general$.tenantSettings.get() ?? builtInTenant(client.type, client.tenantId) });
  };
  const patience = setTimeout(goOn, PATIENCE);

  const ask = async () => {
    if (isDone || isAsking) return;
    clearTimeout(retry);
    isAsking = true;
    try {
      await client.getEnv();
      stop();
    } catch (error) {
      if (isDone) return;
      console.warn("Tenant environment not available:", error);
      goOn();
      retry = setTimeout(ask, RETRY_PAUSE);
    } finally {
      isAsking = false;
    }
  };

  const unsubscribe = onNetworkChange((state) => {
    if (isReachable(state)) ask();
  });

  function stop() {
    isDone = true;
    clearTimeout(patience);
    clearTimeout(retry);
    unsubscribe();
  }

  if (!isOnline()) goOn();
  ask();
  return stop;
}
