/*
 * Exercises the store of a facility's own terms, whose lists, source and record of asked lists are
 * module state that these tests share. The first test runs while no source is set and leaves its
 * terms behind; the next two each set a source, which empties the store before they start. Order
 * therefore matters: the first one would behave differently after the others.
 */
import {
  addLocalTerm,
  type LocalTermSource,
  loadLocalTerms,
  localTermCoding,
  localTermListFor,
  localTerms,
  setLocalTermsSource,
  subscribeLocalTerms,
} from "./localTerms";

/**
 * Loading returns no promise to wait for. Pending promise callbacks run before a setImmediate
 * callback, so a load from these mock sources has ended by then.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));
const codes = (list: string) => localTerms(list).map((term) => term.code);

test("keeps a term once, whatever its spacing and capitals", async () => {
  const changed = jest.fn();
  const unsubscribe = subscribeLocalTerms(changed);
  const empty = localTerms("body-site");
  await addLocalTerm("body-site", "  Petit \t orteil ");
  const stored = localTerms("body-site");
  expect(await addLocalTerm("body-site", "PETIT ORTEIL")).toEqual(localTermCoding("PETIT ORTEIL"));
  // The same array, not merely an equal one: adding a known term must not replace the list.
  expect(localTerms("body-site")).toBe(stored);
  expect(codes("body-site")).toEqual(["Petit orteil"]);
  expect(localTerms("condition")).toBe(empty);
  unsubscribe();
  await addLocalTerm("body-site", "Talon");
  // Only the first term counts: the second was already known, and "Talon" came after
  // unsubscribing.
  expect(changed).toHaveBeenCalledTimes(1);
});

test("asks the source once, again after a failure, and keeps terms that it cannot take", async () => {
  const source = {
    add: jest.fn().mockRejectedValue(new Error("offline")),
    list: jest
      .fn()
      .mockRejectedValueOnce(new Error("offline"))
      .mockResolvedValue([{ code: "Nuque" }]),
  };
  setLocalTermsSource(source);
  expect(codes("body-site")).toEqual([]);
  loadLocalTerms("body-site");
  await settled();
  loadLocalTerms("body-site");
  loadLocalTerms("body-site");
  await settled();
  // Three loads make two requests: the failed one frees the list to be asked for again, and the
  // third finds it already asked for.
  expect(source.list).toHaveBeenCalledTimes(2);
  await addLocalTerm("body-site", "Talon");
  expect(codes("body-site")).toEqual(["Nuque", "Talon"]);
});

test("drops the answer of a source that was replaced meanwhile", async () => {
  const slow: LocalTermSource = {
    add: async () => ({}),
    list: async () => [{ code: "of the former facility" }],
  };
  setLocalTermsSource(slow);
  loadLocalTerms("condition");
  // A copy with the same functions still counts as another source, because sources are compared by
  // identity.
  setLocalTermsSource({ ...slow });
  await settled();
  expect(codes("condition")).toEqual([]);
});

test.each([
  ["body-site", undefined, "body-site"],
  ["condition-code", undefined, "condition"],
  ["procedure-code", "lab", "lab-exam"],
  ["procedure-code", "imaging", "imaging-exam"],
  ["procedure-code", "procedure", undefined],
  ["procedure-code", undefined, undefined],
  ["clinical-findings", undefined, undefined],
])("terms for %s of kind %s go to %s", (valueSetId, kind, list) => {
  expect(localTermListFor(valueSetId, kind)).toBe(list);
});
