/** Lets the host's answer reach the screen, on which the next change builds. */
const drawn = () => new Promise((resolve) => setTimeout(resolve));

const isDone = (answer: unknown) => answer !== false;

/** Some writes may run side by side, others only by themselves. Each keeps its place in the order. */
function createWritingOrder() {
  let lastAlone: Promise<unknown> = Promise.resolve();
  /** Each tells whether it was stored. */
  const running = new Set<Promise<boolean>>();

  function follow<Result>(run: Promise<Result>, isStored: (answer: Result) => boolean) {
    const outcome = run.then(isStored, () => false);
    const settled = outcome.then(async (wasStored) => {
      await drawn();
      running.delete(settled);
      return wasStored;
    });
    running.add(settled);
    return settled;
  }

  return {
    together<Result>(
      write: () => Result,
      isStored: (answer: Awaited<Result>) => boolean = isDone,
    ): Promise<Awaited<Result>> {
      const run = lastAlone.then(write) as Promise<Awaited<Result>>;
      follow(run, isStored);
      return run;
    },
    /** The write learns whether all that it had to wait for was stored. */
    alone<Result>(write: (wereStored: boolean) => Result): Promise<Awaited<Result>> {
      const run = Promise.all(running).then((outcomes) => write(outcomes.every(Boolean))) as Promise<
        Awaited<Result>
      >;
      lastAlone = follow(run, isDone);
      return run;
    },
  };
}

const orders = new Map<string, ReturnType<typeof createWritingOrder>>();

/** The one order in which everything about a consultation is written, whichever screen sends it. */
export function writingOrderOf(consultationId = "") {
  const order = orders.get(consultationId) ?? createWritingOrder();
  orders.set(consultationId, order);
  return order;
}
