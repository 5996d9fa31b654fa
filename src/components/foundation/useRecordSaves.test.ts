/*
 * Checks how saves of one record from separately opened pages follow one another: what each is
 * built on, and what a refusal or a throwing edit does to the rest. The simulated server records
 * each request and holds its answer until the test gives it.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { Patient } from "fhir/r4";
import { useRecordSaves } from "./useRecordSaves";

const RECORD: Patient = { resourceType: "Patient", id: "a" };

/** A server that answers when it is told to, and a page that is opened anew for every change. */
function host() {
  const answers: ((answer: unknown) => void)[] = [];
  const sent: Patient[] = [];
  const send = (record: Patient) => {
    sent.push(record);
    return new Promise((resolve) => answers.push(resolve));
  };
  // Every page starts from the same RECORD, so a later save can know of an earlier one only
  // through state shared outside the hook.
  const page = () => renderHook(() => useRecordSaves(RECORD, send)).result.current;
  async function answer(value?: unknown) {
    // Lets a waiting save reach `send` first; without a pending answer the next line would do
    // nothing.
    await act(async () => undefined);
    await act(async () => answers.shift()?.(value));
  }
  return { sent, page, answer };
}

const male = (patient: Patient): Patient => ({ ...patient, gender: "male" });
const born = (patient: Patient): Patient => ({ ...patient, birthDate: "2000-01-01" });
const closed = (patient: Patient): Patient => ({ ...patient, active: false });

test("a change asked for by another page is made to what the one before has left", async () => {
  const { sent, page, answer } = host();
  const saves = [page()(male), page()(born)];
  await answer();
  await answer();
  expect(await Promise.all(saves)).toEqual([male(RECORD), born(male(RECORD))]);
  expect(sent).toEqual([male(RECORD), born(male(RECORD))]);
});

test("what ends the work on a record isn't sent if a save before it failed", async () => {
  const { sent, page, answer } = host();
  const saves = [page()(male), page()(closed, { isFinal: true })];
  await answer(false);
  expect(await Promise.all(saves)).toEqual([false, false]);
  expect(sent).toHaveLength(1);

  const again = page()(closed, { isFinal: true });
  await answer();
  expect(await again).toEqual(closed(RECORD));
});

test("a change that breaks off leaves nothing behind for the next ones", async () => {
  const { sent, page, answer } = host();
  const broken = page()(() => {
    throw new Error("No such time");
  });
  const saves = [page()(male), broken];
  await answer();
  expect(await Promise.all(saves)).toEqual([male(RECORD), false]);

  // Sent without the gender: the queue went away once both saves had ended. Had the throwing edit
  // stayed counted in it, the male record would still be the base.
  page()(born);
  await answer();
  expect(sent.at(-1)).toEqual(born(RECORD));
});
