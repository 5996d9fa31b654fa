import { PageButton } from "./PageButton";

/** Leads from a record that a screen has opened in place back to its list. */
export const BackButton = ({ list, onPress }: { list: string; onPress: () => void }) => (
  <PageButton title={`← All ${list}`} onPress={onPress} />
);
