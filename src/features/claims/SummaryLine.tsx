import { Text } from "#/components/foundation/Text";

interface SummaryLineProps {
  id: string;
  label: string;
  /** Without one the line is left out. */
  value?: string;
}

export const SummaryLine = ({ value, ...line }: SummaryLineProps) =>
  value ? <Text {...line} value={value} /> : null;
