/*
 * Answers a WAV upload with canned sentences, whose number depends on the length of the recording
 * and not on its sound. The language is checked first, then the form of the file, and only then is
 * the length worked out, since that reads a header which a shorter body would not have.
 */
import type { FastifyInstance } from "fastify";

/** Five minutes at the highest rate that a microphone gives. */
const BODY_LIMIT = 32 * 1024 * 1024;
const SECONDS_PER_SENTENCE = 5;

/** What is heard, whatever was said: one sentence for each few seconds of sound. */
const SENTENCES: Record<string, string[]> = {
  "en-US": ["Fever since Monday.", "No cough.", "Headache in the evening.", "Drinks enough."],
  "fr-FR": ["Fièvre depuis lundi.", "Pas de toux.", "Maux de tête le soir.", "Boit suffisamment."],
  "pt-BR": ["Febre desde segunda-feira.", "Sem tosse.", "Dor de cabeça à noite.", "Bebe o suficiente."],
  "es-ES": ["Fiebre desde el lunes.", "Sin tos.", "Dolor de cabeza por la noche.", "Bebe lo suficiente."],
};

/** Stands in for a speech service. */
export async function transcription(app: FastifyInstance) {
  app.addContentTypeParser("audio/wav", { parseAs: "buffer" }, (_request, body, done) => done(null, body));

  app.post<{ Querystring: { lang?: string }; Body: unknown }>(
    "/transcribe",
    { bodyLimit: BODY_LIMIT },
    async ({ query: { lang = "" }, body }, reply) => {
      const sentences = Object.hasOwn(SENTENCES, lang) ? SENTENCES[lang] : undefined;
      if (!sentences) return reply.code(400).send({ error: "Unknown language" });
      if (!Buffer.isBuffer(body) || !isWav(body))
        return reply.code(400).send({ error: "Not a WAV recording" });
      // A started stretch counts as a whole one: 288,044 bytes at 32,000 per second are 9 s, and 9
      // / 5 is rounded up to 2. Past the last sentence `slice` just stops.
      const count = Math.ceil(secondsOf(body) / SECONDS_PER_SENTENCE);
      return { text: sentences.slice(0, count).join(" ") };
    },
  );
}

const isWav = (file: Buffer) =>
  file.length >= 44 && file.toString("latin1", 0, 4) === "RIFF" && file.toString("latin1", 8, 12) === "WAVE";

/**
 * A rate of zero is read as 1, because dividing by zero would give Infinity, or NaN for an empty
 * recording.
 */
const secondsOf = (file: Buffer) => (file.length - 44) / (file.readUInt32LE(28) || 1);
