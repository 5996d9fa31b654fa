import type { Settings } from "../page/settings";

const WAIT = { quick: 300, slow: 4000, failing: 1500 } satisfies Record<Settings["server"], number>;

let pace: Settings["server"] = "quick";

export const setPace = (chosen: Settings["server"]) => {
  pace = chosen;
};

/** Answers as a server would, as quickly as the page's switch says. */
export async function answerLater<T>(answer: () => T): Promise<T> {
  const isFailing = pace === "failing";
  await new Promise((resolve) => setTimeout(resolve, WAIT[pace]));
  if (isFailing) throw new Error("The page is set to a failing server");
  return answer();
}
