/** Keeps the application's files for times without a connection; on the device they are installed. */
export function keepAppFiles(): void {}
