/** Writes that carry a secret or whose answer the next step needs: they are never kept for later. */
const ONLINE_ONLY: readonly (readonly [method: string, path: RegExp])[] = [
  ["PUT", /^me\/pin$/],
  ["DELETE", /^me\/pin$/],
  ["POST", /^me\/pin\/verify$/],
  ["PUT", /^me\/change-password$/],
  ["POST", /^patient\/account\/deletion-code$/],
  ["DELETE", /^patient\/account$/],
  ["POST", /^patient\/records$/],
  ["DELETE", /^patient\/records\/[^/]+$/],
  ["POST", /\/guardianship(\/verify)?$/],
];

export function needsConnection(method: string, url: string): boolean {
  const path = url.replace(/^\//, "").split("?")[0];
  return ONLINE_ONLY.some(([wanted, pattern]) => wanted === method && pattern.test(path));
}
