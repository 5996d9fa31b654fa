/*
 * Runs the socket hook against a mocked socket.io-client whose handlers the tests call by hand, so
 * connects, breaks and announcements happen exactly when a test says so. The provider passes a
 * fixed client and the current sign-in flag to the hook, and the outcome is read from the toasts
 * in the shared store. Because that store and the recorded handlers outlive a test, the store is
 * set anew before each one.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { type PropsWithChildren, useContext } from "react";
import { io } from "socket.io-client";
import type { Client } from "#/core/Client";
import { ClientContext } from "#/core/ClientProvider";
import { general$ } from "../stores";
import { socketOrigin, useSocketNotification } from "./useSocketNotification";

/**
 * Jest lifts the mock factory above the imports and lets it refer only to outer variables whose
 * names begin with "mock". A later socket's handler replaces the earlier one of the same event.
 */
const mockHandlers: Record<string, (payload: unknown) => void> = {};
const mockDisconnect = jest.fn();
jest.mock("socket.io-client", () => ({
  io: jest.fn(() => ({
    on: (event: string, handler: (payload: unknown) => void) => {
      mockHandlers[event] = handler;
    },
    disconnect: mockDisconnect,
  })),
}));

/**
 * Read by the provider at each render, so a new value reaches the hook only after a rerender.
 */
let isAuthenticated: boolean;
const get = jest.fn();
const client = {
  get: get as Client["get"],
  getAccessToken: () => "token",
  getBaseUrl: () => "https://api.example.org:8443/api/",
} as Client;

function Provider({ children }: PropsWithChildren) {
  const outside = useContext(ClientContext);
  return (
    <ClientContext.Provider value={{ ...outside, client, isAuthenticated }}>
      {children}
    </ClientContext.Provider>
  );
}

const notice = (id: string) => ({
  resourceType: "Communication",
  id,
  status: "completed",
  payload: [{ contentString: "appointment_confirmed" }],
});

beforeEach(() => {
  // Forgets the recorded calls but keeps implementations, so the mocked `io` still returns its
  // socket.
  jest.clearAllMocks();
  jest.spyOn(console, "log").mockImplementation(() => undefined);
  isAuthenticated = false;
  general$.set({ isFirstUse: false });
});

test("announcements become toasts while somebody is signed in", async () => {
  const shell = renderHook(() => useSocketNotification(), { wrapper: Provider });
  expect(io).not.toHaveBeenCalled();

  // The profile has to be there before the rerender: the hook's effect reads it without following
  // it, and it is the changed flag that runs the effect again.
  isAuthenticated = true;
  general$.userProfile.set({ id: "u1" });
  shell.rerender({});
  await waitFor(() => expect(shell.result.current).toBeDefined());
  expect(io).toHaveBeenCalledWith("https://api.example.org:8443", {
    path: "/socket.io/",
    auth: { token: "token" },
    transports: ["websocket"],
  });

  // Of these four, "2" has another type and "3" has no text to show, which leaves "1" and "4".
  act(() => {
    mockHandlers.notification({ type: "Communication", data: notice("1") });
    mockHandlers.notification({ type: "Task", data: { id: "2" } });
    mockHandlers.notification({ type: "Communication", data: { id: "3" } });
    mockHandlers.notification({ type: "Communication", data: notice("4") });
  });
  expect(general$.toasts.get()?.map(({ id }) => id)).toEqual(["1", "4"]);

  // After a break the server is asked for what it announced meanwhile.
  general$.tenantSettings.type.set("patient");
  // "4" is a toast already and "6" was received, so only "5" may be added.
  get.mockResolvedValue([notice("4"), notice("5"), { ...notice("6"), received: "2030-01-01" }]);
  // A first connection with no failure before it has nothing to catch up on; only the break that
  // follows makes the next one read.
  await act(async () => mockHandlers.connect(undefined));
  expect(get).not.toHaveBeenCalled();
  mockHandlers.disconnect(undefined);
  await act(async () => mockHandlers.connect(undefined));
  expect(get).toHaveBeenCalledWith("patient/notifications");
  expect(general$.toasts.get()?.map(({ id }) => id)).toEqual(["1", "4", "5"]);

  isAuthenticated = false;
  general$.userProfile.delete();
  shell.rerender({});
  // The cleanup closes the one socket, and the effect that follows stops at the missing profile,
  // so `io` stays at a single call.
  expect(mockDisconnect).toHaveBeenCalledTimes(1);
  expect(io).toHaveBeenCalledTimes(1);
});

test("what was announced before the first connection could be made is told with it", async () => {
  jest.spyOn(console, "error").mockImplementation(() => undefined);
  isAuthenticated = true;
  general$.userProfile.set({ id: "u1" });
  general$.tenantSettings.type.set("patient");
  get.mockResolvedValue([notice("7")]);
  const shell = renderHook(() => useSocketNotification(), { wrapper: Provider });
  await waitFor(() => expect(shell.result.current).toBeDefined());
  // A failed attempt counts as a break, so even the first successful connection asks for unread
  // notices.
  mockHandlers.connect_error(new Error("websocket error"));
  await act(async () => mockHandlers.connect(undefined));
  expect(general$.toasts.get()?.map(({ id }) => id)).toEqual(["7"]);
});

test.each([
  ["HTTP://host:80/api/", "HTTP://host:80"],
  ["https://host", "https://host"],
  ["/api/", "/api/"],
])("the socket of %s is at %s", (baseUrl, origin) => {
  expect(socketOrigin(baseUrl)).toBe(origin);
});
