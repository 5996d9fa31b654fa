/*
 * Builds glyphs on a coloured background, either a rounded rectangle or a disc. Both builders
 * paint the background first, then centre the glyph's shapes on it at a size taken from the
 * background's own. Paint options apply to the background alone; the glyph's shapes carry their
 * own colours. Registry entries are read while the module loads, so the registry has to be ready
 * by then.
 */
import type { Shape } from "../drawing";
import { iconRegistry } from "../iconRegistry";
import { component } from "./component";
import { BUBBLE, CALENDAR, CALENDAR_RINGS, CLIPBOARD, CLIPBOARD_AREA, PILL } from "./outlines";
import { centred, circle, line, roundedRect, tint } from "./shapes";

/**
 * Width, height and radius make the outline; the remaining fields are passed on as the paint of
 * the background shape.
 */
interface Tile {
  width: number;
  height?: number;
  radius?: number;
  fill: string;
  opacity?: number;
}

/** A glyph on a rounded tile, a bit more than half as large. */
const tile = ({ width, height = width, radius = 8, ...paint }: Tile, ...glyph: Shape[]) =>
  component({
    viewBox: `0 0 ${width} ${height}`,
    shapes: [
      { d: roundedRect(0, 0, width, height, radius), ...paint },
      ...centred(width, height, 0.58 * Math.min(width, height), glyph),
    ],
  });

/** The same on a disc. */
const onDisc = (width: number, radius: number, paint: Omit<Shape, "d">, ...glyph: Shape[]) =>
  component({
    viewBox: `0 0 ${width} ${width}`,
    shapes: [
      { d: circle(width / 2, width / 2, radius), ...paint },
      ...centred(width, width, 0.56 * width, glyph),
    ],
  });

/**
 * The opacity reaches only the background, so a glyph in the same colour still stands out from it.
 */
const FAINT = { fill: "current", opacity: 0.15 };
const ORANGE = "#FF9160";
const FAINT_ORANGE = { fill: ORANGE, opacity: 0.15 };

/**
 * The glyph's size is 0.58 * 48 = 27.84, which gives a scale of 1.16 and a margin of 10.08 on each
 * side.
 */
export const ConsultationRequest = tile({ width: 48, ...FAINT }, line(BUBBLE), line("M12 7v8M8 11h8"));
/**
 * The tile itself takes the current colour, so the glyph needs a fixed one to stay visible.
 */
export const EmptyAppointment = tile(
  { width: 98, radius: 23, fill: "current" },
  line(CALENDAR + CALENDAR_RINGS, "#E6EAEE"),
  line("M14 13l-4 4M10 13l4 4", "#E6EAEE"),
);
/**
 * The tint covers the part of the flask below y 15, where the cross line runs.
 */
export const Examines = tile(
  { width: 40, fill: "#DDE8F8" },
  tint("M6.453 15h11.094l2.208 4.04A2 2 0 0 1 18 22H6a2 2 0 0 1-1.755-2.96z", "#292D32"),
  line(
    "M14 2v6a2 2 0 0 0 .245.96l5.51 10.08A2 2 0 0 1 18 22H6a2 2 0 0 1-1.755-2.96l5.51-10.08A2 2 0 0 0 10 8V2M6.453 15h11.094M8.5 2h7",
    "#292D32",
  ),
);
/**
 * The registry's entry has to be a bare path string, as line uses it as d.
 */
export const Glasses = tile(
  { width: 48, ...FAINT_ORANGE },
  line(iconRegistry["vision-prescription"], ORANGE),
);
export const OrdoMedical = tile(
  { width: 32, ...FAINT_ORANGE },
  tint(CLIPBOARD_AREA, ORANGE),
  line(`${CLIPBOARD}M12 10.5v7M8.5 14h7`, ORANGE),
);
export const RequestCare = tile(
  { width: 48, ...FAINT_ORANGE },
  line("M11 14h2a2 2 0 0 0 0-4h-3c-.6 0-1.1.2-1.4.6L3 16M2 15l6 6", ORANGE),
  line("M7 20l1.6-1.4c.3-.4.8-.6 1.4-.6h4c1.1 0 2.1-.4 2.8-1.2l4.6-4.4a1 1 0 0 0-2.75-2.91", ORANGE),
  line(
    "M14.45 13.39l5.05-4.694C20.196 8 21 6.85 21 5.75a2.75 2.75 0 0 0-4.797-1.837.276.276 0 0 1-.406 0A2.75 2.75 0 0 0 11 5.75c0 1.2.802 2.248 1.5 2.946L16 11.95",
    ORANGE,
  ),
);
export const ScanMedical = tile(
  { width: 32, ...FAINT },
  line(
    "M17 3h2a2 2 0 0 1 2 2v2M21 17v2a2 2 0 0 1-2 2h-2M3 7V5a2 2 0 0 1 2-2h2M7 21H5a2 2 0 0 1-2-2v-2M12 8v8M8 12h8",
  ),
);
/**
 * The tint is bounded by the line from 8.5 8.5 to 15.5 15.5 that divides the pill, so just the
 * lower left half is shaded.
 */
export const Treatment = tile(
  { width: 40, fill: "#E4F8F5" },
  tint("M8.5 8.5l7 7-5 5a4.95 4.95 0 1 1-7-7z"),
  line(`${PILL}M8.5 8.5l7 7`),
);
export const Treatments = tile(
  { width: 48, ...FAINT },
  line("M2 7a5 5 0 1 0 10 0a5 5 0 1 0 -10 0M3.46 10.54l7.08-7.08"),
  line("M12 17a5 5 0 1 0 10 0a5 5 0 1 0 -10 0M12 17h10"),
);
/**
 * The shorter side counts: 0.58 * 36 = 20.88, so the margins are 9.06 at the sides and 7.56 above
 * and below.
 */
export const VitalSign = tile(
  { width: 39, height: 36, fill: "#C7DEFA" },
  {
    d: "M12 9a3.3 3.3 0 0 0-6-1.8c-1.3 2 .2 3.7 1.5 4.9L12 16l4.5-3.9c1.3-1.2 2.8-2.9 1.5-4.9A3.3 3.3 0 0 0 12 9z",
    fill: "current",
  },
  { d: circle(21, 20, 1.5), fill: "current" },
  line(
    "M12 9a3.3 3.3 0 0 0-6-1.8c-1.3 2 .2 3.7 1.5 4.9L12 16l4.5-3.9c1.3-1.2 2.8-2.9 1.5-4.9A3.3 3.3 0 0 0 12 9z",
  ),
  line("M2 20h5l1.5-2 2.5 4 2-3 1 1h5"),
);

/**
 * The radius of 26.5 plus half of the stroke makes 27, exactly half of the box; a larger one would
 * be clipped.
 */
export const ClinicRounded = onDisc(
  54,
  26.5,
  { fill: "current", stroke: "current", strokeWidth: 1, opacity: 0.2 },
  line("M18 11h2a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2v-9a2 2 0 0 1 2-2h2"),
  tint("M6 21V5a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v16z"),
  line("M12 7v4M14 9h-4M14 21v-3a2 2 0 0 0-4 0v3M18 21V5a2 2 0 0 0-2-2H8a2 2 0 0 0-2 2v16"),
);
export const MessageRounded = onDisc(
  40,
  20,
  { fill: "#E2FAF6" },
  tint(BUBBLE),
  line(`${BUBBLE}M7 8.5h10M7 13h6`),
);
