import { Slot } from "expo-router";
import Toast from "react-native-toast-message";
import { KitProvider } from "../page/KitProvider";

export default function KitLayout() {
  return (
    <KitProvider>
      <Slot />
      <Toast />
    </KitProvider>
  );
}
