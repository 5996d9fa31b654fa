/*
 * Stores messages for patients and passes them on to listeners. Sending writes the message first
 * and then announces it; announcing looks up the accounts that manage a recipient and calls the
 * listeners for each. Reading goes the other way, from an account to its patients and then to
 * their messages.
 */
import { randomUUID } from "node:crypto";
import type { Communication } from "fhir/r4";
import { referenceTexts } from "../fhir/references";
import type { ResourceOf, Storage } from "../storage";
import { type Accounts, openPatientIds, type PatientAccount } from "./accounts";
import { newestFirst } from "./newestFirst";

type Listener = (accountId: string, notification: Communication) => void;

/** Messages to patients, each about one resource; the text is a key that the application translates. */
export class Notifications {
  private readonly listeners = new Set<Listener>();

  constructor(
    private readonly storage: Storage,
    private readonly accounts: Accounts,
    private readonly now: () => number,
  ) {}

  onSent(listener: Listener) {
    this.listeners.add(listener);
  }

  of(account: PatientAccount) {
    const recipients = openPatientIds(account).map((id) => `Patient/${id}`);
    // The filter returns a new array, so sorting in place leaves the storage's list as it was.
    return this.storage
      .list("Communication")
      .filter(({ recipient }) => recipient?.some(({ reference = "" }) => recipients.includes(reference)))
      .sort(newestFirst(({ sent }) => sent));
  }

  unread(account: PatientAccount) {
    return this.of(account).filter(({ received }) => !received);
  }

  send(patientId: string, text: string, about: string) {
    const notification: ResourceOf<"Communication"> = {
      resourceType: "Communication",
      id: randomUUID(),
      status: "completed",
      sent: new Date(this.now()).toISOString(),
      recipient: [{ reference: `Patient/${patientId}` }],
      about: [{ reference: about }],
      payload: [{ contentString: text }],
    };
    this.storage.write(notification);
    this.announce(notification);
  }

  /** Tells everybody who manages the record of a recipient. */
  announce(notification: Communication) {
    // Waits for the commit, since callers such as sendReminders send from within a transaction.
    this.storage.afterCommit(() => this.tellListeners(notification));
  }

  private tellListeners(notification: Communication) {
    const recipients = referenceTexts(notification.recipient);
    for (const account of this.accounts.patients()) {
      // One match is enough: an account that manages two recipients hears of the message once.
      if (!openPatientIds(account).some((id) => recipients.includes(`Patient/${id}`))) continue;
      for (const listener of this.listeners) listener(account.id, notification);
    }
  }
}
