/**
 * Here nothing has been asked for before the application runs. The device's client heeds no `cache`, only the header:
 * without it, answers would lie in its own cache.
 */
export const firstFetch: typeof fetch = (address, request) => {
  const headers = { "Cache-Control": "no-store", ...(request?.headers as Record<string, string>) };
  return globalThis.fetch(address, { ...request, headers });
};
