import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { ActivityIndicator } from "./ActivityIndicator";

interface BusyLayerProps {
  isBusy: boolean;
  /** How much the content is dimmed meanwhile, from 0 to 1. */
  dimming?: number;
}

/** Keeps its content from being pressed while something in it is stored. */
export const BusyLayer = ({ isBusy, dimming = 0.15, children }: PropsWithChildren<BusyLayerProps>) => (
  <View aria-busy={isBusy} style={styles.filling}>
    {children}
    {isBusy && (
      <View style={[styles.layer, { backgroundColor: `rgba(0, 0, 0, ${dimming})` }]}>
        <ActivityIndicator />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  filling: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
  layer: { ...StyleSheet.absoluteFill },
});
