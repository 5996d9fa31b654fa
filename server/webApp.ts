import { createHash } from "node:crypto";
import { readFile, stat } from "node:fs/promises";
import path from "node:path";
import type { FastifyInstance } from "fastify";
import { ENCODERS, encodingFor } from "./compression";
import { notFound } from "./httpError";

const TYPES: Record<string, string> = {
  ".css": "text/css; charset=utf-8",
  ".html": "text/html; charset=utf-8",
  ".ico": "image/x-icon",
  ".jpg": "image/jpeg",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".map": "application/json; charset=utf-8",
  ".png": "image/png",
  ".svg": "image/svg+xml",
  ".ttf": "font/ttf",
  ".wasm": "application/wasm",
  ".webmanifest": "application/manifest+json",
  ".woff2": "font/woff2",
};
const COMPRESSED_ALREADY = new Set([".jpg", ".png", ".woff2"]);

/** The bundler writes the hash of the content into the names of what may be kept for ever. */
const HASHED_NAME = /[.-][0-9a-f]{20,}[.@]/;

/** The build packs its files better than there is time for during a request. */
const PACKED = { br: ".br", gzip: ".gz" };
const packed = (file: string, encoding: keyof typeof PACKED) =>
  readFile(file + PACKED[encoding]).catch(async () => ENCODERS[encoding](await readFile(file)));

async function fileAt(folder: string, address: string) {
  const file = path.join(folder, address);
  if (!file.startsWith(folder + path.sep)) return undefined;
  const found = await stat(file).catch(() => undefined);
  return found?.isFile() ? { file, version: found.mtimeMs } : undefined;
}

/** No other site may frame the pages, and only the scripts that the build has put into them may run. */
function pagePolicy(page: string) {
  const inline = Array.from(page.matchAll(/<script>(.*?)<\/script>/gs), ([, script]) => {
    return `'sha256-${createHash("sha256").update(script).digest("base64")}'`;
  });
  const scripts = ["script-src 'self'", ...inline].join(" ");
  return [scripts, "object-src 'none'", "base-uri 'self'", "frame-ancestors 'none'"].join("; ");
}

/** Delivers the built browser application; paths that are no file are its pages. */
export function serveWebApp(app: FastifyInstance, appDirectory: string) {
  const folder = path.resolve(appDirectory);
  const compressed = new Map<string, Promise<Buffer>>();

  app.get("/*", async (request, reply) => {
    const address = decodeURIComponent(request.url.split("?")[0]);
    if (address.includes("\0")) throw notFound();
    const isMissingFile = path.extname(address) in TYPES;
    const found =
      (await fileAt(folder, address)) ?? (isMissingFile ? undefined : await fileAt(folder, "index.html"));
    if (!found) throw notFound();

    const { file, version } = found;
    const extension = path.extname(file);
    const name = path.basename(file);
    reply
      .type(TYPES[extension] ?? "application/octet-stream")
      .header("cache-control", HASHED_NAME.test(name) ? "public, max-age=31536000, immutable" : "no-cache")
      .header("x-content-type-options", "nosniff")
      .header("vary", "accept-encoding");

    if (extension === ".html") {
      reply.header("content-security-policy", pagePolicy(await readFile(file, "utf8")));
    }

    const encoding = COMPRESSED_ALREADY.has(extension)
      ? undefined
      : encodingFor(request.headers["accept-encoding"]?.toString());
    if (!encoding) return readFile(file);

    const key = `${encoding}:${version}:${file}`;
    const content = compressed.get(key) ?? packed(file, encoding);
    compressed.set(key, content);
    reply.header("content-encoding", encoding);
    return content;
  });
}
