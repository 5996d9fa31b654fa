import { Directory, Paths } from "expo-file-system";
import { openedFolder } from "./openedFolder";

/** Below the cache, where pickers and cameras leave what was chosen or taken. */
const PICKED = ["DocumentPicker", "ImagePicker", "ImageManipulator", "Camera"];

/** Deletes the application's own copies of documents: they are health records in the clear. */
export function deleteOwnCopies(): void {
  for (const folder of [openedFolder(), ...PICKED.map((name) => new Directory(Paths.cache, name))]) {
    try {
      if (folder.exists) folder.delete();
    } catch (error) {
      console.warn("Copies of documents not deleted:", error);
    }
  }
}
