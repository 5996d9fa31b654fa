type Channels = [red: number, green: number, blue: number];

/** What a text needs to be read against its ground. */
const TEXT_CONTRAST = 4.5;
/** White on a brand colour that lies a little short of it is still the expected look. */
const FILL_CONTRAST = 4;
const STEP = 0.05;

const BLACK: Channels = [0, 0, 0];
const WHITE: Channels = [255, 255, 255];

/** The colour itself where a text in it can be read on the ground, else the nearest lighter or darker one that can. */
export function readableOn(ground: string, color: string): string {
  const key = `${ground} ${color}`;
  const known = readableColors.get(key);
  if (known) return known;
  const readable = nearestReadable(ground, color);
  readableColors.set(key, readable);
  return readable;
}

// A screen asks for the same few pairs with each text that it draws.
const readableColors = new Map<string, string>();

function nearestReadable(ground: string, color: string) {
  const [behind, text] = [channelsOf(ground), channelsOf(color)];
  if (!behind || !text || contrast(behind, text) >= TEXT_CONTRAST) return color;
  const end = contrast(behind, WHITE) > contrast(behind, BLACK) ? WHITE : BLACK;
  let share = STEP;
  while (share < 1 && contrast(behind, mix(text, end, share)) < TEXT_CONTRAST) share += STEP;
  return hexOf(mix(text, end, share));
}

/** What to write in on a filled shape: white, unless the fill is too bright for it. */
export function inkOn(fill: string): string {
  const channels = channelsOf(fill);
  return !channels || contrast(channels, WHITE) >= FILL_CONTRAST ? "#fff" : "#111";
}

/** The colour that a translucent layer gives its ground. */
export function layered(ground: string, color: string, opacity: number): string {
  const [behind, layer] = [channelsOf(ground), channelsOf(color)];
  return behind && layer ? hexOf(mix(behind, layer, opacity)) : ground;
}

function channelsOf(color: string): Channels | undefined {
  const digits = /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.exec(color)?.[1];
  if (!digits) return undefined;
  const full = digits.length === 3 ? digits.replace(/./g, "$&$&") : digits;
  return [0, 2, 4].map((at) => Number.parseInt(full.slice(at, at + 2), 16)) as Channels;
}

const hexOf = (channels: Channels) =>
  `#${channels.map((channel) => Math.round(channel).toString(16).padStart(2, "0")).join("")}`;

const mix = (from: Channels, to: Channels, share: number) =>
  from.map((channel, index) => channel + (to[index] - channel) * Math.min(share, 1)) as Channels;

/** Of relative luminances, from 1 to 21. */
function contrast(a: Channels, b: Channels) {
  const [darker, lighter] = [luminance(a), luminance(b)].sort((x, y) => x - y);
  return (lighter + 0.05) / (darker + 0.05);
}

function luminance(channels: Channels) {
  const [red, green, blue] = channels.map((channel) => {
    const value = channel / 255;
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
