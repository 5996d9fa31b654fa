const { randomBytes, randomUUID, webcrypto } = require("node:crypto");

module.exports = {
  getRandomBytes: (length) => new Uint8Array(randomBytes(length)),
  getRandomValues: (array) => webcrypto.getRandomValues(array),
  randomUUID,
};
