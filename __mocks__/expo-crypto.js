const { createCipheriv, createDecipheriv, randomBytes, randomUUID, webcrypto } = require("node:crypto");

const IV_LENGTH = 12;
const TAG_LENGTH = 16;
const bytesOf = (input) => (typeof input === "string" ? Buffer.from(input, "base64") : Buffer.from(input));

class AESSealedData {
  static fromCombined = (combined) => Object.assign(new AESSealedData(), { content: bytesOf(combined) });
  combined = async (encoding) =>
    encoding === "base64" ? this.content.toString("base64") : new Uint8Array(this.content);
}

module.exports = {
  getRandomBytes: (length) => new Uint8Array(randomBytes(length)),
  getRandomValues: (array) => webcrypto.getRandomValues(array),
  randomUUID,
  AESEncryptionKey: { import: async (bytes) => ({ secret: Buffer.from(bytes) }) },
  AESSealedData,
  aesEncryptAsync: async (plaintext, { secret }) => {
    const iv = randomBytes(IV_LENGTH);
    const cipher = createCipheriv("aes-256-gcm", secret, iv);
    const text = Buffer.concat([cipher.update(bytesOf(plaintext)), cipher.final()]);
    return AESSealedData.fromCombined(Buffer.concat([iv, text, cipher.getAuthTag()]));
  },
  aesDecryptAsync: async ({ content }, { secret }) => {
    const decipher = createDecipheriv("aes-256-gcm", secret, content.subarray(0, IV_LENGTH));
    decipher.setAuthTag(content.subarray(-TAG_LENGTH));
    const text = decipher.update(content.subarray(IV_LENGTH, -TAG_LENGTH));
    return new Uint8Array(Buffer.concat([text, decipher.final()]));
  },
};
