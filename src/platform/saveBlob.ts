/** Time for the browser to begin the download. */
const PATIENCE = 60_000;

/** Downloads what the page holds, in a browser. */
export function saveBlob(content: Blob, name: string): void {
  const address = URL.createObjectURL(content);
  const link = document.createElement("a");
  link.href = address;
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), PATIENCE);
}
