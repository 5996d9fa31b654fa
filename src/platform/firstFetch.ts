/** Here nothing has been asked for before the application runs. */
export const firstFetch: typeof fetch = (address, request) => globalThis.fetch(address, request);
