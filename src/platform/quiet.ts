/** Runs what can wait. On the device nothing is downloaded, so nothing has to. */
export const whenQuiet = (task: () => void): void => task();
