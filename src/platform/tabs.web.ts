/*
 * Connects the tabs of one origin through a broadcast channel of a fixed name, which delivers a
 * message to the other open channels but not to the one that sent it.
 */
import type { Tabs } from "./tabs";

export function joinTabs(listener: (message: string | undefined) => void): Tabs {
  const channel = new BroadcastChannel("talvo-session");
  channel.onmessage = ({ data }) => listener(data);
  // Leaving closes the channel for good: the listener hears nothing more, and a later tell throws.
  return { tell: (message) => channel.postMessage(message), leave: () => channel.close() };
}
