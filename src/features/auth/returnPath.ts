import { signedInUser } from "#/core/stores";
import { storage } from "#/platform/storage";

const PATH = "@returnUrl";
const LEFT_BY = "@returnUrl/leftBy";

/** Addresses can be written by others: only those of our own pages are followed. */
export const isOwnPath = (path: string | undefined): path is string =>
  path !== undefined && /^\/(?![/\\])/.test(path);

/** Keeps the page that a sign-in leads to, with the user who was signed out on it, if there was one. */
export async function keepReturnPath(path: string, leftBy?: string) {
  try {
    await storage.write([
      [PATH, path],
      [LEFT_BY, leftBy],
    ]);
  } catch (error) {
    console.warn("The page to return to was not kept:", error);
  }
}

/** Gives the kept page once, unless it is one that another user was signed out on. */
export async function takeReturnPath(): Promise<string | undefined> {
  try {
    const [path, leftBy] = await Promise.all([storage.getItem(PATH), storage.getItem(LEFT_BY)]);
    if (path === undefined) return undefined;
    await storage.write([
      [PATH, undefined],
      [LEFT_BY, undefined],
    ]);
    return isOwnPath(path) && (!leftBy || leftBy === signedInUser()) ? path : undefined;
  } catch (error) {
    console.warn("The page to return to was not found:", error);
    return undefined;
  }
}
