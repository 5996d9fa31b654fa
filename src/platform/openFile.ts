import { randomUUID } from "expo-crypto";
import { Directory, File } from "expo-file-system";
import { startActivityAsync } from "expo-intent-launcher";
import { fileName } from "./fileName";
import { openedFolder } from "./openedFolder";

export interface OpenableFile {
  /** Base64. */
  data: string;
  title?: string;
  type: string;
}

const GRANT_READ_ACCESS = 1;

/** Opens the file in another application. Rejects when it can't be stored or none can show it. */
export async function openFile({ data, title, type }: OpenableFile): Promise<void> {
  // Another application may still be reading an earlier file of the same name.
  const folder = new Directory(openedFolder(), randomUUID());
  folder.create({ intermediates: true });
  const file = new File(folder, fileName(title));
  file.write(data, { encoding: "base64" });
  await startActivityAsync("android.intent.action.VIEW", {
    data: file.contentUri,
    flags: GRANT_READ_ACCESS,
    type,
  });
}
