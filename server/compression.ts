/*
 * Compresses long text answers with gzip on their way out, and offers encoders and a choice
 * between them to other code.
 */
import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";
import type { FastifyInstance } from "fastify";

export const ENCODERS = {
  br: (content: Buffer) =>
    promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  gzip: (content: Buffer) => promisify(gzip)(content),
};
type Encoding = keyof typeof ENCODERS;

/**
 * Brotli is tried first, so "gzip, br" gives br; without a header the result is undefined.
 */
export const encodingFor = (accepted = ""): Encoding | undefined =>
  (["br", "gzip"] as const).find((encoding) => accepted.includes(encoding));

const WORTH_IT = 1400;

/** Records run to hundreds of kilobytes, which matter on a slow phone. */
export function compressAnswers(api: FastifyInstance) {
  api.addHook("onSend", async (request, reply, payload) => {
    const isLong = typeof payload === "string" && payload.length > WORTH_IT;
    if (!isLong || !request.headers["accept-encoding"]?.includes("gzip")) return payload;
    // The previous content-length counted the uncompressed bytes and would no longer fit.
    reply
      .header("content-encoding", "gzip")
      .header("vary", "origin, accept-encoding")
      .removeHeader("content-length");
    return ENCODERS.gzip(Buffer.from(payload));
  });
}
