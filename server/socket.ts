import type { Server as HttpServer } from "node:http";
import { Server } from "socket.io";
import type { Backend } from "./backend";

/** Hands new notifications to the signed-in devices of the people they are for. */
export function openSocket(http: HttpServer, { sessions, notifications }: Backend) {
  const server = new Server(http, { path: "/socket.io/", transports: ["websocket"] });

  server.use((socket, next) => {
    const { token } = socket.handshake.auth;
    const accountId = typeof token === "string" ? sessions.accountId(token) : undefined;
    if (!accountId) return next(new Error("unauthorized"));
    socket.join(accountId);
    next();
  });

  notifications.onSent((accountId, data) => {
    server.to(accountId).emit("notification", { type: "Communication", data });
  });
  return server;
}
