import type { Drawing } from "./drawing";

const FIELD =
  "M4.5 5h15a2.5 2.5 0 0 1 2.5 2.500v9a2.5 2.5 0 0 1 -2.5 2.500h-15a2.5 2.5 0 0 1 -2.5 -2.500v-9a2.5 2.5 0 0 1 2.5 -2.500z";
/** Keeps a white field visible on a white page. */
const EDGE = { d: FIELD, stroke: "#808080", strokeWidth: 0.5, opacity: 0.5 };

export const FLAG_EN: Drawing = {
  shapes: [
    { d: FIELD, fill: "#012169" },
    { d: "M3.5 6 20.5 18M20.5 6 3.5 18", stroke: "#fff", strokeWidth: 2.4 },
    { d: "M3.5 6 20.5 18M20.5 6 3.5 18", stroke: "#c8102e", strokeWidth: 0.9 },
    { d: "M9.7 5h4.600v4.700H22v4.600h-7.700V19H9.700v-4.700H2V9.700h7.700z", fill: "#fff" },
    { d: "M10.7 5h2.600v5.700H22v2.600h-8.700V19h-2.600v-5.700H2v-2.600h8.700z", fill: "#c8102e" },
    EDGE,
  ],
};

export const FLAG_ES: Drawing = {
  shapes: [
    { d: FIELD, fill: "#aa151b" },
    { d: "M2 8.500h20v7H2z", fill: "#f1bf00" },
    { d: "M6 10h3.400v2.600a1.7 1.7 0 0 1 -3.4 0z", fill: "#aa151b" },
    EDGE,
  ],
};

export const FLAG_FR: Drawing = {
  shapes: [
    { d: FIELD, fill: "#fff" },
    { d: "M8.7 5H4.500A2.5 2.5 0 0 0 2 7.500v9A2.5 2.5 0 0 0 4.5 19h4.200z", fill: "#002654" },
    { d: "M15.3 5h4.200A2.5 2.5 0 0 1 22 7.500v9a2.5 2.5 0 0 1 -2.5 2.500h-4.200z", fill: "#ce1126" },
    EDGE,
  ],
};

export const FLAG_PT: Drawing = {
  shapes: [
    { d: FIELD, fill: "#da291c" },
    { d: "M10 5H4.500A2.5 2.5 0 0 0 2 7.500v9A2.5 2.5 0 0 0 4.5 19H10z", fill: "#046a38" },
    { d: "M6.7 12a3.3 3.3 0 1 0 6.6 0a3.3 3.3 0 1 0 -6.6 0", fill: "#ffe900" },
    { d: "M8.4 10.300h3.200v2a1.6 1.6 0 0 1 -3.2 0z", fill: "#da291c", stroke: "#fff", strokeWidth: 0.6 },
    EDGE,
  ],
};
