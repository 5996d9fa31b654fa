/** Browsers keep recordings in their storage, never as files. */
export function deleteRecording(_uri: string): void {}
