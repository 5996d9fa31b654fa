/**
 * The bundled icon, wherever the .web file doesn't take its place.
 */
export const APP_ICON = require("../../../assets/icon.png");
