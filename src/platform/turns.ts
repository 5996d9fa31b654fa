const running = new Map<string, Promise<unknown>>();

/** Runs the tasks of one name one after another, whichever part of the application starts them. */
export function takeTurns<T>(name: string, task: () => Promise<T>): Promise<T> {
  const turn = (running.get(name) ?? Promise.resolve()).then(task);
  const end = () => {
    // Otherwise the last answer of each name would be held for good.
    if (running.get(name) === ended) running.delete(name);
  };
  const ended = turn.then(end, end);
  running.set(name, ended);
  return turn;
}
