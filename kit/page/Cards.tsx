import { type ComponentType, useState } from "react";
import { View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";

/** A few records as a list shows them, the first one pressed. */
export function Cards<Item extends object>({
  card: Card,
  items,
}: {
  card: ComponentType<ResourceCardProps<Item>>;
  items: readonly NoInfer<Partial<Item>>[];
}) {
  const [selected, setSelected] = useState(0);
  return (
    <View>
      {items.slice(0, 2).map((item, index) => (
        <Card
          // biome-ignore lint/suspicious/noArrayIndexKey: the samples never move
          key={index}
          id={`card-${index}`}
          index={index}
          item={item as Item}
          selected={index === selected}
          onPress={() => setSelected(index)}
        />
      ))}
    </View>
  );
}
