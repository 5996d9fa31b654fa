import { fromBase64 } from "./base64";
import { fileName } from "./fileName";
import type { OpenableFile } from "./openFile";

/** Time for the browser to begin the download. */
const PATIENCE = 60_000;

/** Downloads the file: shown in a tab of its own it could run scripts as if it were this application. */
export async function openFile({ data, title, type }: OpenableFile): Promise<void> {
  const address = URL.createObjectURL(new Blob([fromBase64(data)], { type }));
  const link = document.createElement("a");
  link.href = address;
  link.download = fileName(title);
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), PATIENCE);
}
