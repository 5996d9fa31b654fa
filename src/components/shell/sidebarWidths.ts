export const SIDEBAR_WIDTH = 300;
/** Of the sidebar that shows its icons alone. */
export const RAIL_WIDTH = 60;
