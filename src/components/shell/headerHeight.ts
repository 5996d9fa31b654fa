/**
 * Gives the header's height as one number for all importers.
 */
export const HEADER_HEIGHT = 60;
