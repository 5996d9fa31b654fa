import { announcer } from "#/platform/announcer";

const news = announcer();

/** The server has told of a change to one of the user's records. */
export const announceNews = news.announce;
/** For pages that may show what has changed. */
export const onNews = news.subscribe;
