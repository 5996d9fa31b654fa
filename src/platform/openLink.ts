import { Linking } from "react-native";

/** Opens an address outside the application; one that the system can't open changes nothing. */
export function openExternalLink(href: string): void {
  Linking.openURL(href).catch((error) => console.warn("Address not opened:", error));
}
