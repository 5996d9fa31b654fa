/**
 * Without a connection a record opens that was seen in its list alone: each comes whole with it. What the server
 * refuses isn't in the list either.
 */
export async function readOrListed<Item extends { id?: string }>(
  id: string,
  read: () => Promise<Item>,
  list: () => Promise<readonly Item[]>,
): Promise<Item> {
  try {
    return await read();
  } catch (failure) {
    const listed = (await list().catch(() => [])).find((item) => item.id === id);
    if (listed) return listed;
    throw failure;
  }
}
