const settled = (run: Promise<unknown>) => run.catch(() => undefined);

/** Lets the host's answer reach the screen, on which the next change builds. */
const drawn = () => new Promise((resolve) => setTimeout(resolve));

/** Some writes may run side by side, others only by themselves. Each keeps its place in the order. */
export function createWritingOrder() {
  let lastAlone: Promise<unknown> = Promise.resolve();
  let since: Promise<unknown>[] = [];

  return {
    together<Result>(write: () => Result): Promise<Awaited<Result>> {
      const run = lastAlone.then(write) as Promise<Awaited<Result>>;
      since.push(settled(run));
      return run;
    },
    alone<Result>(write: () => Result): Promise<Awaited<Result>> {
      const run = Promise.all([lastAlone, ...since])
        .then(drawn)
        .then(write) as Promise<Awaited<Result>>;
      since = [];
      lastAlone = settled(run);
      return run;
    },
  };
}
