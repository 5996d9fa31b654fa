/** Stands in where the browser keeps nothing for a tab, or has no room left. */
const texts = new Map<string, string>();

function inStorage<Result>(use: (storage: Storage) => Result): Result | undefined {
  try {
    return use(sessionStorage);
  } catch {
    return undefined;
  }
}

/** Keeps a text for this tab alone, and says whether it outlives a reload. */
export function rememberInTab(key: string, text: string): boolean {
  forgetInTab(key);
  const isKept = inStorage((storage) => {
    storage.setItem(key, text);
    return true;
  });
  if (!isKept) texts.set(key, text);
  return Boolean(isKept);
}

export const recallInTab = (key: string): string | undefined =>
  texts.get(key) ?? inStorage((storage) => storage.getItem(key)) ?? undefined;

export function forgetInTab(key: string): void {
  texts.delete(key);
  inStorage((storage) => storage.removeItem(key));
}

export function forgetAllInTab(): void {
  texts.clear();
  inStorage((storage) => storage.clear());
}
