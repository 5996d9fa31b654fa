/*
 * Times four pieces of the application's work without a browser: a search in a picker, a search in
 * a long list, and a read and a write in the store. The data is built once beforehand, so that
 * only the work itself is timed. Each run gets its number, from which it takes its search text or
 * the value it writes.
 */
import { filterList } from "../../src/components/lists/filterList";
import { observable, type Table } from "../../src/core/observable";
import { pickerSearchMatches } from "../../src/fhir/catalogueLookup";
import { getFhirData } from "../../src/seed";
import { printFigures } from "./table";

const RUNS = 200;

/** The median of many runs: a single slow one says more about the machine than about the code. */
function time(work: (run: number) => unknown): number {
  const times = Array.from({ length: RUNS }, (_, run) => {
    const start = performance.now();
    work(run);
    return performance.now() - start;
  });
  // The 101st of 200 sorted times, the upper of the two in the middle.
  return times.sort((a, b) => a - b)[RUNS / 2];
}

const words = ["Paludisme", "Hypertension artérielle", "Diabète de type 2", "Anémie", "Fièvre typhoïde"];
/**
 * The index makes each label unique: 7 gives "Diabète de type 2 7".
 */
const label = (index: number) => `${words[index % words.length]} ${index}`;
const typed = ["p", "pa", "pal", "palu", "palud"];

const options = Array.from({ length: 1000 }, (_, index) => [String(index), label(index)] as const);
const rows = Array.from({ length: 5000 }, (_, index) => ({ id: String(index), name: label(index) }));

const seed = getFhirData();
/**
 * Holds the demo data twice, as single resources under type and id and as one whole answer.
 */
const store = observable<{ resource: Table<object>; answers: Table<{ at: string; data: unknown }> }>({
  resource: Object.fromEntries(seed.map((resource) => [`${resource.resourceType}/${resource.id}`, resource])),
  answers: { "patient/records/me": { at: "", data: seed } },
});

/**
 * Goes round the typed texts, so that no run repeats the search just before it: run 5 is "p"
 * again, run 6 "pa".
 */
const typeInPicker = (run: number) =>
  options.filter(([code, text]) => pickerSearchMatches(typed[run % typed.length], code, text));
const rowTexts = ({ name }: { name: string }) => [name];
const typeInList = (run: number) =>
  filterList(rows, { search: typed[run % typed.length], searchable: true, searchedTexts: rowTexts });

printFigures("Work on the calling thread (median)", "ms", 3, [
  { name: "a key typed in a picker of 1,000 options", value: time(typeInPicker), aim: 16 },
  { name: "a key typed in a list of 5,000 rows", value: time(typeInList), aim: 16 },
  { name: "reading a stored answer", value: time(() => store.answers["patient/records/me"].get()), aim: 1 },
  {
    name: "writing one store field with the demo data loaded",
    value: time((run) => store.resource["Patient/patient-001"].set({ id: String(run) })),
    aim: 1,
  },
]);
