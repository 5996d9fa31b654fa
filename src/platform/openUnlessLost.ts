interface Cipher {
  seal: (text: string) => Promise<string>;
  /** Rejects when it can't. */
  open: (sealed: string) => Promise<string>;
}

/**
 * The sealed text; nothing when it was damaged or its key is gone. A device that is short of memory fails in the
 * same way, so a text counts as lost only where another one of its size can be opened; else this rejects.
 */
export async function openUnlessLost(sealed: string, { seal, open }: Cipher): Promise<string | undefined> {
  try {
    return await open(sealed);
  } catch {
    await open(await seal(" ".repeat(sealed.length)));
    return open(sealed).catch(() => undefined);
  }
}
