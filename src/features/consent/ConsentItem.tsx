/*
 * Draws one consent question as a card with its texts and a switch. The parent holds the answer:
 * the switch shows `checked` and reports a change through `onChange`. On a large window the switch
 * stands beside the texts, otherwise below them at the end of the line.
 */
import { StyleSheet, View } from "react-native";
import { Card } from "#/components/foundation/Card";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Switch } from "#/components/inputs/Switch";
import { useWindowSize } from "#/core/hooks/useWindowSize";

interface ConsentItemProps {
  id: string;
  title: string;
  description: string;
  /** Always on. */
  isRequired?: boolean;
  /**
   * Without effect when `isRequired` is set, as the switch then shows on even for false.
   */
  checked: boolean;
  /**
   * Isn't handed to the switch of a required item, so the parent must already hold true for it.
   */
  onChange: (checked: boolean) => void;
}

export function ConsentItem({
  id,
  title,
  description,
  isRequired = false,
  checked,
  onChange,
}: ConsentItemProps) {
  const { isLarge } = useWindowSize();
  return (
    <Card size="sm" bodyStyle={isLarge ? styles.row : styles.column}>
      <View style={isLarge && styles.texts}>
        <Typography family="SEMIBOLD">
          {title}
          {isRequired && (
            <Typography family="BOLD" color="error">
              {" *"}
            </Typography>
          )}
        </Typography>
        <Typography size="sm" align={isLarge ? "justify" : "left"} style={styles.description}>
          {description}
        </Typography>
      </View>
      <Switch
        id={id}
        aria-label={title}
        checked={isRequired || checked}
        onChange={isRequired ? undefined : onChange}
        style={!isLarge && styles.switchBelow}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.lg },
  column: { gap: space.md },
  texts: { flex: 1 },
  description: { opacity: 0.8 },
  switchBelow: { alignSelf: "flex-end" },
});
