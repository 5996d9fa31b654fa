/** @jest-environment node */
import { Storage } from "./storage";

test("others hear of a change once it is stored, and never of one that was refused", () => {
  const storage = new Storage(":memory:");
  const heard: string[] = [];
  const store = (id: string, refuse = false) =>
    storage.transaction(() => {
      // The read happens when the task runs, not when it is queued, so "true" shows that the
      // resource was there by then.
      storage.afterCommit(() => heard.push(`${id} ${Boolean(storage.read("Basic", id))}`));
      storage.write({ resourceType: "Basic", id, code: {} });
      if (refuse) throw new Error("refused");
    });

  expect(() => store("one", true)).toThrow("refused");
  store("two");
  // The refused "one" left no trace: its queued task was dropped.
  expect(heard).toEqual(["two true"]);
  storage.close();
});
