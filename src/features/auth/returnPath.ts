import { saveStores, signedInUser } from "#/core/stores";
import { storage } from "#/platform/storage";

const PATH = "@returnUrl";
const LEFT_BY = "@returnUrl/leftBy";

/** A browser can leave its storage unanswered; the way in and out must go on all the same. */
const STORAGE_PATIENCE = 3_000;

function unlessStuck<Answer>(work: Promise<Answer>): Promise<Answer | undefined> {
  let patience: ReturnType<typeof setTimeout>;
  const giveUp = new Promise<undefined>((resolve) => {
    patience = setTimeout(() => resolve(undefined), STORAGE_PATIENCE);
  });
  return Promise.race([work, giveUp]).finally(() => clearTimeout(patience));
}

/** Addresses can be written by others: only those of our own pages are followed. */
export const isOwnPath = (path: string | undefined): path is string =>
  path !== undefined && /^\/(?![/\\])/.test(path);

interface ReturnPath {
  path?: string;
  /** The user who was signed out on the page. */
  leftBy?: string;
}

/** The same as is stored, for which a busy device can let one wait too long. */
let remembered: ReturnPath | undefined;

const store = ({ path, leftBy }: ReturnPath) =>
  storage
    .write([
      [PATH, path],
      [LEFT_BY, leftBy],
    ])
    .catch((error) => console.warn("The page to return to was not kept:", error));

/** Keeps the page that a sign-in leads to, with the user who was signed out on it, if there was one. */
export async function keepReturnPath(path: string, leftBy?: string) {
  remembered = { path, leftBy };
  await unlessStuck(store(remembered));
}

/** Where a new session leads, once it is saved: whoever reloads that page at once must still be signed in. */
export async function startPage(): Promise<string> {
  const [path] = await Promise.all([unlessStuck(takeReturnPath()), unlessStuck(saveStores())]);
  return path ?? "/dashboard";
}

/** Gives the kept page once, unless it is one that another user was signed out on. */
async function takeReturnPath(): Promise<string | undefined> {
  const { path, leftBy } = remembered ?? (await storedReturnPath());
  remembered = undefined;
  if (path !== undefined) store({});
  return isOwnPath(path) && (!leftBy || leftBy === signedInUser()) ? path : undefined;
}

async function storedReturnPath(): Promise<ReturnPath> {
  try {
    const [path, leftBy] = await Promise.all([storage.getItem(PATH), storage.getItem(LEFT_BY)]);
    return { path, leftBy };
  } catch (error) {
    console.warn("The page to return to was not found:", error);
    return {};
  }
}
