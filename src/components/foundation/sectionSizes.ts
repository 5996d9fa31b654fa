/*
 * Holds the measures of a section for each size, from the box down to the body. The interface
 * checks the entries, and the type of the size names is derived from the table's keys, so that a
 * new entry is at once a size that can be asked for.
 */
import type { ThemeColorKey } from "#/core/tenant";
import type { FontKey } from "#/platform/fonts";

interface SectionMeasures {
  box: { borderRadius: number; paddingVertical: number };
  header: { marginTop: number };
  /** Of header and body, unless the section is borderless. */
  inset: number;
  icon: number;
  /**
   * The line height is nowhere less than the font size: 18 in 20 for `xs`, 30 in 30 for `lg`.
   */
  title: { fontFamily: FontKey; fontSize: number; lineHeight: number };
  /**
   * A key of the theme and not a colour, so it has to be looked up before it can be drawn.
   */
  titleColor: ThemeColorKey;
  subtitle: { fontSize: number; marginTop: number };
  body: { marginVertical: number };
}

/**
 * `satisfies` checks each entry but keeps the four keys; an annotation as `Record<string,
 * SectionMeasures>` would widen them to any string, and `SectionSize` with them.
 */
export const SECTION_SIZES = {
  xs: {
    box: { borderRadius: 8, paddingVertical: 6 },
    header: { marginTop: 0 },
    inset: 8,
    icon: 18,
    title: { fontFamily: "SEMIBOLD", fontSize: 18, lineHeight: 20 },
    titleColor: "primary",
    subtitle: { fontSize: 16, marginTop: 2 },
    body: { marginVertical: 5 },
  },
  sm: {
    box: { borderRadius: 8, paddingVertical: 4 },
    header: { marginTop: 4 },
    inset: 10,
    icon: 20,
    title: { fontFamily: "BOLD", fontSize: 20, lineHeight: 24 },
    titleColor: "secondary",
    subtitle: { fontSize: 18, marginTop: 4 },
    body: { marginVertical: 10 },
  },
  md: {
    box: { borderRadius: 12, paddingVertical: 8 },
    header: { marginTop: 8 },
    inset: 24,
    icon: 24,
    title: { fontFamily: "BOLD", fontSize: 24, lineHeight: 24 },
    titleColor: "secondary",
    subtitle: { fontSize: 18, marginTop: 8 },
    body: { marginVertical: 16 },
  },
  lg: {
    box: { borderRadius: 20, paddingVertical: 12 },
    header: { marginTop: 12 },
    inset: 24,
    icon: 30,
    title: { fontFamily: "BOLD", fontSize: 30, lineHeight: 30 },
    titleColor: "secondary",
    subtitle: { fontSize: 18, marginTop: 12 },
    body: { marginVertical: 24 },
  },
} satisfies Record<string, SectionMeasures>;

export type SectionSize = keyof typeof SECTION_SIZES;
