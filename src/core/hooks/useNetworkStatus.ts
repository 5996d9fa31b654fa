/*
 * Gives a component the current `network$` value and redraws it on changes.
 */
import { network$ } from "#/core/network";
import { useValue } from "./useValue";

export const useNetworkStatus = () => useValue(network$);
