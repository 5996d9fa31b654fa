import { View } from "react-native";
import { Typography } from "#/components/foundation/Typography";
import { Tabs } from "#/components/tabs/Tabs";
import type { Sample } from "../../sample";

const PAGES = ["appointments", "prescriptions", "invoices", "allergies", "messages"];

function Pages({ count, activeTab }: { count: number; activeTab?: string }) {
  const items = PAGES.slice(0, count).map((key) => [
    key,
    <Typography key={key}>The page of {key}.</Typography>,
  ]);
  return (
    <View style={{ height: 180 }}>
      <Tabs id={`tabs${count}`} items={Object.fromEntries(items)} activeTab={activeTab} scrollEnabled />
    </View>
  );
}

export const samples: Sample[] = [
  {
    name: "Tabs",
    wide: true,
    states: {
      "three tabs": () => <Pages count={3} />,
      "five tabs": () => <Pages count={5} activeTab="invoices" />,
    },
  },
];
