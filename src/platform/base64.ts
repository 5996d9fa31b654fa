const CHUNK = 0x1000;

/** In pieces, because the engine limits how many arguments one call takes. */
export function toBase64(bytes: Uint8Array): string {
  const pieces: string[] = [];
  for (let start = 0; start < bytes.length; start += CHUNK) {
    // Spread, each piece would be copied into a list first: for a record of many megabytes that takes a second.
    const piece = bytes.subarray(start, start + CHUNK) as ArrayLike<number>;
    pieces.push(String.fromCharCode.apply(null, piece as number[]));
  }
  return btoa(pieces.join(""));
}

export function fromBase64(text: string): Uint8Array<ArrayBuffer> {
  const binary = atob(text);
  const bytes = new Uint8Array(binary.length);
  for (let index = 0; index < binary.length; index++) bytes[index] = binary.charCodeAt(index);
  return bytes;
}
