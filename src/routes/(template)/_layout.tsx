import { Slot } from "expo-router";

export default function PatientAppLayout() {
  return <Slot />;
}
