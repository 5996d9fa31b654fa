/*
 * Goes through the owner's queued recordings, posts each one's audio for transcription and hands
 * the text back to the queue. A failure is reported to the caller, unless it is a 401, and then
 * thrown on to the queue. What the replay itself throws ends in the log.
 */
import { readRecordedFile } from "#/platform/recordedFile";
import { SENDING_PATIENCE, withinTime } from "#/platform/withinTime";
import { failureOf, statusOf } from "./answers";
import type { Client } from "./Client";
import { getAudio, type PendingDictation, replayDictations } from "./dictationQueue";
import { refuseWebPage } from "./FhirClient";

/** Has the user's waiting recordings transcribed. Never rejects. */
export async function sendDictations(
  client: Client,
  owner: string | undefined,
  onFailure: (error: unknown) => void,
): Promise<void> {
  // Taken once for the whole run: each request compares it with the current token, so that a
  // recording isn't sent under a session that began later.
  const token = client.getAccessToken();

  async function transcribe(dictation: PendingDictation): Promise<string> {
    const recording = await readRecording(dictation);
    // The limit covers reading the answer too, but not reading the recording, which is done by
    // then.
    return withinTime(SENDING_PATIENCE, async (signal) => {
      // Somebody else may have signed in meanwhile.
      if (client.getAccessToken() !== token) throw new Error("The session has changed");
      const address = client.buildUrl(`transcribe?lang=${encodeURIComponent(dictation.lang)}`);
      const response = await client.fetch(address, {
        method: "POST",
        headers: { "Content-Type": "audio/wav", ...client.authorization(address) },
        body: recording,
        signal,
      });
      if (!response.ok) throw await failureOf(response, `Transcription failed: ${response.status}`);
      refuseWebPage(response.headers.get("content-type"));
      const { text } = (await response.json()) as { text?: string };
      return text ?? "";
    });
  }

  try {
    await replayDictations(async (dictation) => {
      try {
        // Without await here a rejection would bypass the catch below, and onFailure would never
        // hear of it.
        return await transcribe(dictation);
      } catch (error) {
        // Without a session the next sign-in tries again.
        if (statusOf(error) !== 401) onFailure(error);
        throw error;
      }
    }, owner ?? null);
  } catch (error) {
    console.error("Pending dictation replay error:", error);
  }
}

async function readRecording({ blobKey, uri }: PendingDictation): Promise<Blob | Uint8Array<ArrayBuffer>> {
  const recording = blobKey ? await getAudio(blobKey) : uri && (await readRecordedFile(uri));
  // An empty uri ends here as well as a missing blob; the status lets it be treated like a
  // server's refusal.
  if (!recording) throw Object.assign(new Error("recording is gone"), { status: 410 });
  return recording;
}
