/*
 * Hands out random strings that stand for an account until they expire: tokens for 48 hours,
 * tickets for 10 minutes. The plain string goes only to whoever asked for it; the collections are
 * keyed by its hash, so a lookup has to hash what it is given first.
 */
import type { Collection, Storage } from "../storage";
import { hashToken, randomToken } from "./secrets";

const SESSION = 48 * 3_600_000;
const TICKET = 10 * 60_000;

interface Grant {
  accountId: string;
  expires: number;
}

/** Bearer tokens, and the single-use tickets that are exchanged for them. Only hashes are stored. */
export class Sessions {
  private readonly tokens: Collection<Grant & { hash: string }>;
  private readonly tickets: Collection<Grant & { hash: string }>;
  private readonly listeners = new Set<() => void>();

  constructor(
    storage: Storage,
    private readonly now: () => number,
  ) {
    this.tokens = storage.collection("session");
    this.tickets = storage.collection("ticket");
  }

  open(accountId: string) {
    const token = randomToken();
    const hash = hashToken(token);
    this.tokens.set(hash, { hash, accountId, expires: this.now() + SESSION });
    return token;
  }

  accountId(token: string) {
    const session = this.tokens.get(hashToken(token));
    return session && session.expires > this.now() ? session.accountId : undefined;
  }

  onClosed(listener: () => void) {
    this.listeners.add(listener);
  }

  /** Ends every session of an account but the one given; tickets would only open new ones. */
  closeAll(accountId: string, exceptToken?: string) {
    // Without a token to spare this is undefined, which equals no stored hash, so all grants of
    // the account go.
    const kept = exceptToken && hashToken(exceptToken);
    for (const grants of [this.tokens, this.tickets]) {
      for (const grant of grants.all())
        if (grant.accountId === accountId && grant.hash !== kept) grants.delete(grant.hash);
    }
    for (const listener of this.listeners) listener();
  }

  issueTicket(accountId: string) {
    const ticket = randomToken();
    const hash = hashToken(ticket);
    this.tickets.set(hash, { hash, accountId, expires: this.now() + TICKET });
    return ticket;
  }

  redeemTicket(ticket: string) {
    const key = hashToken(ticket);
    const grant = this.tickets.get(key);
    // Deleted before the expiry is looked at, so a ticket is used up by its first redemption, even
    // a late one. A second try finds no grant and gets undefined.
    this.tickets.delete(key);
    return grant && grant.expires > this.now() ? grant.accountId : undefined;
  }
}
