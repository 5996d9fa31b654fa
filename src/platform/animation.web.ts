/**
 * In a browser React Native's animations run in the page's own script.
 */
export const HAS_ANIMATION_DRIVER = false;
