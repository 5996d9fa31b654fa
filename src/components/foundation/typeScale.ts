import type { TextStyle } from "react-native";

/** The texts of a record that is read. What they belong to stands in a `Section`'s title. */
export const READ = {
  title: { fontFamily: "SEMIBOLD", fontSize: 17, lineHeight: 22 },
  number: { fontFamily: "SEMIBOLD", fontSize: 22, lineHeight: 28 },
  value: { fontSize: 17, lineHeight: 23 },
  /** Units, times, and what is as it should be. */
  plain: { fontSize: 16, lineHeight: 22 },
  label: { fontSize: 15, lineHeight: 20 },
} as const satisfies Record<string, TextStyle>;
