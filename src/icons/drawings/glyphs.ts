/*
 * Builds components from glyphs made on the grid of 24 units. Each glyph joins shared outlines,
 * its own path pieces or registry entries, with strokes from line and paler areas from tint. Those
 * that go through filling are scaled and centred in a box of another size; the rest keep the grid
 * or bring their own viewBox. All of this runs once, while the module loads, so the registry has
 * to be ready by then.
 */
import { iconRegistry } from "../iconRegistry";
import { component } from "./component";
import {
  BUBBLE,
  CALENDAR,
  CALENDAR_RINGS,
  CLIPBOARD,
  CLIPBOARD_AREA,
  PAGE,
  PAGE_FOLD,
  RING,
  SHIELD,
  SMALL_HEAD,
  TICK,
} from "./outlines";
import { circle, filling, line, roundedRect, tint } from "./shapes";

/**
 * Shapes painted in these fixed colours ignore the colour passed to the component.
 */
const INK = "#292D32";
const RED = "#EB5757";
const ORANGE = "#FF9160";
const GREY = "#E6E6E6";
const BLUE = "#C7DEFA";

/**
 * A closed outline, so it can be both stroked and tinted.
 */
const PEN =
  "M21.378 16.626a1 1 0 0 0-3.004-3.004l-4.01 4.012a2 2 0 0 0-.506.854l-.837 2.87a.5.5 0 0 0 .62.62l2.87-.837a2 2 0 0 0 .854-.506z";
/**
 * Stops at x 12.8, just short of the pen, whose left end is near x 13.
 */
const SHOULDERS_BESIDE_PEN = "M2 21a8 8 0 0 1 10.821-7.487";
const FRONT_BUBBLE =
  "M16 10a2 2 0 0 1-2 2H6.828a2 2 0 0 0-1.414.586l-2.202 2.202A.71.71 0 0 1 2 14.286V4a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2z";
/**
 * Open at the upper left, between 8 16 and 20 9, where the front bubble lies. It is meant for
 * strokes: a fill would close the gap with a straight edge.
 */
const BACK_BUBBLE =
  "M20 9a2 2 0 0 1 2 2v10.286a.71.71 0 0 1-1.212.502l-2.202-2.202A2 2 0 0 0 17.172 19H10a2 2 0 0 1-2-2v-1";
/**
 * This mark and the next are centred on 12 14, halfway between the clip's lower edge at y 6 and
 * the sheet's at y 22.
 */
const CLIPBOARD_CROSS = "M9 14h6M12 17v-6";
const CROSSED = "M14.5 11.5l-5 5M9.5 11.5l5 5";

// Calendars and clocks
export const Calendar = component(CALENDAR + CALENDAR_RINGS);
/**
 * The tint leaves room for the clock. Its last arc spans about 15.6 units from 21 10 to 10 21,
 * more than twice the radius of 7, so SVG enlarges it to a half circle of radius 7.8 around 15.5
 * 15.5.
 */
export const AppointmentActive = component({
  shapes: [
    line("M16 2v3M21 8.936V5a2 2 0 0 0-2-2H5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h3.935M3 9h9.873M8 2v3"),
    tint("M5 3h14a2 2 0 0 1 2 2v5a7 7 0 0 0-11 11H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2z", "current", 0.2),
    line("M17 15.5v1.7l1 .625M12 17a5 5 0 1 0 10 0a5 5 0 1 0 -10 0"),
  ],
});
/**
 * Each h.01 is a tiny stroke whose round caps paint a dot as wide as the line.
 */
export const CalendarMini = component({
  shapes: [
    line(CALENDAR + CALENDAR_RINGS),
    tint(CALENDAR),
    line("M8 13h.01M12 13h.01M16 13h.01M8 17h.01M12 17h.01"),
  ],
});
/**
 * The scale of 14 / 24 = 0.58 applies to strokes as well, so the default width of 1.75 comes out
 * at about 1. The sheet is left open at the upper right for the badge.
 */
export const CalendarNotif = component(
  filling(
    14,
    14,
    line("M8 2v3M3 9h10M13 3H5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2v-8"),
    tint("M13 3H5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2v-8a6 6 0 0 1-8-8z"),
    { d: circle(19, 5, 3.5), fill: "current" },
  ),
);
export const NoAppointment = component(
  filling(134, 134, line(CALENDAR + CALENDAR_RINGS), tint(CALENDAR), line("M14 13l-4 4M10 13l4 4")),
);
export const ClockMini = component({ shapes: [line(RING), tint(RING), line("M12 6v6l4 2")] });

// Arrows and signs
export const ArrowCircleLeft = component(filling(32, 32, tint(RING), line(`${RING}M12 8l-4 4 4 4M16 12H8`)));
export const ArrowCircleRight = component(filling(32, 32, tint(RING), line(`${RING}M12 8l4 4-4 4M8 12h8`)));
/**
 * Black whatever colour is passed. Its own viewBox makes it 16 by 8 by default.
 */
export const ChevronDown = component({ viewBox: "0 0 16 8", shapes: [line("M2 1.5l6 5 6-5", "#000")] });
export const Right = component({ viewBox: "0 0 18 12", shapes: [line("M1.5 6h15M12 1.5L16.5 6 12 10.5")] });
export const Vector = component({ viewBox: "0 0 19 12", shapes: [line("M3.5 6l4 4.5 8-9")] });
export const TaskSquare = component(filling(14, 14, tint(CALENDAR), line(CALENDAR + TICK)));
export const TickCircle = component({ shapes: [tint(RING, ORANGE), line(RING + TICK, ORANGE)] });
const ROSETTE =
  "M3.85 8.62a4 4 0 0 1 4.78-4.77 4 4 0 0 1 6.74 0 4 4 0 0 1 4.78 4.78 4 4 0 0 1 0 6.74 4 4 0 0 1-4.77 4.78 4 4 0 0 1-6.75 0 4 4 0 0 1-4.78-4.77 4 4 0 0 1 0-6.76z";
export const Verify = component({ shapes: [tint(ROSETTE, ORANGE), line(ROSETTE + TICK, ORANGE)] });
/**
 * The dot and the bar are subpaths of the disc, so even-odd filling cuts them out and the
 * background shows through. As separate shapes in the same colour they would vanish.
 */
export const Information = component(
  filling(20, 20, {
    d: `${circle(12, 12, 10)}${circle(12, 7.8, 1.5)}${roundedRect(10.8, 10.8, 2.4, 7, 1.2)}`,
    fill: "#2D264B",
    stroke: "#637083",
    strokeWidth: 1,
  }),
);
/**
 * The lines break off where the circles begin: the upper one stops at x 8 and goes on at 14, the
 * edges of a circle of radius 3 around x 11. Nothing crosses the hollow knobs.
 */
export const Filter = component({
  shapes: [line("M3 7h5M14 7h7M3 17h7M16 17h5", INK), line(circle(11, 7, 3) + circle(13, 17, 3), INK)],
});
export const Settings = component({
  shapes: [
    line(
      "M9.671 4.136a2.34 2.34 0 0 1 4.659 0 2.34 2.34 0 0 0 3.319 1.915 2.34 2.34 0 0 1 2.33 4.033 2.34 2.34 0 0 0 0 3.831 2.34 2.34 0 0 1-2.33 4.033 2.34 2.34 0 0 0-3.319 1.915 2.34 2.34 0 0 1-4.659 0 2.34 2.34 0 0 0-3.32-1.915 2.34 2.34 0 0 1-2.33-4.033 2.34 2.34 0 0 0 0-3.831A2.34 2.34 0 0 1 6.35 6.051a2.34 2.34 0 0 0 3.319-1.915",
      INK,
    ),
    line(circle(12, 12, 3), INK),
  ],
});
/**
 * The shorter side sets the scale, 20 / 24 = 0.83. The 2 units left over in height become a margin
 * of 1 above and below.
 */
export const Delete = component(
  filling(
    20,
    22,
    line("M3 6h18M8 6V4a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v2", RED),
    line("M19 6v14a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V6", RED),
    line("M10 11v6M14 11v6", RED),
  ),
);

// People
export const AvatarService = component(
  filling(37, 36, line("M2 21a8 8 0 0 1 10.5-7.6"), line(`${SMALL_HEAD}M18.5 15v6M15.5 18h6`)),
);
export const ContactDetail = component(
  filling(
    32,
    32,
    tint(CALENDAR),
    line(
      `${CALENDAR}M16 2v2M8 2v2M7 21v-2a2 2 0 0 1 2-2h6a2 2 0 0 1 2 2v2M9 10a3 3 0 1 0 6 0a3 3 0 1 0 -6 0`,
    ),
  ),
);
export const NoProvider = component(
  filling(
    52,
    52,
    line(`${SMALL_HEAD}M2 21a8 8 0 0 1 11.531-7.18`),
    tint(SMALL_HEAD),
    line("M16.5 16.5l5 5M21.5 16.5l-5 5"),
  ),
);
export const UserEdit = component({ shapes: [line(SMALL_HEAD + SHOULDERS_BESIDE_PEN), line(PEN)] });
export const UserEditActive = component({
  shapes: [line(SMALL_HEAD + SHOULDERS_BESIDE_PEN), tint(SMALL_HEAD + PEN), line(PEN)],
});

// Places and money
export const DashboardActive = component(
  filling(22, 21, {
    d: "M3 10a2 2 0 0 1 .709-1.528l7-6a2 2 0 0 1 2.582 0l7 6A2 2 0 0 1 21 10v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2zM9.5 21h5v-7a1 1 0 0 0-1-1h-3a1 1 0 0 0-1 1z",
    fill: "current",
    stroke: "current",
    strokeWidth: 1,
  }),
);
export const HospitalMini = component({
  shapes: [
    line("M18 11h2a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2v-9a2 2 0 0 1 2-2h2"),
    line("M18 21V5a2 2 0 0 0-2-2H8a2 2 0 0 0-2 2v16"),
    tint("M6 21V5a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v16z"),
    line("M12 7v4M14 9h-4M14 21v-3a2 2 0 0 0-4 0v3"),
  ],
});
/**
 * The registry's entry has to be a bare path string, since line uses it as d; a list of shapes
 * wouldn't fit.
 */
export const BillingActive = component({
  shapes: [
    tint("M3 5a2 2 0 0 0 2 2h15a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1H5a2 2 0 0 1-2-2z"),
    line(iconRegistry.billing),
  ],
});
export const CoveredIcon = component(filling(20, 20, line(SHIELD), tint(SHIELD), line("M9 12l2 2 4-4")));
export const EmptyInsurance = component(filling(92, 102, line(SHIELD), line("M14.5 9.5l-5 5M9.5 9.5l5 5")));

// Records and files
export const MedicalRecord = component({ shapes: [line(CLIPBOARD), line(CLIPBOARD_CROSS)] });
export const MedicalRecordActive = component({
  shapes: [tint(CLIPBOARD_AREA), line(CLIPBOARD + CLIPBOARD_CROSS)],
});
export const EmptyRecord = component(filling(92, 92, line(CLIPBOARD, GREY), line(CROSSED, GREY)));
/**
 * The sheet's outline breaks off at 20 9 and begins again at 8 22, which leaves the lower right
 * corner to the pen.
 */
export const ServiceRequest = component(
  filling(
    36,
    36,
    line(
      "M9 2h6a1 1 0 0 1 1 1v2a1 1 0 0 1 -1 1h-6a1 1 0 0 1 -1 -1v-2a1 1 0 0 1 1 -1zM16 4h2a2 2 0 0 1 2 2v3M8 22H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2h2",
    ),
    line(PEN),
  ),
);
export const DocumentFile = component(
  filling(18, 19, line(PAGE), line(PAGE_FOLD), line("M10 9H8M16 13H8M16 17H8")),
);
/**
 * The two bars of text are holes in the page, cut by even-odd filling. The folded corner is a
 * shape of its own, set apart by a narrow gap.
 */
export const DocumentText = component(
  filling(
    20,
    20,
    {
      d: `M13 2H6a2 2 0 0 0-2 2v16a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2V9h-5a2 2 0 0 1-2-2z${roundedRect(7, 12, 10, 2, 1)}${roundedRect(7, 16.5, 7, 2, 1)}`,
      fill: INK,
      stroke: "#344051",
      strokeWidth: 0.5,
    },
    { d: "M15 2.5V6a1 1 0 0 0 1 1h3.5z", fill: INK },
  ),
);
/**
 * In a box 20 units wide this stroke comes out at 1.8 * 20 / 24 = 1.5.
 */
const wide = (d: string) => ({ ...line(d), strokeWidth: 1.8 });
export const ImageFile = component(
  filling(
    20,
    21,
    wide(CALENDAR),
    wide("M7 9a2 2 0 1 0 4 0a2 2 0 1 0 -4 0"),
    wide("M21 15l-3.086-3.086a2 2 0 0 0-2.828 0L6 21"),
  ),
);

// Care
export const HealthActs = component(
  filling(
    35,
    34,
    line(
      "M12 11v4M14 13h-4M16 6V4a2 2 0 0 0-2-2h-4a2 2 0 0 0-2 2v2M18 6v14M6 6v14M4 6h16a2 2 0 0 1 2 2v10a2 2 0 0 1 -2 2h-16a2 2 0 0 1 -2 -2v-10a2 2 0 0 1 2 -2z",
    ),
  ),
);
export const NutritionOrder = component(
  filling(
    64,
    64,
    line(
      "M12 6.528V3a1 1 0 0 1 1-1M18.237 21A15 15 0 0 0 22 11a6 6 0 0 0-10-4.472A6 6 0 0 0 2 11a15.1 15.1 0 0 0 3.763 10 3 3 0 0 0 3.648.648 5.5 5.5 0 0 1 5.178 0A3 3 0 0 0 18.237 21",
    ),
  ),
);
export const Reasons = component(
  filling(31, 31, line(RING), line("M9 9.5a3 2.5 0 0 1 6 0c0 2-2 2-3 3.5M12 17h.01")),
);

// Messages
export const Messages = component({ shapes: [line(FRONT_BUBBLE), line(BACK_BUBBLE)] });
/**
 * Only the front bubble is tinted, as the back one is an open path.
 */
export const MessagesActive = component({
  shapes: [tint(FRONT_BUBBLE), line(FRONT_BUBBLE + BACK_BUBBLE)],
});
export const MessageDoc = component(filling(45, 46, line(BUBBLE), line("M7 8.5h10M7 13h6")));
/**
 * Runs from 12.7 3 round to 22 12.3 and leaves the upper right corner open for a badge.
 */
const OPEN_BUBBLE =
  "M12.7 3H4a2 2 0 0 0-2 2v16.286a.71.71 0 0 0 1.212.502l2.202-2.202A2 2 0 0 1 6.828 19H20a2 2 0 0 0 2-2v-4.7";
/**
 * The tint's extra arc of -9.3 -9.3 leads from the end of the outline back to its start, so the
 * area closes around the badge while the stroked outline stays open. A change to either end of the
 * outline needs a new arc.
 */
export const MessageNotif = component(
  filling(19, 19, line(OPEN_BUBBLE), tint(`${OPEN_BUBBLE}a6 6 0 0 1-9.3-9.3z`), {
    d: circle(19, 6, 3.5),
    fill: "current",
  }),
);
export const NoChat = component(
  filling(196, 196, tint(BUBBLE, BLUE), line(`${BUBBLE}M14.5 8.5l-5 5M9.5 8.5l5 5`, BLUE)),
);
/**
 * The stroke is a fixed near-white, so it needs a darker background to be seen.
 */
export const Send = component(
  filling(
    20,
    20,
    line(
      "M10.03 15.76a3 3 0 0 0-1.8-1.8l-5.71-2.08a1 1 0 0 1 .1-1.8l17-7a1 1 0 0 1 1.3 1.3l-7 17a1 1 0 0 1-1.86-.04zM20.7 3.3L9.34 14.66",
      "#FCFCFC",
    ),
  ),
);
/**
 * A bare string is enough for a single line: Artwork strokes it in the current colour on the grid.
 */
export const Sms = component(`${BUBBLE}M12 11h.01M16 11h.01M8 11h.01`);
/**
 * The page stays open between 4 10 and 13 22, where the magnifying glass sits. Its handle starts
 * at 9.5 18.5, on the rim of the circle around 7 16.
 */
export const AppSearch = component(
  filling(
    196,
    196,
    line(
      "M4 10V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.7.7l3.6 3.6A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2h-5",
      "#E6EAEE",
    ),
    line("M3.5 16a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0 -7 0"),
    line("M9.5 18.5l3 3M14 7h-3M16 11h-3"),
  ),
);
