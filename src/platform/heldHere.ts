const names = new Set<string>();

/** Takes a name until the given function is called. */
export async function hold(name: string): Promise<() => void> {
  names.add(name);
  return () => void names.delete(name);
}

export const heldNames = async (): Promise<ReadonlySet<string>> => new Set(names);
