import { Share } from "react-native";

/** Opens the system's share sheet; whether the user then shares, or the device can, changes nothing here. */
export async function shareText(message: string): Promise<void> {
  await Share.share({ message }).catch(() => undefined);
}
