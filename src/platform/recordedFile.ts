import { File } from "expo-file-system";

/** The sound in the file; nothing when it is gone. */
export async function readRecordedFile(uri: string): Promise<Uint8Array<ArrayBuffer> | undefined> {
  const file = new File(uri);
  return file.exists ? file.bytes() : undefined;
}

/** Recordings hold what was said about a patient, so none is left lying around. */
export function deleteRecording(uri: string): void {
  try {
    new File(uri).delete();
  } catch (error) {
    console.warn("Recording not deleted:", error);
  }
}
