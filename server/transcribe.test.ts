/** @jest-environment node */
import fastify from "fastify";
import { transcription } from "./transcribe";

const SECOND = 32_000;

/**
 * Only what the service reads of the header is filled in: the two marks and, at byte 28, the bytes
 * per second. The sound is all zeros.
 */
function wav(seconds: number) {
  const file = Buffer.alloc(44 + seconds * SECOND);
  file.write("RIFF", 0);
  file.write("WAVE", 8);
  file.writeUInt32LE(SECOND, 28);
  return file;
}

// With one sentence for each started five seconds, 4 s give one, 9 s give two and 0 s none; 300 s
// would give 60, but there are only four.
it.each([
  ["fr-FR", wav(4), 200, { text: "Fièvre depuis lundi." }],
  ["en-US", wav(9), 200, { text: "Fever since Monday. No cough." }],
  ["en-US", wav(0), 200, { text: "" }],
  ["en-US", wav(300), 200, { text: expect.stringContaining("Drinks enough.") }],
  ["constructor", wav(4), 400, { error: "Unknown language" }],
  ["en-US", Buffer.from("not a recording"), 400, { error: "Not a WAV recording" }],
])("answers a recording in %s", async (lang, payload, status, answer) => {
  const app = fastify();
  app.register(transcription);
  const response = await app.inject({
    method: "POST",
    url: `/transcribe?lang=${lang}`,
    headers: { "content-type": "audio/wav" },
    payload,
  });
  expect(response.statusCode).toBe(status);
  expect(response.json()).toEqual(answer);
});
