/*
 * Opens the socket server and sends each notification to the connected devices of its recipient.
 * Tokens are looked up anew at the handshake, when a session closes, on a timer and before each
 * sending, and sockets whose session is gone are cut off on the way.
 */
import type { Server as HttpServer } from "node:http";
import { Server, type Socket } from "socket.io";
import type { Backend } from "./backend";

/**
 * Milliseconds, so a session that ends without onClosed being called loses its idle sockets within
 * about a minute.
 */
const CHECK_PAUSE = 60_000;

/** Hands new notifications to the signed-in devices of the people they are for. */
export function openSocket(http: HttpServer, { sessions, notifications }: Backend) {
  const server = new Server(http, { path: "/socket.io/", transports: ["websocket"] });
  const accountIdOf = ({ handshake: { auth } }: Socket) =>
    typeof auth.token === "string" ? sessions.accountId(auth.token) : undefined;

  server.use((socket, next) => next(accountIdOf(socket) ? undefined : new Error("unauthorized")));

  /** A connection ends with its session. */
  const connected = () =>
    [...server.sockets.sockets.values()].flatMap((socket) => {
      const accountId = accountIdOf(socket);
      if (!accountId) socket.disconnect(true);
      return accountId ? [{ socket, accountId }] : [];
    });
  sessions.onClosed(connected);
  const check = setInterval(connected, CHECK_PAUSE);
  http.on("close", () => clearInterval(check));

  notifications.onSent((recipient, data) => {
    for (const { socket, accountId } of connected())
      if (accountId === recipient) socket.emit("notification", { type: "Communication", data });
  });
  return server;
}
