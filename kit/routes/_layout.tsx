/*
 * Puts the current route and the toast under one shared `KitProvider`.
 */
import { Slot } from "expo-router";
import { AppToast } from "#/components/shell/AppToast";
import { KitProvider } from "../page/KitProvider";

export default function KitLayout() {
  return (
    <KitProvider>
      <Slot />
      <AppToast />
    </KitProvider>
  );
}
