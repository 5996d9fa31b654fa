/** Browsers keep recordings in their storage, never as files. */
export const readRecordedFile = async (_uri: string): Promise<undefined> => undefined;

export function deleteRecording(_uri: string): void {}
