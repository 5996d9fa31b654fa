/*
 * Shows the states of one component, all at once or the one picked in the header. The keys of
 * `states` serve as captions, as choices and as React keys, and each value is drawn as a component
 * of its own. A component with a single state gets neither picker nor captions.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { AppErrorBoundary } from "#/components/foundation/AppErrorBoundary";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { Sample } from "../sample";
import { Segments } from "./Segments";

/**
 * Shares the list of choices with the names of the states, so no state may be called `all`.
 */
const ALL = "all";

/** One component with its states side by side, or the one that is chosen. */
export function SampleCard({ name, about, states, wide = false }: Sample) {
  const { getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const [chosen, setChosen] = useState(ALL);
  const names = Object.keys(states);
  // Two columns need room and something to put side by side. Three states on a large window give
  // one row of two and a third that fills its own row; once a single one is chosen, it takes the
  // full width.
  const isInColumns = isLarge && !wide && chosen === ALL && names.length > 1;

  return (
    <View
      style={[styles.card, { borderColor: getColor("divider"), backgroundColor: getColor("background") }]}
    >
      <View style={styles.header}>
        <View style={styles.heading}>
          <Typography role="heading" family="SEMIBOLD">
            {name}
          </Typography>
          {about ? <Typography style={styles.about}>{about}</Typography> : null}
        </View>
        {names.length > 1 && (
          <Segments
            label={`States of ${name}`}
            choices={[ALL, ...names]}
            value={chosen}
            onChange={setChosen}
          />
        )}
      </View>
      <View style={styles.states}>
        {names
          .filter((state) => chosen === ALL || chosen === state)
          .map((state) => {
            // The capital letter makes JSX treat it as a component, so a state may use hooks. A
            // state that is filtered out is unmounted and starts afresh when it returns. Each has
            // its own error boundary, so that one that throws leaves its neighbours standing.
            const State = states[state];
            return (
              <View key={state} style={isInColumns ? styles.halfWidth : styles.fullWidth}>
                {names.length > 1 && <Typography style={styles.caption}>{state}</Typography>}
                <AppErrorBoundary>
                  <State />
                </AppErrorBoundary>
              </View>
            );
          })}
      </View>
    </View>
  );
}

/**
 * The basis is 45% and not 50% because the gap needs room too; two halves plus a gap would wrap.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 12, padding: space.lg, gap: space.lg },
  header: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-start",
    justifyContent: "space-between",
    gap: space.md,
  },
  heading: { flexShrink: 1, gap: space.xs },
  about: { fontSize: 14, opacity: 0.75 },
  states: { flexDirection: "row", flexWrap: "wrap", gap: space.xl },
  halfWidth: { flexBasis: "45%", flexGrow: 1, minWidth: 0, gap: space.md },
  fullWidth: { width: "100%", gap: space.md },
  caption: { fontSize: 13, opacity: 0.75 },
});
