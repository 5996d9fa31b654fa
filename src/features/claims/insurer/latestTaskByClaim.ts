/*
 * Picks the latest task for each claim out of a list in any order, leaving out tasks about other
 * things.
 */
import type { Task } from "fhir/r4";

const timeOf = ({ lastModified, authoredOn }: Task) => lastModified ?? authoredOn ?? "";

function isLater(task: Task, than: Task) {
  const [time, otherTime] = [timeOf(task), timeOf(than)];
  // Ids break a tie so that the order of the list doesn't matter; they compare as strings.
  return time === otherTime ? (task.id ?? "") > (than.id ?? "") : time > otherTime;
}

/** Each claim's latest step, under its reference. */
export function latestTaskByClaim(tasks: readonly Task[] = []): ReadonlyMap<string, Task> {
  const latest = new Map<string, Task>();
  for (const task of tasks) {
    const claim = task.focus?.reference;
    if (!claim?.startsWith("Claim/")) continue;
    const kept = latest.get(claim);
    if (!kept || isLater(task, kept)) latest.set(claim, task);
  }
  return latest;
}
