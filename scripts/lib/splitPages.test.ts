/**
 * Hands splitPages a bundler step whose result is one script without a name, and expects that very
 * object back, along with a warning on the console.
 */
const { splitPages } = jest.requireActual("./splitPages");

test("the bundler's own files stay, with a warning, when they aren't what is expected", async () => {
  const built = { artifacts: [{ type: "js", source: "" }], assets: [] };
  const graph = {
    transformOptions: { platform: "web" },
    dependencies: new Map([["/app/src/routes/_layout.tsx", {}]]),
  };
  const warn = jest.spyOn(console, "warn").mockImplementation();
  expect(await splitPages(async () => built)("/app/entry.js", [], graph, {})).toBe(built);
  expect(warn).toHaveBeenCalled();
  warn.mockRestore();
});
