import { File } from "expo-file-system";

/** Recordings hold what was said about a patient, so none is left lying around. */
export function deleteRecording(uri: string): void {
  try {
    new File(uri).delete();
  } catch (error) {
    console.warn("Recording not deleted:", error);
  }
}
