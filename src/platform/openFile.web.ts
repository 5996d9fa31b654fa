import { fromBase64 } from "./base64";
import { fileName } from "./fileName";
import type { OpenableFile } from "./openFile";
import { saveBlob } from "./saveBlob";

/** Downloads the file: shown in a tab of its own it could run scripts as if it were this application. */
export async function openFile({ data, title, type }: OpenableFile): Promise<void> {
  saveBlob(new Blob([fromBase64(data)], { type }), fileName(title));
}
