/*
 * Reads the sign-in flag from the client that useClient returns.
 */
import { useClient } from "#/core/ClientProvider";

export const useAuthenticated = () => useClient().isAuthenticated;
