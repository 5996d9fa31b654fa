import { useLocalSearchParams } from "expo-router";
import { FAMILIES } from "../families";
import { KitFrame } from "../page/KitFrame";
import { SampleCard } from "../page/SampleCard";

export default function FamilyPage() {
  const { family: name } = useLocalSearchParams<{ family: string }>();
  const family = FAMILIES.find((candidate) => candidate.name === name) ?? FAMILIES[0];
  return (
    <KitFrame family={family.name}>
      {family.samples.map((sample) => (
        <SampleCard key={`${family.name} ${sample.name}`} {...sample} />
      ))}
    </KitFrame>
  );
}
