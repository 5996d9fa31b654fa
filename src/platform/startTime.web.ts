/** The page shows its emblem long before a slow connection has brought this script. */
export const START_TIME = performance.timeOrigin;
