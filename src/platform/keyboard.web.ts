/** Browsers don't tell, but who points with a mouse has a keyboard beside it. */
export const hasRealKeyboard = () => window.matchMedia("(hover: hover)").matches;
