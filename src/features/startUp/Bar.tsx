/*
 * Gives the system's status bar light content and lays a backdrop in the configured primary colour
 * behind it.
 */
import { StatusBar } from "expo-status-bar";
import { StatusBarBackdrop } from "#/components/foundation/StatusBarBackdrop";
import { useConfig } from "#/core/hooks/useConfig";

/** The system's status bar. */
export function Bar() {
  const { getColor } = useConfig();

  return (
    <>
      <StatusBar style="light" />
      <StatusBarBackdrop color={getColor("primary", "background")} />
    </>
  );
}
