/** The length in pixels at which a photographed page of print is still readable. */
export const LONGEST_EDGE = 2400;

/** Of the JPEG file. */
export const QUALITY = 0.7;
