import { StyleSheet, View } from "react-native";

/** Darkens the camera's picture around the square in which a code is to be held. */
export function Overlay({ innerDimension = 300 }: { innerDimension?: number }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.throughPresses]}>
      <View style={styles.band} />
      <View style={[styles.strip, { height: innerDimension }]}>
        <View style={styles.band} />
        <View style={{ width: innerDimension }} />
        <View style={styles.band} />
      </View>
      <View style={styles.band} />
    </View>
  );
}

const styles = StyleSheet.create({
  throughPresses: { pointerEvents: "none" },
  strip: { flexDirection: "row" },
  band: { flex: 1, backgroundColor: "rgba(0, 0, 0, 0.5)" },
});
