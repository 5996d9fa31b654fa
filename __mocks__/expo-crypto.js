/**
 * Stands in for the device's crypto module with Node's own ciphers, so tests really encrypt and
 * decrypt. Sealed data is one run of bytes: a 12-byte IV, the ciphertext, then a 16-byte tag.
 * Encryption writes that layout and decryption cuts it with the same two constants.
 */
const { createCipheriv, createDecipheriv, randomBytes, randomUUID, webcrypto } = require("node:crypto");
const { isUint8Array } = require("node:util/types");

/** Takes and refuses what the package does on Android, which is less than its types allow. */
const IV_LENGTH = 12;
const TAG_LENGTH = 16;
const KEY_LENGTHS = [16, 24, 32];

function onlyBytes(input) {
  if (!isUint8Array(input)) throw new TypeError(`Cannot cast '${typeof input}' to 'ByteArray'`);
  return Buffer.from(input);
}

/**
 * A string is read as base64, so text has to be encoded before it is passed.
 */
const bytesOf = (input) => (typeof input === "string" ? Buffer.from(input, "base64") : onlyBytes(input));

class AESSealedData {
  static fromCombined(combined) {
    const content = onlyBytes(combined);
    // 28 bytes pass, as the sealing of an empty text; 27 can't hold both IV and tag.
    if (content.length < IV_LENGTH + TAG_LENGTH) throw new Error("Invalid SealedData config");
    return Object.assign(new AESSealedData(), { content });
  }
  get combinedSize() {
    return this.content.length;
  }
  combined = async (encoding) =>
    encoding === "base64" ? this.content.toString("base64") : new Uint8Array(this.content);
}

module.exports = {
  getRandomValues: (array) => webcrypto.getRandomValues(array),
  randomUUID,
  AESEncryptionKey: {
    import: async (bytes) => {
      const secret = onlyBytes(bytes);
      if (!KEY_LENGTHS.includes(secret.length)) throw new Error(`No key of ${secret.length} bytes`);
      return { secret };
    },
  },
  AESSealedData,
  aesEncryptAsync: async (plaintext, { secret }) => {
    const iv = randomBytes(IV_LENGTH);
    const cipher = createCipheriv("aes-256-gcm", secret, iv);
    const text = Buffer.concat([cipher.update(bytesOf(plaintext)), cipher.final()]);
    return AESSealedData.fromCombined(Buffer.concat([iv, text, cipher.getAuthTag()]));
  },
  aesDecryptAsync: async ({ content }, { secret }) => {
    const decipher = createDecipheriv("aes-256-gcm", secret, content.subarray(0, IV_LENGTH));
    // Has to precede final(), which throws if the tag doesn't match.
    decipher.setAuthTag(content.subarray(-TAG_LENGTH));
    // Of 40 sealed bytes this takes bytes 12 to 23; the padded result has 28.
    const text = decipher.update(content.subarray(IV_LENGTH, -TAG_LENGTH));
    // The ciphers of older devices ask for room that they then leave empty.
    return new Uint8Array(Buffer.concat([text, decipher.final(), Buffer.alloc(TAG_LENGTH)]));
  },
};
