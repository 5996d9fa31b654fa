/*
 * Reads the bytes that encodeWav writes back at fixed offsets: sizes, rates and tags of the header
 * for two blocks, then single samples at and beyond the limits.
 */
import { encodeWav } from "./wav";

const fileOf = (...blocks: number[][]) =>
  new DataView(
    encodeWav(
      blocks.map((block) => Float32Array.from(block)),
      16_000,
    ),
  );

it("writes the blocks one after another behind a header that gives their size", () => {
  const file = fileOf(Array(60).fill(0), Array(40).fill(0));
  // 60 and 40 samples of 2 bytes make 200 bytes of data, and the header adds 44. The size at
  // offset 4 leaves out the first 8 bytes, hence 236.
  expect(file.byteLength).toBe(244);
  expect(file.getUint32(4, true)).toBe(236);
  expect(file.getUint32(24, true)).toBe(16_000);
  expect(file.getUint32(28, true)).toBe(32_000);
  expect(file.getUint32(40, true)).toBe(200);
  expect(
    String.fromCharCode(...new Uint8Array(file.buffer, 0, 4), ...new Uint8Array(file.buffer, 8, 8)),
  ).toBe("RIFFWAVEfmt ");
});

it.each([
  [1, 32767],
  [1.5, 32767],
  [-1, -32768],
  [-2, -32768],
  [0.5, 16383],
  [-0.5, -16384],
  [Number.NaN, 0],
])("writes the sample %d as %d", (sample, written) => {
  // The header takes bytes 0 to 43, so the first sample begins at 44.
  expect(fileOf([sample]).getInt16(44, true)).toBe(written);
});
