import { Pressable, Text } from "react-native";

/** What the framework alone takes: the least that a first page can. */
export default function BarePage() {
  return (
    <Pressable role="radio">
      <Text>Français</Text>
    </Pressable>
  );
}
