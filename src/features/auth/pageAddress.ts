interface Screen {
  name?: string;
  state?: { index?: number; routes: readonly Screen[] };
  params?: object;
}

/** What a navigator that isn't drawn yet keeps in place of its state. */
interface Waiting {
  screen?: string;
  params?: object;
}

/**
 * The address of the page on show, with its own parameters. The router's own adds those that the layouts around
 * it were first opened with.
 */
export function pageAddress(pathname: string, root: Screen["state"]): string {
  const { name = "", params = {} } = innermost({ state: root });
  const query = Object.entries(params).flatMap(([key, value]) =>
    name.includes(`[${key}]`) || value === undefined
      ? []
      : [value].flat().map((part) => `${encodeURIComponent(key)}=${encodeURIComponent(String(part))}`),
  );
  return query.length > 0 ? `${pathname}?${query.join("&")}` : pathname;
}

function innermost({ name, state, params }: Screen): Screen {
  if (state) return innermost(state.routes[state.index ?? 0]);
  const { screen, params: next } = (params ?? {}) as Waiting;
  return screen === undefined ? { name, params } : innermost({ name: screen, params: next });
}
