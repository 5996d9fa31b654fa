import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Tabs } from "#/components/tabs/Tabs";

interface OrderDetailProps {
  /** The order's card, with what can be done next. */
  banner: ReactNode;
  details: ReactNode;
  detailsLabel: string;
  /** What has come of the order; without it there are no tabs. */
  outcome?: ReactNode;
  outcomeLabel: string;
}

/** The frame of a test's and a treatment's detail. The labels are translation keys. */
export function OrderDetail({ banner, details, detailsLabel, outcome, outcomeLabel }: OrderDetailProps) {
  const pages = {
    [detailsLabel]: <View style={styles.blocks}>{details}</View>,
    [outcomeLabel]: <View style={styles.blocks}>{outcome}</View>,
  };
  return (
    <View style={styles.blocks}>
      {banner}
      {outcome ? (
        <Tabs keepsPages items={pages} horizontalScroll={false} style={styles.tabs} />
      ) : (
        pages[detailsLabel]
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: space.xl },
  // As high as the page on show, whatever stands around them.
  tabs: { flexGrow: 1, flexShrink: 0, flexBasis: "auto" },
});
