/**
 * Every drawing by its name, for outside use. The app draws by icon name through `Icon` and doesn't load this file.
 */
export * from "./drawings/africaDoctor";
export * from "./drawings/featured";
export * from "./drawings/glyphs";
export * from "./drawings/pictures";
export * from "./drawings/registered";
export * from "./drawings/tiles";
