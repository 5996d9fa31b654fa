import { SNOOZE_MS } from "#/core/updateCheck";
import { storage } from "#/platform/storage";

const KEY = "talvo.appUpdate.snoozedUntil";

/** Until when the offered update was put off; a storage that can't be read counts as never. */
export async function readSnooze(): Promise<number | null> {
  try {
    const text = await storage.getItem(KEY);
    return text ? Number(text) : null;
  } catch {
    return null;
  }
}

export async function startSnooze(): Promise<void> {
  try {
    await storage.write([[KEY, String(Date.now() + SNOOZE_MS)]]);
  } catch {
    // The update is then offered again at the next start.
  }
}
