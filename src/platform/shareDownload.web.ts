import { saveBlob } from "./saveBlob";
import type { Download } from "./shareDownload";

/** A link can't carry headers, so the page fetches the file and the browser downloads it from there. */
export async function shareDownload({ address, headers, name, type }: Download): Promise<void> {
  const response = await fetch(address, { headers, cache: "no-store" });
  if (!response.ok) throw new Error(`Export failed (${response.status})`);
  saveBlob(new Blob([await response.arrayBuffer()], { type }), name);
}
