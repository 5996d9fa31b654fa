/** When the user opened the application, as `Date.now()` tells it. */
export const START_TIME = Date.now();
