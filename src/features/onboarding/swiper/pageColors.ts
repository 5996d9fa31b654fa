type Channels = [red: number, green: number, blue: number];

const BLACK: Channels = [0, 0, 0];
const BRIGHT = 180;

/** Control colours that stand out against a page of the given colour. */
export function controlColors(pageColor: string) {
  const background = contrasting(channelsOf(pageColor), 30);
  return { background: textOf(background), color: textOf(contrasting(background, 60)) };
}

/** Darker than a bright colour, lighter than any other, by percentage points of lightness. */
function contrasting(channels: Channels, points: number): Channels {
  return lighten(channels, brightness(channels) > BRIGHT ? -points : points);
}

const brightness = ([red, green, blue]: Channels) => (299 * red + 587 * green + 114 * blue) / 1000;

function channelsOf(color: string): Channels {
  const digits = /^#(?:([0-9a-f]{3})|([0-9a-f]{6}))$/i.exec(color);
  if (!digits) return BLACK;
  const long = digits[2] ?? [...digits[1]].map((digit) => digit + digit).join("");
  return [0, 2, 4].map((place) => Number.parseInt(long.slice(place, place + 2), 16)) as Channels;
}

const textOf = (channels: Channels) =>
  `#${channels.map((channel) => Math.round(channel).toString(16).padStart(2, "0")).join("")}`;

/** Moves the HSL lightness and keeps hue and saturation. */
function lighten(channels: Channels, points: number): Channels {
  const max = Math.max(...channels) / 255;
  const min = Math.min(...channels) / 255;
  const lightness = (max + min) / 2;
  const room = 1 - Math.abs(2 * lightness - 1);
  const saturation = room === 0 ? 0 : (max - min) / room;

  const target = Math.min(1, Math.max(0, lightness + points / 100));
  const chroma = saturation * (1 - Math.abs(2 * target - 1));
  const lowest = target - chroma / 2;
  const spread = max - min || 1;
  return channels.map((channel) => 255 * (lowest + (chroma * (channel / 255 - min)) / spread)) as Channels;
}
