/*
 * Holds the storage to two promises: writes started together all land, and a batch that fails
 * leaves nothing behind. Each test keeps to its own key prefix, so neither sees the other's
 * entries.
 */
import { storage } from "./storage";

it("takes writes that are made at the same time", async () => {
  // Padded to two digits because entries come back in the order of their text: without it many/10
  // would come before many/2 and the comparison below would fail.
  const keys = Array.from({ length: 20 }, (_, index) => `many/${String(index).padStart(2, "0")}`);
  const written = keys.map((key) => storage.write([[key, key]]));
  // The read is started while the writes are still pending, so it must cope with an open
  // transaction; what it returns at that moment is left open.
  await Promise.all([...written, storage.entries("many/")]);
  expect(await storage.entries("many/")).toEqual(keys.map((key) => [key, key]));
});

it("makes all of the changes or none", async () => {
  await storage.write([["one/a", "1"]]);
  // Only undefined means removal, so null goes to the insert, where the NOT NULL column refuses
  // it. By then one/a has been deleted in the same transaction, which has to bring it back.
  const unstorable = null as unknown as string;
  await expect(
    storage.write([
      ["one/a", undefined],
      ["one/b", unstorable],
    ]),
  ).rejects.toThrow();
  expect(await storage.entries("one/")).toEqual([["one/a", "1"]]);
  expect(await storage.getItem("one/b")).toBeUndefined();
});
