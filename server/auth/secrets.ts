import { createHash, randomBytes, randomInt, scryptSync, timingSafeEqual } from "node:crypto";

const HASH_LENGTH = 32;

/** For what people choose or type: passwords, PINs and one-time codes. */
export function hashSecret(secret: string) {
  const salt = randomBytes(16);
  return `${salt.toString("base64")}:${scryptSync(secret, salt, HASH_LENGTH).toString("base64")}`;
}

export function matchesSecret(secret: string, hash: string) {
  const [salt, expected] = hash.split(":").map((part) => Buffer.from(part, "base64"));
  return timingSafeEqual(scryptSync(secret, salt, HASH_LENGTH), expected);
}

/** For random tokens, which are too long to guess and so need no slow hash. */
export const hashToken = (token: string) => createHash("sha256").update(token).digest("base64url");

export const randomToken = () => randomBytes(32).toString("base64url");

export const randomDigits = (length: number) => Array.from({ length }, () => randomInt(10)).join("");
