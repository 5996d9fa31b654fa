/*
 * Keeps one socket open for the signed-in user and turns the communications it announces into
 * toasts in the shared store. Live announcements and those read after a break both pass through
 * the same check, which drops incomplete and already shown ones. The effect owns the socket, the
 * retry timer and the flags its callbacks share, and its cleanup ends them together. News and
 * regained contact are also passed on through `serverNews`, for listeners elsewhere.
 */
import type { Communication } from "fhir/r4";
import { useEffect, useState } from "react";
import type { Socket } from "socket.io-client";
import type { Client } from "#/core/Client";
import { useClient } from "#/core/ClientProvider";
import { announceContact, announceNews } from "#/core/serverNews";
import { page } from "#/platform/page";
import { general$ } from "../stores";
import { useValue } from "./useValue";

const RETRY_DELAY = 30_000;

type ServerNotification = { type: string; data?: Partial<Communication> };

/** While a user is signed in, shows what the server announces. Mounted once, by the signed-in shell. */
export function useSocketNotification(): Socket | undefined {
  const { client, isAuthenticated } = useClient();
  // Not used in the effect's body, but a change closes the socket and opens another with the token
  // held at that moment.
  const hasExpired = useValue(general$.hasExpired);
  const [socket, setSocket] = useState<Socket>();

  useEffect(() => {
    // The token is fixed for the life of this socket, and the profile is read without being
    // followed: setting it alone doesn't start the effect.
    const token = client?.getAccessToken();
    if (!client || !token || !general$.userProfile.get()) return;

    let opened: Socket | undefined;
    let isClosed = false;
    let retry: ReturnType<typeof setTimeout> | undefined;
    // Never set back, so after the first break or failed attempt each later connection reads the
    // unread notices.
    let mayHaveMissed = false;
    const miss = () => {
      mayHaveMissed = true;
    };

    const open = async () => {
      try {
        const { io } = await import("socket.io-client");
        // The cleanup may have run during the download, when there was no socket to disconnect;
        // one opened now would stay open with nobody to close it.
        if (isClosed) return;
        opened = io(socketOrigin(client.getBaseUrl()), {
          path: "/socket.io/",
          auth: { token },
          transports: ["websocket"],
        });
        // Fires on each reconnection as well as the first time.
        opened.on("connect", async () => {
          console.log("Connecté au serveur de notification");
          announceContact();
          if (!mayHaveMissed) return;
          const missed = await readUnread(client);
          // Sign-out can come while the list is being read; its notices must not then appear as
          // toasts.
          if (!isClosed) missed.forEach(show);
        });
        opened.on("disconnect", miss);
        opened.on("connect_error", ({ message }) => {
          miss();
          console.error("Erreur connexion socket:", message);
        });
        opened.on("notification", receive);
        setSocket(opened);
      } catch {
        // The socket client is a download of its own, which a bad connection can cut.
        miss();
        // The whole opening is tried again, download included, unless the effect has been cleaned
        // up.
        if (!isClosed) retry = setTimeout(open, RETRY_DELAY);
      }
    };
    void open();

    return () => {
      isClosed = true;
      clearTimeout(retry);
      opened?.disconnect();
    };
  }, [client, isAuthenticated, hasExpired]);

  return socket;
}

/**
 * Gives a new array with the newest toast last and leaves the given one unchanged.
 */
export function withToast(toasts: readonly Communication[] | undefined, added: Communication) {
  return [...(toasts ?? []), added];
}

export function socketOrigin(baseUrl: string): string {
  const [origin] = /^https?:\/\/[^/]*/i.exec(baseUrl) ?? [];
  return origin ?? page.origin() ?? baseUrl;
}

function receive(notification: ServerNotification) {
  console.log("Nouvelle notification reçue:", notification);
  const { type, data } = notification;
  if (type === "Task") console.log("Nouvelle tâche : ", data);
  if (type !== "Communication") return;
  console.log("Nouvelle notification : ", data);
  announceNews();
  show(data);
}

function show(notification: ServerNotification["data"]) {
  if (!isShowable(notification)) return;
  // The same notice can come over the socket and again in the unread list; its id keeps it to one
  // toast.
  const isKnown = general$.toasts.get()?.some(({ id }) => id === notification.id);
  if (!isKnown) general$.toasts.set((toasts) => withToast(toasts, notification));
}

/** What the server may have announced while the connection was down. */
async function readUnread(client: Client): Promise<Communication[]> {
  // The tenant's type is the first part of the address: "patient" reads "patient/notifications".
  // Without a type nothing is asked.
  const type = general$.tenantSettings.type.get();
  if (!type) return [];
  try {
    const notifications = await client.get<Communication[]>(`${type}/notifications`);
    announceNews();
    return notifications.filter(({ received }) => !received);
  } catch {
    return [];
  }
}

/** A toast needs the record's id, to mark it as received, and its text. */
const isShowable = (data: ServerNotification["data"]): data is Communication =>
  !!data?.id && !!data.payload?.[0]?.contentString;
