const running = new Map<string, Promise<unknown>>();

/** Runs the tasks of one name one after another, whichever part of the application starts them. */
export function takeTurns<T>(name: string, task: () => Promise<T>): Promise<T> {
  const turn = (running.get(name) ?? Promise.resolve()).then(task);
  running.set(
    name,
    turn.catch(() => undefined),
  );
  return turn;
}
