import { CameraView } from "expo-camera";
import { StyleSheet } from "react-native";

export interface ScanCameraProps {
  /** Gets the text of every code that the camera sees, as long as it sees it. */
  onScan: (text: string) => void;
}

export function ScanCamera({ onScan }: ScanCameraProps) {
  return <CameraView facing="back" onBarcodeScanned={({ data }) => onScan(data)} style={styles.picture} />;
}

const styles = StyleSheet.create({ picture: { flex: 1 } });
