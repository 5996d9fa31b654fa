import type { Client } from "#/core/Client";
import { withinTime } from "#/platform/withinTime";

/** A note that takes longer is kept and tried again, in place of being lost with the page. */
const PATIENCE = 30_000;

/** The text that the server heard; nothing when it heard none or couldn't be asked. */
export async function transcribe(
  client: Client | undefined,
  recording: Blob,
  locale: string,
): Promise<string | undefined> {
  if (!client) return undefined;
  const token = client.getAccessToken();
  try {
    return await withinTime(PATIENCE, async (signal) => {
      const response = await fetch(`${client.getBaseUrl()}transcribe?lang=${locale}`, {
        method: "POST",
        headers: { "Content-Type": "audio/wav", ...(token && { Authorization: `Bearer ${token}` }) },
        body: recording,
        signal,
      });
      if (!response.ok) {
        const { error } = await response.json().catch(() => ({}));
        throw new Error(error || `HTTP ${response.status}`);
      }
      const { text } = await response.json();
      return text;
    });
  } catch (error) {
    console.error("Transcription error:", error);
    return undefined;
  }
}
