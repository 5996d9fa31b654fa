import { announcer } from "#/platform/announcer";
import { observable } from "./observable";

const news = announcer();

/** The server has told of a change to one of the user's records. */
export const announceNews = news.announce;
/** For pages that may show what has changed. */
export const onNews = news.subscribe;

const contact = announcer();

/** Whether the last request went unanswered: the device can have a network that leads nowhere. */
export const contact$ = observable({ isLost: false });

/** The server has answered: what went unanswered before can be tried again. */
export function announceContact() {
  contact$.isLost.set(false);
  contact.announce();
}
export const onContact = contact.subscribe;

const replay = announcer();

export const announceReplay = replay.announce;
/** Tells when waiting writes were done or refused: what was read or shown before may be outdated. */
export const onReplayed = replay.subscribe;
