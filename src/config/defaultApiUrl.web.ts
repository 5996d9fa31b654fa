/** The server that delivered the page. */
export const DEFAULT_API_URL = "/api/";
