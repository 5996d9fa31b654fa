/*
 * Loads the tables through two calls at once and checks that look-ups, the loaded flag and the
 * subscriber change together. The look-up before loading needs tables that nothing has filled yet,
 * so it comes first.
 */
import { catalogueEntryFor } from "#/fhir/catalogueLookup";
import { areCataloguesLoaded, FR_CM_CATALOGUES, loadCatalogues, subscribeCatalogues } from "./registry";

test("look-ups answer as if empty until the tables arrive, then subscribers are told once", async () => {
  const filled = jest.fn(() => catalogueEntryFor(undefined, "11466000")?.id);
  subscribeCatalogues(filled);
  expect(catalogueEntryFor(undefined, "11466000")).toBeUndefined();
  expect(areCataloguesLoaded()).toBe(false);

  await Promise.all([loadCatalogues(), loadCatalogues()]);

  expect(filled.mock.results).toEqual([{ type: "return", value: "proc-cesarienne" }]);
  expect(areCataloguesLoaded()).toBe(true);
  expect(Object.values(FR_CM_CATALOGUES).every((table) => table.length > 0)).toBe(true);
});
