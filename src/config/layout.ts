/** A window wider than this takes the wide layout: sidebar, tables, panes side by side. */
export const LARGE_WIDTH = 768;

/** From this width on lists are tables and a record opens beside its list. */
export const WIDE_LAYOUT_MIN_WIDTH = 1024;
