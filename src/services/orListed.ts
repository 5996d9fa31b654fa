import { isOutage } from "#/core/answers";

/** A record as the server has it; without a connection, as a list held it that the device has kept. */
export async function orListed<Item extends { id?: string }>(
  id: string,
  read: () => Promise<Item>,
  list: () => Promise<readonly Item[]>,
): Promise<Item> {
  try {
    return await read();
  } catch (error) {
    if (!isOutage(error)) throw error;
    const kept = await list().catch(() => []);
    const listed = kept?.find((item) => item.id === id);
    if (!listed) throw error;
    return listed;
  }
}
