/*
 * Shows the samples of one family, picked by the `family` segment of the route, as a scrolling
 * column of cards inside the kit's frame.
 */
import { useLocalSearchParams } from "expo-router";
import { ScrollView, StyleSheet } from "react-native";
import { space } from "#/components/foundation/spacing";
import { FAMILIES } from "../families";
import { KitFrame } from "../page/KitFrame";
import { SampleCard } from "../page/SampleCard";

export default function FamilyPage() {
  const { family: name } = useLocalSearchParams<{ family: string }>();
  // An unknown name shows the first family instead of an empty page, which requires `FAMILIES` to
  // hold at least one entry.
  const family = FAMILIES.find((candidate) => candidate.name === name) ?? FAMILIES[0];
  return (
    <KitFrame>
      <ScrollView role="main" style={styles.main} contentContainerStyle={styles.samples}>
        {family.samples.map((sample) => (
          <SampleCard key={`${family.name} ${sample.name}`} {...sample} />
        ))}
      </ScrollView>
    </KitFrame>
  );
}

const styles = StyleSheet.create({
  main: { flex: 1 },
  samples: { width: "100%", maxWidth: 1160, alignSelf: "center", padding: space.lg, gap: space.lg },
});
