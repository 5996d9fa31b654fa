import { Slot } from "expo-router";

export default function RecordsLayout() {
  return <Slot />;
}
