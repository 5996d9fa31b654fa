declare global {
  /** What the page has asked for while the scripts were on their way, by address. */
  var firstAnswers: Record<string, Promise<Response>> | undefined;
}

/** Takes each answer that is on its way already, once, and asks for all others. */
export const firstFetch: typeof fetch = (address, request) => {
  const ask = () => globalThis.fetch(address, request);
  const first = globalThis.firstAnswers?.[String(address)];
  if (!first) return ask();
  delete globalThis.firstAnswers?.[String(address)];
  return first.catch(ask);
};
