/**
 * Works out the full size first, then fills a single buffer from front to back: the header field
 * by field, then the samples of each block without a gap. No blocks at all give a file that is a
 * bare header.
 */
const HEADER_SIZE = 44;
const BYTES_PER_SAMPLE = 2;

/** Blocks of samples between -1 and 1 as a WAV file of one 16-bit channel. */
export function encodeWav(blocks: readonly Float32Array[], sampleRate: number): ArrayBuffer {
  const dataSize = blocks.reduce((size, block) => size + block.length, 0) * BYTES_PER_SAMPLE;
  const file = new ArrayBuffer(HEADER_SIZE + dataSize);
  const view = new DataView(file);
  // The three writers below share this position and move it on by what they write, so the order of
  // their calls is the layout of the file.
  let offset = 0;

  const text = (letters: string) => {
    for (const letter of letters) view.setUint8(offset++, letter.charCodeAt(0));
  };
  // WAV stores its numbers with the lowest byte first, which is what the last argument asks for;
  // DataView would otherwise write the highest first.
  const long = (value: number) => {
    view.setUint32(offset, value, true);
    offset += 4;
  };
  const short = (value: number) => {
    view.setInt16(offset, value, true);
    offset += 2;
  };

  text("RIFF");
  // The size of what follows this field, so the tag before it and the field itself, 8 bytes
  // together, don't count: 200 bytes of data give 236.
  long(HEADER_SIZE - 8 + dataSize);
  text("WAVEfmt ");
  // The length of the format fields from here to the "data" tag: 2 + 2 + 4 + 4 + 2 + 2 bytes.
  long(16);
  short(1); // uncompressed
  short(1); // channel
  long(sampleRate);
  // Bytes per second: at 16,000 samples of 2 bytes this is 32,000. A second channel would change
  // this field and the next one too.
  long(sampleRate * BYTES_PER_SAMPLE);
  short(BYTES_PER_SAMPLE);
  short(BYTES_PER_SAMPLE * 8);
  text("data");
  long(dataSize);
  for (const block of blocks) for (const sample of block) short(toInteger(sample));
  return file;
}

/**
 * Clamps first, because setInt16 wraps a number that is too large instead of limiting it: 1.5
 * becomes 1 and then 32767. Each sign has its own factor since 16 bits reach down to -32768 but
 * only up to 32767. The fraction is left for setInt16 to cut, which also stores NaN as 0.
 */
function toInteger(sample: number) {
  const clamped = Math.max(-1, Math.min(1, sample));
  return clamped * (clamped < 0 ? 0x8000 : 0x7fff);
}
