import { saveBlob } from "./saveBlob";
import type { Download } from "./shareDownload";
import { BEGINNING, refuseWebPage } from "./webPage";
import { LONGEST_SILENCE, SENDING_PATIENCE, withinTime } from "./withinTime";

/** A link can't carry headers, so the page fetches the file and the browser downloads it from there. */
export async function shareDownload({ address, headers, name, type }: Download): Promise<void> {
  const response = await withinTime(LONGEST_SILENCE, (signal) =>
    fetch(address, { headers, signal, cache: "no-store" }),
  );
  if (!response.ok) throw new Error(`Export failed (${response.status})`);
  const content = await withinTime(SENDING_PATIENCE, () => response.arrayBuffer());
  refuseWebPage(new Uint8Array(content).subarray(0, BEGINNING));
  saveBlob(new Blob([content], { type }), name);
}
